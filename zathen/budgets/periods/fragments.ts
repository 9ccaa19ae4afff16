import { gql } from "~/app/core/graphql";

/** A budget's period with what it has given, spent and left. */
export const BUDGET_PERIOD_FRAGMENT = gql<"BudgetPeriodFragment">`
  fragment BudgetPeriodFragment on BudgetPeriod {
    id
    activationState
    displayStartDate
    displayEndDate
    startDate
    endDate
    goal
    buffer
    limit
    totalAssigned
    totalSpent
    availableGoalAmount
    availableLimitAmount
    budget {
      id
      type
      periodInterval
      limitless
      limitlessGoal
      shareFunds
    }
  }
`;

/** What one member or vendor card has of a period. */
export const ALLOCATION_PERIOD_FRAGMENT = gql<"AllocationPeriodFragment">`
  fragment AllocationPeriodFragment on UserAllocation {
    id
    shareBudgetFunds
    limit
    availableFunds
    totalSpendForPeriod
    budgetPeriod {
      id
      ...BudgetPeriodFragment
    }
  }
  ${BUDGET_PERIOD_FRAGMENT}
`;
