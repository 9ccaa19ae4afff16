/*
 * Puts a switch in the value slot of a Field. The caller holds the value and must pass the new one
 * back after onToggle; either inactive or locked disables the switch.
 */
import { nameOf } from "../../interaction/actionName";
import { Switch } from "../inputs/Switch";
import { Field, type FieldProps } from "./Field";

type ToggleInputFieldProps = Omit<FieldProps, "value"> & { value?: boolean; onToggle?(value: boolean): void };

/** A row with a switch. */
export const ToggleInputField = ({ value = false, onToggle, ...field }: ToggleInputFieldProps) => (
  <Field
    {...field}
    value={
      <Switch
        accessibilityLabel={nameOf(field.label)}
        value={value}
        disabled={field.inactive || field.locked}
        onValueChange={onToggle}
      />
    }
  />
);
