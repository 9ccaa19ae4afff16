import type { BudgetAvailableAmountFragment } from "~/generated/api";
import { FormattedCurrency } from "~/lumbrel/src/money/FormattedCurrency";
import { formatCurrency, useFormatting } from "~/lumbrel/src/money/formatting";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { leftToAssign, leftToSpend, mostToAssign, myAllocationOf } from "./whatIsLeft";

type BudgetAvailableAmountProps = {
  budget: BudgetAvailableAmountFragment;
  /** The budget's own funds, for whoever may manage it, in place of the person's. */
  forceShowBudgetFunds?: boolean;
  /** What was asked for already isn't there for another reimbursement. */
  forReimbursements?: boolean;
};

/** Says in one line what there is for somebody in a budget. */
export function BudgetAvailableAmount({ budget, forceShowBudgetFunds, forReimbursements }: BudgetAvailableAmountProps) {
  const formatting = useFormatting();
  const { limitless, limitlessGoal, retired, permittedActions } = budget;
  const canManage = permittedActions?.budgetManager || permittedActions?.updateAllocations;
  const showsBudgetFunds = canManage && forceShowBudgetFunds;
  const own = myAllocationOf(budget);
  const hasLimit = leftToAssign(budget) !== Infinity;
  const toAssign = hasLimit && budget.activeBudgetPeriod === null ? Number.NaN : leftToAssign(budget);
  // Who has nothing there has an empty list. Without one nobody knows.
  const toSpend = budget.myUserAllocations === null || own === null ? Number.NaN : leftToSpend(own, budget);
  const withBuffer = limitless ? toAssign : mostToAssign(budget);

  if ((showsBudgetFunds ? withBuffer : toSpend) < 0) return <Tag.Error text="Budget overspent" />;
  // Who has money of their own can spend it all the same.
  const hasOwn = !showsBudgetFunds && toSpend > 0 && toSpend !== Infinity;
  if (toAssign < 0 && !hasOwn) return <Tag.Warning text="Limit exceeded" />;
  // Nobody has money of their own in a retired budget.
  const tellsOfBudget = showsBudgetFunds || (retired && (canManage || forceShowBudgetFunds));
  const left = tellsOfBudget ? toAssign : toSpend;
  // Who shares a budget without a limit is told its target, where it has one.
  const shown = left === Infinity && !showsBudgetFunds ? limitlessGoal || left : left;
  if (shown === Infinity) return <StyledText.BodySmall>Spend from available line of credit</StyledText.BodySmall>;

  const live = showsBudgetFunds ? "available to assign" : "available to you";
  const purpose = retired ? "unused" : live;
  const pending = (forReimbursements && own?.reimbursementsPendingTotal) || 0;
  return (
    <StyledText.BodySmall>
      <FormattedCurrency value={shown - pending} /> {purpose}
      {pending > 0 && ` | ${formatCurrency(formatting, pending)} pending approval`}
    </StyledText.BodySmall>
  );
}
