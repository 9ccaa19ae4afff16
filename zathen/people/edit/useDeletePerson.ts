/*
 * Deletes a person after a confirmation and reports how it went. The function that the hook
 * returns only opens the dialog, and the mutation runs from there. Success closes the flow, then
 * tells the caller, then shows a toast.
 */
import { useShowAlerts } from "~/app/core/alerts";
import { nameWithin } from "~/app/core/formatting";
import { gql, useMutation } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import { OrvaneIcons } from "~/lumbrel/src";

export const DELETE_USER_MUTATION = gql<"DeleteUserMutation">`
  mutation DeleteUserMutation($input: DeleteUserInput!) {
    deleteUser(input: $input) {
      id
    }
  }
`;

type Person = { id: string; displayName: string | null };

/** Lets somebody go, once that is confirmed. The form closes, and then whatever shows the person. */
export function useDeletePerson({ id: userId, displayName }: Person, onDeleted?: () => void): () => void {
  const { closeFlow } = useCoreNavigation();
  const { showConfirmationDialog, showCriticalAlert, showToast } = useShowAlerts();
  const [deleteUser] = useMutation(DELETE_USER_MUTATION);
  const name = nameWithin(displayName);
  const onConfirm = () =>
    deleteUser(
      { userId },
      {
        onSuccess() {
          // The form has to be gone before onDeleted runs, since that callback counts on a closed
          // form when it leaves the screens beneath.
          closeFlow();
          onDeleted?.();
          showToast({ text: "Person deleted." });
        },
        // Neither closeFlow nor onDeleted is called on this path, so the form stays open for
        // another try.
        onFailure: () => showCriticalAlert({ title: "Deletion failed", message: "Failed to delete this person." }),
      },
    );
  return () =>
    showConfirmationDialog({
      title: `Deleting ${name} will immediately cancel all their cards. This action cannot be undone.`,
      confirmButtonLabel: `Delete ${name}`,
      confirmIcon: OrvaneIcons.Delete,
      onConfirm,
    });
}
