import dayjs, { type Dayjs } from "dayjs";
import { chunk, range } from "es-toolkit";

export type DateRange = { start?: Date | null; end?: Date | null };

export type PickKind = "START_DATE" | "END_DATE";

/** At noon no change of the clocks turns a day into its neighbour. */
const noon = (day: Dayjs) => day.startOf("day").hour(12);

/** A month's days in rows from Sunday to Saturday. Always six, so that nothing below jumps from month to month. */
export function weeksOf(month: Dayjs): (Dayjs | undefined)[][] {
  const first = noon(month.startOf("month"));
  const days = range(month.daysInMonth()).map((later) => first.add(later, "day"));
  return chunk(
    range(42).map((place) => days[place - first.day()]),
    7,
  );
}

/** What a pick changes: the day that starts or ends the range, or nothing in place of an end that no longer holds. */
export function picksFor(
  day: Dayjs,
  { start, end }: DateRange,
  { isRange, allowBackward }: { isRange: boolean; allowBackward: boolean },
): [Dayjs | null, PickKind][] {
  const isOpen = isRange && !!start && !end;
  if (isOpen && !day.isBefore(start, "day")) return [[day, "END_DATE"]];
  if (isOpen && allowBackward) {
    return [
      [day, "START_DATE"],
      [noon(dayjs(start)), "END_DATE"],
    ];
  }
  return isRange && end
    ? [
        [day, "START_DATE"],
        [null, "END_DATE"],
      ]
    : [[day, "START_DATE"]];
}

export type DayLook = "plain" | "only" | "start" | "between" | "end";

/** How a day stands to the chosen ones. */
export function lookOf(day: Dayjs, { start, end }: DateRange): DayLook {
  const isStart = !!start && day.isSame(start, "day");
  const isEnd = !!end && day.isSame(end, "day");
  if (!start || !end || (isStart && isEnd)) return isStart || isEnd ? "only" : "plain";
  if (isStart) return "start";
  if (isEnd) return "end";
  return day.isAfter(start, "day") && day.isBefore(end, "day") ? "between" : "plain";
}
