import { useMemo, useState } from "react";
import { AdminBudgetCell, BudgetSectionList, ZeroStateBudgetAdmin } from "~/app/core/components";
import { ADMIN_BUDGET_CELL_FRAGMENT } from "~/app/core/fragments";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery, useRefetchOnReturn } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { formatBudgetSelectorSections, isDefined } from "~/app/core/services";
import type { AdminBudgetCellFragment } from "~/generated/api";
import { SearchBar } from "~/lumbrel/src";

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
  const [searchText, setSearchText] = useState("");
  const { data, loading, ErrorComponent, ...result } = useQuery(GET_COMPANY_BUDGETS_QUERY, {
    fetchPolicy: "cache-and-network",
    variables: { searchText, retired, ...(searchText ? {} : outsideGroups) },
  });
  const { edges, pageInfo } = data?.currentUser?.company?.budgets ?? {};
  const sections = useMemo(
    () => formatBudgetSelectorSections((edges ?? []).map(({ node }) => node).filter(isDefined)),
    [edges],
  );
  const paging = usePagedList("currentUser.company.budgets", pageInfo, result);
  useRefetchOnReturn(result.reload);
  return (
    <BudgetSectionList
      {...paging}
      sections={sections}
      renderItem={renderBudget}
      loading={loading}
      ErrorComponent={ErrorComponent}
      searchText={searchText}
      nothingYet={<ZeroStateBudgetAdmin />}
      ListHeaderComponent={
        <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="all budgets" />
      }
      testID="all budgets list"
    />
  );
}
