/*
 * Loads the people who can be picked for a budget's card and splits them into those inside and
 * those outside the budget. One query serves both groups, with each edge carrying its own inBudget
 * mark, so paging and searching run over a single list and the split happens only on what has been
 * loaded. The query result also goes to the paged list, which gets the path of the connection to
 * extend.
 */
import { partition } from "es-toolkit";
import { useMemo } from "react";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";

export const BUDGET_SELECT_PERSON_QUERY = gql<"BudgetSelectPersonQuery">`
  query BudgetSelectPersonQuery($budgetId: ID!, $cursor: String, $first: Int = 25, $searchText: String) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        budgetPeoplePicker {
          id
          users(first: $first, searchFirstAndLastName: $searchText, after: $cursor, excludeImplied: true) {
            edges {
              inBudget
              node {
                id
                ...PersonFragment
                permittedActions {
                  haveVirtualCard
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
  }
  ${PERSON_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** The people of a budget, and those beside it, as far as their names hold the text. */
export function useBudgetPeople(budgetId: string, searchText: string) {
  const result = useRecord(BUDGET_SELECT_PERSON_QUERY, "Budget", {
    variables: { budgetId, searchText },
  });
  const { record: budget, instead } = result;
  const { edges, pageInfo } = budget?.budgetPeoplePicker?.users ?? {};
  // With edges A (in), B (not in) and C (in), this gives A and C under the first heading and B
  // under the second. An inBudget of null counts as outside, edges without a node are dropped, and
  // a section left empty disappears with its heading. Each new page of edges sorts the whole list
  // again.
  const sections = useMemo(() => {
    const [inside, outside] = partition(edges ?? [], ({ inBudget }) => !!inBudget);
    const peopleIn = (found: typeof inside) => found.flatMap(({ node }) => node ?? []);
    return [
      { key: "In budget", data: peopleIn(inside) },
      { key: "Not in budget", data: peopleIn(outside) },
    ].filter(({ data }) => data.length > 0);
  }, [edges]);
  const list = usePagedList("budget.budgetPeoplePicker.users", pageInfo, result);
  return {
    sections,
    list,
    /** As long as they aren't known. */
    instead: budget ? undefined : instead,
  };
}
