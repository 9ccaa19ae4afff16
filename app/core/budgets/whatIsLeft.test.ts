/*
 * Checks the sums behind what is left of a budget, in cents: what can be given away now, with and
 * without the buffer, what can be promised for later, and what one member can spend. The rows
 * change one monthly budget, so each result can be worked out from its numbers.
 */
import { expect, test } from "vitest";
import { type BudgetFunds, leftForLater, leftToAssign, leftToSpend, mostToAssign, takenFromBuffer } from "./whatIsLeft";

/** $10 a month and $2 of buffer, of which $1 is spent and $4 are given away. Each later month gives $5 away. */
const monthly = {
  isBudgetGroup: false,
  limitless: false,
  limitlessGoal: 0,
  minimumFutureUnassigned: 700,
  bufferForNextBudgetPeriod: 200,
  activeBudgetPeriod: {
    id: "1",
    availableLimitAmount: 700,
    availableGoalAmount: 500,
    totalSpent: 100,
    totalAssigned: 400,
  },
} satisfies BudgetFunds;
/**
 * Both amounts stay 200 apart, which is the buffer. The totals are still the old ones, as
 * leftToAssign reads them only where there is no limit.
 */
const overdrawn = { ...monthly.activeBudgetPeriod, availableLimitAmount: -300, availableGoalAmount: -500 };
const withoutLimit = { limitless: true, minimumFutureUnassigned: 0, bufferForNextBudgetPeriod: 0 };

// With a target, what is given away and spent comes off it: 900 - 400 - 100 = 400. A group skips
// that sum and gets Infinity. For later periods the buffer comes off the unassigned minimum, so
// 150 - 200 = -50: the result may go below zero.
test.each<[about: string, Partial<BudgetFunds>, now: number, most: number, later: number]>([
  ["the buffer can be given away now, and not be promised", {}, 500, 700, 500],
  ["all is promised but the buffer", { minimumFutureUnassigned: 200 }, 500, 700, 0],
  ["part of the buffer is promised", { minimumFutureUnassigned: 150 }, 500, 700, -50],
  ["more is spent than there was", { activeBudgetPeriod: overdrawn }, -500, -300, 500],
  ["a group", { isBudgetGroup: true }, 500, 700, 500],
  ["no limit, but a target", { ...withoutLimit, limitlessGoal: 900 }, 400, Infinity, Infinity],
  ["neither a limit nor a target", withoutLimit, Infinity, Infinity, Infinity],
  [
    "a group without a limit",
    { ...withoutLimit, isBudgetGroup: true, limitlessGoal: 900 },
    Infinity,
    Infinity,
    Infinity,
  ],
])("a budget has left: %s", (_, changed, now, most, later) => {
  // The spread is shallow: a row that changes the period has to bring a whole one.
  const budget = { ...monthly, ...changed };
  expect([leftToAssign(budget), mostToAssign(budget), leftForLater(budget)]).toEqual([now, most, later]);
});

test("a period to come gives its buffer to nobody either", () => {
  // The two amounts differ, so the result shows which was read: 1,200 with the buffer, 1,000
  // without.
  const next = { availableLimitAmount: 1_200, availableGoalAmount: 1_000, totalSpent: 0, totalAssigned: 0 };
  expect(mostToAssign(monthly, { ...next, activationState: "budget_activation_future" })).toBe(1_000);
});

// Taking 600 of 500 draws 100. With -200 left, all of the 100 comes from the buffer, never more
// than is taken. Giving back is negative and ends at 0.
test.each([
  ["enough is left", 500, 500, 0],
  ["more than is left is taken", 600, 500, 100],
  ["the buffer was begun already", 100, -200, 100],
  ["something is given back", -100, -200, 0],
])("what comes out of the buffer when %s", (_, amount, left, cents) => {
  expect(takenFromBuffer(amount, left)).toBe(cents);
});

// Infinity needs both a budget without a limit and a member who shares its funds. An amount of
// one's own stays as it is, even below zero.
test.each([
  ["an amount of their own", { shareBudgetFunds: false, availableFunds: 40 }, 40, 40],
  ["more spent than they had", { shareBudgetFunds: false, availableFunds: -5 }, -5, -5],
  ["the budget's funds", { shareBudgetFunds: true, availableFunds: 700 }, 700, Infinity],
  ["no part of it", undefined, 0, 0],
])("a member has %s, with a limit and without", (_, allocation, limited, limitless) => {
  const left = [false, true].map((limitless) => leftToSpend(allocation, { limitless }));
  expect(left).toEqual([limited, limitless]);
});
