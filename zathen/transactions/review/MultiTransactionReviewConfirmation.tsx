import { isEqual, pick, sumBy } from "es-toolkit";
import { DecisionButton, DecisionNote, DecisionSheet } from "~/app/core/approvals";
import { gql, type Seen, useLazyQuery } from "~/app/core/graphql";
import {
  TRANSACTION_CELL_FRAGMENT,
  TransactionCellFragmentToModel,
  type TransactionCellModel,
} from "~/app/core/transactions";
import type { SeenTransactionsQuery } from "~/generated/api";
import { CurrencyInputField, FieldSeparator, FooterButtonType, ListItem } from "~/lumbrel/src";
import { countOf } from "./countOf";
import { useDecision } from "./useDecision";

export const SEEN_TRANSACTIONS_QUERY = gql<"SeenTransactionsQuery">`
  query SeenTransactionsQuery($transactionIds: [ID!], $count: Int) {
    currentUser {
      id
      company {
        id
        transactions(first: $count, filters: { transactionIds: $transactionIds }) {
          edges {
            node {
              id
              ...TransactionCellFragment
            }
          }
        }
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

/** What a reviewer has read of each. Colleagues who have decided meanwhile are another matter, which `useDecision` tells. */
const contentOf = (transaction: TransactionCellModel) =>
  pick(transaction, ["id", "amount", "merchantName", "budget", "businessPurpose"]);

function useSeen(selected: readonly TransactionCellModel[]): Seen<SeenTransactionsQuery> {
  const [ask] = useLazyQuery(SEEN_TRANSACTIONS_QUERY, { errorPolicy: "all", fetchPolicy: "no-cache" });
  return {
    ask: () => ask({ variables: { transactionIds: selected.map(({ id }) => id), count: selected.length } }),
    isSo({ currentUser }) {
      const nodes = currentUser?.company?.transactions?.edges.flatMap(({ node }) => node ?? []) ?? [];
      const latest = new Map(nodes.map((node) => [node.id, contentOf(TransactionCellFragmentToModel(node))]));
      return selected.every((one) => isEqual(latest.get(one.id), contentOf(one)));
    },
    title: "Some of these transactions have changed",
  };
}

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
  const seen = useSeen(selectedTransactions);
  const total = sumBy(selectedTransactions, ({ amount }) => amount);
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
