/*
 * Fetches a purchase with its parts and turns the answer into the plain values that the editor
 * works with. The hook and the check before saving both read the parts through partsIn, so the two
 * sides of that comparison have the same shape.
 */
import { gql, useRecord } from "~/app/core/graphql";
import type { SplitEditQuery } from "~/generated/api";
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

type Parts = Pick<Extract<SplitEditQuery["transaction"], { __typename: "Transaction" }>, "childTransactions">;

/**
 * A missing connection gives no parts, an empty node is skipped and a missing amount counts as 0.
 * Only id and amount are set, because any further field would make isEqual see a change.
 */
export const partsIn = ({ childTransactions }: Parts): Split[] =>
  (childTransactions?.edges ?? []).flatMap(({ node }) => (node ? { id: node.id, amount: node.amount ?? 0 } : []));

/** A purchase with the parts that it has, or nothing until it is there. */
export function useGetSplitEditData(transactionId: string) {
  const {
    record: transaction,
    instead,
    refetch,
  } = useRecord(SPLIT_EDIT_QUERY, "Transaction", { variables: { transactionId }, isLoadedOnce: true });
  // The transaction stays empty until the record is there, and the caller then shows instead.
  return {
    instead,
    refetch,
    transaction: transaction && {
      id: transaction.id,
      amount: transaction.amount ?? 0,
      childTransactions: partsIn(transaction),
      subtitle: getTransactionSubtitle(transaction),
    },
  };
}
