import { gql, useRecord } from "~/app/core/graphql";
import { GET_TRANSACTION_SUBTITLE_FRAGMENT, getTransactionSubtitle } from "../transactionSubtitle";
import type { Split } from "./splits";

export const SPLIT_EDIT_QUERY = gql<"SplitEditQuery">`
  query SplitEditQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        amount
        childTransactions(first: 100) {
          edges {
            node {
              id
              amount
            }
          }
        }
      }
      ...GetTransactionSubtitleFragment
    }
  }
  ${GET_TRANSACTION_SUBTITLE_FRAGMENT}
`;

/** A purchase with the parts that it has, or nothing until it is there. */
export function useGetSplitEditData(transactionId: string) {
  const { record: transaction, instead } = useRecord(SPLIT_EDIT_QUERY, "Transaction", {
    variables: { transactionId },
    isLoadedOnce: true,
  });
  const parts = (transaction?.childTransactions?.edges ?? []).flatMap(({ node }): Split[] =>
    node ? [{ id: node.id, amount: node.amount ?? 0 }] : [],
  );
  return {
    instead,
    transaction: transaction && {
      id: transaction.id,
      amount: transaction.amount ?? 0,
      childTransactions: parts,
      subtitle: getTransactionSubtitle(transaction),
    },
  };
}
