import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { spentBy } from "../books/books";
import type { Entity, Store } from "../store";
import { seriesWith } from "./allocations";
import { allocationsIn, amountsOf } from "./amounts";

type Allocation = Entity<"UserAllocation">;
type Change = [allocation: Allocation, change: Types["UserAllocation"]];

/** A frozen person can do nothing with the company's money. The app knows this refusal by its exact text. */
export function refuseFrozen({ frozen }: Types["User"]): void {
  if (frozen) throw new GraphQLError("not_authorized");
}

/** What an allocation's limit must be for this much to be left of it. */
export const limitFor = (store: Store, allocation: Allocation, left: number): number =>
  spentBy(store, allocation) + left;

/** What a member or a vendor card gets anew with each period: a budget that resets each day or week may say it twice. */
const beginningOf = ({ recurringAmount, funderAmount }: Types["UserAllocation"]): number =>
  recurringAmount || funderAmount || 0;

/** What members and vendor cards get anew with the next period. */
export const promisedForNext = (store: Store, budget: Types["Budget"]): number =>
  allocationsIn(store, budget.activeBudgetPeriod)
    .filter(({ retired }) => !retired)
    .reduce((sum, allocation) => sum + beginningOf(allocation), 0);

/** What a budget can still promise for each period to come. Its buffer is for purchases, and nobody's to plan with. */
export function leftForLater(store: Store, budget: Types["Budget"]): number {
  const next = budget.activeBudgetPeriod?.nextPeriod;
  const anew = (budget.recurringGoal || budget.funderAmount || 0) - promisedForNext(store, budget);
  return next ? Math.min(anew, amountsOf(store, next).availableGoalAmount) : anew;
}

/** What a period has given to people, and what it has left for them. */
function givenIn(store: Store, period: Types["BudgetPeriod"]) {
  const { totalAssigned, availableGoalAmount, availableLimitAmount } = amountsOf(store, period);
  const isToCome = period.activationState === "budget_activation_future";
  return { given: totalAssigned, left: isToCome ? availableGoalAmount : availableLimitAmount };
}

/** What a budget gives to people with each new period, and what it has left for them. */
const givenLater = (store: Store, budget: Types["Budget"]) => ({
  given: promisedForNext(store, budget),
  left: budget.limitless ? 0 : leftForLater(store, budget),
});

/**
 * Changes what members and vendor cards hold, now and later. Refuses to give more than their budgets have for it;
 * whatever is given back returns there by itself.
 */
export function changeFunds(store: Store, changes: Change[]): void {
  const periods = [...new Set(changes.map(([{ budgetPeriod }]) => budgetPeriod!))];
  const budgets = [...new Set(changes.map(([{ budget }]) => budget!))];
  const reckon = () => [
    ...periods.map((period) => givenIn(store, period)),
    ...budgets.map((budget) => givenLater(store, budget)),
  ];
  const before = reckon();
  for (const [allocation, change] of changes) Object.assign(allocation, change);
  if (reckon().some(({ given, left }, index) => given > before[index]!.given && left < 0)) {
    throw new GraphQLError("Insufficient funds in the budget");
  }
}

/** An allocation with those of the periods to come. */
export const openSeries = (store: Store, allocation: Allocation): Allocation[] =>
  seriesWith(store, allocation).filter(
    ({ budgetPeriod, retired }) => !retired && budgetPeriod?.activationState !== "budget_activation_past",
  );

/** Ends a member's or a vendor card's part of a budget, and gives back what is left of it. */
export function retireAllocation(store: Store, allocation: Allocation): void {
  const retired = { retired: true, recurringAmount: 0, funderAmount: 0, shareBudgetFunds: false };
  changeFunds(
    store,
    openSeries(store, allocation).map((part) => [part, { ...retired, limit: limitFor(store, part, 0) }]),
  );
}

export type Funds = {
  amount?: number | null;
  recurringAmount?: number | null;
  funderAmount?: number | null;
  shareBudgetFunds?: boolean | null;
  expiresAt?: number | null;
};

/**
 * What changes when a member or a vendor card can spend this much from now on, and gets this much anew in the periods to
 * come. What is left out stays. Who shares the budget's funds has none of their own.
 */
export function changesTo(store: Store, allocation: Allocation, { amount, expiresAt, ...others }: Funds): Change[] {
  if ([amount, others.recurringAmount, others.funderAmount].some((sum) => (sum ?? 0) < 0)) {
    throw new GraphQLError("Validation Error: an amount is below zero");
  }
  const shares = others.shareBudgetFunds ?? allocation.shareBudgetFunds ?? false;
  const recurringAmount = shares ? 0 : (others.recurringAmount ?? allocation.recurringAmount ?? 0);
  const funderAmount = shares ? 0 : (others.funderAmount ?? allocation.funderAmount ?? 0);
  const beginsAnew = others.recurringAmount != null || others.funderAmount != null;
  const leftOf = (part: Allocation) => {
    if (part === allocation && amount != null) return amount;
    if (part !== allocation && beginsAnew) return beginningOf({ recurringAmount, funderAmount });
    return part.shareBudgetFunds ? 0 : null;
  };
  const from = allocation.budgetPeriod?.startDate ?? 0;
  return openSeries(store, allocation)
    .filter(({ budgetPeriod }) => budgetPeriod!.startDate! >= from)
    .map((part) => {
      const left = leftOf(part);
      const own = left === null ? part.limit : limitFor(store, part, left);
      const until = expiresAt === undefined ? part.expiresAt : expiresAt;
      const limit = shares ? 0 : own;
      return [part, { limit, recurringAmount, funderAmount, shareBudgetFunds: shares, expiresAt: until }];
    });
}

export const setFunds = (store: Store, allocation: Allocation, funds: Funds): void =>
  changeFunds(store, changesTo(store, allocation, funds));

/** What a budget has promised and spent beyond its limit, and promised beyond its next period's target. */
const lackOf = (store: Store, { activeBudgetPeriod: current }: Types["Budget"]) =>
  amountsOf(store, current).amountOverLimit + amountsOf(store, current?.nextPeriod).amountOverGoal;

/** Makes a change, unless a budget or a group around it would then give more than it has. */
export function withinLimits(store: Store, budget: Types["Budget"], change: () => void) {
  const concerned = store.all("Budget").filter((one) => one === budget || one.isBudgetGroup);
  const lacked = new Map(concerned.map((one) => [one, lackOf(store, one)]));
  change();
  for (const one of [budget, ...(budget.lineage ?? [])] as Entity<"Budget">[]) {
    if (lackOf(store, one) > (lacked.get(one) ?? 0)) throw new GraphQLError(`Insufficient funds in ${one.name}`);
  }
}
