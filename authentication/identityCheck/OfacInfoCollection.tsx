/*
 * Loads the current user and shows the form once there is one. Until then a screen with the same
 * header and a disabled Submit button holds whatever `useQuery` offers instead, so the way back is
 * open while the query is loading or has failed.
 */
import { FormScreen } from "~/app/core/components/FormScreen";
import { useQuery } from "~/app/core/graphql/useQuery";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { InformationForm } from "./InformationForm";
import { OFAC_INFO_COLLECTION_QUERY } from "./identityQueries";

/** Asks for the personal data that the identity check needs. */
export function OfacInfoCollection() {
  const { goBack } = useCoreNavigation();
  const { data, instead } = useQuery(OFAC_INFO_COLLECTION_QUERY);
  const user = data?.ofacCurrentUser;
  const header = <SubPageHeader title="Security check" LeftComponent={<NavigationButton.Back onPress={goBack} />} />;
  // Data comes first: as long as a user is known, the form stays mounted and keeps what was typed.
  if (user) return <InformationForm user={user} header={header} />;
  return (
    <FormScreen header={header} footer={<FooterButton label="Submit" type="action" disabled />}>
      {instead}
    </FormScreen>
  );
}
