import type { BudgetPeriodActivationOptions } from "~/generated/api";
import { FormattedCurrency, formatUsCurrency, StyledText, useTheme } from "~/lumbrel/src";

type MemberFundsProps = {
  available: number;
  spent: number | null;
  shareBudgetFunds: boolean | null;
  isLimitless?: boolean | null;
  /** Of the period that it is about; the current one, if it isn't given. */
  activationState?: BudgetPeriodActivationOptions | null;
};

/** What somebody can spend of a budget's period, or has spent in one that is over. */
export function MemberFunds({ available, spent, shareBudgetFunds, isLimitless, activationState }: MemberFundsProps) {
  const { colors } = useTheme();
  // What was left went back to the budget.
  if (activationState === "budget_activation_past") {
    return <StyledText.BodySmall>{formatUsCurrency(spent ?? 0)} spent</StyledText.BodySmall>;
  }
  if (shareBudgetFunds) {
    return (
      <StyledText.BodySmall>
        {isLimitless ? "Spend from available line of credit" : `Full funds access (${formatUsCurrency(available)})`}
      </StyledText.BodySmall>
    );
  }
  const isFuture = activationState === "budget_activation_future";
  const color = isFuture ? colors.action : colors.textSuccess;
  return (
    <StyledText.BodySmall>
      <FormattedCurrency value={available} style={{ color: available < 0 ? colors.danger : color }} />
      {` ${isFuture ? "planned" : "available"} to spend`}
    </StyledText.BodySmall>
  );
}
