/*
 * Collects the routing number and opens BankAccountNumberForm with it, along with the account type
 * and modalType from the step before. The text is stored without separators, so the check, the
 * field and the next step all see the same string. Validity is worked out anew on each render, and
 * decides both whether Next works and whether a message appears.
 */
import { useState } from "react";
import type { BankAccountType } from "~/app/core/appEnums";
import { type ModalType, validateRoutingNumber, withoutSeparators } from "~/app/core/formatting";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { usePaused } from "~/app/core/screenHooks";
import { NavigationButton, TextInputField } from "~/lumbrel/src";
import { StepScreen } from "./StepScreen";

type RoutingNumberFormProps = { bankAccountType: BankAccountType; modalType: ModalType };

/** The second step: the bank. */
export function RoutingNumberForm(props: RoutingNumberFormProps) {
  const { goBack } = useCoreNavigation();
  const [routingNumber, setRoutingNumber] = useState("");
  const paused = usePaused(routingNumber);
  const isValid = validateRoutingNumber(routingNumber);
  // A half-typed number is invalid as well, so the message waits until the paused text has caught
  // up with the field. An empty field is never called wrong, though Next stays disabled.
  const isWrong = routingNumber !== "" && paused === routingNumber && !isValid;
  return (
    <StepScreen
      back={<NavigationButton.Back onPress={goBack} />}
      title="Enter your bank's routing number"
      text="The 9-digit number to identify your bank"
      next="Next"
      onNext={isValid ? () => openScreen("BankAccountNumberForm", { ...props, routingNumber }) : undefined}
    >
      <TextInputField.NoLabel
        accessibilityLabel="Routing number"
        placeholder="Enter routing number"
        keyboardType="number-pad"
        autoFocus
        autoCorrect={false}
        returnKeyType="next"
        value={routingNumber}
        onChangeText={(text) => setRoutingNumber(withoutSeparators(text))}
        validationMessage={isWrong ? "Invalid number" : undefined}
      />
    </StepScreen>
  );
}
