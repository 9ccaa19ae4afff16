import type { PeriodInterval, Types } from "~/generated/api";
import { dayText, spanStart, toSeconds } from "../clock";
import { connection } from "../connection";
import type { Context, Feature, Fields } from "../features";
import { groupBy } from "../groupBy";
import type { Entity, Store } from "../store";
import { amountsOf } from "./amounts";

type Period = Entity<"BudgetPeriod">;

/** How many periods lie behind the current one, so that they reach over all purchases of the demo company. */
const pastPeriods: { [interval in PeriodInterval]: number } = {
  NONE: 0,
  DAILY: 14,
  WEEKLY: 22,
  MONTHLY: 5,
  QUARTERLY: 2,
  YEARLY: 1,
};

/** What each of a budget's periods begins with. */
export type Limits = { goal: number; buffer?: number };

/** The first day of a period, and of the one after it. A budget that doesn't recur runs for nine months. */
const boundsOf = (store: Store, interval: PeriodInterval, offset: number) =>
  interval === "NONE"
    ? [spanStart(store, "MONTHLY", -6), spanStart(store, "MONTHLY", 3)]
    : [spanStart(store, interval, offset), spanStart(store, interval, offset + 1)];

const stateOf = (offset: number) => {
  if (offset < 0) return "budget_activation_past";
  return offset ? "budget_activation_future" : "budget_activation_current";
};

/** Gives a budget its current period, the next one, and as many past ones. One without a past begins this month. */
export function addPeriods(store: Store, budget: Entity<"Budget">, { goal, buffer = 0 }: Limits, past = Infinity) {
  const interval = budget.periodInterval ?? "NONE";
  const from = -Math.min(past, pastPeriods[interval]);
  const earliest = past ? 0 : spanStart(store, "MONTHLY").getTime();
  const periods: Period[] = [];
  for (let offset = from; offset <= (interval === "NONE" ? 0 : 1); offset += 1) {
    const [first, next] = boundsOf(store, interval, offset);
    const start = new Date(Math.max(first!.getTime(), earliest));
    const previousPeriod = periods.at(-1) ?? null;
    const period = store.add("BudgetPeriod", {
      budget,
      activationState: stateOf(offset),
      startDate: toSeconds(start),
      endDate: toSeconds(next!) - 1,
      displayStartDate: dayText(start),
      displayEndDate: dayText(new Date(next!.getFullYear(), next!.getMonth(), next!.getDate() - 1)),
      goal,
      buffer,
      limit: goal + buffer,
      previousPeriod,
      nextPeriod: null,
    });
    if (previousPeriod) previousPeriod.nextPeriod = period;
    if (!offset) budget.activeBudgetPeriod = period;
    periods.push(period);
  }
}

const byBudget = (store: Store) => groupBy(store.all("BudgetPeriod"), ({ budget }) => budget);

export const periodsOf = (store: Store, budget: Types["Budget"] | null | undefined): Period[] =>
  store.reckon(byBudget).get(budget) ?? [];

/** The one that runs, and the next one. */
export const openPeriodsOf = (store: Store, budget: Types["Budget"]): Period[] =>
  periodsOf(store, budget).filter(({ activationState }) => activationState !== "budget_activation_past");

/**
 * The period into which a moment falls. What lies before them all falls into the first, and what comes after the last day
 * of a budget that doesn't reset into the one that runs on.
 */
export function periodAt(store: Store, budget: Types["Budget"] | null | undefined, at: number): Period | undefined {
  const periods = periodsOf(store, budget);
  return (
    periods.find(({ startDate, endDate }) => at >= startDate! && at <= endDate!) ??
    (at < (periods[0]?.startDate ?? 0) ? periods[0] : (budget?.activeBudgetPeriod as Period))
  );
}

const comparisons = {
  EQ: (one: number, other: number) => one === other,
  GT: (one: number, other: number) => one > other,
  GTE: (one: number, other: number) => one >= other,
  LT: (one: number, other: number) => one < other,
  LTE: (one: number, other: number) => one <= other,
};

/** A field of a period that is reckoned from its purchases and members. */
const periodAmount =
  (field: keyof ReturnType<typeof amountsOf>) =>
  (period: Types["BudgetPeriod"], _: unknown, { store }: Context) =>
    amountsOf(store, period)[field];

export const fields: Fields = {
  BudgetPeriod: {
    name: ({ budget }) => budget?.name,
    limitless: ({ budget }) => Boolean(budget?.limitless),
    totalSpent: periodAmount("totalSpent"),
    totalCleared: periodAmount("totalCleared"),
    totalPending: periodAmount("totalPending"),
    totalAssigned: periodAmount("totalAssigned"),
    totalUnassigned: periodAmount("availableLimitAmount"),
    availableGoalAmount: periodAmount("availableGoalAmount"),
    availableLimitAmount: periodAmount("availableLimitAmount"),
  },
  Budget: {
    budgetPeriods(budget, { activationState, startDate, startDateOperator, sortDirection, ...page }, { store }) {
      const fits = comparisons[startDateOperator ?? "GTE"];
      const found = periodsOf(store, budget).filter(
        (period) =>
          (!activationState || period.activationState === activationState) &&
          (startDate == null || fits(period.startDate!, startDate)),
      );
      const direction = sortDirection === "DESC" ? -1 : 1;
      return connection(found, page, (period) => [direction * period.startDate!, period.id]);
    },
  },
};

export const visible: Feature["visible"] = {
  BudgetPeriod: ({ budget }, viewer) => viewer.seesAll || viewer.isMember(budget),
};
