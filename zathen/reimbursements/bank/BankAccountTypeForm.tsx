/*
 * Keeps one choice, checking or savings, in local state and hands it on through navigation.
 * Tapping a row only marks it; the step ends with Next, which opens RoutingNumberForm with the
 * chosen type and the modalType given here. The button at the bottom leaves that path for
 * BankNotInUSADialog and takes the last four digits along, which the routing step doesn't get.
 */
import { useState } from "react";
import { BankAccountType } from "~/app/core/appEnums";
import type { ModalType } from "~/app/core/formatting";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { Divider, NavigationButton, SentenceButton, SimpleSelectorCell, useTheme } from "~/lumbrel/src";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { StepScreen } from "./StepScreen";

type BankAccountTypeFormProps = {
  /** Whether a first account is linked, or another one. */
  modalType: ModalType;
  /**
   * Needed by the dialog for banks abroad alone, which names the account it is about to remove.
   */
  userActiveBankAccountLastFour?: string;
};

/**
 * The const assertion keeps each row a pair, so that destructuring gives an account type and a
 * name.
 */
const types = [
  [BankAccountType.CHECKING, "Checking"],
  [BankAccountType.SAVINGS, "Savings"],
] as const;

/** The first step: the kind of account, or a bank that is too far away. */
export function BankAccountTypeForm({ modalType, userActiveBankAccountLastFour }: BankAccountTypeFormProps) {
  const { colors } = useTheme();
  const { closeFlow } = useCoreNavigation();
  // Undefined until a row is tapped, which leaves onNext undefined too and so the button disabled.
  const [bankAccountType, setType] = useState<BankAccountType>();
  return (
    <StepScreen
      back={<NavigationButton.Cancel onPress={closeFlow} />}
      title="Choose your account type"
      text="Is this a checking or a savings account?"
      next="Next"
      onNext={bankAccountType && (() => openScreen("RoutingNumberForm", { bankAccountType, modalType }))}
      testID="bank account type next"
    >
      <Divider />
      {types.map(([type, name]) => (
        <PressableHighlight
          key={type}
          aria-pressed={type === bankAccountType}
          underlayColor={colors.actionHover}
          onPress={() => setType(type)}
        >
          <SimpleSelectorCell text={name} isSelected={type === bankAccountType} />
          <Divider />
        </PressableHighlight>
      ))}
      <SentenceButton.Action
        onPress={() => openScreen("BankNotInUSADialog", { modalType, userActiveBankAccountLastFour })}
      >
        My bank account is not based in the U.S.A.
      </SentenceButton.Action>
    </StepScreen>
  );
}
