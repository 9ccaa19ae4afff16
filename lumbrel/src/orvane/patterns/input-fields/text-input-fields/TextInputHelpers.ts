/*
 * Describes how a text field behaves for each kind of text: keyboard, autofill, label, limit and
 * checks. Shared presets are spread first and each kind adds to or overrides them, so the order of
 * the spreads matters. Kinds without options are plain objects, while those that depend on a
 * country or another choice are functions that build one. A field hands the chosen helper to
 * useFieldError, which strips the separators, runs the validator and then tests the character set.
 */
import type { TextInputProps } from "react-native";
import {
  abnValidator,
  emailValidator,
  lengthValidator,
  phoneNumberValidator,
  postalCodeLength,
  postalCodeValidator,
  ssnValidator,
  streetAddress1Validator,
  tfnValidator,
  type Validator,
} from "./validators";

type InputSettings = Pick<
  TextInputProps,
  "keyboardType" | "autoComplete" | "autoCapitalize" | "autoCorrect" | "maxLength" | "textContentType"
>;

/** How a text field is set up for one kind of text. */
export interface TextInputHelper extends InputSettings {
  label: string;
  helpText?: string;
  /** The whole text must match it. */
  validCharacterSet?: RegExp;
  /** What people write between the groups of such a number. It doesn't count. */
  separators?: RegExp;
  /**
   * Gets the text without separators and runs before the character set is tested, so its message
   * wins when both fail.
   */
  validator?: Validator;
  mask?: string;
}

/**
 * Each name equals its value and needs an entry in fixedHelpers; the record type there makes a
 * forgotten one a compile error.
 */
export enum TextInputHelperName {
  generic = "generic",
  firstName = "firstName",
  lastName = "lastName",
  middleName = "middleName",
  fullName = "fullName",
  cardHolderName = "cardHolderName",
  emailAddress = "emailAddress",
  ssn = "ssn",
  ein = "ein",
  auABN = "auABN",
  auTFN = "auTFN",
  streetAddressLine2 = "streetAddressLine2",
  addressCity = "addressCity",
  addressState = "addressState",
  addressCountry = "addressCountry",
  oneTimePassword = "oneTimePassword",
}

/** The kinds that are set up by a function. */
export enum CustomTextInputHelperName {
  currencyUSD = "currencyUSD",
  streetAddressLine1 = "streetAddressLine1",
  addressPostalCode = "addressPostalCode",
  phoneNumber = "phoneNumber",
}

/**
 * The star lets an empty text pass, so an optional field may stay empty. There is no g flag,
 * because test would then remember its position between calls.
 */
const asciiNumbers = /^[0-9]*$/;
/**
 * Runs from the space to the tilde, so accented letters such as "é" don't match.
 */
const asciiPrintableCharacters = /^[\x20-\x7E]*$/;

const words = { keyboardType: "default", autoCapitalize: "words", autoCorrect: false } as const;
const sentences = { ...words, autoCapitalize: "sentences" } as const;
/**
 * The g flag on separators makes replace take out each one: "(415) 555-0132" becomes 4155550132.
 * The limits of the kinds built on this preset therefore count digits alone.
 */
const digits = {
  keyboardType: "number-pad",
  autoCapitalize: "none",
  autoCorrect: false,
  validCharacterSet: asciiNumbers,
  separators: /[\s().-]/g,
} as const;
const addressPart = { ...words, validCharacterSet: asciiPrintableCharacters } as const;

const fixedHelpers: Record<TextInputHelperName, TextInputHelper> = {
  generic: { ...sentences, label: "[Label]", maxLength: 256 },
  firstName: { ...words, label: "First Name", autoComplete: "given-name", maxLength: 256 },
  lastName: { ...words, label: "Last Name", autoComplete: "family-name", maxLength: 256 },
  middleName: { ...words, label: "Middle name", autoComplete: "additional-name", maxLength: 256 },
  fullName: { ...sentences, label: "Full name", autoComplete: "name", maxLength: 256 },
  cardHolderName: { ...words, label: "Cardholder name", maxLength: 256 },
  emailAddress: {
    label: "Email address",
    keyboardType: "email-address",
    autoComplete: "email",
    autoCapitalize: "none",
    autoCorrect: false,
    maxLength: 320,
    textContentType: "emailAddress",
    validCharacterSet: asciiPrintableCharacters,
    validator: emailValidator,
  },
  ssn: {
    ...digits,
    label: "Social Security Number (SSN)",
    helpText: "This is a 9-digit number.",
    maxLength: 9,
    validator: ssnValidator,
  },
  ein: {
    ...digits,
    label: "Employer Identification Number (EIN)",
    helpText: "This is a 9-digit number",
    maxLength: 9,
    // Checks the length only; that the nine characters are digits is left to the preset's
    // character set.
    validator: (text) => lengthValidator(text, "EIN", 9),
  },
  auABN: {
    ...digits,
    label: "Australian Business Number (ABN)",
    helpText: "This is an 11-digit number",
    maxLength: 11,
    validator: abnValidator,
  },
  auTFN: { ...digits, label: "Tax File Number (TFN)", maxLength: 9, validator: tfnValidator },
  streetAddressLine2: { ...addressPart, label: "Address line 2", autoComplete: "address-line2", maxLength: 100 },
  addressCity: { ...addressPart, label: "City", maxLength: 85 },
  addressState: { ...addressPart, label: "State", maxLength: 50 },
  addressCountry: { ...addressPart, label: "Country", autoComplete: "country", maxLength: 56 },
  oneTimePassword: { ...digits, label: "Verification code", autoComplete: "one-time-code", maxLength: 6 },
};

/**
 * Using satisfies checks that no kind is missing but keeps the exact types, so ssn is known as an
 * object and phoneNumber as a function with its own parameter. The never parameter lets functions
 * with different option types fit one record.
 */
export const TextInputHelpers = {
  ...fixedHelpers,

  // The prefix goes before the dollar sign: "US" gives the mask "US$[999999999].[00]". There is no
  // validator and no character set, so the only error such a field can have is being empty.
  currencyUSD: (prefix = ""): TextInputHelper => ({
    label: "Amount",
    keyboardType: "decimal-pad",
    autoCapitalize: "none",
    autoCorrect: false,
    mask: `${prefix}$[999999999].[00]`,
  }),

  // One flag sets both the help text and the validator, so the hint about PO Boxes appears just
  // when they are refused.
  streetAddressLine1: (refusesPoBoxes = false): TextInputHelper => ({
    ...addressPart,
    label: "Address line 1",
    helpText: refusesPoBoxes ? "Street number and name, not a PO Box" : undefined,
    autoComplete: "address-line1",
    maxLength: 100,
    validator: streetAddress1Validator(refusesPoBoxes),
  }),

  // Limit and validator both take their length from postalCodeLength, so a full field has the
  // right length: 6 for "CAN", 4 for "AUS", otherwise 5. Canada keeps the separators of the
  // preset, so "K1A 0B1" is stored as K1A0B1.
  addressPostalCode: (country = "US"): TextInputHelper => ({
    ...digits,
    // Canada's codes hold letters.
    ...(country.toLowerCase() === "can" && {
      keyboardType: "default",
      validCharacterSet: asciiPrintableCharacters,
    }),
    label: "ZIP code",
    autoComplete: "postal-code",
    maxLength: postalCodeLength(country),
    validator: postalCodeValidator(country),
  }),

  phoneNumber: (country = "US"): TextInputHelper => ({
    ...digits,
    label: "Phone number",
    autoComplete: "tel",
    maxLength: 10,
    validator: phoneNumberValidator(country),
  }),
} satisfies Record<TextInputHelperName, TextInputHelper> &
  Record<CustomTextInputHelperName, (option: never) => TextInputHelper>;
