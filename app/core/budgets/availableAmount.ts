import type { BudgetAvailableAmountFragment } from "~/generated/api";
import { gql } from "../graphql/gql";

export const BUDGET_AVAILABLE_AMOUNT_FRAGMENT = gql<"BudgetAvailableAmountFragment">`
  fragment BudgetAvailableAmountFragment on Budget {
    id
    isBudgetGroup
    limitless
    limitlessGoal
    retired
    activeBudgetPeriod {
      id
      availableLimitAmount
      availableGoalAmount
      totalSpent
      totalAssigned
    }
    myUserAllocations(active: true, first: 1) {
      edges {
        node {
          id
          balance
          availableFunds
          reimbursementsPendingTotal
          shareBudgetFunds
        }
      }
    }
    permittedActions {
      updateAllocations
      budgetManager
    }
  }
`;

type Budget = BudgetAvailableAmountFragment;

export const myAllocationOf = ({ myUserAllocations }: Pick<Budget, "myUserAllocations">) =>
  myUserAllocations?.edges[0]?.node;

/** What somebody can spend themselves. */
function personalFunds(budget: Budget): number {
  const { shareBudgetFunds, availableFunds, balance } = myAllocationOf(budget) ?? {};
  if (!shareBudgetFunds) return balance ?? 0;
  return (budget.limitless ? Math.max(budget.limitlessGoal ?? 0, 0) : availableFunds) ?? 0;
}

/** What the budget itself has left. */
function budgetFunds({ isBudgetGroup, limitless, limitlessGoal, activeBudgetPeriod: period }: Budget): number {
  if (isBudgetGroup || !limitless) return period?.availableLimitAmount ?? 0;
  return limitlessGoal ? limitlessGoal - (period?.totalAssigned ?? 0) - (period?.totalSpent ?? 0) : 0;
}

/**
 * What there is for somebody in a budget, in cents. Whoever may manage it can ask for the budget's own funds in place of
 * theirs.
 */
export function getBudgetAvailableAmounts(budget: Budget, forceShowBudgetFunds = false) {
  const { permittedActions, isBudgetGroup, limitless, activeBudgetPeriod } = budget;
  const canManage = Boolean(permittedActions?.budgetManager || permittedActions?.updateAllocations);
  const showsBudgetFunds = canManage && forceShowBudgetFunds;
  const hasOwnGoal = !isBudgetGroup && !limitless;
  return {
    canManage,
    showsBudgetFunds,
    availableFunds: showsBudgetFunds ? budgetFunds(budget) : personalFunds(budget),
    /** What is left until the budget has cost as much as it is meant to. */
    goalFunds: hasOwnGoal ? (activeBudgetPeriod?.availableGoalAmount ?? 0) : budgetFunds(budget),
  };
}
