/*
 * Lists the signed-in user's own budgets, a page at a time. The search text goes into the query,
 * and PagedBudgets draws the result through renderItem, which gives each row its press handler
 * from useBudgetOpener.
 */
import { useCallback } from "react";
import {
  PagedBudgets,
  USER_BUDGET_CELL_FRAGMENT,
  UserBudgetCell,
  useBudgetOpener,
  useBudgetSearch,
  ZeroStateBudget,
} from "~/app/core/budgets";
import { gql, PAGE_INFO_FRAGMENT, useQuery } from "~/app/core/graphql";
import type { UserBudgetCellFragment } from "~/generated/api";

/**
 * includeRetired brings retired budgets into this list beside the others, where CompanyBudgets
 * asks for one kind at a time.
 */
export const GET_USER_BUDGETS_QUERY = gql<"GetUserBudgetsQuery">`
  query GetUserBudgetsQuery($first: Int = 25, $cursor: String, $searchText: String) {
    currentUser {
      id
      budgets(first: $first, after: $cursor, search: $searchText, includeGroups: true, includeRetired: true) {
        edges {
          node {
            id
            ...UserBudgetCellFragment
          }
        }
        pageInfo {
          ...PageInfoFragment
        }
      }
    }
  }
  ${USER_BUDGET_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** The budgets that the user is in, with what they can spend from each. */
export function UserBudgets() {
  const search = useBudgetSearch();
  const { data, ...query } = useQuery(GET_USER_BUDGETS_QUERY, {
    variables: { searchText: search.searchText },
  });
  const openBudget = useBudgetOpener();
  // openBudget gets the whole item, the user's own allocations included, where PersonBudgets
  // passes null for them.
  const renderItem = useCallback(
    ({ item }: { item: UserBudgetCellFragment }) => <UserBudgetCell budget={item} onPress={openBudget(item)} />,
    [openBudget],
  );
  return (
    <PagedBudgets
      query={query}
      path="currentUser.budgets"
      connection={data?.currentUser?.budgets}
      search={search}
      renderItem={renderItem}
      nothingYet={<ZeroStateBudget />}
      testID="your budgets"
    />
  );
}
