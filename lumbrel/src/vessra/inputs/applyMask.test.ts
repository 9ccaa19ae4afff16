/*
 * Checks what applyMask makes of typed text under a mask for dollar amounts, with and without a
 * sign.
 */
import { expect, test } from "vitest";
import { applyMask } from "./applyMask";

test.each([
  ["", ""],
  ["$", ""],
  ["1", "$1"],
  ["$12a4", "$124"],
  ["12.", "$12."],
  [".5", "$.5"],
  ["$12.345", "$12.34"],
  ["1.2.3", "$1.23"],
  ["$1,234.50", "$1234.50"],
  ["1234567890", "$123456789"], // a digit too many never slips into the cents
])("%j typed as an amount reads %j", (typed, shown) => {
  expect(applyMask("$[999999999].[00]", typed)).toBe(shown);
  // Shown text is read again with the next key, so a second pass must change nothing.
  expect(applyMask("$[999999999].[00]", shown), "what is shown stays as it is").toBe(shown);
});

// The sign comes from the mask's prefix; a typed one is dropped.
test("a sign in the mask is shown once, whether or not the text has it", () => {
  expect(applyMask("-$[999999999].[00]", "-$12.50")).toBe("-$12.50");
  expect(applyMask("+$[999999999].[00]", "$12.50")).toBe("+$12.50");
});
