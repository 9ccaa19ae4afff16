import { type ComponentProps, useRef } from "react";
import type { TextInput } from "react-native";
import { useNavigationComponentDidAppear } from "~/app/core/screenHooks/screenFocus";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";

export const codeLength = 6;

/** Takes a one-time code, which the phone's keyboard offers when it has just arrived. */
export function VerificationCodeField({
  onChangeText,
  ...props
}: ComponentProps<typeof TextInputField.Standard> & { onChangeText(code: string): void }) {
  const input = useRef<TextInput>(null);
  useNavigationComponentDidAppear(() => input.current?.focus());
  return (
    <TextInputField.Standard
      {...props}
      ref={input}
      label="Verification code"
      placeholder="Enter the 6-digit code"
      autoComplete="one-time-code"
      keyboardType="number-pad"
      multiline={false}
      // Many apps show a code in two groups, and copy it so.
      onChangeText={(text) => onChangeText(text.replace(/\D/g, "").slice(0, codeLength))}
    />
  );
}
