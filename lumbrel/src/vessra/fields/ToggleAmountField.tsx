/*
 * Draws a row with a switch and, while that switch is on, a second row with an amount beneath it.
 * It keeps no state of its own: the caller owns enabled, changes it in onToggle and passes it
 * back, and without that the amount row neither appears nor goes. The validation message is taken
 * out of the props that are spread onto the first row, so it is shown with the amount and
 * disappears when the switch is off.
 */
import { nameOf } from "../../interaction/actionName";
import type { Cents } from "../../money/cents";
import { Switch } from "../inputs/Switch";
import { CurrencyInputField } from "./CurrencyInputField/CurrencyInputField";
import { Field, type FieldProps } from "./Field";

type ToggleAmountFieldProps = Omit<FieldProps, "value"> & {
  enabled?: boolean;
  onToggle?(enabled: boolean): void;
  amountTitle?: string;
  amountValue?: Cents;
  /** Opens the screen where the amount is typed. */
  navToAmount?(): void;
};

/** A switch with an amount that counts only while it is on. */
export function ToggleAmountField({
  enabled = false,
  onToggle,
  amountTitle,
  amountValue,
  navToAmount,
  validationMessage,
  testID,
  ...field
}: ToggleAmountFieldProps) {
  // The first row gives up its separator while on, because the amount row then follows it
  // directly.
  return (
    <>
      <Field
        {...field}
        hideSeparator={enabled}
        testID={`${testID}_title`}
        value={
          <Switch
            accessibilityLabel={nameOf(field.label)}
            value={enabled}
            disabled={field.inactive || field.locked}
            onValueChange={onToggle}
            testID={`${testID}_switch`}
          />
        }
      />
      {enabled && (
        <CurrencyInputField.Inline
          title={amountTitle}
          value={amountValue}
          showNavArrow
          onPress={navToAmount}
          validationMessage={validationMessage}
          testID={`${testID}_currency`}
        />
      )}
    </>
  );
}
