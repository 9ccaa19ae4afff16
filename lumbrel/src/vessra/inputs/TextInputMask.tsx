import { type Ref, useImperativeHandle, useRef } from "react";
import { TextInput, type TextInputProps } from "react-native";
import { caretOf } from "~/platform/textInput";
import { useKeptCaret } from "../../interaction/useKeptCaret";
import { applyMask } from "./applyMask";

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
  themeMode,
  neutralPlaceholderTextColor,
  ref,
  ...props
}: TextInputMaskProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  const keepCaret = useKeptCaret(input);

  const change = (typed: string) => {
    if (input.current) keepCaret(applyMask(mask, typed.slice(0, caretOf(input.current))).length);
    onChangeText?.(applyMask(mask, typed));
  };

  return (
    <TextInput
      placeholderTextColor={neutralPlaceholderTextColor}
      keyboardAppearance={themeMode}
      {...props}
      ref={input}
      value={applyMask(mask, value)}
      onChangeText={change}
    />
  );
}
