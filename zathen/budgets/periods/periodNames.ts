import dayjs from "dayjs";
import { entryFor } from "~/app/core/schemaEnums";
import type { BudgetPeriodFragment, PeriodInterval } from "~/generated/api";

type Period = Pick<BudgetPeriodFragment, "activationState" | "displayStartDate" | "displayEndDate" | "budget">;

const lengths = {
  DAILY: [1, "day"],
  WEEKLY: [7, "day"],
  MONTHLY: [1, "month"],
  QUARTERLY: [3, "month"],
  YEARLY: [12, "month"],
  NONE: [1, "month"],
} as const satisfies { [interval in PeriodInterval]: [count: number, unit: "day" | "month"] };

const intervalOf = ({ budget }: Period): PeriodInterval => budget?.periodInterval ?? "MONTHLY";

/** The days that a short period covers, or the months of a long one. */
export function getBudgetDateRange(period: Period): string {
  const { displayStartDate, displayEndDate } = period;
  if (!displayStartDate || !displayEndDate) return "";
  const [start, end] = [dayjs(displayStartDate), dayjs(displayEndDate)];
  const interval = intervalOf(period);
  if (interval === "DAILY") return start.format("MMM. D");
  if (interval === "MONTHLY" || interval === "WEEKLY") {
    return `${start.format("MMM. D")} - ${end.format(end.isSame(start, "month") ? "D" : "MMM. D")}`;
  }
  return `${start.format("MMM YYYY")} - ${end.format("MMM YYYY")}`;
}

/** How many periods lie between now and this one, counted as the budget counts them. */
function distance(period: Period, now: dayjs.Dayjs): number {
  const [count, unit] = entryFor(lengths, intervalOf(period), "MONTHLY");
  const start = dayjs(period.displayStartDate).startOf(unit);
  const passed = now.startOf(unit).diff(start, unit) / count;
  return passed > 0 ? Math.floor(passed) : Math.ceil(-passed);
}

/** Where a period lies from today. What is there only once has no name. */
export function periodDurations(period: Period, now = dayjs()): string {
  const isOver = period.activationState === "budget_activation_past";
  const isAhead = period.activationState === "budget_activation_future";
  if (!isOver && !isAhead) {
    if (intervalOf(period) === "DAILY") return "Today";
    if (intervalOf(period) === "WEEKLY") return "Monday - Sunday";
  }
  if (period.budget?.type === "ONE_TIME") return "";
  if (!isOver && !isAhead) return "Current period";
  const count = distance(period, now);
  if (count < 2) return isOver ? "Last period" : "Next period";
  return `${count} ${isOver ? "period ago" : "period from now"}`;
}

/** A period's name with its days or months. */
export const periodTitle = (period: Period, now = dayjs()): string =>
  [periodDurations(period, now), getBudgetDateRange(period)].filter(Boolean).join(" • ");
