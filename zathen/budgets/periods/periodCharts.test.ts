/*
 * Checks the legend and the bar that periodCharts derives, for whole budgets first and then for
 * single allocations. Builders make a consistent period from a few numbers, and told flattens the
 * result to short strings, so that each case reads as the rows on screen followed by the coloured
 * parts of the bar.
 */
import { expect, test } from "vitest";
import type { AllocationPeriodFragment, BudgetPeriodFragment } from "~/generated/api";
import { getPeriodBudgetData, getPeriodPersonBudgetData, type PeriodChartData } from "./periodCharts";

/**
 * The available amounts follow from the others: 300 spent and 750 assigned, of a goal of 1000 with
 * a buffer of 100, leave -50 of the goal and 50 of the limit. The remaining fields come last, so
 * they can replace the state or add a budget.
 */
const period = ({ spent = 0, assigned = 0, goal = 1000, buffer = 0, ...fields }) =>
  ({
    activationState: "budget_activation_current",
    goal,
    buffer,
    limit: goal + buffer,
    totalSpent: spent,
    totalAssigned: assigned,
    availableGoalAmount: goal - spent - assigned,
    availableLimitAmount: goal + buffer - spent - assigned,
    ...fields,
  }) as BudgetPeriodFragment;

/**
 * Segments of 0 or less are dropped, while the legend keeps them. The segments stay one nested
 * array at the end, which keeps them apart from the legend's strings.
 */
const told = ({ legend, segments }: PeriodChartData) => [
  ...legend.map(({ name, value }) => `${name} ${value}`),
  segments.filter(({ value }) => value > 0).map(({ value, color }) => `${value} ${color}`),
];

const past = { activationState: "budget_activation_past" };
const future = { activationState: "budget_activation_future" };

// In the last case the period's own goal is 0 and the limitless goal of 500 takes its place: 500 -
// 400 - 200 gives the -100 in the legend, and no third segment.
test.each([
  [
    "has money left",
    period({ spent: 300, assigned: 200 }),
    ["Limit 1000", "Assigned 200", "Spent 300", "Available to assign 500"],
    ["300 budgetColorSpent", "200 dataVizSuccess", "500 dataVizSuccess"],
  ],
  [
    "has begun its buffer",
    period({ spent: 300, assigned: 750, buffer: 100 }),
    ["Target 1000", "Assigned 750", "Spent 300", "Remaining buffer 50"],
    ["300 budgetColorSpent", "750 budgetColorExceededGoal", "50 budgetColorExceededGoal"],
  ],
  [
    "has spent too much",
    period({ spent: 1200 }),
    ["Limit 1000", "Assigned 0", "Spent 1200", "Over spent -200"],
    ["1200 budgetColorExceededLimit"],
  ],
  [
    "is over",
    period({ spent: 300, ...past }),
    ["Limit 1000", "Pending 0", "Spent 300", "Unused 700"],
    ["300 budgetColorSpent", "700 budgetColorUnused"],
  ],
  [
    "is still to come",
    period({ assigned: 400, ...future }),
    ["Limit 1000", "Assigned 400", "Available to assign 600"],
    ["400 budgetColorFuture", "600 budgetColorFuture"],
  ],
  [
    "has a goal and no limit",
    period({ spent: 400, assigned: 200, goal: 0, budget: { limitless: true, limitlessGoal: 500 } }),
    ["Target 500", "Assigned 200", "Spent 400", "Available to assign -100"],
    ["400 budgetColorSpent", "200 budgetColorExceededGoal"],
  ],
])("the chart of a period that %s", (_, data, legend, segments) => {
  expect(told(getPeriodBudgetData(data))).toEqual([...legend, segments]);
});

const allocation = (fields: object) =>
  ({ limit: 500, totalSpendForPeriod: 200, availableFunds: 300, budgetPeriod: period({}), ...fields }) as never;

/**
 * The period has 1000 and 200 of it is spent, so 800 is left for everybody. That is the whole
 * available segment; the spending isn't taken off twice.
 */
const shares = { shareBudgetFunds: true, availableFunds: 800, budgetPeriod: period({ spent: 200 }) };

// Spending 600 of 500 makes the available segment 0, so only the spent one is told, while the
// legend still says -100.
test.each<[string, AllocationPeriodFragment, isRetired: boolean, string[], string[]]>([
  [
    "an amount of their own",
    allocation({}),
    false,
    ["Limit 500", "Spent 200", "Assigned 300"],
    ["200 budgetColorSpent", "300 budgetColorAvailable"],
  ],
  [
    "a part in what all share",
    allocation(shares),
    false,
    ["Spent 200", "Available 800"],
    ["200 budgetColorSpent", "800 budgetColorAvailable"],
  ],
  [
    "spent too much",
    allocation({ totalSpendForPeriod: 600, availableFunds: -100 }),
    false,
    ["Limit 500", "Spent 600", "Over spend -100"],
    ["600 budgetColorSpent"],
  ],
  [
    "an amount of a retired budget",
    allocation({}),
    true,
    ["Limit 500", "Spent 200", "Left over 300"],
    ["200 budgetColorSpent", "300 budgetColorUnused"],
  ],
  [
    "an amount to come",
    allocation({ totalSpendForPeriod: 0, availableFunds: 500, budgetPeriod: period(future) }),
    false,
    ["Assigned 500"],
    ["500 budgetColorFuture"],
  ],
])("the chart of somebody who has %s", (_, data, isRetired, legend, segments) => {
  expect(told(getPeriodPersonBudgetData(data, isRetired))).toEqual([...legend, segments]);
});
