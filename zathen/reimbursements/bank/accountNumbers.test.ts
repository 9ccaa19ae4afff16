/*
 * Tries both number checks at their edges: a wrong last digit, a wrong length, a stray letter,
 * nothing at all.
 */
import { expect, test } from "vitest";
import { isAccountNumber, validateRoutingNumber } from "./accountNumbers";

test("a routing number is told by its last digit", () => {
  // The weighted sum of 011000015 is 7 + 1 + 7 + 5 = 20, which ends in 0; with a 6 at the end it
  // is 21 and fails.
  expect(["011000015", "021000021"].every(validateRoutingNumber)).toBe(true);
  expect(["011000016", "01100001", "0110000150", "000000000", "01100001x", ""].some(validateRoutingNumber)).toBe(false);
});

test("an account number has 4 to 17 digits", () => {
  expect(["1234", "1".repeat(17)].every(isAccountNumber)).toBe(true);
  expect(["123", "1".repeat(18), "12a4"].some(isAccountNumber)).toBe(false);
});
