/*
 * Checks how phone numbers, bank accounts, colours and e-mail addresses are shown or judged. Each
 * table row runs as a test of its own, so a failing row is named by its input. Missing input is
 * covered too: it must come out as empty text or as a placeholder.
 */
import { expect, test } from "vitest";
import { formatBankAccountDots, getBankAccountInfo, getRoutingNumber } from "./bankAccount";
import { displayPhoneNumber, formatPhoneNumber, validatePhoneNumber } from "./phoneNumber";
import { hexToRGBA, validateEmail } from "./values";

test.each([
  ["+12015550123", "(201) 555-0123"],
  ["12015550123", "(201) 555-0123"],
  ["(201) 555 0123", "(201) 555-0123"],
  ["+442079460958", "+44 20 7946 0958"],
  ["", ""],
  [undefined, ""],
])("%s is shown as %s", (number, shown) => expect(displayPhoneNumber(number)).toBe(shown));

// Typing and validity are checked together because both derive the region from the same number and
// country. A leading "+44" outweighs the country US, "AN" is read as "CW", and "letters" leaves no
// digits, so nothing is typed and nothing is valid.
test.each([
  { number: "+44 20 7946 0958", country: "US", typed: "+44 20 7946 0958", isValid: true },
  { number: "02079460958", country: "GB", typed: "020 7946 0958", isValid: true },
  { number: "+1 201", country: undefined, typed: "+1 201", isValid: false },
  { number: "94351234", country: "AN", typed: "9 435 1234", isValid: true },
  { number: "letters", country: undefined, typed: "", isValid: false },
])("$number typed for $country becomes $typed", ({ number, country, typed, isValid }) => {
  expect(formatPhoneNumber(number, country)).toBe(typed);
  expect(validatePhoneNumber(number, country)).toBe(isValid);
});

test("a missing bank account is never shown as an empty mask", () => {
  expect([formatBankAccountDots("12345678"), formatBankAccountDots("")]).toEqual(["••• 5678", undefined]);
  expect([getBankAccountInfo("5678"), getBankAccountInfo(""), getRoutingNumber(null)]).toEqual([
    "••• 5678",
    "---",
    "---",
  ]);
});

// Each pair of hex digits is one channel: 21 is 33, 00 is 0 and a4 is 164.
test("a colour keeps its tone when it fades", () => expect(hexToRGBA("#2100a4", 0.2)).toBe("rgba(33,0,164,0.2)"));

test.each([
  ["ada@harbourlane.test", true],
  ["a.b+c@mail.example.co", true],
  ["ada@harbourlane", false],
  ["ada harbour@lane.test", false],
  ["ada@lane..test", false],
  ["", false],
])("%s is an e-mail address: %s", (text, isAddress) => expect(validateEmail(text)).toBe(isAddress));
