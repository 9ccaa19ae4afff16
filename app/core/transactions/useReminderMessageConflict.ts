/*
 * Gives a screen one check to call with the blocked and the selected transactions. It goes on to
 * the reminder at once, stops with an alert, or asks first, depending on whether conflictOf finds
 * a conflict and whether a selection remains.
 */
import { useCallback } from "react";
import { useShowAlerts } from "../alerts";
import type { BottomSlideSheetHandle } from "../components/bottom-slide-sheet/BottomSlideSheet";
import { openScreen } from "../navigation/openScreen";
import { conflictOf } from "./reminderConflict";
import type { TransactionCellModel } from "./transactionCell";

/** Before a reminder is written, tells whose transactions can't be reminded of. */
export function useReminderMessageConflict() {
  const { showCriticalAlert, showCriticalDecision } = useShowAlerts();
  const checkReminderMessageConflict = useCallback(
    (
      blocked: readonly TransactionCellModel[],
      selected: readonly TransactionCellModel[],
      sheet?: BottomSlideSheetHandle | null,
    ) => {
      const write = () => {
        // Closing isn't waited for, so the screen opens in the same press, and a caller without a
        // sheet can leave it out.
        void sheet?.close();
        openScreen("transactionReminder", { screen: "reminderMessage", params: { transactions: selected } });
      };
      const conflict = conflictOf(blocked, selected);
      // The count is right only if the blocked ones are all among the selected. With 5 selected
      // and 2 blocked it is 3, and the question names that number; with all 5 blocked it is 0, and
      // the alert offers no way on.
      const remaining = selected.length - blocked.length;
      if (!conflict) write();
      else if (!remaining) showCriticalAlert(conflict);
      else {
        showCriticalDecision({
          title: conflict.title,
          message: `${conflict.message}\n\nDo you want to proceed with the remaining ${remaining} selections?`,
          confirmButtonLabel: "Proceed",
          dismissButtonLabel: "Cancel",
          onConfirm: write,
        });
      }
    },
    [showCriticalAlert, showCriticalDecision],
  );
  return { checkReminderMessageConflict };
}
