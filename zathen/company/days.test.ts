/*
 * Checks the date helpers against a fixed clock, above all for missing days and at the turn of a
 * month.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { daysUntil, formatDay, thisMonth } from "./days";

// Six in the evening on the last day of March: the next day is a quarter of a day away and counts
// as 1, and 2 April is 1.25 days away and counts as 2.
beforeEach(() => void vi.useFakeTimers({ now: new Date("2026-03-31T18:00") }));
afterEach(() => void vi.useRealTimers());

test("a day that nobody knows isn't taken for today", () => {
  expect([formatDay(null, "M/D/YYYY"), formatDay("", "M/D/YYYY"), daysUntil(undefined)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  expect(formatDay("20260405", "M/D/YYYY")).toBe("4/5/2026");
});

test.each([
  ["2026-03-30", 0],
  ["2026-04-01", 1],
  ["2026-04-02", 2],
])("until %s it is %i days, a begun one counted", (day, count) => expect(daysUntil(day)).toBe(count));

test("a page that stays open shows the new month once it has begun", () => {
  const march = thisMonth();
  vi.setSystemTime(new Date("2026-04-01T00:00:01"));
  expect(thisMonth().spendDateStart).toBe(march.spendDateEnd + 1);
});
