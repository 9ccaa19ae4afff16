/*
 * Checks the arithmetic and the save rules of the allocation form without rendering anything. Most
 * cases start from one member with round amounts in cents, vary a field or two, and compare what
 * the form would show or send. The last table checks which changes by others make a typed amount
 * worth a second look.
 */
import { isEqual } from "es-toolkit";
import { expect, test } from "vitest";
import {
  type AllocationEdits,
  allocationForm,
  type FormAllocation,
  replacedBy,
  switchLimit,
  switchRepeating,
} from "./allocationForm";

const period = {
  id: "1",
  availableLimitAmount: 100_000,
  availableGoalAmount: 90_000,
  totalAssigned: 30_000,
  totalSpent: 20_000,
};
/** Has $300 left of $500, while the budget has $900 that nobody was given, and $100 of buffer. */
const member: FormAllocation = {
  limit: 30_000,
  balance: 30_000,
  shareBudgetFunds: false,
  recurringAmount: 50_000,
  funderAmount: 0,
  expiresAt: null,
  budget: {
    type: "RECURRING",
    periodInterval: "MONTHLY",
    shareFunds: "SHARE_MANUALLY",
    isBudgetGroup: false,
    limitless: false,
    limitlessGoal: 0,
    minimumFutureUnassigned: 80_000,
    bufferForNextBudgetPeriod: 10_000,
    activeBudgetPeriod: period,
  },
};
const sharing: FormAllocation = { ...member, balance: 0, shareBudgetFunds: true, recurringAmount: 0 };
const spentTooMuch: FormAllocation = { ...member, balance: -5_000 };
/**
 * The merge is shallow: a given activeBudgetPeriod replaces the whole period, so a case that
 * changes one of its amounts has to spread the period as well.
 */
const inBudget = (budget: Partial<FormAllocation["budget"]>, allocation = member): FormAllocation => ({
  ...allocation,
  budget: { ...allocation.budget!, ...budget },
});

test("what a member has left is the budget's again when they get another amount", () => {
  // Untouched, the remaining sum is the 90,000 left + 30,000 loaded - 30,000 typed. With 130,000
  // typed it is 90,000 + 30,000 - 130,000 = -10,000, and those 10,000 come out of the buffer.
  expect(allocationForm(member, {}).current).toMatchObject({ amount: 30_000, remaining: 90_000, fromBuffer: 0 });
  expect(allocationForm(member, { current: 130_000 }).current).toMatchObject({
    remaining: -10_000,
    fromBuffer: 10_000,
  });
  // Later periods have 70,000 left beside the loaded 50,000, so 130,000 ends at 70,000 + 50,000 -
  // 130,000 = -10,000.
  expect(allocationForm(member, { future: 130_000 }).future.remaining).toBe(-10_000);
  // A balance of -5,000 loads as 0. Were it taken as it is, the remaining sum would shrink by a
  // debt that the budget doesn't hold.
  expect(allocationForm(spentTooMuch, {}).current).toMatchObject({ amount: 0, remaining: 90_000 });
  const limitless = inBudget({ limitless: true, limitlessGoal: 90_000 });
  expect(allocationForm(limitless, {}).current.remaining).toBe(40_000);
});

/**
 * Switching off sets repeats to false and future to 0; switching on again overrides hasLimit but
 * leaves those two. The limit then equals the loaded one, so the repeated amount is the single
 * change.
 */
const offOnAgain = { ...switchLimit(false, member), ...switchLimit(true, member) };
const nothingOwn = { amount: 0, recurringAmount: 0, funderAmount: 0 };
const weekly = inBudget({ periodInterval: "WEEKLY" });
/**
 * Lowering 30,000 to 20,000 is a change of -10,000, which passes even though the budget is at
 * -20,000, because the form compares it with at least 0.
 */
const overdrawn = inBudget({ activeBudgetPeriod: { ...period, availableLimitAmount: -20_000 } });

// The two cases that can't be saved go one cent over. 130,001 - 30,000 is more than the 100,000
// that can be assigned now with the buffer, and 120,001 - 50,000 is more than the 70,000 for
// later. Their changes are still filled in; canSave alone holds them back.
test.each<[about: string, FormAllocation, AllocationEdits, changes: object, canSave: boolean]>([
  ["an untouched form saves nothing", member, {}, {}, false],
  ["an amount that was typed back neither", member, { current: 30_000, expiresAt: 0 }, {}, false],
  ["a new expiry gives no money back", member, { expiresAt: 99 }, { expiresAt: 99 }, true],
  ["an amount alone changes nothing else", member, { current: 50_000 }, { amount: 50_000 }, true],
  [
    "more than the budget has",
    member,
    { current: 130_001, future: 10_000 },
    { amount: 130_001, recurringAmount: 10_000 },
    false,
  ],
  [
    "more than the next months have",
    member,
    { current: 1, future: 120_001 },
    { amount: 1, recurringAmount: 120_001 },
    false,
  ],
  ["a budget that lacks money takes some back", overdrawn, { current: 20_000 }, { amount: 20_000 }, true],
  ["weeks to come", weekly, { future: 7 }, { funderAmount: 7, recurringAmount: 7 }, true],
  ["all of the budget", member, switchLimit(false, member), { shareBudgetFunds: true, ...nothingOwn }, true],
  ["off and on again repeats no more", member, offOnAgain, { recurringAmount: 0 }, true],
  [
    "a first limit",
    sharing,
    { ...switchLimit(true, sharing), current: 9 },
    { shareBudgetFunds: false, amount: 9, recurringAmount: 0 },
    true,
  ],
  ["repeated from now on", member, switchRepeating(true, 30_000), { recurringAmount: 30_000 }, true],
])("%s", (_, allocation, edits, changes, canSave) => {
  expect(allocationForm(allocation, edits)).toMatchObject({ canSave });
  // Compared with toEqual, since toMatchObject would let an extra field through, and an extra
  // field here would overwrite something at the backend.
  expect(allocationForm(allocation, edits).changes).toEqual(changes);
});

test("who shares a budget's funds is asked for no amount that would be lost", () => {
  const forAll = inBudget({ shareFunds: "SHARE_WITH_ALL_MEMBERS" }, sharing);
  expect(allocationForm(forAll, {})).toMatchObject({ canSwitch: false, hasLimit: false, showsFuture: false });
  const once = inBudget({ periodInterval: "NONE" });
  expect(allocationForm(once, {})).toMatchObject({ hasLimit: true, showsFuture: false, showsRepeating: false });
});

test.each<[change: string, now: Partial<FormAllocation>, isChanged: boolean]>([
  ["pays", { balance: 0 }, false],
  ["gets another amount for later", { recurringAmount: 1 }, false],
  ["is given more", { limit: 30_001 }, true],
  ["begins to share the funds, without ever having had an amount", { shareBudgetFunds: true }, true],
])("an amount is looked at once more where its member %s", (_, now, isChanged) => {
  // The typed amount of 1 matters by its name alone: it makes replacedBy keep the member's limit,
  // beside the sharing flag that is kept regardless. Balance and recurringAmount drop out, which
  // is why the first two cases count as unchanged.
  const seen = (allocation: FormAllocation) => replacedBy({ amount: 1 }, allocation);
  expect(!isEqual(seen({ ...member, ...now }), seen(member))).toBe(isChanged);
});
