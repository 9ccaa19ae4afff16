import type { PeriodInterval } from "~/generated/api";
import { daysFrom, dayText, monthsOf, now, toSeconds } from "../clock";
import { type Entity, perSandbox, type Store } from "../store";
import { activeAllocation, seriesWith } from "./allocations";
import { allocationsIn, amountsOf, balanceOf } from "./amounts";
import { recordBeginning } from "./events";
import { retire } from "./retiring";
import { addNextPeriod } from "./schedule";

/** Budgets whose people and vendor cards keep what they have left when a new period begins. */
export const rollsOver = perSandbox(() => new WeakSet<object>());

/** The first day after a period that begins on this one. */
function dayAfter(start: Date, interval: PeriodInterval): Date {
  const months = monthsOf[interval];
  if (months) return new Date(start.getFullYear(), start.getMonth() + months, start.getDate());
  return daysFrom(start, interval === "WEEKLY" ? 7 : 1);
}

/** Begins a budget's next period, in which members and vendor cards get their amounts anew. */
function beginNext(store: Store, budget: Entity<"Budget">) {
  const ended = budget.activeBudgetPeriod!;
  const next = ended.nextPeriod!;
  if (budget.isCarryOver) {
    const left = (ended.limit ?? 0) - amountsOf(store, ended).totalSpent;
    Object.assign(next, { goal: left, limit: left, buffer: 0 });
  }
  if (budget.isCarryOver || rollsOver(store).has(budget)) {
    for (const part of allocationsIn(store, ended)) {
      const after = seriesWith(store, part).find(({ budgetPeriod }) => budgetPeriod === next);
      const getsAnew = !budget.isCarryOver && (part.recurringAmount || part.funderAmount);
      if (after && !getsAnew) after.limit = balanceOf(store, part);
    }
  }
  ended.activationState = "budget_activation_past";
  next.activationState = "budget_activation_current";
  budget.activeBudgetPeriod = next;
  for (const { user, isVendorCard } of allocationsIn(store, next)) {
    if (isVendorCard || user?.activeUserAllocation?.budgetPeriod !== ended) continue;
    user.activeUserAllocation = activeAllocation(store, budget, user);
  }
  const start = new Date((next.endDate! + 1) * 1000);
  const after = dayAfter(start, budget.periodInterval!);
  addNextPeriod(store, budget, {
    startDate: toSeconds(start),
    endDate: toSeconds(after) - 1,
    displayStartDate: dayText(start),
    displayEndDate: dayText(daysFrom(after, -1)),
  });
  recordBeginning(store, next);
}

/** Lets a budget that doesn't reset run on for another quarter. */
function runOn({ activeBudgetPeriod: period }: Entity<"Budget">) {
  const end = new Date((period!.endDate! + 1) * 1000);
  const later = new Date(end.getFullYear(), end.getMonth() + 3, end.getDate());
  Object.assign(period!, { endDate: toSeconds(later) - 1, displayEndDate: dayText(daysFrom(later, -1)) });
}

/** Begins the periods whose time has come, and retires what was to last until now. */
export function passTime(store: Store): void {
  for (const budget of store.all("Budget")) {
    if (budget.expiresAt && budget.expiresAt < now() && !budget.retired) retire(store, budget, null);
    while (budget.activeBudgetPeriod && budget.activeBudgetPeriod.endDate! < now()) {
      if (budget.activeBudgetPeriod.nextPeriod) beginNext(store, budget);
      else if (!budget.retired) runOn(budget);
      else break;
    }
  }
}
