/*
 * Gives the details screen its title and, once there is a purchase and a reader, a button for the
 * actions. The button is a component of its own because its hook needs both values, and a hook
 * can't be called under a condition.
 */
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { TransactionDetailNavHeaderTransactionFragment } from "~/generated/api";
import { NavigationButton } from "~/lumbrel/src";
import { useTransactionActions } from "./useTransactionActions";

type TransactionDetailNavBarProps = {
  /** Both are there once the purchase has loaded. */
  transaction?: TransactionDetailNavHeaderTransactionFragment;
  currentUserId?: string;
};

export function TransactionDetailNavBar({ transaction, currentUserId }: TransactionDetailNavBarProps) {
  const { goBack } = useCoreNavigation();
  return (
    <SubPageHeader
      title="Transaction details"
      navigationDismiss={goBack}
      RightComponent={
        transaction && currentUserId && <MoreButton transaction={transaction} currentUserId={currentUserId} />
      }
    />
  );
}

function MoreButton({ transaction, currentUserId }: Required<TransactionDetailNavBarProps>) {
  const actions = useTransactionActions(transaction, currentUserId);
  // Without actions there is no button, as its sheet would be empty. The comparison yields false,
  // which React doesn't draw, while a bare length of 0 would be handed on as a number.
  return actions.length > 0 && <NavigationButton.More onPress={() => openScreen("ButtonBottomSheet", { actions })} />;
}
