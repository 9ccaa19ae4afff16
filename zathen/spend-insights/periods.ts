import dayjs, { type Dayjs } from "dayjs";
import { TimeAggregatedSpendReportPeriod as Span } from "~/app/core/schemaEnums";

type PeriodId = "MONTH_TO_DATE" | "LAST_12_MONTHS" | "ALL_TIME";

export type SpendInsightsTimePeriod = { id: PeriodId; label: string; value: string };

export const MONTH_TO_DATE: SpendInsightsTimePeriod = { id: "MONTH_TO_DATE", label: "MTD", value: "month_to_date" };
export const LAST_12_MONTHS: SpendInsightsTimePeriod = {
  id: "LAST_12_MONTHS",
  label: "12 mo",
  value: "last_twelve_months",
};
export const ALL_TIME: SpendInsightsTimePeriod = { id: "ALL_TIME", label: "All", value: "all_time" };

export const segments = [MONTH_TO_DATE, LAST_12_MONTHS, ALL_TIME];

/** Before it there was nothing to report. */
const firstDay = dayjs("2017-02-01T00:00:00Z");

/** What a period spans today, by which spans it is shown, and how these are named: on the axis, and by themselves. */
const periods: {
  [id in PeriodId]: { span: Span; tick: string; name: string; range(today: Dayjs): [start: Dayjs, end: Dayjs] };
} = {
  MONTH_TO_DATE: {
    span: Span.DAY,
    tick: "D",
    name: "MMMM D, YYYY",
    range: (today) => [today.startOf("month"), today.endOf("month")],
  },
  LAST_12_MONTHS: {
    span: Span.MONTH,
    tick: "MMM",
    name: "MMMM YYYY",
    range: (today) => [today.subtract(12, "month").startOf("month"), today.endOf("month")],
  },
  ALL_TIME: { span: Span.YEAR, tick: "YYYY", name: "YYYY", range: (today) => [firstDay, today.endOf("day")] },
};

/** Whole days, so that it stays the same until tomorrow. */
export function getSpendInsightsQueryVariables({ id }: SpendInsightsTimePeriod) {
  const [start, end] = periods[id].range(dayjs());
  return { dateStart: start.unix(), dateEnd: end.unix() };
}

/** The backend reads a blank for the name's first underscore. */
const localTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone.replace("_", " ");

export const barsOf = ({ id }: SpendInsightsTimePeriod) => ({
  timePeriod: periods[id].span,
  timeZone: localTimeZone(),
});

/** What was asked for, which may have been yesterday and last month. */
export function getCarouselCardDrillInDates(
  { id }: SpendInsightsTimePeriod,
  { dateStart, dateEnd }: ReturnType<typeof getSpendInsightsQueryVariables>,
): string {
  const [start, end] = [dayjs.unix(dateStart), dayjs.unix(dateEnd)];
  return id === "MONTH_TO_DATE" ? start.format("MMMM YYYY") : `${start.format("MMM YYYY")} ― ${end.format("MMM YYYY")}`;
}

export const getXAxisTickFormat = (date: string, { id }: SpendInsightsTimePeriod): string =>
  dayjs(date).format(periods[id].tick);

/** The day, month or year that a bar stands for. */
export const getSelectedBarLabel = (date: string, { id }: SpendInsightsTimePeriod): string =>
  dayjs(date).format(periods[id].name);

export const isFutureDate = (date: string): boolean => dayjs(date).isAfter(dayjs());
