/*
 * Offers the actions for one account and passes each on to a screen or sheet of its own; nothing
 * is changed here.
 */
import { canPay } from "~/app/core/company";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ButtonBottomSheet, type SheetAction } from "~/lumbrel/src";
import { type BankAccount, isLinkedByHand } from "../bankAccount";

type OptionsProps = {
  account: BankAccount;
  /**
   * Not used here, only handed on to whatever opens next.
   */
  companyId: string;
  /** There is nothing more to see of the account. */
  onDeleted(): void;
};

/** What can be done with an account. */
export function AccountOptionsBottomSheet({ account, companyId, onDeleted }: OptionsProps) {
  const { goBack } = useCoreNavigation();
  const isPrimary = Boolean(account.paymentBankAccount?.isPrimary);
  // Listed only for an account that was linked by hand and isn't primary. The dialog gets
  // onDeleted unchanged and calls it after a successful deletion.
  const remove: SheetAction = {
    label: "Delete account",
    isDestructive: true,
    onPress: () => openScreen("DeleteBankAccountDialog", { account, companyId, onDeleted }),
  };
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      actions={[
        { label: "Edit nickname", onPress: () => openScreen("AccountEditNicknameScreen", { account, companyId }) },
        {
          label: "Set as primary account",
          disabled: isPrimary || !canPay(account, account.paymentBankAccount),
          // Can't be reached for the account that is primary already, nor for one that canPay
          // turns down.
          onPress: () => openScreen("ConfirmPrimaryAccountSheet", { account, companyId }),
        },
        ...(isLinkedByHand(account) && !isPrimary ? [remove] : []),
      ]}
    />
  );
}
