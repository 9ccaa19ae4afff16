/*
 * Wraps a text field that rewrites the number as it is typed and keeps the caret where the person
 * was typing. A change goes from the field through the rewriting to the parent, comes back as
 * `value`, and only then is the caret moved.
 */
import { useLayoutEffect, useRef } from "react";
import type { TextInput } from "react-native";
import { useCover } from "~/app/core/screenHooks/useCover";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { caretOf, moveCaret } from "~/platform/textInput";
import { writeSocialSecurityNumber } from "./writeSocialSecurityNumber";

type SocialSecurityNumberFieldProps = {
  value: string;
  onChange(number: string): void;
  onFocus(): void;
  onBlur(): void;
  validationMessage?: string;
  /** Somebody who has no such number gives that of their passport. */
  locked: boolean;
};

/**
 * A locked field shows nothing, but the parent still holds the number, so it reappears when the
 * field is unlocked.
 */
export function SocialSecurityNumberField({ value, onChange, locked, ...field }: SocialSecurityNumberFieldProps) {
  const { colors } = useTheme();
  const cover = useCover();
  const input = useRef<TextInput>(null);
  // Where the caret belongs after the next render, or undefined when it needs no help.
  const caret = useRef<number>(undefined);

  function change(typed: string) {
    const number = writeSocialSecurityNumber(typed, value);
    // Text that needed no rewriting leaves the caret alone. Otherwise the part before the caret is
    // rewritten by itself, and its length is the new position: if "1234" becomes "123-4", the
    // caret goes from 4 to 5.
    if (input.current && number !== typed) {
      caret.current = writeSocialSecurityNumber(typed.slice(0, caretOf(input.current)), "").length;
    }
    onChange(number);
  }
  // The dashes that were written anew have sent the caret to the end.
  useLayoutEffect(() => {
    // A layout effect moves it before the screen is painted, so it isn't seen jumping. The
    // position is forgotten afterwards, or a later change of the value would move the caret again.
    if (caret.current !== undefined && input.current) moveCaret(input.current, caret.current);
    caret.current = undefined;
  }, [value]);

  return (
    <TextInputField.Standard
      {...field}
      ref={input}
      accessibilityLabel="Social security number"
      label={<Text.FieldLabel color={locked ? colors.neutral : undefined}>Social security number</Text.FieldLabel>}
      placeholder="xxx-xx-xxxx"
      autoComplete="off" // the browser would offer it to whoever types here next
      inline
      keyboardType="number-pad"
      multiline={false}
      selectTextOnFocus
      locked={locked}
      value={locked ? "" : value}
      style={cover}
      onChangeText={change}
    />
  );
}
