/*
 * Checks that a period's filter ends at the present moment while the period runs, and with its
 * last day otherwise.
 */
import dayjs from "dayjs";
import { expect, test } from "vitest";
import { daysOfPeriod } from "./daysOfPeriod";

const may = { displayStartDate: "2026-05-01", displayEndDate: "2026-05-31" };

test.each([
  ["2026-04-20 12:00:00", "2026-05-31 23:59:59"],
  ["2026-05-20 12:00:00", "2026-05-20 12:00:00"],
  ["2026-06-20 12:00:00", "2026-05-31 23:59:59"],
])("on %s the purchases of May end on %s", (now, end) => {
  const { dateStart, dateEnd } = daysOfPeriod(may, dayjs(now));
  // Written in local time, as the days are parsed, so the machine's time zone doesn't matter.
  const written = [dateStart, dateEnd].map((seconds) => dayjs.unix(seconds!).format("YYYY-MM-DD HH:mm:ss"));
  expect(written).toEqual(["2026-05-01 00:00:00", end]);
});
