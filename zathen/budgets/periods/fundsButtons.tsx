/*
 * Offers the buttons for a budget's money, all with the same icon. Send, Request and
 * RequestLimitIncrease go through WayButton, which hands the press to the restricted permissions
 * dialog together with the user. Edit stands apart and calls its onPress directly, with no user
 * involved.
 */
import { useSendRequestFunds } from "~/app/core/funds";
import { openScreen } from "~/app/core/navigation";
import { useRestrictedPermissions } from "~/app/core/permissions";
import { CommonButton, OrvaneIcons } from "~/lumbrel/src";

type BudgetWay = (budgetId: string) => void;

type FundsButtonProps = {
  budgetId: string;
  /** Who presses: a frozen person is told why nothing happens. */
  user?: { frozen: boolean | null } | null;
  disabled?: boolean;
};

/**
 * The way may be undefined; pressing then leads nowhere, without an error.
 */
type WayButtonProps = FundsButtonProps & { label: string; way: BudgetWay | undefined };

/** A button to what can be done with a budget's money. */
function WayButton({ label, way, budgetId, user, disabled }: WayButtonProps) {
  const { onShowUserRestrictedPermissionsDialog } = useRestrictedPermissions();
  return (
    <CommonButton.Action
      Icon={OrvaneIcons.SendRequest}
      disabled={disabled}
      onPress={() => onShowUserRestrictedPermissionsDialog(user, () => way?.(budgetId))}
    >
      {label}
    </CommonButton.Action>
  );
}

export const FundsButton = {
  // The hook runs while Send or Request renders, so use them as JSX elements; called as plain
  // functions under a condition they would break React's order of hooks.
  Send: (props: FundsButtonProps) => <WayButton {...props} label="Send funds" way={useSendRequestFunds().sendFunds} />,
  Request: (props: FundsButtonProps) => (
    <WayButton {...props} label="Request funds" way={useSendRequestFunds().requestFunds} />
  ),
  RequestLimitIncrease: (props: FundsButtonProps) => (
    <WayButton
      {...props}
      label="Request limit increase"
      way={(budgetId) => openScreen("requestLimitIncrease", { budgetId })}
    />
  ),
  Edit: ({ onPress, disabled }: { onPress(): void; disabled?: boolean }) => (
    <CommonButton.Action Icon={OrvaneIcons.SendRequest} disabled={disabled} onPress={onPress} testID="edit funds">
      Edit funds
    </CommonButton.Action>
  ),
};
