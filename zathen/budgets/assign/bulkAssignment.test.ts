/*
 * Checks the arithmetic of bulk assignment at its limits, without rendering the form. One weekly
 * budget and three members serve the cases, which look at whether saving is allowed. The remaining
 * tests cover which fields are sent and how upcoming periods are worded.
 */
import { expect, test } from "vitest";
import { type AssignedPeriod, bulkAssignment, newAmounts } from "./bulkAssignment";
import { bulkTextsOf } from "./bulkTexts";

const weekly = { id: "1", name: "", type: "RECURRING", periodInterval: "WEEKLY", limitless: false } as const;
const period = {
  __typename: "BudgetPeriod",
  id: "1",
  activationState: "budget_activation_current",
  availableLimitAmount: 10_000,
  availableGoalAmount: 9_500,
  totalAssigned: 5_000,
  totalSpent: 0,
  budget: { ...weekly, minimumFutureUnassigned: 1_500, bufferForNextBudgetPeriod: 500 },
} as AssignedPeriod;
/** They hold $50 together, and get $20 of it anew each week. */
const members = [2_000, 3_000, -700].map((available) => ({ available, repeated: 1_000 - (available < 0 ? 1_000 : 0) }));

// Setting 5,000 for three takes 15,000, of which 5,000 is already held, so the budget gives its
// whole 10,000; at 5,001 it would need 3 cents more. The member at -700 counts as holding 0.
// Adding ignores what is held: 3 × 3,333 is 9,999 and fits, 3 × 3,334 is 10,002 and doesn't.
test.each([
  ["nothing is chosen", undefined, { current: 100 }, false],
  ["nothing is typed", "set", {}, false],
  ["all that is free and that they hold is set", "set", { current: 5_000 }, true],
  ["more than that", "set", { current: 5_001 }, false],
  ["everybody gets nothing", "set", { current: 0 }, true],
  ["all of the weeks to come", "set", { future: 1_000 }, true],
  ["more than these have", "set", { future: 1_001 }, false],
  ["what they hold can't be added once more", "add", { current: 3_334 }, false],
  ["all that is free is added, whatever was typed for later", "add", { current: 3_333, future: 9_999 }, true],
  ["nothing is added", "add", { current: 0 }, false],
] as const)("%s", (_, mode, amounts, canSave) => {
  expect(bulkAssignment(period, members, mode, amounts).canSave).toBe(canSave);
});

test("a budget that has given too much gets some back, but gives no more", () => {
  // Three times 1,600 is 4,800, which returns 200 of the 5,000 held. Three times 1,700 is 5,100
  // and would take 100 more.
  const overdrawn = { ...period, availableLimitAmount: -4_000 };
  const canSet = (current: number) => bulkAssignment(overdrawn, members, "set", { current }).canSave;
  expect([1_600, 1_700].map(canSet)).toEqual([true, false]);
});

test("only what was typed is sent", () => {
  expect(newAmounts(period, { current: 1 })).toEqual({ amount: 1 });
  expect(newAmounts(period, { future: 2 })).toEqual({ funderAmount: 2, recurringAmount: 2 });
});

test("nobody takes the money of a period to come for what people have now", () => {
  // NONE is left out because it has no upcoming wording and keeps "Today".
  const texts = (["DAILY", "WEEKLY", "MONTHLY", "QUARTERLY", "YEARLY"] as const).map((interval) =>
    bulkTextsOf(interval, true),
  );
  expect(JSON.stringify(texts)).not.toMatch(/today|this |current/i);
});
