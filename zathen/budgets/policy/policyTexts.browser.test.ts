/*
 * Pins the exact wording of ordinal days, review layers and auto-freeze rules. The cases sit where
 * the wording changes: the teens, missing limits and a freeze type of "none".
 */
import { expect, test } from "vitest";
import { getOrdinalNumber } from "~/app/core/formatting";
import { autoFreezeText, layerText } from "./policyTexts";

test("days of the month are counted as people say them", () => {
  // 11 to 13 take "th" although 1 to 3 don't, while 21 to 23 follow the last digit again.
  const days = [1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 30, 31];
  const said = "1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 30th 31st";
  expect(days.map(getOrdinalNumber).join(" ")).toBe(said);
});

// The last case shows that an upper limit of 0 counts as none.
test.each([
  [0, 500, "Transaction $0.00 to $5.00 will require an approval by:"],
  [500, null, "Transactions over $5.00 will require an approval by:"],
  [null, 0, "All transactions will require an approval by:"],
])("purchases from %s to %s", (minInclusive, maxExclusive, text) => {
  expect(layerText({ minInclusive, maxExclusive })).toBe(text);
});

test("cards that never freeze are said to", () => {
  expect(autoFreezeText({ autoFreezeType: "none", autoFreezeDay: 3 })).toBe("Never");
  expect(autoFreezeText({ autoFreezeType: "day_of_month", autoFreezeDay: 22 })).toContain("on the 22nd of the month");
});
