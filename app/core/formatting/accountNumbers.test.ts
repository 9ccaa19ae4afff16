/*
 * Checks which typed numbers pass as account or routing numbers.
 */
import { expect, test } from "vitest";
import { isAccountNumber, validateRoutingNumber, withoutSeparators } from "./accountNumbers";

// Undefined means refused: 18 digits are one too many.
test.each([
  ["1234 5678 9012 34567", "12345678901234567"],
  ["12-34-56", "123456"],
  ["123456789012345678", undefined],
  ["GB29 NWBK 6016 1331", undefined],
  ["١٢٣4567", undefined],
])("%s names the account %s", (typed, account) => {
  const entered = withoutSeparators(typed);
  expect(isAccountNumber(entered) ? entered : undefined).toBe(account);
});

// For 011000015 the weighted sum is 7 + 1 + 7 + 5 = 20, a multiple of ten; ending in 6 it is 21.
test.each([
  ["011000015", true],
  ["011000016", false],
  ["01100001", false],
  ["01100001a", false],
  ["000000000", false],
  ["0110000150", false],
])("%s is a routing number: %s", (text, isOne) => expect(validateRoutingNumber(text)).toBe(isOne));
