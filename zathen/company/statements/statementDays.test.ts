/*
 * Checks in two time zones that a statement's range of seconds starts and ends with the company's
 * own day.
 */
import { expect, test } from "vitest";
import { dayOfLine, rangeOf } from "./statementDays";

test.each([
  ["US/Eastern", "2024-03-10T05:00:00Z", "2024-03-11T03:59:59Z"], // an hour shorter than others
  ["US/Hawaii", "2024-03-10T10:00:00Z", "2024-03-11T09:59:59Z"],
])("a statement's day is that of a company in %s, wherever somebody reads it", (timezone, first, last) => {
  const days = { beginDate: "20240310", endDate: "20240310", timezone };
  const { beginDate, endDate } = rangeOf(days);
  expect([beginDate, endDate].map((at) => at * 1000)).toEqual([first, last].map((moment) => Date.parse(moment)));
  // The end is the day's last second, so one second more already falls on 03/11, without a gap or
  // overlap.
  expect([beginDate, endDate, endDate + 1].map((at) => dayOfLine(at, days))).toEqual([
    "03/10/2024",
    "03/10/2024",
    "03/11/2024",
  ]);
});
