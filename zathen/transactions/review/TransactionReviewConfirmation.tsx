/*
 * Asks a reviewer to confirm the approval or denial of a single transaction, given by its id. The
 * record is queried first and laid out above the button, whose press hands `decide` a list of just
 * this id. The same record is the measure for later changes, since the button also gets `refetch`
 * and a deep comparison with what is on screen.
 */
import { isEqual } from "es-toolkit";
import { DecisionButton, DecisionNote, DecisionSheet } from "~/app/core/approvals";
import { gql, useRecord } from "~/app/core/graphql";
import { MERCHANT_AVATAR_FRAGMENT } from "~/app/core/transactions";
import {
  Avatar,
  CurrencyInputField,
  Divider,
  DividerVariant,
  FooterButtonType,
  ListItem,
  StyledText,
} from "~/lumbrel/src";
import { useDecision } from "./useDecision";

export const TRANSACTION_REVIEW_CONFIRMATION_QUERY = gql<"TransactionReviewConfirmationQuery">`
  query TransactionReviewConfirmationQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        ...MerchantAvatarFragment
        amount
        budget {
          id
          name
        }
        user {
          id
          displayName
        }
      }
    }
  }
  ${MERCHANT_AVATAR_FRAGMENT}
`;

type TransactionReviewConfirmationProps = {
  transactionId: string;
  /** The reviewer's comment. */
  note?: string;
  isDeny?: boolean;
};

/** Says once more what is about to be decided, and sends it. */
export function TransactionReviewConfirmation({
  transactionId,
  note = "",
  isDeny = false,
}: TransactionReviewConfirmationProps) {
  // `isEqual` compares the whole record, so any field added to the query, also through the
  // merchant fragment, counts as a change when it differs, even if the sheet doesn't show it.
  const {
    record: transaction,
    instead,
    refetch,
  } = useRecord(TRANSACTION_REVIEW_CONFIRMATION_QUERY, "Transaction", {
    variables: { transactionId },
    mustBeCurrent: true,
  });
  // The hook asks whether to approve, the prop whether to deny, hence the negation. With `isDeny`
  // left out, this approves.
  const { decide } = useDecision(!isDeny);
  // Stands below the hooks, which React needs in the same order on every render. Without a record
  // the sheet has no button, so nothing can be decided unseen.
  if (!transaction) return <DecisionSheet>{instead}</DecisionSheet>;
  const { amount } = transaction;
  // If the transaction no longer waits for this person, `decide` resolves to "One no longer waits
  // for your decision.", which is then told in place of "Transaction Approved." or "Transaction
  // Denied."
  return (
    <DecisionSheet
      button={
        <DecisionButton
          type={isDeny ? FooterButtonType.DANGER : FooterButtonType.SUCCESS}
          label={isDeny ? "Deny Transaction" : "Approve Transaction"}
          testID="transaction review confirm"
          seen={{ ask: refetch, isSo: (now) => isEqual(now, transaction), title: "This transaction has changed" }}
          send={async () => (await decide([transactionId], note)) ?? `Transaction ${isDeny ? "Denied" : "Approved"}.`}
          failure={() => ({
            title: "Error updating transaction",
            message: "Could not update transaction at this time. Please try again later.",
          })}
        />
      }
    >
      <CurrencyInputField.DetailedForm
        Avatar={<Avatar.MerchantAvatar transaction={transaction} />}
        title={
          <StyledText.BodyMediumEmphasis numberOfLines={1}>
            {transaction.cleanedMerchantName || transaction.merchantName}
          </StyledText.BodyMediumEmphasis>
        }
        value={amount}
        locked
        hideSeparator
      />
      <Divider />
      <ListItem.Small title="Budget" value={transaction.budget?.name} />
      <Divider variant={DividerVariant.INSET} />
      <ListItem.Small title="Purchaser" value={transaction.user?.displayName} />
      <Divider variant={DividerVariant.INSET} isEmphasis />
      <CurrencyInputField.Inline title="Amount" value={amount} locked hideSeparator />
      <DecisionNote note={note} />
    </DecisionSheet>
  );
}
