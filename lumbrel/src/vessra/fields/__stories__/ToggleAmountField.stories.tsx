/*
 * Shows ToggleAmountField with its switch and amount kept in state, starting on or off, inactive,
 * or with a validation message.
 */
import { type ComponentProps, useState } from "react";
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { ToggleAmountField } from "../ToggleAmountField";

export default { title: "Vessra/ToggleAmountField" };

function ToggleAmount({ enabled, amountValue = 0, ...props }: ComponentProps<typeof ToggleAmountField>) {
  const [isEnabled, setEnabled] = useState(enabled);
  const [amount, setAmount] = useState(amountValue);
  // Takes the place of a screen for typing: a press logs and sets 200 cents, so the example that
  // starts at $1.00 changes to $2.00. Further presses log but leave the amount as it is.
  const navToAmount = () => {
    logPress();
    setAmount(200);
  };
  return (
    <ToggleAmountField
      {...props}
      label="Label"
      amountTitle="Amount title"
      amountValue={amount}
      enabled={isEnabled}
      onToggle={setEnabled}
      navToAmount={navToAmount}
    />
  );
}

export const Example = () => (
  <ScrollView>
    <ToggleAmount enabled />
    <ToggleAmount enabled amountValue={100} />
    <ToggleAmount inactive />
    <ToggleAmount enabled validationMessage="Display validation message" />
  </ScrollView>
);
