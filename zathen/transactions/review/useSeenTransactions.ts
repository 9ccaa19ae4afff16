/*
 * Lets a confirmation find out whether the selected transactions still are what the reviewer read.
 * `ask` fetches them afresh, past the cache, and `isSo` compares that answer with the selection,
 * both reduced by `contentOf` to the fields that matter.
 */
import { isEqual, pick } from "es-toolkit";
import { gql, type Seen, useLazyQuery } from "~/app/core/graphql";
import {
  TRANSACTION_CELL_FRAGMENT,
  TransactionCellFragmentToModel,
  type TransactionCellModel,
} from "~/app/core/transactions";
import type { SeenTransactionsQuery } from "~/generated/api";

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

/** What a reviewer goes by when they decide on several purchases. */
export function useSeenTransactions(selected: readonly TransactionCellModel[]): Seen<SeenTransactionsQuery> {
  const [ask] = useLazyQuery(SEEN_TRANSACTIONS_QUERY, { errorPolicy: "all", fetchPolicy: "no-cache" });
  return {
    // The page is as long as the selection, so that one request covers all of it.
    ask: () => ask({ variables: { transactionIds: selected.map(({ id }) => id), count: selected.length } }),
    isSo({ currentUser }) {
      const nodes = currentUser?.company?.transactions?.edges.flatMap(({ node }) => node ?? []) ?? [];
      // Keyed by id, since the answer's order needn't be that of the selection. A transaction
      // missing from the answer gives undefined, which equals no content and so counts as changed.
      const latest = new Map(nodes.map((node) => [node.id, contentOf(TransactionCellFragmentToModel(node))]));
      return selected.every((one) => isEqual(latest.get(one.id), contentOf(one)));
    },
    title: "Some of these transactions have changed",
  };
}
