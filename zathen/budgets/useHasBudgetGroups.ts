import { gql, useQuery } from "~/app/core/graphql";

export const HAS_GROUPS_QUERY = gql<"HasGroupsQuery">`
  query HasGroupsQuery {
    currentUser {
      id
      company {
        id
        settings {
          allowBudgetGroups
        }
        budgets(isBudgetGroup: true, first: 1) {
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

/** Whether the company may put its budgets into groups, and whether there is one. */
export function useHasBudgetGroups() {
  const { settings, budgets } = useQuery(HAS_GROUPS_QUERY).data?.currentUser?.company ?? {};
  return { hasBudgetGroups: !!budgets?.edges.length, allowBudgetGroups: settings?.allowBudgetGroups ?? undefined };
}
