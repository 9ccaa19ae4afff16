import dayjs from "dayjs";

type Seconds = number | null | undefined;

/** "3/07/2024 - 3/09/2024", or one day when they are the same. */
export function dateRange(start: Seconds, end: Seconds): string {
  const days = [start, end].flatMap((seconds) => (seconds ? dayjs.unix(seconds).format("M/DD/YYYY") : []));
  return [...new Set(days)].join(" - ");
}
