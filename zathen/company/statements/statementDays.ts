import dayjs from "dayjs";
import timezonePlugin from "dayjs/plugin/timezone";
import utc from "dayjs/plugin/utc";
import { formatDay } from "../days";

dayjs.extend(utc);
dayjs.extend(timezonePlugin);

type Day = string | null | undefined;

/** A statement's first and last day, where its company is. */
export type StatementDays = { beginDate: Day; endDate: Day; timezone?: string | null };

export function formatDays({ beginDate, endDate }: StatementDays): string {
  const [begin, end] = [formatDay(beginDate, "M/D/YYYY"), formatDay(endDate, "M/D/YYYY")];
  return begin && end ? `${begin} - ${end}` : "";
}

/** From the first second of the first day to the last one of the last day, as its lines are asked for. */
export const rangeOf = ({ beginDate, endDate, timezone }: StatementDays) => ({
  beginDate: dayjs.tz(beginDate, timezone ?? undefined).unix(),
  endDate: dayjs
    .tz(endDate, timezone ?? undefined)
    .endOf("day")
    .unix(),
});

/** The day, where the company is, on which something has happened. */
export const dayOfLine = (seconds: number | null | undefined, { timezone }: StatementDays): string | undefined =>
  seconds
    ? dayjs
        .unix(seconds)
        .tz(timezone ?? undefined)
        .format("MM/DD/YYYY")
    : undefined;

export function fileNameOf(endDate: Day): string {
  const [, year, month, day] = /^(\d{4})(\d{2})(\d{2})$/.exec(endDate ?? "") ?? [];
  return year ? `CorvenaStatement-${year}-${month}-${day}.pdf` : "CorvenaStatement.pdf";
}
