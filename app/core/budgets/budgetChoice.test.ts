/*
 * Runs canChooseBudget over small budgets, each built from what the reader has there plus a few
 * fields of its own. A row names the case, then gives the budget, the choice and the expected
 * answer.
 */
import { expect, test } from "vitest";
import type { BudgetAvailableAmountFragment } from "~/generated/api";
import { canChooseBudget } from "./budgetChoice";

type Budget = BudgetAvailableAmountFragment;
type Allocation = NonNullable<NonNullable<Budget["myUserAllocations"]>["edges"][number]["node"]>;

/**
 * The allocation goes into the first edge, the only one that myAllocationOf reads. The cast lets a
 * row leave out fields, and absent permissions count as not given.
 */
const budget = (fields: Partial<Budget>, allocation: Partial<Allocation> = {}) =>
  ({ myUserAllocations: { edges: [{ node: allocation }] }, ...fields }) as Budget;

const shares = { shareBudgetFunds: true, availableFunds: 700 };
const own = { shareBudgetFunds: false, availableFunds: 40 };
/**
 * Zero isn't enough: what is left must be above 0.
 */
const nothing = { shareBudgetFunds: false, availableFunds: 0 };
/**
 * No row sets showBudgetFunds, so the goal of 0 decides nothing here and sharing alone makes the
 * difference.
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
