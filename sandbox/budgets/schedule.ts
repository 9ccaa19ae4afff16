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

type Bounds = Pick<Types["BudgetPeriod"], "startDate" | "endDate" | "displayStartDate" | "displayEndDate">;

/** Ends the current period elsewhere, and lets the next one, if there is to be one, begin there. What was spent stays. */
function setPeriods(store: Store, budget: Budget, end: Bounds, bounds: Bounds | null) {
  const current = budget.activeBudgetPeriod!;
  const next = current.nextPeriod;
  Object.assign(current, { endDate: end.endDate, displayEndDate: end.displayEndDate });
  if (bounds && next) Object.assign(next, bounds);
  else if (bounds) addNextPeriod(store, budget, bounds);
  else if (next) {
    for (const { id } of allocationsIn(store, next)) store.remove("UserAllocation", id);
    store.remove("BudgetPeriod", next.id!);
    current.nextPeriod = null;
  }
}

/** Lets a budget reset on the days of the group around it. What it carries over it keeps in its own time. */
export function followGroup(store: Store, budget: Budget) {
  const group = budget.parentBudget;
  if (!group || budget.isCarryOver) return;
  const { nextPeriod, ...current } = group.activeBudgetPeriod!;
  Object.assign(budget, { periodInterval: group.periodInterval, type: group.type });
  const next = nextPeriod && {
    startDate: nextPeriod.startDate,
    endDate: nextPeriod.endDate,
    displayStartDate: nextPeriod.displayStartDate,
    displayEndDate: nextPeriod.displayEndDate,
  };
  setPeriods(store, budget, current, next ?? null);
}

/** Changes how often a budget resets, from the next time on. */
export function reschedule(store: Store, budget: Budget, interval: PeriodInterval, nextStartMonth?: number | null) {
  const months = monthsOf[interval];
  const regular = interval === "NONE" ? spanStart(store, "MONTHLY", 3) : spanStart(store, interval, 1);
  const start = months && nextStartMonth ? nextMonth(store, nextStartMonth) : regular;
  const lastDay = new Date(start.getFullYear(), start.getMonth(), start.getDate() - 1);
  budget.periodInterval = interval;
  const end = { endDate: toSeconds(start) - 1, displayEndDate: dayText(lastDay) };
  if (interval === "NONE") return setPeriods(store, budget, end, null);
  const after = months ? new Date(start.getFullYear(), start.getMonth() + months) : spanStart(store, interval, 2);
  const bounds = {
    startDate: toSeconds(start),
    endDate: toSeconds(after) - 1,
    displayStartDate: dayText(start),
    displayEndDate: dayText(new Date(after.getFullYear(), after.getMonth(), after.getDate() - 1)),
  };
  setPeriods(store, budget, end, bounds);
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
