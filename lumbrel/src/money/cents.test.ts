/*
 * Pins down how amounts of cents are read, written and parsed. The first two tables run one amount
 * through the US form and the locale form, and the last takes typed text back to cents. Together
 * they fix the edge cases: no amount counts as zero, NaN becomes a dash in the US form, and very
 * large amounts keep their last cent.
 */
import { expect, test } from "vitest";
import { type Cents, centsFromText, centsToDollar, formatUsCurrency } from "./cents";
import { formatCurrency, useFormatting } from "./formatting";

// The text "12.99" is cut to 12 cents by parseInt, while the number 12.5 stays a fraction and
// toFixed turns 0.125 into 0.13. In whole dollars -50 truncates to -0, which is not below zero, so
// the sign goes.
test.each<[Cents, string, string]>([
  [0, "$0.00", "$0"],
  [null, "$0.00", "$0"],
  [undefined, "$0.00", "$0"],
  ["", "$0.00", "$0"],
  [Number.NaN, "–", "–"],
  [1, "$0.01", "$0"],
  [199, "$1.99", "$1"],
  [-199, "-$1.99", "-$1"],
  [-50, "-$0.50", "$0"],
  [99999, "$999.99", "$999"],
  [-123456, "-$1,234.56", "-$1,234"],
  [100000000, "$1,000,000.00", "$1,000,000"],
  [Number.MAX_SAFE_INTEGER, "$90,071,992,547,409.91", "$90,071,992,547,409"],
  [-(Number.MAX_SAFE_INTEGER - 1), "-$90,071,992,547,409.90", "-$90,071,992,547,409"],
  [1e22, "$100,000,000,000,000,000,000.00", "$100,000,000,000,000,000,000"],
  ["1234", "$12.34", "$12"],
  ["12.99", "$0.12", "$0"],
  [12.5, "$0.13", "$0"],
  [100.5, "$1.00", "$1"],
  [199.9, "$2.00", "$1"],
  [-0.4, "-$0.00", "$0"],
])("%s cents are %s, or %s in whole dollars", (cents, text, wholeDollars) => {
  expect(formatUsCurrency(cents)).toBe(text);
  expect(formatUsCurrency(cents, true)).toBe(wholeDollars);
});

test.each<[Cents, string]>([
  [undefined, "$0.00"],
  [123456, "$1,234.56"],
  [-5, "-$0.05"],
  ["1999", "$19.99"],
  [Number.MAX_SAFE_INTEGER, "$90,071,992,547,409.91"],
])("the locale writes %s cents as %s", (cents, text) => {
  expect(formatCurrency(useFormatting(), cents)).toBe(text);
});

test("a fraction of a cent stays in the number of dollars", () => {
  expect(centsToDollar(12.5)).toBe(0.125);
});

// Decimals past the second are cut, so "$12.349" gives 1200 + 34, and a lone ".5" is padded to 50.
test.each([
  ["", 0],
  ["-$", 0],
  ["$12.", 1200],
  ["$.5", 50],
  ["$12.05", 1205],
  ["$12.349", 1234],
  ["007.1", 710],
  ["$1.1", 110], // 110.00000000000001 by a multiplication
  ["$999999999.99", 99999999999],
])("%j typed is %i cents", (text, cents) => {
  expect(centsFromText(text)).toBe(cents);
});
