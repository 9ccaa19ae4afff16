/*
 * Gathers what the reader may do with one reimbursement: a menu built from the rights on the
 * record, and functions to edit it and mark it as paid. Marking and deleting share one lock, so
 * that neither starts while the other runs. A failure frees the lock, while success leaves the
 * page with the lock still held. Undoing and cancelling only open a sheet from here, and that
 * sheet does the sending.
 */
import { useShowAlerts } from "~/app/core/alerts";
import { TrackReimbursementEvents } from "~/app/core/analytics";
import { useMutation } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ReimbursementType } from "~/app/core/schemaEnums";
import { useOneAtATime } from "~/app/core/screenHooks";
import { OrvaneIcons, type SheetAction } from "~/lumbrel/src";
import { DELETE_REIMBURSEMENT, MARK_REIMBURSEMENT_PAID_MUTATION } from "./decisionMutations";
import type { ReimbursementDetail } from "./detailQuery";
import { useReimbursementsAsSeen } from "./useSeenReimbursements";

/** What the page of a reimbursement does by itself, each of it once. */
export function useReimbursementActions(reimbursement: ReimbursementDetail | undefined, isFrozen: boolean) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert, showConfirmationDialog } = useShowAlerts();
  const [sendPaid] = useMutation(MARK_REIMBURSEMENT_PAID_MUTATION);
  const [sendDeletion] = useMutation(DELETE_REIMBURSEMENT);
  const { isRunning, begin, end } = useOneAtATime();
  // Hooks can't be skipped, so this one gets an empty list until the record has loaded.
  const isAsSeen = useReimbursementsAsSeen(reimbursement ? [reimbursement] : []);
  const { id = "", type, permittedActions: rights, amount } = reimbursement ?? {};

  const edit = () =>
    openScreen(
      type === ReimbursementType.MILEAGE ? "ReimbursementMileageEditScreen" : "ReimbursementPurchaseEditScreen",
      { reimbursementId: id },
    );

  async function markAsPaid() {
    // The lock is taken before the wait for the check below, so a second press during that wait is
    // turned away too.
    if (!reimbursement || !begin()) return;
    // If the request is no longer as it was shown, nothing is sent, and the lock is freed for
    // another try.
    if (!(await isAsSeen())) return end();
    sendPaid(
      { id },
      {
        onSuccess() {
          showToast({ text: "Reimbursement marked as paid." });
          TrackReimbursementEvents.Paid({ amount: amount ?? 0 });
          goBack();
        },
        onFailure() {
          end();
          showCriticalAlert({
            title: "Error",
            message: "Could not mark reimbursement as paid. Please try again later.",
          });
        },
      },
    );
  }

  const onDeleteConfirm = () =>
    begin() &&
    sendDeletion(
      { id },
      {
        onSuccess() {
          showToast({ text: "Request deleted successfully." });
          goBack();
        },
        onFailure() {
          // Without this, the page would stay busy after a failure and the reader couldn't try
          // again.
          end();
          showToast({ text: "Request to delete failed. Please try again." });
        },
      },
    );
  const onDeleteReimbursement = () =>
    showConfirmationDialog({
      title: "Are you sure you want to delete this request?",
      confirmButtonLabel: "Delete",
      confirmIcon: OrvaneIcons.Delete,
      onConfirm: onDeleteConfirm,
    });

  const sheet = { reimbursement: reimbursement! }; // without it, nobody has a right to anything
  // The order here is the order of the menu. An entry stays when its first part is truthy, so a
  // right that is missing, as before loading, leaves it out. With `edit` and `delete` granted and
  // `isFrozen` true, only "Delete Reimbursement" remains.
  const offers: [isOffered: unknown, action: SheetAction][] = [
    [
      rights?.cancelPayment,
      {
        label: "Cancel Payment",
        isDestructive: true,
        onPress: () => openScreen("CancelReimbursementConfirmationBottomSheet", sheet),
      },
    ],
    [
      rights?.undoDenial,
      { label: "Undo Denial", onPress: () => openScreen("UndoDenialConfirmationBottomSheet", sheet) },
    ],
    [
      rights?.undoApproval,
      { label: "Undo Approval", onPress: () => openScreen("UndoApprovalConfirmationBottomSheet", sheet) },
    ],
    [rights?.edit && !isFrozen, { label: "Edit Reimbursement", onPress: edit }],
    [rights?.delete, { label: "Delete Reimbursement", isDestructive: true, onPress: onDeleteReimbursement }],
  ];
  const menu = offers.flatMap(([isOffered, action]) => (isOffered ? action : []));
  return { menu, edit, markAsPaid, isBusy: isRunning };
}
