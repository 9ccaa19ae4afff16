/*
 * Narrows BaseTextInputField to a plain field, a growing area and a password field. Props written
 * after the spread are fixed by the variant, and those before it are defaults that a caller may
 * replace.
 */
import { BaseTextInputField, type TextInputFieldProps, TrailingInputAction } from "./BaseTextInputField";

const testID = "base-text-input-field";

export const TextInputField = (props: Omit<TextInputFieldProps, "showCharacterCount">) => (
  <BaseTextInputField testID={testID} {...props} showCharacterCount={false} />
);

type AreaProps = Omit<TextInputFieldProps, "multiline" | "minLines" | "trailingInputAction">;

/** Grows with its text, which has no limit unless the caller sets one. */
export const TextInputArea = ({ maxLength, ...props }: AreaProps) => (
  <BaseTextInputField testID={testID} {...props} maxLength={maxLength} multiline minLines={3} />
);

type PasswordProps = Omit<TextInputFieldProps, "multiline" | "trailingInputAction" | "showCharacterCount">;

/**
 * Capitalization can be overridden; the single line and the reveal button can't.
 */
export const TextInputPassword = (props: PasswordProps) => (
  <BaseTextInputField
    testID={testID}
    autoCapitalize="none"
    {...props}
    multiline={false}
    trailingInputAction={TrailingInputAction.PASSWORD}
  />
);
