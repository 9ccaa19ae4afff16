/*
 * Shows a label and a formatted date in a row, with a platform date picker that takes the actual
 * input. A picked date goes straight to the caller, and the text changes when a new `value` comes
 * back. The only state kept here is whether the picker has the focus, which highlights the box.
 */
import dayjs from "dayjs";
import { useState } from "react";
import { Pressable, View } from "react-native";
import { DatePicker } from "~/platform/DatePicker";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../../theme/orvaneTheme";
import { StyledText } from "../../styled-text/StyledText";

type DateInputFieldProps = {
  /**
   * Goes into the test IDs: "birth" gives "date-input-field-birth-value" and "birth-date-picker".
   */
  id: string;
  label?: string;
  /**
   * Shown as it is, even if it lies outside `yearRange`, which limits the picker alone.
   */
  value: Date;
  /** Hears of every date that is picked. The field goes on showing `value`. */
  onValueChange(date: Date): void;
  /**
   * Both years count in full: [1900, 2025] runs from 1 January 1900 to 31 December 2025. Left out,
   * it is 1900 to 2100.
   */
  yearRange?: readonly [first: number, last: number];
  helpText?: string;
};

/** A row with a date, which opens the phone's date picker. */
export function DateInputField({
  id,
  label,
  value,
  onValueChange,
  yearRange: [firstYear, lastYear] = [1900, 2100],
  helpText,
}: DateInputFieldProps) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  // Follows the picker's focus and changes just the look of the box and its text. Setting it
  // wouldn't open the picker.
  const [isOpen, setOpen] = useState(false);
  const testID = `date-input-field-${id}`;
  return (
    // The picker over it is what fingers, keys and screen readers find.
    <Pressable
      testID="date-input-field"
      accessibilityRole="none"
      tabIndex={-1}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View aria-hidden style={styles.texts}>
        <StyledText.LabelSmall testID={`${testID}-label`} numberOfLines={2} color={colors.textSecondary}>
          {label}
        </StyledText.LabelSmall>
        {helpText ? (
          <StyledText.CaptionLarge testID={`${testID}-caption`} color={colors.textSecondary}>
            {helpText}
          </StyledText.CaptionLarge>
        ) : null}
      </View>
      <View
        aria-hidden
        testID={`date-input-field-selector-${id}-container`}
        style={[styles.box, isOpen && styles.openBox]}
      >
        <StyledText.BodyMedium
          testID={`${testID}-value`}
          numberOfLines={1}
          color={isOpen ? colors.interactiveForegroundActionNormal : colors.textPrimary}
          style={styles.value}
        >
          {dayjs(value).format("MMM D, YYYY")}
        </StyledText.BodyMedium>
      </View>
      <DatePicker
        testID={`${id}-date-picker`}
        accessibilityLabel={label}
        date={value}
        minimumDate={new Date(firstYear, 0, 1)}
        maximumDate={new Date(lastYear, 11, 31)}
        accentColor={colors.interactiveForegroundActionNormal}
        onPick={onValueChange}
        onFocusChange={setOpen}
      />
    </Pressable>
  );
}

/**
 * From top to bottom the open box trades padding for border: 2 + 9 is the same 11 as 1 + 10. At
 * the sides there is no padding to take from, so a margin of -1 lets the border grow outwards and
 * the text stays where it was. The label's column takes between a third and a half of the row,
 * which leaves room for the box beside a long label.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: spacing.spacingHalf,
    minHeight: 68,
    paddingHorizontal: spacing.spacing3x,
    paddingVertical: spacing.spacing1nHalf,
    overflow: "hidden",
  },
  pressed: { backgroundColor: colors.interactiveBackgroundActionHover },
  texts: { minWidth: "33.3%", maxWidth: "50%" },
  box: {
    borderWidth: 1,
    borderRadius: spacing.spacing1x,
    borderColor: colors.strokePrimary,
    backgroundColor: colors.fillPrimary,
    paddingVertical: 10,
  },
  // The box keeps its size with the thicker border.
  openBox: { borderWidth: 2, borderColor: colors.interactiveFocus, marginHorizontal: -1, paddingVertical: 9 },
  value: { marginHorizontal: spacing.spacing1nHalf },
}));
