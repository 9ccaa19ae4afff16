import { FormScreen } from "~/app/core/components";
import { usePullToRefreshApollo } from "~/app/core/graphql";
import { useThemeImages, ZeroState } from "~/lumbrel/src";

/** What somebody sees in place of their cards while they can't use them. A pull asks whether that has changed. */
export function UserRestrictedPermissionsEmptyState({ refresh }: { refresh(): Promise<unknown> }) {
  const [refreshing, onRefresh] = usePullToRefreshApollo(refresh);
  const { zeroState } = useThemeImages();
  return (
    <FormScreen refreshing={refreshing} onRefresh={onRefresh}>
      <ZeroState.Custom
        image={zeroState.error}
        title="Your permissions are restricted"
        subText="While in a restricted state, access to your cards isn't available. Reach out to an admin for further assistance."
      />
    </FormScreen>
  );
}
