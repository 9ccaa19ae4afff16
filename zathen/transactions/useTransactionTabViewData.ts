import { gql, useQuery } from "~/app/core/graphql";
import { usePermittedActions } from "~/app/core/permissions";

/**
 * One edge is enough, as only whether the list is empty matters.
 */
export const TRANSACTIONS_TAB_VIEW_QUERY = gql<"TransactionsTabViewQuery">`
  query TransactionsTabViewQuery {
    currentUser {
      id
      isAssistant
      company {
        id
        transactions(first: 1, excludeUsers: ["mine"]) {
          edges {
            node {
              id
            }
          }
        }
      }
    }
  }
`;

/** Whose transactions the user may see, and whether there are any of their own. */
export function useTransactionTabViewData() {
  const { data, loading, instead } = useQuery(TRANSACTIONS_TAB_VIEW_QUERY);
  const permissions = usePermittedActions();
  // Loading again with data at hand doesn't count as loading. Until the data is there,
  // `doesNotHaveTransactions` is true, so look at `instead` first.
  return {
    loading: (loading && !data) || (permissions.loading && !permissions.permittedActions),
    /** As long as that isn't known. */
    instead: !permissions.permittedActions ? permissions.instead : data ? undefined : instead,
    hasAllTransactionPermission: !!permissions.permittedActions?.transactionReview,
    isAssistant: !!data?.currentUser?.isAssistant,
    doesNotHaveTransactions: !data?.currentUser?.company?.transactions?.edges.length,
  };
}
