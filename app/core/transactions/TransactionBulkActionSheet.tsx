/*
 * Builds the list of bulk actions from the selection, the permissions and a feature flag, and
 * shows it in a sheet without an overlay. Approving and editing close the sheet and open a screen
 * with the selection. A reminder goes through `checkReminderMessageConflict` first, which is
 * handed the sheet as well. The list is rebuilt on each render, so labels and counts follow the
 * selection while the sheet is open.
 */
import type { RefObject } from "react";
import { ActionList, type SheetAction } from "~/lumbrel/src/vessra/modals/ActionList";
import { BottomSlideSheet, type BottomSlideSheetHandle } from "../components/bottom-slide-sheet/BottomSlideSheet";
import { useFeatureFlags } from "../featureFlags/useFeatureFlags";
import { openScreen } from "../navigation/openScreen";
import { usePermittedActions } from "../permissions/usePermittedActions";
import type { TransactionCellModel } from "./transactionCell";
import { useReminderMessageConflict } from "./useReminderMessageConflict";

type TransactionBulkActionSheetProps = {
  selectedTransactions: readonly TransactionCellModel[];
  /**
   * Allows approval for the selection as a whole; the caller works it out. An empty selection
   * hides the action regardless.
   */
  canBulkApprove: boolean;
  hideApprove?: boolean;
  hideEdit?: boolean;
  hideReminder?: boolean;
  /** The sheet has gone, in whichever way. */
  onClose(): void;
  setLayoutHeight?(height: number): void;
  /** Opens and closes the sheet. */
  ref: RefObject<BottomSlideSheetHandle | null>;
};

/** What can be done to all selected transactions at once. The list behind it can still be used. */
export function TransactionBulkActionSheet({
  selectedTransactions: selected,
  canBulkApprove,
  hideApprove,
  hideEdit,
  hideReminder,
  onClose,
  setLayoutHeight,
  ref: sheet,
}: TransactionBulkActionSheetProps) {
  const { permittedActions } = usePermittedActions();
  const { flags } = useFeatureFlags({ reminderMessages: false });
  const { checkReminderMessageConflict } = useReminderMessageConflict();
  const count = selected.length;

  // The closing isn't awaited, so the screen opens at once. The caller hears of it through
  // `onClose`.
  const openWith = (open: () => void) => () => {
    void sheet.current?.close();
    open();
  };
  // Needs both the flag and the permission; while `permittedActions` is undefined the reminder
  // stays hidden.
  const isRemindable = flags.reminderMessages && permittedActions?.bulkTransactionNudge;

  const actions: SheetAction[] = [];
  if (canBulkApprove && !hideApprove && count) {
    actions.push({
      label: "Approve or Deny...",
      onPress: openWith(() => openScreen("multiTransactionReview", { selectedTransactions: selected })),
    });
  }
  // A single transaction that can't be updated removes the action. `every` is true for an empty
  // list, so with nothing selected the action remains, disabled, as "No Transactions Selected".
  // Locked ones disable it just when all are locked: one editable and one locked still give "Edit
  // Transactions (2)".
  if (!hideEdit && selected.every(({ canUpdate }) => canUpdate)) {
    actions.push({
      label: count ? `Edit Transactions (${count})` : "No Transactions Selected",
      disabled: selected.every(({ isLocked }) => isLocked),
      onPress: openWith(() => openScreen("multiTransactionDetails", { transactionIds: selected.map(({ id }) => id) })),
    });
  }
  if (isRemindable && !hideReminder && count) {
    actions.push({
      label: `Send Reminder (${count})`,
      // Not wrapped in `openWith`, since the sheet must not close before the check. It gets the
      // transactions that can't be reminded first, then the whole selection.
      onPress: () =>
        checkReminderMessageConflict(
          selected.filter(({ isNudgeable }) => !isNudgeable),
          selected,
          sheet.current,
        ),
    });
  }
  return (
    <BottomSlideSheet
      ref={sheet}
      adjustToContentHeight
      withOverlay={false}
      threshold={40}
      onClose={onClose}
      setLayoutHeight={setLayoutHeight}
    >
      <ActionList actions={actions} />
    </BottomSlideSheet>
  );
}
