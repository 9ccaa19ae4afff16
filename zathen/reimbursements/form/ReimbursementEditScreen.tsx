/*
 * Loads a saved reimbursement and gives it to the form as a draft; until it is there, a header
 * stands above whatever `useRecord` offers instead.
 */
import { FormScreen } from "~/app/core/components";
import { useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { NavigationButton } from "~/lumbrel/src";
import { REIMBURSEMENT_EDIT_QUERY } from "./formQueries";
import { ReimbursementForm } from "./ReimbursementForm";
import { savedDraft } from "./savedDraft";

/** Changes what was asked for, and asks again after a denial. */
export function ReimbursementEditScreen({ reimbursementId }: { reimbursementId: string }) {
  const { goBack } = useCoreNavigation();
  const { record: saved, instead } = useRecord(REIMBURSEMENT_EDIT_QUERY, "Reimbursement", {
    variables: { reimbursementId },
    isLoadedOnce: true,
  });
  // The form takes `initial` into its state on its first render only, so the draft that later
  // renders build here doesn't overwrite what was typed.
  if (saved) return <ReimbursementForm initial={savedDraft(saved)} userId={saved.user?.id ?? ""} saved={saved} />;
  return (
    <FormScreen
      header={
        <SubPageHeader title="Edit Reimbursement" LeftComponent={<NavigationButton.BackArrow onPress={goBack} />} />
      }
    >
      {instead}
    </FormScreen>
  );
}
