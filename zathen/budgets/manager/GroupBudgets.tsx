/*
 * Lists the budgets inside a group, a page at a time and narrowed by a search text. The group's
 * period dates and the search text go into the query as variables, and the child periods that come
 * back are drawn as budget cells. The rest of the query's result goes on to the paged list, which
 * also gets the path of the connection within the answer. Pressing a cell opens the manager of
 * that budget.
 */
import { PagedBudgets, useBudgetSearch } from "~/app/core/budgets";
import { gql, PAGE_INFO_FRAGMENT, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type { GetBudgetForGroupQuery } from "~/generated/api";
import { ZeroState } from "~/lumbrel/src";
import { ADMIN_BUDGET_CELL_FRAGMENT, AdminBudgetCell } from "../lists/AdminBudgetCell";

/**
 * A page holds 25 periods unless told otherwise. The list is one of periods, with the budget
 * nested in each, and the page info has to be asked for along with them for paging.
 */
export const GET_BUDGET_FOR_GROUP_QUERY = gql<"GetBudgetForGroupQuery">`
  query GetBudgetForGroupQuery(
    $budgetId: ID!
    $startDate: UnixTime
    $endDate: UnixTime
    $search: String
    $first: Int = 25, $cursor: String
  ) {
    budget: node(id: $budgetId) {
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

/**
 * A node can be of other types too, so the type is narrowed to a budget before its child periods
 * can be read.
 */
type Group = Extract<GetBudgetForGroupQuery["budget"], { __typename: "Budget" }>;
type Inside = NonNullable<NonNullable<Group["childBudgetPeriods"]>["edges"][number]["node"]>;

/**
 * A period whose budget comes back null draws nothing.
 */
const renderBudget = ({ item: { budget } }: { item: Inside }) =>
  budget && (
    <AdminBudgetCell
      budget={budget}
      showNavArrow
      onPress={() => openScreen("budgetManager", { budgetId: budget.id })}
    />
  );

type GroupBudgetsProps = { budgetId: string; period: { startDate: number | null; endDate: number | null } };

/** The budgets and groups right inside a group that had a period at the time of the group's own. */
export function GroupBudgets({ budgetId, period: { startDate, endDate } }: GroupBudgetsProps) {
  const search = useBudgetSearch();
  // Dates and search text are variables, so changing any of them asks for another list. Null dates
  // are passed on as they are.
  const { record: group, ...query } = useRecord(GET_BUDGET_FOR_GROUP_QUERY, "Budget", {
    variables: { budgetId, startDate, endDate, search: search.searchText },
  });
  // The path repeats the alias and the field name used in the query. Renaming either there means
  // changing it here.
  return (
    <PagedBudgets
      query={query}
      path="budget.childBudgetPeriods"
      connection={group?.childBudgetPeriods}
      search={search}
      renderItem={renderBudget}
      nothingYet={<ZeroState.BudgetGroup />}
      testID="group budgets"
    />
  );
}
