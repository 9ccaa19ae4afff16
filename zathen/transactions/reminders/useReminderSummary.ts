/*
 * Asks the backend which of the given purchases can be nudged now, and turns the answer into cell
 * models with the totals beside them. The ids asked about are held in state, and loadFor replaces
 * them, which changes the query's variables and brings a new summary. The message screen uses the
 * whole result and the sheet a part of it.
 */
import { useState } from "react";
import { gql, useQuery } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT, TransactionCellFragmentToModel } from "~/app/core/transactions";

export const GET_NUDGEABLE_TRANSACTIONS_QUERY = gql<"GetNudgeableTransactionsQuery">`
  query GetNudgeableTransactionsQuery($filters: TransactionFilters!) {
    currentUser {
      id
      company {
        id
        transactionBulk {
          nudgeSummary(filters: $filters) {
            numTransactionsSelected
            numTransactionsNotNudgeable
            numNudgeableUniqueMerchants
            nudgeableTransactionsStartDate
            nudgeableTransactionsEndDate
            uniqueUsers {
              id
              avatarUrl
              firstName
              lastName
            }
            nudgeableTransactions(first: 200) {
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
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

/** Whose spenders the backend would remind now, and what their purchases come to. */
export function useReminderSummary(transactions: readonly { id: string }[]) {
  // The argument is only the first selection: passing another list on a later render changes
  // nothing, only loadFor does.
  const [selected, loadFor] = useState(transactions);
  const { data, instead } = useQuery(GET_NUDGEABLE_TRANSACTIONS_QUERY, {
    variables: { filters: { transactionIds: selected.map(({ id }) => id) } },
    mustBeCurrent: true,
  });
  const { id: currentUserId = "", company } = data?.currentUser ?? {};
  // Stays undefined until there is data, and nudgeable is then an empty list. Edges without a node
  // are skipped, and the query asks for 200 at most.
  const summary = company?.transactionBulk?.nudgeSummary;
  return {
    instead,
    summary,
    currentUserId,
    companyId: company?.id,
    nudgeable: (summary?.nudgeableTransactions?.edges ?? []).flatMap(({ node }) =>
      node ? TransactionCellFragmentToModel(node) : [],
    ),
    loadFor,
  };
}

/**
 * Taken from the hook itself, so the sheet's props follow when a field here changes.
 */
export type ReminderSummary = ReturnType<typeof useReminderSummary>;
