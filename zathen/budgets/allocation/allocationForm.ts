import { pickBy } from "es-toolkit";
import {
  type BudgetFunds,
  leftForLater,
  leftToAssign,
  mostToAssign,
  takenFromBuffer,
} from "~/app/core/budgets/whatIsLeft";
import type { BudgetMemberDetailsQuery, UserAllocationUpdate } from "~/generated/api";

type MemberAllocation = Extract<BudgetMemberDetailsQuery["allocation"], { __typename: "UserAllocation" }>;

/** What the form reckons with. All amounts are cents. */
export type FormAllocation = Pick<
  MemberAllocation,
  "limit" | "balance" | "shareBudgetFunds" | "recurringAmount" | "funderAmount" | "expiresAt"
> & {
  budget:
    | (BudgetFunds & Pick<NonNullable<MemberAllocation["budget"]>, "type" | "periodInterval" | "shareFunds">)
    | null;
};

/** What somebody has changed. The rest follows what the backend says. */
export type AllocationEdits = {
  hasLimit?: boolean;
  current?: number;
  repeats?: boolean;
  future?: number;
  /** In seconds; 0 means never. */
  expiresAt?: number;
};

/** An amount to type, what the budget would have left beside it, and whether it hasn't that much at all. */
const limitOf = (amount: number, loaded: number, left: number, most: number) => ({
  amount,
  remaining: left + loaded - amount,
  fromBuffer: takenFromBuffer(amount - loaded, left),
  // A budget that lacks money can still get some back.
  isTooMuch: amount - loaded > Math.max(0, most),
});

/** An amount that the backend has failed to tell is NaN, and no change as long as nobody types another one. */
const isEdited = (amount: number, loaded: number) => !Object.is(amount, loaded);

export function allocationForm(allocation: FormAllocation, edits: AllocationEdits) {
  const { budget, shareBudgetFunds, expiresAt } = allocation;
  const { periodInterval, type } = budget ?? {};
  const isDailyOrWeekly = periodInterval === "DAILY" || periodInterval === "WEEKLY";
  const isRecurring = !!periodInterval && periodInterval !== "NONE";
  const canSwitch = budget?.shareFunds === "SHARE_MANUALLY";

  // Who has spent more than they had holds nothing of the budget's.
  const loadedCurrent = shareBudgetFunds ? 0 : Math.max(0, allocation.balance ?? 0);
  const loadedFuture = (isDailyOrWeekly ? allocation.funderAmount : allocation.recurringAmount) ?? 0;
  const hasLimit = edits.hasLimit ?? !shareBudgetFunds;
  const repeats = edits.repeats ?? loadedFuture > 0;
  const current = edits.current ?? loadedCurrent;
  const future = edits.future ?? loadedFuture;

  const [left, most, later] = budget ? [leftToAssign(budget), mostToAssign(budget), leftForLater(budget)] : [0, 0, 0];
  const limits = {
    current: limitOf(current, loadedCurrent, left, most),
    future: limitOf(future, loadedFuture, later, later),
  };

  const isSwitched = hasLimit === !!shareBudgetFunds;
  const changes: Omit<UserAllocationUpdate, "userAllocationId"> = {};
  if (isSwitched) changes.shareBudgetFunds = !hasLimit;
  if (hasLimit && (isSwitched || isEdited(current, loadedCurrent))) changes.amount = current;
  if (hasLimit && isRecurring && (isSwitched || isEdited(future, loadedFuture))) {
    if (isDailyOrWeekly) changes.funderAmount = future;
    if (type === "RECURRING") changes.recurringAmount = future;
  }
  if (isSwitched && !hasLimit) Object.assign(changes, { amount: 0, recurringAmount: 0, funderAmount: 0 });
  if (edits.expiresAt !== undefined && edits.expiresAt !== (expiresAt ?? 0)) changes.expiresAt = edits.expiresAt;

  const isValid = !hasLimit || !(limits.current.isTooMuch || limits.future.isTooMuch);
  return {
    ...limits,
    hasLimit,
    repeats,
    canSwitch,
    showsRepeating: canSwitch && hasLimit && isRecurring,
    showsFuture: hasLimit && isRecurring && (repeats || !canSwitch),
    expiresAt: edits.expiresAt ?? expiresAt ?? 0,
    /** What there is to save: the backend keeps whatever isn't named. */
    changes,
    canSave: Object.keys(changes).length > 0 && isValid,
  };
}

/**
 * What the changes take the place of. Meanwhile a colleague may have given more, or all that the budget has, which leaves
 * no place for an amount; what the member spends is no change.
 */
export function replacedBy(changes: object, { limit: amount, ...allocation }: FormAllocation) {
  return pickBy({ ...allocation, amount }, (_, name) => name in changes || name === "shareBudgetFunds");
}

/** Whoever gets all of the budget needs no amounts, and whoever had them all begins without any. */
export const switchLimit = (hasLimit: boolean, { shareBudgetFunds }: FormAllocation): AllocationEdits => ({
  hasLimit,
  ...(!hasLimit && { repeats: false, future: 0 }),
  ...(shareBudgetFunds && { current: 0 }),
});

export const switchRepeating = (repeats: boolean, current: number): AllocationEdits => ({
  repeats,
  future: repeats ? current : 0,
});
