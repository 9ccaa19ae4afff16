import dayjs from "dayjs";

type Day = string | number | null | undefined;

/** A day as people read it. Nothing where the backend names none: the date library would take today for it. */
export function formatDay(day: Day, pattern: string): string | undefined {
  const date = dayjs(day);
  return day && date.isValid() ? date.format(pattern) : undefined;
}

/** Whole days until a day begins, the last one being counted from its first hour on. */
export function daysUntil(day: Day): number | undefined {
  const date = dayjs(day);
  return day && date.isValid() ? Math.max(0, Math.ceil(date.diff(dayjs(), "day", true))) : undefined;
}

export const countOfDays = (days: number): string => `${days} ${days === 1 ? "day" : "days"}`;

/** The month that it is now, for queries of what was spent in it. All of its moments give the same. */
export const thisMonth = () => ({
  spendDateStart: dayjs().startOf("month").unix(),
  spendDateEnd: dayjs().endOf("month").unix(),
});
