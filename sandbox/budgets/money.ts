import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { spentBy } from "../books/books";
import type { Entity, Store } from "../store";
import { seriesWith } from "./allocations";
import { amountsOf } from "./amounts";

type Allocation = Entity<"UserAllocation">;

/** A frozen person can do nothing with the company's money. The app knows this refusal by its exact text. */
export function refuseFrozen({ frozen }: Types["User"]): void {
  if (frozen) throw new GraphQLError("not_authorized");
}

/** What an allocation's limit must be for this much to be left of it. */
export const limitFor = (store: Store, allocation: Allocation, left: number): number =>
  spentBy(store, allocation) + left;

/**
 * Changes what members and vendor cards hold. Refuses to give more than their budgets have in the period;
 * whatever is given back returns there by itself.
 */
export function changeFunds(store: Store, changes: [allocation: Allocation, change: Types["UserAllocation"]][]): void {
  const periods = new Set(changes.map(([{ budgetPeriod }]) => budgetPeriod!));
  const before = new Map([...periods].map((period) => [period, amountsOf(store, period).totalAssigned]));
  for (const [allocation, change] of changes) Object.assign(allocation, change);
  for (const period of periods) {
    const { totalAssigned, availableLimitAmount } = amountsOf(store, period);
    if (totalAssigned > before.get(period)! && availableLimitAmount < 0) {
      throw new GraphQLError("Insufficient funds in the budget");
    }
  }
}

/** What a member or a vendor card gets anew with each period: a budget that resets each day or week may say it twice. */
export const beginningOf = ({ recurringAmount, funderAmount }: Types["UserAllocation"]): number =>
  recurringAmount || funderAmount || 0;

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
 * Sets what a member or a vendor card can spend from now on, and what the periods to come give them anew.
 * What is left out stays. Who shares the budget's funds has none of their own.
 */
export function setFunds(store: Store, allocation: Allocation, { amount, expiresAt, ...others }: Funds): void {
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
  changeFunds(
    store,
    openSeries(store, allocation)
      .filter(({ budgetPeriod }) => budgetPeriod!.startDate! >= from)
      .map((part) => {
        const left = leftOf(part);
        const own = left === null ? part.limit : limitFor(store, part, left);
        const until = expiresAt === undefined ? part.expiresAt : expiresAt;
        const limit = shares ? 0 : own;
        return [part, { limit, recurringAmount, funderAmount, shareBudgetFunds: shares, expiresAt: until }];
      }),
  );
}
