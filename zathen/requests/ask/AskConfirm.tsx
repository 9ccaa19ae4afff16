/*
 * Builds the sheet that restates a request before it is sent: the budget or group, its current
 * balance, and the balance once the amount is added. Both exported variants share one body, and
 * only the one for funds sets a title. Sending is left to the caller's callback.
 */
import { ConfirmButton, DecisionSheet } from "~/app/core/approvals";
import { Divider, DividerVariant, FooterButtonType, SelectionField } from "~/lumbrel/src";
import { BalanceChange } from "../BalanceChange";

type AskConfirmProps = {
  budgetName: string;
  prevBalance: number;
  amount: number;
  /**
   * Changes nothing but the label of the name row, which reads "Budget" without it.
   */
  isBudgetGroup?: boolean;
  /** The sheet has gone, and the request can go out. */
  onConfirm(): void;
};

/** Says what a request would change, before it goes out. */
const AskConfirm = ({
  title,
  budgetName,
  prevBalance,
  amount,
  isBudgetGroup,
  onConfirm,
}: AskConfirmProps & { title?: string }) => (
  <DecisionSheet
    title={title}
    button={
      <ConfirmButton
        type={FooterButtonType.ACTION}
        label="Request"
        testID="request button confirm"
        onConfirm={onConfirm}
      />
    }
  >
    <SelectionField label={isBudgetGroup ? "Group" : "Budget"} value={budgetName} locked hideSeparator />
    <Divider variant={DividerVariant.INSET} />
    <BalanceChange labels={["Current balance", "New balance"]} before={prevBalance} amount={amount} />
  </DecisionSheet>
);

export const RequestFundsConfirm = (props: AskConfirmProps) => <AskConfirm {...props} title="Confirm request" />;
export const RequestLimitIncreaseConfirm = (props: AskConfirmProps) => <AskConfirm {...props} />;
