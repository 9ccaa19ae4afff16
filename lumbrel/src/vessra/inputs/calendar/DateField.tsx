/*
 * Shows the start or end of a date range as a compact picker field, without arrow or separator,
 * and marks it in the success colours while it waits for the next pick.
 */
import { useVessraTheme } from "../../theme/vessraTheme";
import { PickerInputField } from "../PickerInputField";

type DateFieldProps = {
  label?: string;
  /**
   * Ready to show, as "5 Mar 2024"; this field formats nothing.
   */
  date?: string;
  /** The next pick sets this date. */
  isActive?: boolean;
  placeholder?: string;
  testID?: string;
};

/** One end of a range of dates. */
export function DateField({
  label,
  date,
  isActive,
  placeholder = "Select date",
  testID = "dateField",
}: DateFieldProps) {
  const { colors } = useVessraTheme();
  const highlight = { backgroundColor: colors.successHover, borderBottomWidth: 4, borderBottomColor: colors.success };
  return (
    <PickerInputField
      label={label}
      value={date}
      placeholder={placeholder}
      isCompact
      hideNavArrow
      hideSeparator
      fieldStyle={isActive && highlight}
      testID={testID}
    />
  );
}
