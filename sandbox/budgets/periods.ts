import type { PeriodInterval, Types } from "~/generated/api";
import { spanStart } from "../clock";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { amountsOf } from "./amounts";

const months: { [interval in PeriodInterval]?: number } = { MONTHLY: 1, QUARTERLY: 3, YEARLY: 12 };

const states: [offset: number, state: Types["BudgetPeriod"]["activationState"]][] = [
  [-2, "budget_activation_past"],
  [-1, "budget_activation_past"],
  [0, "budget_activation_current"],
  [1, "budget_activation_future"],
];

const seconds = (date: Date) => date.getTime() / 1000;

/** A local day as in 2024-01-31; `toISOString` would tell the day in Greenwich. */
const dayText = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, "0")).join("-");

/** Gives a budget the periods around today; one that doesn't recur has a single one, of half a year. */
export function addPeriods(store: Store, number: number, budget: Entity<"Budget">, goal: number, buffer = 0) {
  const span = months[budget.periodInterval ?? "NONE"];
  const dated = span ? states : states.filter(([offset]) => offset === 0);
  const periods = dated.map(([offset, activationState], index) => {
    const start = spanStart(store, span ?? 6, offset);
    const next = spanStart(store, span ?? 6, offset + 1);
    return store.entity("BudgetPeriod", number * 10 + index, {
      budget,
      activationState,
      startDate: seconds(start),
      endDate: seconds(next) - 1,
      displayStartDate: dayText(start),
      displayEndDate: dayText(new Date(next.getFullYear(), next.getMonth(), 0)),
      goal,
      buffer,
      limit: goal + buffer,
    });
  });
  for (const [index, period] of periods.entries()) {
    period.previousPeriod = periods[index - 1] ?? null;
    period.nextPeriod = periods[index + 1] ?? null;
  }
  budget.activeBudgetPeriod = periods.find(({ activationState }) => activationState === "budget_activation_current");
}

/** A field of a period that is reckoned from its transactions and members. */
const periodAmount =
  (field: keyof ReturnType<typeof amountsOf>) =>
  (period: Types["BudgetPeriod"], _: unknown, { store }: Context) =>
    amountsOf(store, period)[field];

export const fields: Fields = {
  BudgetPeriod: {
    totalSpent: periodAmount("totalSpent"),
    totalCleared: periodAmount("totalCleared"),
    totalPending: periodAmount("totalPending"),
    totalAssigned: periodAmount("totalAssigned"),
    totalUnassigned: periodAmount("totalUnassigned"),
    availableGoalAmount: periodAmount("availableGoalAmount"),
    availableLimitAmount: periodAmount("availableLimitAmount"),
  },
};
