import { formatDay } from "../days";

type Day = string | null | undefined;

/** A statement's first and last day, where its company is. */
export type StatementDays = { beginDate: Day; endDate: Day; timezone?: string | null };

export function formatDays({ beginDate, endDate }: StatementDays): string {
  const [begin, end] = [formatDay(beginDate, "M/D/YYYY"), formatDay(endDate, "M/D/YYYY")];
  return begin && end ? `${begin} - ${end}` : "";
}

/** How far a place's clocks are ahead of Greenwich's, in milliseconds. */
function offsetAt(moment: number, timeZone: string | undefined): number {
  const clock = new Date(moment).toLocaleString("sv", { timeZone }); // as in 2024-01-31 15:00:00
  return Date.parse(`${clock.replace(" ", "T")}Z`) - moment;
}

/** The first second of a day, or of one after it, where the company is. */
function startOf(day: Day, timezone: string | null | undefined, later = 0): number {
  const [, year, month, date] = /^(\d{4})-?(\d{2})-?(\d{2})/.exec(day ?? "") ?? [];
  const midnight = Date.UTC(Number(year), Number(month) - 1, Number(date) + later);
  const near = midnight - offsetAt(midnight, timezone ?? undefined);
  return (midnight - offsetAt(near, timezone ?? undefined)) / 1000; // the clocks may have changed in between
}

/** From the first second of the first day to the last one of the last day, as its lines are asked for. */
export const rangeOf = ({ beginDate, endDate, timezone }: StatementDays) => ({
  beginDate: startOf(beginDate, timezone),
  endDate: startOf(endDate, timezone, 1) - 1,
});

const numeric = { year: "numeric", month: "2-digit", day: "2-digit" } as const;

/** The day, where the company is, on which something has happened. */
export const dayOfLine = (seconds: number | null | undefined, { timezone }: StatementDays): string | undefined =>
  seconds
    ? new Date(seconds * 1000).toLocaleDateString("en-US", { ...numeric, timeZone: timezone ?? undefined })
    : undefined;

export function fileNameOf(endDate: Day): string {
  const [, year, month, day] = /^(\d{4})(\d{2})(\d{2})$/.exec(endDate ?? "") ?? [];
  return year ? `CorvenaStatement-${year}-${month}-${day}.pdf` : "CorvenaStatement.pdf";
}
