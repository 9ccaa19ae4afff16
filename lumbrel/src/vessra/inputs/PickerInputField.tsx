/*
 * Lays out one row of a form: a label, a value or placeholder with optional notes under it, an
 * arrow and a separator. It holds no state; pressing the row calls the caller's handler, and the
 * chosen value comes back in through the props. Two layouts share the same parts, with the value
 * beside the label or, when compact, below it.
 */
import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { PressableHighlight } from "../../interaction/PressableHighlight";
import { FieldSeparator } from "../fields/FieldSeparator";
import { NavArrow } from "../misc/NavArrow";
import { Text } from "../text/Text";
import { TextOrElement } from "../text/TextOrElement";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";

type PickerInputFieldProps = {
  label?: ReactNode;
  /**
   * A falsy value counts as no choice and gives way to the placeholder, so the number 0 must be
   * passed as text to be seen.
   */
  value?: ReactNode;
  placeholder?: string;
  /** Under the value. */
  subValue?: string;
  /** Only in a compact field. */
  subValueNumberOfLines?: number;
  /** A note under the value. */
  caption?: string;
  /** The label above the value instead of beside it. */
  isCompact?: boolean;
  /**
   * Blocks the press and dims the parts of the row, except that a placeholder keeps its own
   * neutral colour.
   */
  isDisabled?: boolean;
  hideNavArrow?: boolean;
  hideSeparator?: boolean;
  /**
   * Without a handler the row is no button. The arrow doesn't depend on this and has its own
   * switch.
   */
  onPress?(): void;
  fieldStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A form row with a chosen value, which lets the screen open what to choose from. */
export function PickerInputField({
  label,
  value,
  placeholder,
  subValue,
  subValueNumberOfLines,
  caption,
  isCompact = false,
  isDisabled = false,
  hideNavArrow = false,
  hideSeparator = false,
  onPress,
  fieldStyle,
  testID,
}: PickerInputFieldProps) {
  const { colors } = useVessraTheme();
  const styles = useStyles();
  // Undefined lets each part keep its usual colour.
  const disabledColor = isDisabled ? colors.neutralSubNeutral : undefined;
  // The sub value gets one line unless the field is compact and names a number: 2 gives two lines
  // when compact and one when wide. The double negations turn an empty sub value or caption into
  // false, so no bare empty string is left as a child of a View.
  return (
    <PressableHighlight onPress={onPress} disabled={isDisabled} style={[styles.field, fieldStyle]} testID={testID}>
      <View style={styles.row}>
        <View style={isCompact ? styles.compact : styles.wide}>
          <TextOrElement as={Text.FieldLabel} color={disabledColor}>
            {label}
          </TextOrElement>
          <View style={[styles.values, !isCompact && styles.valuesAtEnd]}>
            <TextOrElement
              as={Text.FieldValueStandard}
              color={value ? disabledColor : colors.neutral}
              numberOfLines={2}
            >
              {value || placeholder}
            </TextOrElement>
            {!!subValue && (
              <Text.FieldValueSub color={disabledColor} numberOfLines={(isCompact && subValueNumberOfLines) || 1}>
                {subValue}
              </Text.FieldValueSub>
            )}
            {!!caption && <Text.Caption color={disabledColor}>{`*${caption}`}</Text.Caption>}
          </View>
        </View>
        {!hideNavArrow && <NavArrow color={disabledColor} />}
      </View>
      {!hideSeparator && <FieldSeparator color={disabledColor} />}
    </PressableHighlight>
  );
}

/**
 * The values are capped at the full width, so a long one wraps its own text instead of running
 * past the row. In the wide layout they align at the end, also after wrapping under the label.
 */
const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  field: { backgroundColor: colors.background },
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 56,
    paddingHorizontal: spacing.largeMargin,
    paddingVertical: spacing.smallMargin,
  },
  // A value that is too long to stand beside the label goes under it.
  wide: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    justifyContent: "space-between",
    columnGap: spacing.defaultMargin,
  },
  compact: { flex: 1 },
  values: { maxWidth: "100%" },
  valuesAtEnd: { alignItems: "flex-end" },
}));
