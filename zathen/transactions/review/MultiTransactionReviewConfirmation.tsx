/*
 * Asks a reviewer to confirm one decision, an approval or a denial, over a whole selection of
 * transactions. The sheet shows their count, summed total and the shared comment, and its button
 * passes all ids to `decide` in one call. The button also gets `seen`, which can compare the
 * selected rows with the latest ones, and `onConfirm` as the way out.
 */
import { sumBy } from "es-toolkit";
import { DecisionButton, DecisionNote, DecisionSheet } from "~/app/core/approvals";
import type { TransactionCellModel } from "~/app/core/transactions";
import { CurrencyInputField, FieldSeparator, FooterButtonType, ListItem } from "~/lumbrel/src";
import { countOf } from "./countOf";
import { useDecision } from "./useDecision";
import { useSeenTransactions } from "./useSeenTransactions";

type MultiTransactionReviewConfirmationParams = {
  approve: boolean;
  /** The comment for all of them. */
  reply?: string;
  selectedTransactions: readonly TransactionCellModel[];
  /** Leaves their review, which has nothing new to show. */
  onConfirm(): void;
};

/** Says once more what is about to be decided, and sends it. */
export function MultiTransactionReviewConfirmation({
  approve,
  reply = "",
  selectedTransactions,
  onConfirm,
}: MultiTransactionReviewConfirmationParams) {
  const { decide } = useDecision(approve);
  const seen = useSeenTransactions(selectedTransactions);
  // Amounts of 1200 and 800 give 2000, shown on the button and again in the Total row; an empty
  // selection gives 0.
  const total = sumBy(selectedTransactions, ({ amount }) => amount);
  // Counts the selection, not what was decided in the end. When `decide` had to leave some out, it
  // returns a sentence with its own smaller count, which `??` puts in place of this one.
  const count = countOf(selectedTransactions);
  const ids = selectedTransactions.map(({ id }) => id);
  return (
    <DecisionSheet
      button={
        <DecisionButton
          type={approve ? FooterButtonType.SUCCESS : FooterButtonType.DANGER}
          label={approve ? "Approve" : "Deny"}
          amount={total}
          testID="multi transaction review confirm"
          seen={{ ...seen, leave: onConfirm }}
          send={async () => (await decide(ids, reply)) ?? `${approve ? "Approved" : "Denied"} ${count}.`}
          failure={() => ({
            title: "Error submitting request",
            message: "Could not submit request at this time. Please try again later.",
          })}
          onDecided={onConfirm}
        />
      }
    >
      <ListItem.Small title={approve ? "Approve" : "Deny"} value={count} />
      <FieldSeparator />
      <CurrencyInputField.Inline title="Total" value={total} locked hideSeparator />
      <DecisionNote note={reply} caption="Comment will be applied to all transactions." />
    </DecisionSheet>
  );
}
