import type { Types } from "~/generated/api";
import { spentBy } from "../books/books";
import { groupBy } from "../groupBy";
import type { Entity, Store } from "../store";

type MaybePeriod = Types["BudgetPeriod"] | null | undefined;

const allocationsByPeriod = (store: Store) => groupBy(store.all("UserAllocation"), ({ budgetPeriod }) => budgetPeriod);

const budgetsByGroup = (store: Store) => groupBy(store.all("Budget"), ({ parentBudgetId }) => parentBudgetId);

export const allocationsIn = (store: Store, period: MaybePeriod): Entity<"UserAllocation">[] =>
  store.reckon(allocationsByPeriod).get(period) ?? [];

/** What people and vendor cards have of their budgets now. */
export const activeAllocations = (store: Store): Entity<"UserAllocation">[] =>
  store.all("UserAllocation").filter(({ budget, budgetPeriod }) => budgetPeriod === budget?.activeBudgetPeriod);

/** What lies right inside a group. */
export const budgetsIn = (store: Store, group: Types["Budget"] | null | undefined): Entity<"Budget">[] =>
  store.reckon(budgetsByGroup).get(group?.id) ?? [];

/** A budget with everything inside it, itself first. */
export const withInner = (store: Store, budget: Entity<"Budget">): Entity<"Budget">[] => [
  budget,
  ...budgetsIn(store, budget).flatMap((inner) => withInner(store, inner)),
];

/** What an allocation holds of its own and hasn't spent; below 0 when more was spent. */
export const balanceOf = (store: Store, allocation: Types["UserAllocation"]): number =>
  allocation.shareBudgetFunds ? 0 : (allocation.limit ?? 0) - spentBy(store, allocation);

type Sums = { totalCleared: number; totalPending: number; totalAssigned: number };

const add = (one: Sums, other: Sums): Sums => ({
  totalCleared: one.totalCleared + other.totalCleared,
  totalPending: one.totalPending + other.totalPending,
  totalAssigned: one.totalAssigned + other.totalAssigned,
});

const nothing: Sums = { totalCleared: 0, totalPending: 0, totalAssigned: 0 };

/** What a period has paid, and what its members and vendor cards hold. That goes back to the budget when it ends. */
function sumsOfMembers(store: Store, period: Types["BudgetPeriod"]): Sums {
  const isOver = period.activationState === "budget_activation_past" || period.budget?.retired;
  return allocationsIn(store, period)
    .map((allocation) => ({
      totalCleared: spentBy(store, allocation, false),
      totalPending: spentBy(store, allocation, true),
      totalAssigned: isOver || allocation.retired ? 0 : Math.max(0, balanceOf(store, allocation)),
    }))
    .reduce(add, nothing);
}

/** A group pays what its budgets pay, and has given them what they may still spend. */
function sumsOfGroup(store: Store, group: Types["BudgetPeriod"]): Sums {
  return budgetsIn(store, group.budget)
    .flatMap((budget) => childPeriodOf(store, budget, group) ?? [])
    .map((period) => {
      const sums = sumsOf(store, period);
      const left = (period.limit ?? 0) - sums.totalCleared - sums.totalPending;
      const isOpen = period.activationState !== "budget_activation_past" && !period.budget?.retired;
      return { ...sums, totalAssigned: isOpen ? Math.max(0, left) : 0 };
    })
    .reduce(add, nothing);
}

const periodsByEnd = (store: Store) =>
  groupBy(store.all("BudgetPeriod"), ({ budget, endDate }) => `${budget?.id} ${endDate}`);

/** The period of a budget that runs along with its group's. Past ones ended on the same day. */
export function childPeriodOf(store: Store, budget: Types["Budget"], group: Types["BudgetPeriod"]) {
  const current = budget.activeBudgetPeriod;
  if (group.activationState === "budget_activation_current") return current;
  if (group.activationState === "budget_activation_future") return current?.nextPeriod;
  return store
    .reckon(periodsByEnd)
    .get(`${budget.id} ${group.endDate}`)
    ?.find((period) => period !== current);
}

/** Whether what an allocation pays for counts in a period: in its own, and in those of the groups around it. */
export function countsIn(store: Store, allocation: Types["UserAllocation"] | null | undefined, period: MaybePeriod) {
  const { budget, budgetPeriod } = allocation ?? {};
  if (!budget || !period) return false;
  const isInside = budget.lineage?.some((group) => group === period.budget) === true;
  return budgetPeriod === period || (isInside && budgetPeriod === childPeriodOf(store, budget, period));
}

const sumsOf = (store: Store, period: Types["BudgetPeriod"]): Sums =>
  period.budget?.isBudgetGroup ? sumsOfGroup(store, period) : sumsOfMembers(store, period);

/** What a budget's period has used up and has left. Without a limit there is nothing to be left of it. */
export function amountsOf(store: Store, period: MaybePeriod) {
  const sums = period ? sumsOf(store, period) : nothing;
  const totalSpent = sums.totalCleared + sums.totalPending;
  const left = (amount: number | null | undefined) =>
    period?.budget?.limitless ? 0 : (amount ?? 0) - totalSpent - sums.totalAssigned;
  const availableGoalAmount = left(period?.goal);
  const availableLimitAmount = left(period?.limit);
  return {
    ...sums,
    totalSpent,
    availableGoalAmount,
    availableLimitAmount,
    amountOverGoal: Math.max(0, -availableGoalAmount),
    amountOverLimit: Math.max(0, -availableLimitAmount),
  };
}
