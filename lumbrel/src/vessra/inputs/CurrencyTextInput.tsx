import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import type { BlurEvent, TextInput, TextInputProps } from "react-native";
import { asWideAsText, tellEndOfEditing } from "~/platform/textInput";
import { type Cents, centsFromText } from "../../money/cents";
import { ArithmeticOpType } from "../../money/FormattedCurrency";
import { type Formatting, formatCurrency, useFormatting } from "../../money/formatting";
import { useVessraTheme } from "../theme/vessraTheme";
import { TextInputMask } from "./TextInputMask";

export type CurrencyTextInputProps = Omit<TextInputProps, "value" | "onChangeText"> & {
  /** In cents. A new amount is shown at once, unless somebody is typing. */
  value?: Cents;
  /** Is given the amount in cents after each change. */
  onChangeCurrency?(cents: number): void;
  /** With a subtraction, what is typed is reported as a negative amount. */
  arithmeticOpType?: ArithmeticOpType;
  /** Holds the focus for as long as it is true. */
  requestFocus?: boolean;
  /** When it turns true, `value` takes the place of what is being typed. */
  resetValue?: boolean;
  ref?: Ref<TextInput>;
};

const signs: Record<ArithmeticOpType, string> = { ADDITION: "+", SUBTRACTION: "-", NONE: "" };

/** Without the commas, which would be in the way of typing. */
const textOf = (formatting: Formatting, value: Cents) =>
  value === undefined || value === null ? "" : formatCurrency(formatting, value).replaceAll(",", "");

/** Nobody may type more than nine digits of dollars, but an amount that has more is left whole. */
const dollarDigits = (text: string) => Math.max(9, text.replace(/\..*|\D/g, "").length);

const signedCents = (text: string) => (text.startsWith("-") ? 0 - centsFromText(text) : centsFromText(text));

/** Takes an amount of dollars, and reports whole cents. */
export function CurrencyTextInput({
  value,
  onChangeCurrency,
  arithmeticOpType = ArithmeticOpType.NONE,
  requestFocus = false,
  resetValue = false,
  onBlur,
  style,
  testID = "text input mask",
  ref,
  ...props
}: CurrencyTextInputProps) {
  const { colors, mode } = useVessraTheme();
  const formatting = useFormatting();
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  const [text, setText] = useState(() => textOf(formatting, value));
  const isTyping = useRef(false);
  const sign = signs[arithmeticOpType];

  const change = (typed: string) => {
    // A negative amount may stand here at first, but only with a subtraction is one typed.
    const next = sign === "-" ? typed : typed.replace("-", "");
    isTyping.current = true;
    setText(next);
    onChangeCurrency?.(signedCents(next));
  };
  const finish = (event: BlurEvent) => {
    isTyping.current = false;
    tellEndOfEditing(event, props);
    onBlur?.(event);
    if (text) setText(textOf(formatting, signedCents(text)));
  };
  useEffect(() => {
    if (requestFocus) input.current?.focus();
  });
  useEffect(() => {
    if (!isTyping.current) setText(textOf(formatting, value));
  }, [value]);
  useEffect(() => {
    if (resetValue) setText(textOf(formatting, value));
  }, [resetValue]);

  return (
    <TextInputMask
      {...props}
      ref={input}
      themeMode={mode}
      neutralPlaceholderTextColor={colors.neutral}
      keyboardType="decimal-pad"
      mask={`${sign || (text.startsWith("-") ? "-" : "")}$[${"9".repeat(dollarDigits(text))}].[00]`}
      placeholder={`${sign}$0.00`}
      value={text}
      onChangeText={change}
      onBlur={finish}
      style={[asWideAsText, style]}
      testID={testID}
    />
  );
}
