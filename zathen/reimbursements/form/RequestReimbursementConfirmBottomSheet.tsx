/*
 * Repeats the budget and the total before a request goes out, and leaves what the final press does
 * to the caller's onConfirm. It keeps no state. The same amount goes to the button and to the
 * locked total, so the two can't disagree.
 */
import { ConfirmButton, DecisionSheet } from "~/app/core/approvals";
import { usePermittedActions } from "~/app/core/permissions";
import { CurrencyInputField, Divider, DividerVariant, FooterButtonType, ListItem, Text } from "~/lumbrel/src";

type RequestReimbursementConfirmProps = { budgetName: string; amount: number; onConfirm(): void };

/** Says once more what is about to be asked for. */
export function RequestReimbursementConfirmBottomSheet(props: RequestReimbursementConfirmProps) {
  const { budgetName, amount, onConfirm } = props;
  // As long as permittedActions is undefined, the check on viewBudgets fails as well, so the
  // budget row and its divider stay hidden until the permission is known to be there.
  const { permittedActions } = usePermittedActions();
  return (
    <DecisionSheet
      title="Confirm request"
      button={
        <ConfirmButton
          type={FooterButtonType.ACTION}
          label="Request"
          amount={amount}
          testID="reimbursement request button confirm"
          onConfirm={onConfirm}
        />
      }
    >
      {permittedActions?.viewBudgets && (
        <>
          <ListItem.Small title="Budget" value={budgetName} />
          <Divider variant={DividerVariant.INSET} isEmphasis />
        </>
      )}
      <CurrencyInputField.Inline title="Total" value={amount} emphasized locked testID="sum amount" />
      <Text.Caption style={{ textAlign: "center", padding: 24 }}>
        *This amount will be reimbursed to you after approval
      </Text.Caption>
    </DecisionSheet>
  );
}
