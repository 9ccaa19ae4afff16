import type { BudgetAvailableAmountFragment } from "~/generated/api";
import { leftToSpend, mostToAssign, myAllocationOf } from "./whatIsLeft";

/** What a budget is chosen for. */
export type BudgetChoice = {
  /** Shows and asks for the budget's own funds where somebody may give them away. */
  showBudgetFunds?: boolean;
  /** To ask for money: whoever shares the budget's has nothing to ask for. */
  requestFunds?: boolean;
  /** What was asked for already isn't there for another reimbursement. */
  forReimbursements?: boolean;
  /** A budget without money can't be chosen, except where it needs none. */
  disabledOnNoFunds?: boolean;
};

export function canChooseBudget(
  budget: BudgetAvailableAmountFragment,
  { showBudgetFunds, requestFunds, disabledOnNoFunds = true }: BudgetChoice,
): boolean {
  const own = myAllocationOf(budget);
  const shares = !!own?.shareBudgetFunds;
  if (requestFunds) return !shares;
  const { limitless, limitlessGoal, permittedActions } = budget;
  const needsNoFunds = !!limitless && (shares || (showBudgetFunds && limitlessGoal === 0));
  if (!disabledOnNoFunds || needsNoFunds || permittedActions?.updateAllocations) return true;
  return (showBudgetFunds && permittedActions?.budgetManager ? mostToAssign(budget) : leftToSpend(own, budget)) > 0;
}
