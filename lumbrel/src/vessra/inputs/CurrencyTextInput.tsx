import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import type { BlurEvent, TextInput, TextInputProps } from "react-native";
import { tellEndOfEditing } from "~/platform/textInput";
import { type Cents, centsFromText } from "../../money/cents";
import { ArithmeticOpType } from "../../money/FormattedCurrency";
import { type Formatting, formatCurrency, useFormatting } from "../../money/formatting";
import { useVessraTheme } from "../theme/vessraTheme";
import { TextInputMask } from "./TextInputMask";

export type CurrencyTextInputProps = Omit<TextInputProps, "value" | "onChangeText"> & {
  /** The amount at the start, in cents. Later ones are shown when `resetValue` turns true. */
  value?: Cents;
  /** Is given the amount in cents after each change. */
  onChangeCurrency?(cents: number): void;
  /** With a subtraction, what is typed is reported as a negative amount. */
  arithmeticOpType?: ArithmeticOpType;
  /** Holds the focus for as long as it is true. */
  requestFocus?: boolean;
  resetValue?: boolean;
  ref?: Ref<TextInput>;
};

const signs: Record<ArithmeticOpType, string> = { ADDITION: "+", SUBTRACTION: "-", NONE: "" };

/** Without the commas, which would be in the way of typing. */
const textOf = (formatting: Formatting, value: Cents) =>
  value === undefined || value === null ? "" : formatCurrency(formatting, value).replaceAll(",", "");

const signedCents = (text: string) => (text.startsWith("-") ? 0 - centsFromText(text) : centsFromText(text));

/** Takes an amount of dollars, and reports whole cents. */
export function CurrencyTextInput({
  value,
  onChangeCurrency,
  arithmeticOpType = ArithmeticOpType.NONE,
  requestFocus = false,
  resetValue = false,
  onBlur,
  testID = "text input mask",
  ref,
  ...props
}: CurrencyTextInputProps) {
  const { colors, mode } = useVessraTheme();
  const formatting = useFormatting();
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  const [text, setText] = useState(() => textOf(formatting, value));
  const sign = signs[arithmeticOpType];

  const change = (typed: string) => {
    // A negative amount may stand here at first, but only with a subtraction is one typed.
    const next = sign === "-" ? typed : typed.replace("-", "");
    setText(next);
    onChangeCurrency?.(signedCents(next));
  };
  const finish = (event: BlurEvent) => {
    tellEndOfEditing(event, props);
    onBlur?.(event);
    if (text) setText(textOf(formatting, signedCents(text)));
  };
  useEffect(() => {
    if (requestFocus) input.current?.focus();
  });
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
      mask={`${sign || (text.startsWith("-") ? "-" : "")}$[999999999].[00]`}
      placeholder={`${sign}$0.00`}
      value={text}
      onChangeText={change}
      onBlur={finish}
      testID={testID}
    />
  );
}
