/*
 * Checks the repeat label: an interval is put into words, while NONE and undefined add none.
 */
import { expect, test } from "vitest";
import { brandTexts } from "./brandTexts";

test.each([
  ["MONTHLY", "Repeat limit monthly"],
  ["NONE", "Repeat limit "],
  [undefined, "Repeat limit "],
] as const)("a limit that repeats %s", (interval, label) => {
  expect(brandTexts.card.cardCreateEdit.ongoingLimitLabel(interval)).toBe(label);
});
