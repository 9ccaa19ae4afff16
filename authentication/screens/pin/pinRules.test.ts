/*
 * Gives refusalOf one PIN per row and expects the exact text of its refusal, or undefined where
 * the PIN may be used.
 */
import { expect, test } from "vitest";
import { refusalOf } from "./pinRules";

test.each([
  ["0123", "Cannot use sequential numbers"],
  ["6789", "Cannot use sequential numbers"],
  ["9876", "Cannot use sequential numbers"],
  ["0000", "Cannot use 4 repeating numbers"],
  ["2580", "This particular pin is not supported for security reasons"],
  ["0852", "This particular pin is not supported for security reasons"],
  ["8901", undefined], // nothing follows a nine
  ["1357", undefined],
])("%s", (pin, refusal) => {
  expect(refusalOf(pin)).toBe(refusal);
});
