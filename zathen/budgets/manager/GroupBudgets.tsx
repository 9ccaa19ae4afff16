import { useMemo, useState } from "react";
import { AdminBudgetCell, BudgetSectionList } from "~/app/core/components";
import { ADMIN_BUDGET_CELL_FRAGMENT } from "~/app/core/fragments";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery, useRefetchOnReturn } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { isDefined } from "~/app/core/services";
import type { AdminBudgetCellFragment } from "~/generated/api";
import { SearchBar, ZeroState } from "~/lumbrel/src";

export const GET_BUDGET_FOR_GROUP_QUERY = gql<"GetBudgetForGroupQuery">`
  query GetBudgetForGroupQuery(
    $budgetId: ID!
    $startDate: UnixTime
    $endDate: UnixTime
    $search: String
    $first: Int = 25, $cursor: String
  ) {
    budget: node(id: $budgetId) {
      __typename
      id
      ... on Budget {
        childBudgetPeriods(first: $first, after: $cursor, search: $search, startDate: $startDate, endDate: $endDate) {
          edges {
            node {
              id
              budget {
                id
                ...AdminBudgetCellFragment
              }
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

const renderBudget = ({ item }: { item: AdminBudgetCellFragment }) => (
  <AdminBudgetCell budget={item} showNavArrow onPress={() => openScreen("budgetManager", { budgetId: item.id })} />
);

type GroupBudgetsProps = { budgetId: string; period: { startDate: number | null; endDate: number | null } };

/** The budgets and groups right inside a group that had a period at the time of the group's own. */
export function GroupBudgets({ budgetId, period: { startDate, endDate } }: GroupBudgetsProps) {
  const [search, setSearch] = useState("");
  const { data, loading, ErrorComponent, ...result } = useQuery(GET_BUDGET_FOR_GROUP_QUERY, {
    fetchPolicy: "cache-and-network",
    variables: { budgetId, startDate, endDate, search },
  });
  const { edges, pageInfo } = (data?.budget?.__typename === "Budget" && data.budget.childBudgetPeriods) || {};
  const sections = useMemo(() => [{ data: (edges ?? []).map(({ node }) => node?.budget).filter(isDefined) }], [edges]);
  const paging = usePagedList("budget.childBudgetPeriods", pageInfo, result);
  useRefetchOnReturn(result.reload);
  return (
    <BudgetSectionList
      {...paging}
      sections={sections}
      renderItem={renderBudget}
      loading={loading}
      ErrorComponent={ErrorComponent}
      searchText={search}
      nothingYet={<ZeroState.BudgetGroup />}
      ListHeaderComponent={<SearchBar searchText={search} onChangeSearchText={setSearch} />}
      testID="group budgets list"
    />
  );
}
