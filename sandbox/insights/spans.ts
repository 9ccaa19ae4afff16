import type { TimeAggregatedSpendReportPeriod } from "~/generated/api";

/** The first day of the span that a day lies in. Days are those of Greenwich here, so that none is skipped. */
const firstDay: { [period in TimeAggregatedSpendReportPeriod]: (year: number, month: number, day: Date) => number } = {
  DAY: (_, __, day) => day.getTime(),
  WEEK: (year, month, day) => Date.UTC(year, month, day.getUTCDate() - ((day.getUTCDay() + 6) % 7)),
  MONTH: (year, month) => Date.UTC(year, month),
  QUARTER: (year, month) => Date.UTC(year, month - (month % 3)),
  YEAR: (year) => Date.UTC(year, 0),
};

/** Tells for a moment in which span it lies, by the span's first day as in 2024-03-01. */
export function spansOf(period: TimeAggregatedSpendReportPeriod, timeZone: string) {
  const days = new Intl.DateTimeFormat("en-CA", { timeZone: timeZone.replaceAll(" ", "_") });
  const dayOf = (seconds: number) => new Date(`${days.format(seconds * 1000)}T00:00Z`);
  const spanOf = (day: Date) =>
    new Date(firstDay[period](day.getUTCFullYear(), day.getUTCMonth(), day)).toISOString().slice(0, 10);
  return {
    at: (seconds: number) => spanOf(dayOf(seconds)),
    between(start: number, end: number): string[] {
      const spans = new Set<string>();
      const last = dayOf(end);
      for (const day = dayOf(start); day <= last; day.setUTCDate(day.getUTCDate() + 1)) spans.add(spanOf(day));
      return [...spans];
    },
  };
}
