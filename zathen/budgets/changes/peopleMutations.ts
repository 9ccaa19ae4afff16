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
  query BudgetRolesQuery($budgetId: ID!) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        users(first: 10000, excludeImplied: true) {
          edges {
            role
            node {
              id
            }
          }
        }
      }
    }
  }
`;

/**
 * Before people get other roles in a budget: whether they still have those that somebody has seen. A colleague may have
 * taken one of them out meanwhile, who would be let in again. Whoever isn't in the budget has no role.
 */
export function useRolesAsSeen(budgetId: string) {
  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(BUDGET_ROLES_QUERY, { errorPolicy: "all", fetchPolicy: "no-cache" });
  return (isSo: (roleOf: (userId: string) => RoleType | null) => boolean, leave?: () => void) =>
    isStillSo({
      ask: () => ask({ variables: { budgetId } }),
      isSo({ budget }) {
        if (budget?.__typename !== "Budget") return false;
        const roles = new Map(budget.users?.edges.map(({ role, node }) => [node?.id, role]));
        return isSo((userId) => roles.get(userId) ?? null);
      },
      title: "Their role has changed",
      leave,
    });
}
