/*
 * Wraps the soft delete so that a dialog needs to know only whether it may remove and what
 * follows. The owner's IDs go into the request; success runs onRemoved, a toast and onEnd in that
 * order, and failure a toast and onEnd.
 */
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { useMutation } from "~/app/core/graphql";
import { SOFT_DELETE_BANK_ACCOUNT } from "./accountMutations";
import { useAccountOwner } from "./useAccountOwner";

/** Takes the reader's account away, and says so. */
export function useRemoveAccount({ onRemoved, onEnd }: { onRemoved?(): void; onEnd(): void }) {
  const { showToast } = useShowAlerts();
  const owner = useAccountOwner();
  const [remove] = useMutation(SOFT_DELETE_BANK_ACCOUNT);

  function onFailure() {
    showToast({ text: "Bank account removal failed!", type: ToastType.ERROR });
    onEnd();
  }
  return {
    canRemove: !!owner,
    // Without an owner nothing is sent and neither callback runs, so callers disable their button
    // by canRemove.
    remove: () =>
      owner &&
      remove(
        { userId: owner.userId, actingOnCompany: owner.companyId },
        {
          onSuccess({ data }) {
            // A request can go through and still be refused: anything but a true success is
            // treated as a failure, before onRemoved can run.
            if (!data?.softDeleteBankAccount?.success) return onFailure();
            onRemoved?.();
            showToast({ text: "Bank account successfully removed!" });
            onEnd();
          },
          onFailure,
        },
      ),
  };
}
