import { gql, useLazyQuery, useMutation, useStillSo } from "~/app/core/graphql";
import type { RoleType } from "~/generated/api";

export const UPDATE_BUDGET_USER_MUTATION = gql<"UpdateBudgetUserMutation">`
  mutation UpdateBudgetUserMutation($input: UpdateBudgetUserInput!) {
    updateBudgetUser(input: $input) {
      budget {
        id
      }
    }
  }
`;

/** Changes the role of one member. */
export const useUpdateBudgetUser = () => useMutation(UPDATE_BUDGET_USER_MUTATION);

export const UPDATE_USERS_MUTATION = gql<"UpdateUsersMutation">`
  mutation UpdateUsersMutation($input: DetailedUpdateUsersInput!) {
    detailedUpdateUsers(input: $input) {
      budget {
        id
      }
    }
  }
`;

/** Adds people to a budget, changes their roles, or takes them out. */
export const useUpdateUsers = () => useMutation(UPDATE_USERS_MUTATION);

export const BUDGET_ROLES_QUERY = gql<"BudgetRolesQuery">`
  query BudgetRolesQuery($budgetId: ID!, $userIds: [ID], $count: Int) {
    currentUser {
      id
      company {
        id
        users(userIds: $userIds, first: $count) {
          edges {
            node {
              id
              allocations(budgetId: $budgetId, first: 1) {
                edges {
                  node {
                    id
                    budgetRole
                  }
                }
              }
            }
          }
        }
      }
    }
  }
`;

/** Somebody with the role that was seen. Whoever isn't in the budget has none. */
type SeenPerson = { id: string; role: RoleType | null };

/**
 * Before people get other roles in a budget: whether they still have those that somebody has seen. A colleague may have
 * taken one of them out meanwhile, who would be let in again.
 */
export function useRolesAsSeen(budgetId: string) {
  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(BUDGET_ROLES_QUERY, { errorPolicy: "all", fetchPolicy: "no-cache" });
  return (people: readonly SeenPerson[], leave?: () => void) =>
    isStillSo({
      ask: () => ask({ variables: { budgetId, userIds: people.map(({ id }) => id), count: people.length } }),
      isSo({ currentUser }) {
        const found = currentUser?.company?.users?.edges.flatMap(({ node }) => node ?? []) ?? [];
        const roles = new Map(found.map(({ id, allocations }) => [id, allocations?.edges[0]?.node]));
        return people.every(({ id, role }) => {
          const part = roles.get(id);
          return (part ? (part.budgetRole ?? "NONE") : null) === role;
        });
      },
      title: "Their role has changed",
      leave,
    });
}
