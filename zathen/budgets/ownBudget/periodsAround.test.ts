/*
 * Checks which neighbours periodsAround puts around a shown period, and in what order, by joining
 * the ids of the result into a string.
 */
import { expect, test } from "vitest";
import type { BudgetPeriodActivationOptions } from "~/generated/api";
import { periodsAround } from "./periodsAround";

const part = (id: string, state: "past" | "current" | "future") => ({
  id,
  budgetPeriod: { activationState: `budget_activation_${state}` as BudgetPeriodActivationOptions },
});
/**
 * Must run from oldest to newest, because the test splits it by index.
 */
const quarters = [part("1", "past"), part("2", "past"), part("3", "current"), part("4", "future"), part("5", "future")];

test.each([
  ["3", true, "234"],
  ["3", false, "23"],
  ["1", true, "123"],
  ["2", false, "23"],
  ["4", true, "234"],
])("from quarter %s (with future ones: %s) one turns to %s", (id, hasFuture, expected) => {
  const index = quarters.findIndex((quarter) => quarter.id === id);
  // From "3" this gives 2, 1 before and 4, 5 after, the nearest first on both sides.
  const neighbours = { preceding: quarters.slice(0, index).reverse(), subsequent: quarters.slice(index + 1) };
  const shown = periodsAround(quarters[index]!, neighbours, hasFuture);
  expect(shown.map((quarter) => quarter.id).join("")).toBe(expected);
});

test("a period in a state that only a newer backend knows stands alone", () => {
  // "closing" has no entry among the places, so the fallback [0, 0] applies and all five preceding
  // quarters are left out.
  const shown = { id: "6", budgetPeriod: { activationState: "closing" as BudgetPeriodActivationOptions } };
  expect(periodsAround(shown, { preceding: quarters, subsequent: [] }, true)).toEqual([shown]);
});
