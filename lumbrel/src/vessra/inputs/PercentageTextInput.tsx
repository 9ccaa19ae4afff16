/*
 * Edits a percentage as text while reporting it as a number. The typed text lives in the
 * component's state, so half-finished entries such as "12." can stand while the caller already
 * gets 12. A change is normalised, checked, stored and then reported; leaving the field rewrites
 * the text in its tidy form.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, TextInput, type TextInputProps, View } from "react-native";
import { asWideAsText } from "~/platform/textInput";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";
import { withPlainDigits } from "./typedAmount";

type PercentageTextInputProps = Omit<TextInputProps, "value" | "onChangeText" | "onBlur" | "placeholder"> & {
  /** The percentage at the start. */
  value?: number | string;
  /** Is given the percentage, to the nearest hundredth, after each change. */
  onChangePercentage?(percentage: number): void;
  onBlur?(): void;
  /** Takes the focus when it turns true. */
  requestFocus?: boolean;
  placeholder: string | number;
};

/** Whole, or with two decimals. */
function formatPercentage(value: number | string = ""): string {
  if (!value) return "";
  const percentage = Number(value);
  return Number.isInteger(percentage) ? String(percentage) : percentage.toFixed(2);
}

/**
 * Lets through unfinished entries such as "", "." and "12.", but no sign, letter or second point.
 */
const isPercentage = (text: string) => /^\d*\.?\d*$/.test(text);
const isNothing = (text: string) => ["", ".", "0", "0.00"].includes(text);

export function PercentageTextInput({
  value,
  onChangePercentage,
  onBlur,
  requestFocus = false,
  placeholder,
  style,
  testID = "percentage text input",
  ...props
}: PercentageTextInputProps) {
  const { colors, fonts, mode } = useVessraTheme();
  const input = useRef<TextInput>(null);
  // The value is read on the first render; later changes of the prop don't reach the field.
  const [text, setText] = useState(() => formatPercentage(value));

  const change = (typed: string) => {
    // Replaces the first comma only: "12,5" becomes "12.5", while "1,2,3" becomes "1.2,3" and is
    // refused below.
    const next = withPlainDigits(typed).replace(",", "."); // the keypads of many countries have no point
    // Returning before the state is set leaves the former text in the controlled input.
    if (!isPercentage(next)) return;
    setText(next);
    // The report is rounded though the field isn't yet: typing "12.346" reports 12.35 and still
    // shows 12.346 until the blur.
    onChangePercentage?.(isNothing(next) ? 0 : Number(formatPercentage(next)));
  };
  const finish = () => {
    onBlur?.();
    // Turns "12." into "12" and "12.5" into "12.50". A zero is cleared, so the placeholder shows
    // again.
    setText(isNothing(text) ? "" : formatPercentage(text));
  };
  useEffect(() => {
    if (requestFocus) input.current?.focus();
  }, [requestFocus]);

  // The caller's props can replace what stands before their spread, such as the return key, but
  // not the ref, value, keypad and handlers after it.
  return (
    <View style={styles.row}>
      <TextInput
        placeholderTextColor={colors.neutral}
        keyboardAppearance={mode}
        returnKeyType="done"
        {...props}
        ref={input}
        keyboardType="decimal-pad"
        placeholder={String(placeholder)}
        value={text}
        onChangeText={change}
        onBlur={finish}
        style={[asWideAsText, styles.input, fonts.amountStandard, { color: colors.basic }, style]}
        testID={testID}
      />
      <Text.TitleSmall color={text ? colors.basic : colors.neutral}>%</Text.TitleSmall>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  // Room for 100.00 where a browser can't measure the text.
  input: {
    flexShrink: 1,
    minWidth: 0,
    maxWidth: 72,
    padding: 0,
    textAlign: "right",
    outlineStyle: "solid",
    outlineWidth: 0,
  },
});
