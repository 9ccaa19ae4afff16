/*
 * Wraps the password field with the rules for a new password. The caller owns the text, the judged
 * rules and the visibility; only the pause in typing is tracked here. That pause decides when the
 * rules appear, while the separator shows a broken rule at once.
 */
import { type ComponentProps, useEffect, useRef, useState } from "react";
import type { TextInput } from "react-native";
import { useSteady } from "~/lumbrel/src/interaction/useSteady";
import { useTheme } from "~/lumbrel/src/theme/theme";
import type { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { EyePasswordField } from "./EyePasswordField";
import { type Rule, RuleLines } from "./RuleLines";

type CreatePasswordFieldProps = ComponentProps<typeof TextInputField.Standard> & {
  value: string;
  validation: Rule[];
  /** The rules also show before somebody has typed and paused. */
  alwaysShowValidation?: boolean;
  visible: boolean;
  onVisibilityToggleClick(): void;
};

/**
 * In milliseconds.
 */
const typingPause = 1500;

/** Takes a new password and says what it must be like. */
export function CreatePasswordField({
  label = "NEW PASSWORD",
  value,
  validation,
  alwaysShowValidation = false,
  visible,
  onVisibilityToggleClick,
  autoFocus = false,
  editable = true,
  ...field
}: CreatePasswordFieldProps) {
  const { colors } = useTheme();
  const input = useRef<TextInput>(null);
  const [hasPaused, setPaused] = useState(false);

  // Each change of the text restarts the timer, so it runs out only after a real pause. Once set,
  // hasPaused stays set: emptying the field later doesn't hide the rules, it only takes away their
  // marks.
  useEffect(() => {
    if (!value) return;
    const timer = setTimeout(() => setPaused(true), typingPause);
    return () => clearTimeout(timer);
  }, [value]);

  // A field that isn't editable yet gets the focus as soon as it becomes so.
  useEffect(() => {
    if (autoFocus && editable) input.current?.focus();
  }, [autoFocus, editable]);

  const showsRules = useSteady(alwaysShowValidation || hasPaused);
  // An empty field is never wrong, even though its rules may be unmet.
  const isWrong = value !== "" && validation.some(({ valid }) => !valid);
  return (
    <>
      <EyePasswordField
        autoComplete="new-password"
        {...field}
        ref={input}
        label={label}
        value={value}
        editable={editable}
        separatorColor={isWrong ? colors.danger : undefined}
        isRevealed={visible}
        onEyePress={onVisibilityToggleClick}
        eyeLabels={["eye icon", "eye closed icon"]}
      />
      {showsRules && <RuleLines rules={validation} isMarked={value !== ""} />}
    </>
  );
}
