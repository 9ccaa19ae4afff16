/*
 * Checks the validators as plain functions, without rendering a field. A table maps sample texts
 * to the message each should give, and further tests cover PO Boxes, email addresses and the match
 * between a postal code helper's character set and its limit.
 */
import { expect, test } from "vitest";
import { TextInputHelpers } from "./TextInputHelpers";
import {
  abnValidator,
  emailValidator,
  lengthValidator,
  postalCodeValidator,
  ssnValidator,
  streetAddress1Validator,
  tfnValidator,
  type Validator,
} from "./validators";

const unrecognized = "We couldn't recognize this number.";
const ssnUnrecognized = "We couldn't recognize this SSN.";

/** An empty message stands for a valid text. */
const cases: [name: string, validator: Validator, messages: { [text: string]: string }][] = [
  [
    "a length",
    (text) => lengthValidator(text, "TFN", 9, 8),
    { "1234567": "TFN must be 8-9 digits.", "12345678": "", "123456789": "", "1234567890": "TFN must be 8-9 digits." },
  ],
  [
    "an SSN",
    ssnValidator,
    {
      "123456789": "",
      "899010001": "",
      "12345678": "SSN must be 9 digits. Check and try again.",
      "": "SSN must be 9 digits. Check and try again.",
      "078051120": ssnUnrecognized,
      "000456789": ssnUnrecognized,
      "666456789": ssnUnrecognized,
      "900456789": ssnUnrecognized,
      "123006789": ssnUnrecognized,
      "123450000": ssnUnrecognized,
      abcdefghi: ssnUnrecognized,
    },
  ],
  [
    "an ABN",
    abnValidator,
    { "51824753556": "", "51 824 753 556": "", "51824753557": unrecognized, "5182475355": "ABN must be 11 digits." },
  ],
  [
    "a TFN",
    tfnValidator,
    {
      "123456782": "",
      "123 456 782": "",
      "123456789": unrecognized,
      "12345679": "",
      "1234567": "TFN must be 8-9 digits.",
    },
  ],
  ["a Canadian code", postalCodeValidator("CAN"), { K1A0B1: "", "12345": "ZIP must be 6 digits." }],
  ["an Australian code", postalCodeValidator("aus"), { "2000": "", "20001": "ZIP must be 4 digits." }],
  ["any other code", postalCodeValidator("US"), { "10001": "", "1000": "ZIP must be 5 digits." }],
];

// Builds the same kind of object from the real results and compares it whole, so a failure shows
// all the wrong texts of a validator at once.
test.each(cases)("%s", (_, validator, messages) => {
  const given = Object.keys(messages).map((text) => {
    const { isValid, errorMessage } = validator(text);
    // The message of a valid result is dropped, since lengthValidator fills it in either way.
    return [text, isValid ? "" : errorMessage];
  });
  expect(Object.fromEntries(given)).toEqual(messages);
});

// The last address holds both "Box" and "Post" but neither "pobox" nor "postofficebox" once blanks
// are gone, so it passes even when boxes are refused.
test("a street address may have to be none of a post-office box", () => {
  const addresses = ["PO Box 12", "P.O. Box 12", "Post Office Box 12", "12 Boxwood Post Road"];
  const accepted = (refusesPoBoxes: boolean) =>
    addresses.filter((address) => streetAddress1Validator(refusesPoBoxes)(address).isValid);
  expect(accepted(true)).toEqual(["12 Boxwood Post Road"]);
  expect(accepted(false)).toEqual(addresses);
});

// Two pairs sit on the limits: 64 characters before the @ pass and 65 don't, and 252 letters with
// ".com" make a domain of 256, one over the maximum.
test.each([
  ["ada@example.com", true],
  ["ada.north+cards@mail.example.co.uk", true],
  ["ada@[192.168.0.1]", true],
  ['"ada north"@example.com', true],
  [`${"a".repeat(64)}@example.com`, true],
  [`${"a".repeat(65)}@example.com`, false],
  [`ada@${"a".repeat(252)}.com`, false],
  ["", false],
  ["ada", false],
  ["ada@", false],
  ["@example.com", false],
  [".ada@example.com", false],
  ["ada.@example.com", false],
  ["ada..north@example.com", false],
  ["ada@@example.com", false],
  ["ada@example", false],
  ["ada@example.", false],
  ["ada@-example.com", false],
  ["ada@example-.com", false],
  ['"ada"north', false],
])("the address %s is valid: %s", (address, isValid) => {
  expect(emailValidator(address).isValid).toBe(isValid);
});

test("a postal code can be typed in each country", () => {
  const { addressPostalCode } = TextInputHelpers;
  // Asks the helper, not the validator: the character set and the limit decide whether a code can
  // be entered at all.
  const accepts = (country: string, code: string) =>
    addressPostalCode(country).validCharacterSet?.test(code) && code.length <= addressPostalCode(country).maxLength!;
  expect(accepts("CAN", "K1A0B1")).toBe(true);
  // Five characters fit the limit, so it is the letter that is refused.
  expect(accepts("US", "1000A")).toBe(false);
});
