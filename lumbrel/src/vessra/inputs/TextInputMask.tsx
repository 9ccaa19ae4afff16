import { type Ref, useImperativeHandle, useLayoutEffect, useReducer, useRef } from "react";
import { TextInput, type TextInputProps } from "react-native";
import { caretOf, moveCaret } from "~/platform/textInput";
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
  const caret = useRef<number>(undefined);
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const change = (typed: string) => {
    if (input.current) caret.current = applyMask(mask, typed.slice(0, caretOf(input.current))).length;
    onChangeText?.(applyMask(mask, typed));
    redraw(); // also when the text stays the same: a refused character must not move the caret
  };
  useLayoutEffect(() => {
    if (caret.current !== undefined && input.current) moveCaret(input.current, caret.current);
    caret.current = undefined;
  });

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
