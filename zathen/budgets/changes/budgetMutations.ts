/*
 * Defines the mutations that create, change, retire and bring back a budget, each with a hook to
 * run it. What they ask for in return matters, because objects that come back with their id can
 * update the same objects in the cache.
 */
import { gql, useMutation } from "~/app/core/graphql";

/**
 * Just the new budget's id comes back, so whoever shows the budget has to query the rest.
 */
export const CREATE_BUDGET_MUTATION = gql<"CreateBudgetMutation">`
  mutation CreateBudgetMutation($input: CreateBudgetInput!) {
    createBudget(input: $input) {
      newBudgetEdge {
        node {
          id
        }
      }
    }
  }
`;

export const useCreateBudget = () => useMutation(CREATE_BUDGET_MUTATION);

/**
 * A field that an update can change but that isn't listed here would keep its old value in the
 * cache.
 */
export const UPDATE_BUDGET_MUTATION = gql<"UpdateBudgetMutation">`
  mutation UpdateBudgetMutation($input: UpdateBudgetInput!) {
    updateBudget(input: $input) {
      budget {
        id
        autoAddUsers
        type
        name
        softGoal
        hardLimit
        startsAt
        expiresAt
        balance
        periodInterval
        recurringAmount
        totalPendingForBudgetPeriod
        totalClearedForBudgetPeriod
        totalCorvenaedForBudgetPeriod
        shareFunds
      }
    }
  }
`;

export const useUpdateBudget = () => useMutation(UPDATE_BUDGET_MUTATION);

// Doesn't ask for the id that comes back: by that the cache would take the answer for the budget itself.
export const DELETE_BUDGET_MUTATION = gql<"DeleteBudgetMutation">`
  mutation DeleteBudgetMutation($input: DeleteBudgetInput!) {
    deleteBudget(input: $input) {
      company {
        id
        budgetCount
      }
    }
  }
`;

/** Retires a budget or a group. `useUnretireBudget` takes it back. */
export const useDeleteBudget = () => useMutation(DELETE_BUDGET_MUTATION);

/**
 * Asks for the company's budgetCount, as deleting does, so that the count follows in both
 * directions.
 */
export const UNRETIRE_BUDGET_MUTATION = gql<"UnretireBudgetMutation">`
  mutation UnretireBudgetMutation($input: UnretireBudgetInput!) {
    unretireBudget(input: $input) {
      budget {
        id
        company {
          id
          budgetCount
        }
      }
    }
  }
`;

export const useUnretireBudget = () => useMutation(UNRETIRE_BUDGET_MUTATION);
