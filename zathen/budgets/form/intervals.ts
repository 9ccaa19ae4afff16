import dayjs from "dayjs";
import { upperFirst } from "es-toolkit";
import { inWords } from "~/app/core/formatting";
import type { PeriodInterval } from "~/generated/api";

export const intervalLabel = (interval: PeriodInterval): string =>
  interval === "NONE" ? "Never" : upperFirst(inWords(interval));

export const intervalTypeDesc: { [interval in PeriodInterval]: string } = {
  DAILY: "day",
  WEEKLY: "week",
  MONTHLY: "month",
  QUARTERLY: "quarter",
  YEARLY: "year",
  NONE: "period",
};

/** Each day or week has one amount, and no month in which it begins anew. */
export const isDailyOrWeekly = (interval: PeriodInterval) => interval === "DAILY" || interval === "WEEKLY";

const months: { [interval in PeriodInterval]?: number } = { MONTHLY: 1, QUARTERLY: 3, YEARLY: 12 };

/** Whether the budget begins anew in a month that somebody can choose. */
export const resetsByCalendar = (interval: PeriodInterval) => interval in months;

/**
 * The month of the next reset, 0 for January: the one after the period that runs, where that is known, else a whole
 * interval from now. Undefined where no month is to be chosen.
 */
export function nextResetMonth(interval: PeriodInterval, lastDay?: string | null): number | undefined {
  const count = months[interval];
  if (!count) return;
  return (lastDay ? dayjs(lastDay).date(1).add(1, "month") : dayjs().date(1).add(count, "month")).month();
}

export const monthName = (month: number) => dayjs().date(1).month(month).format("MMMM");

/** From which month to which the periods of a year run. */
export function periodRanges(interval: PeriodInterval, startMonth = 0): string[] {
  const starts = interval === "QUARTERLY" ? [-3, 0, 3, 6] : [0];
  const length = interval === "QUARTERLY" ? 3 : 12;
  const nameAt = (month: number) => monthName((month + 24) % 12);
  return starts.map((from) => `${nameAt(startMonth + from)} - ${nameAt(startMonth + from + length - 1)}`);
}
