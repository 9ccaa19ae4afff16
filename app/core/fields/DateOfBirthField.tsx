import { type ComponentProps, useEffect, useState } from "react";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { dateOfBirthError, writeDate } from "./dateOfBirth";
import { useFieldMessage } from "./useFieldMessage";

type DateOfBirthFieldProps = Omit<ComponentProps<typeof TextInputField.Standard>, "onChange"> & {
  /** A date that is known already. */
  value?: string;
  /** Gets the text after every edit, and whether it is the date of birth of an adult. */
  onChange?(date: string, isValid: boolean): void;
  disabled?: boolean;
};

const completeLength = "MM/DD/YYYY".length;

/** Takes the date of birth of somebody who is at least 18, and writes the slashes itself. */
export function DateOfBirthField({
  value = "",
  onChange,
  disabled,
  locked = disabled,
  placeholder = "MM/DD/YYYY",
  hideSeparator,
  ...field
}: DateOfBirthFieldProps) {
  const [text, setText] = useState("");
  const [message, showMessage] = useFieldMessage();
  useEffect(() => {
    if (value && !disabled) setText(value);
  }, [value, disabled]);

  function change(typed: string) {
    const date = writeDate(typed, text);
    const error = dateOfBirthError(date);
    setText(date);
    onChange?.(date, !error);
    // An emptied field is no worse than one in which nothing was typed.
    showMessage(date ? error : undefined, !!error && date.length < completeLength);
  }

  return (
    <TextInputField.Standard
      label="Date of birth"
      inline
      keyboardType="number-pad"
      maxLength={completeLength}
      multiline={false}
      selectTextOnFocus
      locked={locked}
      placeholder={(disabled && value) || placeholder}
      value={text}
      onChangeText={change}
      validationMessage={message}
      hideSeparator={hideSeparator && !message}
      {...field}
    />
  );
}
