import type { PeriodInterval } from "~/generated/api";
import type { Entity } from "../store";
import { beginningOf } from "./schedule";

/** How often a budget gets its money anew. */
const timesAYear: { [interval in PeriodInterval]: number } = {
  NONE: 0,
  DAILY: 365,
  WEEKLY: 52,
  MONTHLY: 12,
  QUARTERLY: 4,
  YEARLY: 1,
};

/** What a budget may cost now, and what a year of its next periods may. */
export function allowanceOf(budget: Entity<"Budget">): number[] {
  const current = budget.activeBudgetPeriod;
  const times = timesAYear[budget.periodInterval ?? "NONE"];
  const later = [current?.nextPeriod, beginningOf(budget)].flatMap((period) => [period?.goal, period?.limit]);
  return [
    budget.limitless ? Infinity : 0,
    current?.goal ?? 0,
    current?.limit ?? 0,
    ...later.map((amount) => (amount ?? 0) * times),
  ];
}

export const isHigher = (allowance: readonly number[], than: readonly number[]): boolean =>
  allowance.some((amount, index) => amount > than[index]!);
