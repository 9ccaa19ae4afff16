/*
 * An e-mail field that checks its text both while typing and on leaving, and shows the message
 * that results. Callers can replace the label, the placeholder or the maximum length, but not the
 * handling of blur and message, as those props come after the spread.
 */
import type { ComponentProps } from "react";
import { useFieldMessage } from "~/app/core/fields";
import { validateEmail } from "~/app/core/formatting";
import { TextInputField } from "~/lumbrel/src";

type EmailFieldProps = Omit<ComponentProps<typeof TextInputField.Standard>, "onChange"> & { value: string };

/**
 * An empty text is no mistake here; it only marks the field as required.
 */
const problemOf = (email: string) => (email && !validateEmail(email) ? "Invalid email address" : undefined);

/** Takes an e-mail address. Nobody hears of a mistake while they type. */
export function EmailField({ value, onChangeText, ...field }: EmailFieldProps) {
  const [message, showMessage] = useFieldMessage();
  return (
    <TextInputField.Standard
      label="Email"
      placeholder="Enter email"
      inline
      keyboardType="email-address"
      autoCapitalize="none"
      autoComplete="email"
      maxLength={50}
      required={!value}
      {...field}
      value={value}
      onChangeText={(text) => {
        // Invalid text is passed on too, so the parent has to check before it saves.
        onChangeText?.(text);
        const problem = problemOf(text);
        showMessage(problem, !!problem);
      }}
      onBlur={() => showMessage(problemOf(value))}
      validationMessage={message}
    />
  );
}
