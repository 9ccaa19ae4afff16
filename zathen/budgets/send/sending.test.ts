/*
 * Checks, on hand-made budgets and without screens, when somebody may send their own funds and how
 * much each source has left.
 */
import { expect, test } from "vitest";
import { canSendOwnFunds, leftIn, type Recipient, type SendingBudget } from "./sending";

const own = { id: "mine", availableFunds: 5_000, shareBudgetFunds: false, reimbursementsPendingTotal: 0 };
/**
 * The defaults describe a budget where sending own funds is allowed, and a case overrides what
 * should forbid it. The budget has 0 left against 5_000 of the sender's own, which keeps the two
 * amounts apart.
 */
const budgetWith = (fields: object = {}, allocation: object = {}) =>
  ({
    transferFundsOptions: "SAME_BUDGET",
    shareFunds: "SHARE_MANUALLY",
    userRole: "MANAGER",
    activeBudgetPeriod: { availableLimitAmount: 0 },
    myUserAllocations: { edges: [{ node: { ...own, ...allocation } }] },
    ...fields,
  }) as SendingBudget;
const otis: Recipient = { id: "otis", inBudget: true };

test.each<[about: string, boolean, SendingBudget, Recipient?]>([
  ["to somebody in the budget, also when that is all given away", true, budgetWith()],
  ["to somebody outside", false, budgetWith(), { id: "yuki", inBudget: false }],
  ["to themselves", false, budgetWith(), { id: "me", inBudget: true }],
  ["where members may send nothing", false, budgetWith({ transferFundsOptions: "DO_NOT_TRANSFER" })],
  ["where all share the budget", false, budgetWith({ shareFunds: "SHARE_WITH_ALL_MEMBERS" })],
  ["that they share", false, budgetWith({}, { shareBudgetFunds: true })],
  ["that they don't have", false, budgetWith({}, { availableFunds: 0 })],
])("somebody can send their own funds %s: %s", (_, expected, budget, recipient = otis) => {
  // Otis, who is fit to receive, is in the list each time, so one unfit recipient beside him is
  // enough for false. Cases without a recipient use him twice.
  expect(canSendOwnFunds(budget, [otis, recipient], "me")).toBe(expected);
});

test("each source has its own amount, and a budget without limit and target has no end", () => {
  expect(["Budget", "Your Funds"].map((source) => leftIn(budgetWith(), source as "Budget"))).toEqual([0, 5_000]);
  expect(leftIn(budgetWith({ limitless: true, limitlessGoal: 0 }), "Budget")).toBe(Infinity);
});
