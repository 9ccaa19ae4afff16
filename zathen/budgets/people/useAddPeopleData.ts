/*
 * Loads the people for the budget picker, a page at a time and narrowed by the search text. The
 * budget comes along with its owner count and whether it is a group, which the picker needs when
 * saving.
 */
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";
import type { BudgetAddPeopleQuery } from "~/generated/api";

export const BUDGET_ADD_PEOPLE_QUERY = gql<"BudgetAddPeopleQuery">`
  query BudgetAddPeopleQuery($budgetId: ID!, $searchText: String, $first: Int = 25, $cursor: String) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        isBudgetGroup
        budgetOwnersCount
        budgetPeoplePicker {
          id
          users(first: $first, after: $cursor, searchFirstAndLastName: $searchText, excludeImplied: true) {
            edges {
              role
              node {
                id
                ...PersonFragment
              }
            }
            pageInfo {
              ...PageInfoFragment
            }
          }
        }
      }
    }
  }
  ${PERSON_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

type Budget = Extract<BudgetAddPeopleQuery["budget"], { __typename: "Budget" }>;
/**
 * Taken from the generated query type, so the edges keep in step with the query.
 */
type Edges = NonNullable<NonNullable<Budget["budgetPeoplePicker"]>["users"]>["edges"];

/**
 * One shared array, so that the edges keep their identity between renders while nothing is loaded.
 * A new array each time would make the picker's memoised list be computed again.
 */
const noEdges: Edges = [];

/** The people of the company, each with the role that they have in the budget. */
export function useAddPeopleData(budgetId: string, searchText: string) {
  const { record: budget, ...result } = useRecord(BUDGET_ADD_PEOPLE_QUERY, "Budget", {
    variables: { budgetId, searchText },
    mustBeCurrent: true,
  });
  const { edges = noEdges, pageInfo } = budget?.budgetPeoplePicker?.users ?? {};
  return { ...result, budget, edges, paging: usePagedList("budget.budgetPeoplePicker.users", pageInfo, result) };
}
