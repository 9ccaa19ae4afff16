import {
  type ComponentProps,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import type { TextInput } from "react-native";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { moveCaret } from "~/platform/textInput";
import { displayPhoneNumber, formatPhoneNumber, getRawNumber, validatePhoneNumber } from "../formatting/phoneNumber";
import { countriesList } from "./countriesList";
import { useFieldMessage } from "./useFieldMessage";

type PhoneNumberFieldProps = Omit<ComponentProps<typeof TextInputField.Standard>, "onChange" | "onChangeText"> & {
  /** Gets the number in its international form, as far as it is typed. An empty one is valid. */
  onChange?(number: string, isValid: boolean): void;
  /** The only country that is asked for. Without it a number may begin with any dialling prefix. */
  countryCode?: string;
  hideCountryCode?: boolean;
  /** What others found wrong, such as the backend. No number is valid until it is taken back. */
  externalValidationError?: string;
  pinCursorToEnd?: boolean;
  /** How many digits the number must have. */
  enforceLength?: number;
  showValidationMessageBeforeTyping?: boolean;
};

const usPrefix = "+1";

function prefixOf(number: string, countryCode?: string): string {
  if (countryCode) return countriesList.find(({ isoCode }) => isoCode === countryCode)?.countryCode ?? usPrefix;
  return /^\+\d*/.exec(formatPhoneNumber(number))?.[0] ?? usPrefix;
}

/** Somebody who erases the bracket behind an area code means the digit before it: the bracket alone would grow back. */
const eraseThroughBracket = (typed: string, shown: string) =>
  shown.includes(")") && typed === shown.replace(")", "") ? typed.replace(/(\(\d*)\d/, "$1") : typed;

/** Takes a phone number and writes it as people of its country do. */
export function PhoneNumberField({
  value,
  onChange,
  countryCode,
  label = "Phone number",
  placeholder = "Enter phone",
  hideCountryCode,
  hideSeparator,
  externalValidationError,
  pinCursorToEnd = true,
  enforceLength,
  showValidationMessageBeforeTyping,
  onBlur,
  ref,
  ...field
}: PhoneNumberFieldProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  const [number, setNumber] = useState("");
  const [message, showMessage] = useFieldMessage();
  const hasTyped = useRef(false);

  const prefix = prefixOf(number, countryCode);
  const displayed = displayPhoneNumber(number);
  const shown = hideCountryCode ? displayed.replace(prefix, "").trim() : displayed;

  const isRight = (candidate: string) =>
    candidate === prefixOf(candidate, countryCode) || validatePhoneNumber(candidate, countryCode);

  function messageFor(candidate: string): string {
    const { length } = getRawNumber(displayPhoneNumber(candidate));
    return enforceLength && length !== enforceLength
      ? `Please enter a ${enforceLength} digit phone number`
      : "Invalid number";
  }

  function change(text: string) {
    const typed = getRawNumber(text);
    const nextPrefix = prefixOf(typed, countryCode);
    // A part of the prefix is left when somebody erases into it.
    const national = nextPrefix.startsWith(typed) ? "" : typed.replace(nextPrefix, "");
    const next = typed && formatPhoneNumber(nextPrefix + national, countryCode);
    const isValid = !next || (isRight(next) && !externalValidationError);
    setNumber(next);
    onChange?.(next, isValid);
    const isToldOf = !isValid && (hasTyped.current || showValidationMessageBeforeTyping);
    showMessage(isToldOf ? (externalValidationError ?? messageFor(next)) : undefined, isToldOf);
  }

  const changeCountry = useEffectEvent(() => change(number.replace(/^\+\d*/, "")));
  useEffect(() => changeCountry(), [countryCode]);

  const changeValue = useEffectEvent(() => {
    if (value && value !== number) change(value);
  });
  useEffect(() => changeValue(), [value]);

  useEffect(() => {
    if (externalValidationError) showMessage(externalValidationError);
  }, [externalValidationError, showMessage]);

  useLayoutEffect(() => {
    if (pinCursorToEnd && input.current?.isFocused()) moveCaret(input.current, shown.length);
  });

  return (
    <TextInputField.Standard
      autoComplete={hideCountryCode ? "tel-national" : "tel"}
      {...field}
      ref={input}
      label={label}
      placeholder={placeholder}
      value={shown}
      onChangeText={(text) => {
        hasTyped.current = true;
        change(eraseThroughBracket(text, shown));
      }}
      onBlur={(event) => {
        if (number && !isRight(number)) showMessage(messageFor(number));
        onBlur?.(event);
      }}
      keyboardType="phone-pad"
      multiline={false}
      validationMessage={message}
      hideSeparator={hideSeparator && !message}
    />
  );
}
