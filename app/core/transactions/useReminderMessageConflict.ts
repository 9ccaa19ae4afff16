import { useCallback } from "react";
import { useShowAlerts } from "../alerts";
import type { BottomSlideSheetHandle } from "../components/bottom-slide-sheet/BottomSlideSheet";
import { wayTo } from "../navigation/openScreen";
import type { TransactionCellModel } from "./transactionCell";

type Conflict = { title: string; message: string };

const isDone = "pending, locked, synced, completed, or approved";

/** Why some of the selected transactions can't be reminded of, or none. */
export function conflictOf(
  blocked: readonly TransactionCellModel[],
  selected: readonly TransactionCellModel[],
): Conflict | undefined {
  const has = (reason: string) => blocked.some(({ notNudgeableReason }) => notNudgeableReason === reason);
  const reasons = { status: has("status"), limit: has("limit") };
  if (!reasons.status && !reasons.limit) return undefined;

  if (selected.length === 1) {
    return reasons.limit
      ? {
          title: "Message limit reached",
          message:
            "Individuals can only receive two messages per day. This individual has already reached their limit.",
        }
      : {
          title: "Message can't be sent",
          message: `Individual cannot receive a message because the transaction is either ${isDone}.`,
        };
  }
  const those = blocked.length === selected.length ? "These selections" : "Some selections";
  const begin = `${those} cannot receive a message because`;
  if (!reasons.status) {
    return { title: "Message limit reached", message: `${begin} they have reached the 2 message limit for the day.` };
  }
  return {
    title: "Message Conflict",
    message: reasons.limit
      ? `${begin} either the individual(s) have reached their messages limit (2 messages per day) or the transaction is ${isDone}.`
      : `${begin} the transactions are either ${isDone}.`,
  };
}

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
        void sheet?.close();
        wayTo("transactionReminder")?.({ screen: "reminderMessage", params: { transactions: selected } });
      };
      const conflict = conflictOf(blocked, selected);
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
