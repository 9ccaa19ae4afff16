import type { BudgetAvailableAmountFragment } from "~/generated/api";
import { FormattedCurrency } from "~/lumbrel/src/money/FormattedCurrency";
import { formatCurrency, useFormatting } from "~/lumbrel/src/money/formatting";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { getBudgetAvailableAmounts, myAllocationOf } from "./availableAmount";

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
  const { canManage, showsBudgetFunds, availableFunds, goalFunds } = getBudgetAvailableAmounts(
    budget,
    forceShowBudgetFunds,
  );
  const { shareBudgetFunds, reimbursementsPendingTotal } = myAllocationOf(budget) ?? {};

  if (availableFunds < 0) return <Tag.Error text="Budget overspent" />;
  if (goalFunds < 0) return <Tag.Warning text="Limit exceeded" />;
  if (budget.limitless && availableFunds === 0 && (showsBudgetFunds || shareBudgetFunds)) {
    return <StyledText.BodySmall>Spend from available line of credit</StyledText.BodySmall>;
  }

  const pending = (forReimbursements && reimbursementsPendingTotal) || 0;
  const shown = canManage && budget.retired ? goalFunds : availableFunds;
  const managed = budget.limitless && !budget.limitlessGoal ? "available line of credit" : "available to assign";
  return (
    <StyledText.BodySmall>
      <FormattedCurrency value={shown - pending} /> {showsBudgetFunds ? managed : "available to you"}
      {pending > 0 && ` | ${formatCurrency(formatting, pending)} pending approval`}
    </StyledText.BodySmall>
  );
}
