import { FormScreen } from "~/app/core/components";
import { useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { LoadingIndicator, NavigationButton, ZeroState } from "~/lumbrel/src";
import { REIMBURSEMENT_EDIT_QUERY } from "./formQueries";
import { ReimbursementForm } from "./ReimbursementForm";
import { savedDraft } from "./savedDraft";

/** Changes what was asked for, and asks again after a denial. */
export function ReimbursementEditScreen({ reimbursementId }: { reimbursementId: string }) {
  const { goBack } = useCoreNavigation();
  const {
    data,
    loading,
    ErrorComponent = ZeroState.Error,
  } = useQuery(REIMBURSEMENT_EDIT_QUERY, {
    variables: { reimbursementId },
    fetchPolicy: "no-cache",
    isLoadedOnce: true,
  });
  const saved = data?.reimbursement && "waypoints" in data.reimbursement ? data.reimbursement : undefined;
  if (saved) return <ReimbursementForm initial={savedDraft(saved)} userId={saved.user?.id ?? ""} saved={saved} />;
  return (
    <FormScreen
      header={
        <SubPageHeader title="Edit Reimbursement" LeftComponent={<NavigationButton.BackArrow onPress={goBack} />} />
      }
    >
      {loading ? <LoadingIndicator size="large" /> : <ErrorComponent />}
    </FormScreen>
  );
}
