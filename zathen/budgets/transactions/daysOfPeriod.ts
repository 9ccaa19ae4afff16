import dayjs from "dayjs";
import type { TransactionFilters } from "~/generated/api";

type Days = { displayStartDate: string | null; displayEndDate: string | null };

/** Filters by the days of a period. One that still runs has none after today. */
export function daysOfPeriod({ displayStartDate, displayEndDate }: Days, now = dayjs()): TransactionFilters {
  const start = dayjs(displayStartDate);
  const end = dayjs(displayEndDate).endOf("day");
  const isRunning = start.isBefore(now) && now.isBefore(end);
  return { dateStart: start.unix(), dateEnd: (isRunning ? now : end).unix() };
}
