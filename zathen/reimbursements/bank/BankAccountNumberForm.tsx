/*
 * Takes the account number twice and links the account once both entries are valid and equal. The
 * account type and routing number come in from earlier steps and are joined with the number only
 * when the request is made. Whether an account is added or changed depends on modalType, and
 * either way the outcome closes the flow and then shows a dialog or a toast.
 */
import { useState } from "react";
import { View } from "react-native";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import type { BankAccountType } from "~/app/core/appEnums";
import { isAccountNumber, ModalType, withoutSeparators } from "~/app/core/formatting";
import { useMutation } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { localBankNotInUSFlag } from "~/app/core/records";
import { useCover, usePaused } from "~/app/core/screenHooks";
import { NavigationButton, TextInputField } from "~/lumbrel/src";
import { ADD_BANK_ACCOUNT, UPDATE_BANK_ACCOUNT } from "./accountMutations";
import { StepScreen } from "./StepScreen";
import { useAccountOwner } from "./useAccountOwner";

type BankAccountNumberFormProps = { bankAccountType: BankAccountType; routingNumber: string; modalType: ModalType };

/** The last step: the account itself. Its number leaves this screen for the backend alone. */
export function BankAccountNumberForm({ bankAccountType, routingNumber, modalType }: BankAccountNumberFormProps) {
  const { goBack } = useCoreNavigation();
  const [number, setNumber] = useState("");
  const [again, setAgain] = useState("");
  const link = useLinkAccount(modalType);
  // This alone opens the way on: without it onNext is undefined. The 8 to 12 digits in the text
  // are guidance, not the rule that is checked.
  const isReady = isAccountNumber(number) && number === again;
  // The paused value lags behind the typing, so the two are equal only after a rest. Hints wait
  // for that, or they would show up with the first digit.
  const isResting = usePaused(number + again) === number + again;
  // An empty field is not called wrong. "123" after a rest is, as it falls short of 4 digits.
  const isWrong = isResting && number !== "" && !isAccountNumber(number);
  // Both fields must hold something, so nobody is told of a mismatch before starting on the
  // second. "12345678" against "1234567" shows the hint after a rest.
  const isDifferent = isResting && number !== "" && again !== "" && number !== again;
  const field = {
    style: useCover(),
    keyboardType: "number-pad",
    autoCorrect: false,
    autoComplete: "off",
    checkMarkEnabled: isReady,
  } as const;
  return (
    <StepScreen
      back={<NavigationButton.Back onPress={goBack} />}
      title="Enter your bank account number"
      text="This number is usually between 8 to 12 digits"
      next="Link"
      onNext={
        isReady
          ? () => link({ accountType: bankAccountType, bankAccountNumber: number, bankRoutingNumber: routingNumber })
          : undefined
      }
    >
      <View style={{ gap: 24 }}>
        <TextInputField.NoLabel
          {...field}
          accessibilityLabel="Account number"
          placeholder="Enter account number"
          autoFocus
          returnKeyType="next"
          value={number}
          onChangeText={(text) => setNumber(withoutSeparators(text))}
          validationMessage={isWrong ? "Must contain 4-17 characters, numbers only" : undefined}
        />
        <TextInputField.NoLabel
          {...field}
          accessibilityLabel="Account number again"
          placeholder="Confirm account number"
          value={again}
          onChangeText={(text) => setAgain(withoutSeparators(text))}
          validationMessage={isDifferent ? "Account numbers do not match" : undefined}
        />
      </View>
    </StepScreen>
  );
}

type Account = { accountType: string; bankAccountNumber: string; bankRoutingNumber: string };

/**
 * Returns the function that sends the account, with success and failure handled here so that
 * adding and changing end alike.
 */
function useLinkAccount(modalType: ModalType) {
  const { closeFlow } = useCoreNavigation();
  const { showToast } = useShowAlerts();
  const owner = useAccountOwner();
  const [addAccount] = useMutation(ADD_BANK_ACCOUNT);
  const [changeAccount] = useMutation(UPDATE_BANK_ACCOUNT);

  function onFailure() {
    closeFlow();
    showToast({ text: "Failed to link bank account.", type: ToastType.ERROR });
  }
  function succeed() {
    // Clears the note that this person's bank is outside the US, without waiting for it to be
    // stored. An owner is certain here, since link returns early without one.
    void localBankNotInUSFlag.set({ userId: owner?.userId ?? "", bankNotInUS: false });
    // The flow closes before the dialog opens; the other way round, closing could take the dialog
    // with it.
    closeFlow();
    openScreen(modalType === ModalType.BANK_CHANGE ? "ChangeBankSuccessDialog" : "LinkBankSuccessDialog");
  }
  function link(bankAccount: Account) {
    // Without an owner there is no company to act on, so nothing is sent.
    if (!owner) return;
    const input = { actingOnCompany: owner.companyId, bankAccount };
    // Only BANK_ADD creates an account; any other type changes the existing one.
    if (modalType === ModalType.BANK_ADD) return addAccount(input, { onSuccess: succeed, onFailure });
    changeAccount(input, {
      // The change can be answered without an error and still report success as false, which is
      // treated as a failure.
      onSuccess: ({ data }) => (data?.updateBankAccount?.success ? succeed() : onFailure()),
      onFailure,
    });
  }
  return link;
}
