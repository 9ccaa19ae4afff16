import { partition } from "es-toolkit";
import { useMemo } from "react";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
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
  const { data, loading, ErrorComponent, ...result } = useQuery(BUDGET_SELECT_PERSON_QUERY, {
    variables: { budgetId, searchText },
    context: { useDebounce: true },
  });
  const { edges, pageInfo } =
    (data?.budget && "budgetPeoplePicker" in data.budget && data.budget.budgetPeoplePicker?.users) || {};
  const sections = useMemo(() => {
    const [inside, outside] = partition(edges ?? [], ({ inBudget }) => !!inBudget);
    const peopleIn = (found: typeof inside) => found.flatMap(({ node }) => node ?? []);
    return [
      { key: "In budget", data: peopleIn(inside) },
      { key: "Not in budget", data: peopleIn(outside) },
    ].filter(({ data }) => data.length > 0);
  }, [edges]);
  const list = usePagedList("budget.budgetPeoplePicker.users", pageInfo, result);
  return { sections, list, isLoading: loading && !data, ErrorComponent };
}
