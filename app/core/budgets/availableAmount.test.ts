/*
 * Checks which amount getBudgetAvailableAmounts reports and when canChooseBudget lets a budget be
 * chosen. Both tables build their cases with `budget`, which lays a few fields and one allocation
 * over a common period, so a row names only what matters to it.
 */
import { expect, test } from "vitest";
import type { BudgetAvailableAmountFragment } from "~/generated/api";
import { getBudgetAvailableAmounts } from "./availableAmount";
import { canChooseBudget } from "./budgetChoice";

type Budget = BudgetAvailableAmountFragment;
type Allocation = NonNullable<NonNullable<Budget["myUserAllocations"]>["edges"][number]["node"]>;

/**
 * A goal of 1000 leaves 1000 - 100 assigned - 200 spent = 700. A budget with a limit reads its 700
 * straight from availableLimitAmount.
 */
const period = { availableLimitAmount: 700, availableGoalAmount: 500, totalSpent: 200, totalAssigned: 100 };
/**
 * `fields` comes last and can replace the period or the allocations. An allocation without fields
 * counts as no money, as its missing balance becomes 0.
 */
const budget = (fields: Partial<Budget>, allocation: Partial<Allocation> = {}) =>
  ({ activeBudgetPeriod: period, myUserAllocations: { edges: [{ node: allocation }] }, ...fields }) as Budget;

const manager = { permittedActions: { budgetManager: true, updateAllocations: false } };
const shares = { shareBudgetFunds: true, availableFunds: 700, balance: 0 };
/**
 * The two amounts differ, so that an expected 30 shows that the balance is what counts for
 * somebody who doesn't share.
 */
const own = { shareBudgetFunds: false, availableFunds: 40, balance: 30 };
const goal = { limitless: true, limitlessGoal: 1000 };

// Who shares a budget without a limit gets its goal, 1000, and not the 700 of their allocation. In
// the last row the flag is set but the permission is missing, so the amount stays at 30.
test.each([
  ["a member's own amount", budget({}, own), false, 30],
  ["what a member shares", budget({}, shares), false, 700],
  ["the whole goal, for who shares a budget without a limit", budget(goal, shares), false, 1000],
  ["nothing, for who isn't in the budget", budget({}), false, 0],
  ["a manager's own amount", budget(manager, own), false, 30],
  ["the budget's funds for a manager who asks for them", budget(manager, own), true, 700],
  ["what is left of a goal", budget({ ...manager, ...goal }, own), true, 700],
  ["a member's own amount, whatever they ask for", budget({}, own), true, 30],
])("%s", (_, amounts, forceShowBudgetFunds, expected) =>
  expect(getBudgetAvailableAmounts(amounts, forceShowBudgetFunds).availableFunds).toBe(expected),
);

const nothing = { shareBudgetFunds: false, availableFunds: 0, balance: 0 };
/**
 * With no goal either, somebody who shares has an amount of 0, yet can choose the budget: here 0
 * means no bound. For who doesn't share, it means no money.
 */
const boundless = { limitless: true, limitlessGoal: 0 };

test.each([
  ["one with money of somebody's own", budget({}, own), {}, true],
  ["one without", budget({}, nothing), {}, false],
  ["one without, where that doesn't matter", budget({}, nothing), { disabledOnNoFunds: false }, true],
  [
    "one that somebody gives money from",
    budget({ permittedActions: { updateAllocations: true, budgetManager: true } }, nothing),
    {},
    true,
  ],
  ["one without a limit, for who shares it", budget(boundless, { ...shares, availableFunds: 0 }), {}, true],
  ["one without a limit, for who has an amount of their own", budget(boundless, nothing), {}, false],
  ["one without money, to ask for some", budget({}, nothing), { requestFunds: true }, true],
  ["one that somebody shares, to ask for money", budget({}, shares), { requestFunds: true }, false],
])("%s can be chosen: %#", (_, amounts, choice, expected) => expect(canChooseBudget(amounts, choice)).toBe(expected));
