/*
 * Keeps a controlled input in the form of a mask. Each edit is read by the typed-amount helper,
 * the caret's new place is worked out, and the masked text goes to the caller, whose value is
 * masked again for display.
 */
import { type Ref, useImperativeHandle, useRef } from "react";
import { type BlurEvent, TextInput, type TextInputProps } from "react-native";
import { caretOf, selectingOnFocus } from "~/platform/textInput";
import { useKeptCaret } from "../../interaction/useKeptCaret";
import { applyMask } from "./applyMask";
import { useTypedAmount } from "./typedAmount";

type TextInputMaskProps = TextInputProps & {
  /** Such as "$[999999999].[00]": digits stand where the brackets are. */
  mask: string;
  themeMode?: "light" | "dark";
  neutralPlaceholderTextColor?: string;
  ref?: Ref<TextInput>;
};

/** A text input that writes what is typed in the form of its mask, and reports it so. */
export function TextInputMask({
  mask,
  value = "",
  onChangeText,
  onBlur,
  themeMode,
  neutralPlaceholderTextColor,
  ref,
  ...props
}: TextInputMaskProps) {
  const input = useRef<TextInput>(null);
  // Gives the caller the inner input, which this component needs a ref to as well.
  useImperativeHandle(ref, () => input.current as TextInput);
  const keepCaret = useKeptCaret(input);

  const shown = applyMask(mask, value);
  const amount = useTypedAmount(mask, shown);

  const change = (typed: string) => {
    const text = amount.read(typed);
    // Undefined means the edit is refused: the caller hears nothing.
    if (text === undefined) return;
    // Counted from the end, because the mask can change what stands before the caret. In
    // "$1934.50" with the caret at 3, five characters lie behind it; if read returns the text
    // unchanged, "$19" remains and its masked length, 3, is the new place.
    const behindCaret = input.current ? typed.length - caretOf(input.current) : 0;
    if (input.current) keepCaret(applyMask(mask, text.slice(0, text.length - behindCaret)).length);
    onChangeText?.(applyMask(mask, text));
  };
  const finish = (event: BlurEvent) => {
    // Settles the amount before the caller's handler runs.
    amount.settle();
    onBlur?.(event);
  };

  return (
    <TextInput
      placeholderTextColor={neutralPlaceholderTextColor}
      keyboardAppearance={themeMode}
      {...selectingOnFocus(props)}
      ref={input}
      value={shown}
      onChangeText={change}
      onBlur={finish}
    />
  );
}
