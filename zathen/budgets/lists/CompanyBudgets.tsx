/*
 * Lists the company's active or retired budgets, depending on the retired prop, page by page.
 * useBudgetSearch holds the search text, which feeds the query, and PagedBudgets gets both the
 * search and the query result to draw the list. A press on a row opens the budget manager.
 */
import { PagedBudgets, useBudgetSearch, ZeroStateBudgetAdmin } from "~/app/core/budgets";
import { gql, PAGE_INFO_FRAGMENT, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type { AdminBudgetCellFragment } from "~/generated/api";
import { ADMIN_BUDGET_CELL_FRAGMENT, AdminBudgetCell } from "./AdminBudgetCell";

/**
 * The edges lie at currentUser.company.budgets, the path that PagedBudgets is given, so moving the
 * field means changing the path too.
 */
export const GET_COMPANY_BUDGETS_QUERY = gql<"GetCompanyBudgetsQuery">`
  query GetCompanyBudgetsQuery($first: Int = 25, $cursor: String, $searchText: String, $parentBudgetId: ID, $retired: Boolean) {
    currentUser {
      id
      company {
        id
        budgets(
          first: $first
          after: $cursor
          includeGroups: true
          search: $searchText
          parentBudgetId: $parentBudgetId
          retired: $retired
        ) {
          edges {
            node {
              id
              ...AdminBudgetCellFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${ADMIN_BUDGET_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** Null asks for what lies outside any group, nothing at all for every budget. */
const outsideGroups = { parentBudgetId: null };

const renderBudget = ({ item }: { item: AdminBudgetCellFragment }) => (
  <AdminBudgetCell budget={item} showNavArrow onPress={() => openScreen("budgetManager", { budgetId: item.id })} />
);

/** All budgets of the company: those outside of groups, and what a search finds also within them. */
export function CompanyBudgets({ retired = false }: { retired?: boolean }) {
  const search = useBudgetSearch();
  const { searchText } = search;
  // Without a search parentBudgetId goes out as null; with "light" the key is absent, so budgets
  // within groups are found as well. Leaving it out matters, since null would hold the search to
  // what is outside groups.
  const { data, ...query } = useQuery(GET_COMPANY_BUDGETS_QUERY, {
    variables: { searchText, retired, ...(searchText ? {} : outsideGroups) },
  });
  return (
    <PagedBudgets
      query={query}
      path="currentUser.company.budgets"
      connection={data?.currentUser?.company?.budgets}
      search={search}
      renderItem={renderBudget}
      nothingYet={<ZeroStateBudgetAdmin />}
      testID="all budgets"
    />
  );
}
