import { gql, useMutation } from "~/app/core/graphql";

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
