/*
 * Picks the one funds button, if any, that suits a budget's running period and its reader's
 * permissions.
 */
import { mostToAssign } from "~/app/core/budgets/whatIsLeft";
import { FundsButton } from "../periods/fundsButtons";
import type { BudgetManagerData, ManagedBudget } from "./useBudgetManagerData";

type PeriodActionsProps = {
  budget: ManagedBudget;
  period: BudgetManagerData["periods"][number];
  user: BudgetManagerData["currentUser"];
};

/** What can be done about a budget's money while its period runs. */
export function PeriodActions({ budget, period, user }: PeriodActionsProps) {
  const { id: budgetId, permittedActions, isBudgetGroup, shareFunds } = budget;
  if (period.activationState !== "budget_activation_current") return null;
  // Asked first, so whoever may request a higher limit gets that button even if they may send
  // funds too.
  if (permittedActions?.createLimitIncreaseRequest) {
    return <FundsButton.RequestLimitIncrease budgetId={budgetId} user={user} />;
  }
  // Sending needs the permission and a budget that is neither a group nor shared with all its
  // members. With nothing left to assign, the button stays in sight but is disabled.
  if (!permittedActions?.sendFunds || isBudgetGroup || shareFunds === "SHARE_WITH_ALL_MEMBERS") return null;
  return <FundsButton.Send budgetId={budgetId} user={user} disabled={mostToAssign(budget) <= 0} />;
}
