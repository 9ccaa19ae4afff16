/*
 * Checks the dates and names of each period with the clock set to fixed moments in March and April
 * 2024, local time.
 */
import { afterEach, expect, test, vi } from "vitest";
import {
  ALL_TIME,
  getCarouselCardDrillInDates,
  getSelectedBarLabel,
  getSpendInsightsQueryVariables,
  getXAxisTickFormat,
  LAST_12_MONTHS,
  MONTH_TO_DATE,
} from "./periods";

afterEach(() => vi.useRealTimers());

/**
 * Takes seconds, as the query variables do, and names the day in the local time zone.
 */
const day = (seconds: number) => new Date(seconds * 1000).toLocaleDateString("en-US");

test.each([
  [MONTH_TO_DATE, ["3/1/2024", "3/31/2024"], "March 2024", "5", "March 5, 2024"],
  [LAST_12_MONTHS, ["3/1/2023", "3/31/2024"], "Mar 2023 ― Mar 2024", "Mar", "March 2024"],
  [ALL_TIME, ["2/1/2017", "3/15/2024"], "Feb 2017 ― Mar 2024", "2024", "2024"],
])("$label names what it spans, and each of its bars", (period, days, dates, tick, bar) => {
  // Months count from 0, so this is noon on March 15. Twelve months back and then to the month's
  // start is March 1, 2023, which makes 13 months with the current one.
  vi.useFakeTimers({ now: new Date(2024, 2, 15, 12) });
  const asked = getSpendInsightsQueryVariables(period);
  expect([day(asked.dateStart), day(asked.dateEnd)]).toEqual(days);
  expect(getCarouselCardDrillInDates(period, asked)).toBe(dates);
  expect(getXAxisTickFormat("2024-03-05", period)).toBe(tick);
  expect(getSelectedBarLabel("2024-03-05", period)).toBe(bar);
});

test("an app that is left open over the month's end asks for the new month, and names the old one until then", () => {
  vi.useFakeTimers({ now: new Date(2024, 2, 31, 23, 59) });
  const march = getSpendInsightsQueryVariables(MONTH_TO_DATE);
  vi.setSystemTime(new Date(2024, 3, 1, 0, 1));
  expect(getCarouselCardDrillInDates(MONTH_TO_DATE, march)).toBe("March 2024");
  // March ends at 23:59:59 in whole seconds, so April starts exactly one second later, with no gap
  // or overlap.
  expect(getSpendInsightsQueryVariables(MONTH_TO_DATE).dateStart).toBe(march.dateEnd + 1);
});
