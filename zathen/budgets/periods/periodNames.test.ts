/*
 * Pins down the titles that periodTitle gives, from the day's distance to the period down to the
 * format of its dates. Today is handed in as a fixed day, so the results don't depend on the
 * clock.
 */
import dayjs from "dayjs";
import { expect, test } from "vitest";
import type { BudgetType, PeriodInterval } from "~/generated/api";
import { periodTitle } from "./periodNames";

type When = "past" | "current" | "future";

const period = (when: When, start: string, end: string, periodInterval: PeriodInterval, type: BudgetType) => ({
  activationState: `budget_activation_${when}` as const,
  displayStartDate: start,
  displayEndDate: end,
  budget: { periodInterval, type } as never,
});

// Past distances are rounded down to whole periods. From January to June 10 are 5 months, 5 / 3 of
// a quarter, hence "Last period"; on July 1 it is 6 / 3 and thus 2. In the same way 23 months are
// still one year ago.
test.each<[When, string, string, PeriodInterval, today: string, title: string]>([
  ["current", "2026-01-01", "2026-01-31", "MONTHLY", "2026-01-31", "Current period • Jan. 1 - 31"],
  ["past", "2026-01-01", "2026-01-31", "MONTHLY", "2026-02-28", "Last period • Jan. 1 - 31"],
  ["past", "2026-01-01", "2026-01-31", "MONTHLY", "2026-03-01", "2 period ago • Jan. 1 - 31"],
  ["future", "2026-02-01", "2026-02-28", "MONTHLY", "2026-01-01", "Next period • Feb. 1 - 28"],
  ["past", "2026-01-01", "2026-03-31", "QUARTERLY", "2026-06-10", "Last period • Jan 2026 - Mar 2026"],
  ["past", "2026-01-01", "2026-03-31", "QUARTERLY", "2026-07-01", "2 period ago • Jan 2026 - Mar 2026"],
  ["future", "2026-11-01", "2027-01-31", "QUARTERLY", "2026-05-31", "2 period from now • Nov 2026 - Jan 2027"],
  ["past", "2024-04-01", "2025-03-31", "YEARLY", "2026-03-31", "Last period • Apr 2024 - Mar 2025"],
  ["current", "2026-06-29", "2026-07-05", "WEEKLY", "2026-07-05", "Monday - Sunday • Jun. 29 - Jul. 5"],
  ["past", "2026-06-22", "2026-06-28", "WEEKLY", "2026-07-05", "Last period • Jun. 22 - 28"],
  ["current", "2026-06-30", "2026-06-30", "DAILY", "2026-06-30", "Today • Jun. 30"],
  ["past", "2026-06-28", "2026-06-28", "DAILY", "2026-06-30", "2 period ago • Jun. 28"],
])("a %s period from %s to %s, %s, is on %s: %s", (when, start, end, interval, today, title) => {
  expect(periodTitle(period(when, start, end, interval, "RECURRING"), dayjs(today))).toBe(title);
});

// ONE_TIME gives an empty name, which is left out together with its separator. The interval NONE
// takes the long format of months and years.
test("a budget that is there only once has days, and no name for them", () => {
  const once = period("current", "2026-06-01", "2027-02-28", "NONE", "ONE_TIME");
  expect(periodTitle(once, dayjs("2026-06-10"))).toBe("Jun 2026 - Feb 2027");
});
