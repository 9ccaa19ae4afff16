/*
 * Shows an expiry in a selection field and opens the `AutoRetire` screen on a press. The choice
 * goes straight to the owner, and the field keeps nothing, so it changes only when the owner
 * passes a new `expiresAt`.
 */
import type { ComponentProps } from "react";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { openScreen } from "../../navigation/openScreen";
import { expiryDay, expiryHour } from "./expiryDay";

type AutoRetireFieldProps = Omit<ComponentProps<typeof SelectionField>, "value" | "subValue" | "onPress" | "testID"> & {
  /** In whole seconds; 0 and nothing mean never. */
  expiresAt?: number | null;
  /**
   * Gets the last second of the chosen day, or 0 for never.
   */
  onAutoRetireChange?(expiresAt: number): void;
  maxDate?: Date;
  showSubValue?: boolean;
};

/** The day at whose end something retires by itself, or "Never". */
export function AutoRetireField({
  expiresAt,
  onAutoRetireChange,
  label = "Expires",
  maxDate,
  showSubValue = true,
  ...field
}: AutoRetireFieldProps) {
  // The picker calls its `onChange` without a check, so it gets a function even when the owner
  // gave none.
  const onChange = (next: number) => onAutoRetireChange?.(next);
  return (
    <SelectionField
      {...field}
      label={label}
      value={expiresAt ? expiryDay(expiresAt) : "Never"}
      subValue={showSubValue && expiresAt ? expiryHour(expiresAt) : undefined}
      onPress={() => openScreen("AutoRetire", { expiresAt, maxDate, onChange })}
      testID="auto retire"
    />
  );
}
