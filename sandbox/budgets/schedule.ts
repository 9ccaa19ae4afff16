import type { PeriodInterval, Types } from "~/generated/api";
import { dayText, monthsOf, spanStart, toSeconds } from "../clock";
import type { Entity, Store } from "../store";
import { addAllocations } from "./allocations";
import { allocationsIn } from "./amounts";

type Budget = Entity<"Budget">;

/** The first of a month: the next one of that name, as 1 to 12. */
function nextMonth(store: Store, month: number): Date {
  const following = spanStart(store, "MONTHLY", 1);
  const ahead = (month - 1 - following.getMonth() + 12) % 12;
  return new Date(following.getFullYear(), following.getMonth() + ahead);
}

/** Ends the current period with the new interval, and lets the next one begin there. What was spent stays where it is. */
export function reschedule(store: Store, budget: Budget, interval: PeriodInterval, nextStartMonth?: number | null) {
  const current = budget.activeBudgetPeriod!;
  const next = current.nextPeriod;
  const months = monthsOf[interval];
  const regular = interval === "NONE" ? spanStart(store, "MONTHLY", 3) : spanStart(store, interval, 1);
  const start = months && nextStartMonth ? nextMonth(store, nextStartMonth) : regular;
  const lastDay = new Date(start.getFullYear(), start.getMonth(), start.getDate() - 1);
  budget.periodInterval = interval;
  Object.assign(current, { endDate: toSeconds(start) - 1, displayEndDate: dayText(lastDay) });
  if (interval === "NONE") {
    if (!next) return;
    for (const { id } of allocationsIn(store, next)) store.remove("UserAllocation", id);
    store.remove("BudgetPeriod", next.id!);
    current.nextPeriod = null;
    return;
  }
  const after = months ? new Date(start.getFullYear(), start.getMonth() + months) : spanStart(store, interval, 2);
  const bounds = {
    startDate: toSeconds(start),
    endDate: toSeconds(after) - 1,
    displayStartDate: dayText(start),
    displayEndDate: dayText(new Date(after.getFullYear(), after.getMonth(), after.getDate() - 1)),
  };
  if (next) Object.assign(next, bounds);
  else addNextPeriod(store, budget, bounds);
}

/** The target and the limit with which each of a budget's next periods begins. */
export function beginningOf({ recurringGoal, recurringLimit, funderAmount, activeBudgetPeriod: current }: Budget) {
  const goal = recurringGoal || funderAmount;
  return goal ? { goal, limit: Math.max(goal, recurringLimit ?? 0) } : { goal: current!.goal, limit: current!.limit };
}

/** Adds the period after the current one. */
export function addNextPeriod(store: Store, budget: Budget, bounds: Types["BudgetPeriod"]) {
  const current = budget.activeBudgetPeriod!;
  const { goal, limit } = beginningOf(budget);
  const period = store.add("BudgetPeriod", {
    ...bounds,
    budget,
    activationState: "budget_activation_future",
    goal,
    buffer: (limit ?? 0) - (goal ?? 0),
    limit,
    previousPeriod: current,
    nextPeriod: null,
  });
  current.nextPeriod = period;
  for (const { id, budgetPeriod, limit, ...allocation } of allocationsIn(store, current)) {
    if (!allocation.retired) addAllocations(store, budget, allocation, [period]);
  }
}
