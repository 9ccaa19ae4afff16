/*
 * Chooses the title and message that explain why reminders can't go out, from the reasons found
 * among the blocked transactions and the size of the selection. A single selection gets its own
 * wording; larger ones share one opening phrase.
 */
import type { TransactionCellModel } from "./transactionCell";

type Conflict = { title: string; message: string };

const isDone = "pending, locked, synced, completed, or approved";

/** Why some of the selected transactions can't be reminded of, or none. */
export function conflictOf(
  blocked: readonly Pick<TransactionCellModel, "notNudgeableReason">[],
  selected: readonly unknown[],
): Conflict | undefined {
  const has = (reason: string) => blocked.some(({ notNudgeableReason }) => notNudgeableReason === reason);
  const reasons = { status: has("status"), limit: has("limit") };
  // Blocked transactions with neither of these reasons yield no conflict.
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
  // Comparing lengths works only if blocked is a subset of selected: 1 of 3 gives "Some
  // selections", 2 of 2 "These selections".
  const those = blocked.length === selected.length ? "These selections" : "Some selections";
  const begin = `${those} cannot receive a message because`;
  if (!reasons.status) {
    return { title: "Message limit reached", message: `${begin} they have reached the 2 message limit for the day.` };
  }
  // The status reason is certain here, so only the limit is left to check.
  return {
    title: "Message Conflict",
    message: reasons.limit
      ? `${begin} either the individual(s) have reached their messages limit (2 messages per day) or the transaction is ${isDone}.`
      : `${begin} the transactions are either ${isDone}.`,
  };
}
