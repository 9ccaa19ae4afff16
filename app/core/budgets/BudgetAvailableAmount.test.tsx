/*
 * Renders `BudgetAvailableAmount` for budgets pieced together from small fragments, and compares
 * the text. Each row of the table spreads fragments over a shared period, so it states only what
 * differs, and later spreads win. The rows pin down which amount is shown to a member, a manager
 * or an onlooker, and when words replace it.
 */
import { expect, test } from "vitest";
import type { BudgetAvailableAmountFragment } from "~/generated/api";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { BudgetAvailableAmount } from "./BudgetAvailableAmount";

type Budget = BudgetAvailableAmountFragment;

/**
 * Amounts are hundredths of a dollar. The limit and the goal differ, so "$7.00" and "$5.00" tell
 * which of them was used.
 */
const period = { availableLimitAmount: 700, availableGoalAmount: 500, totalSpent: 200, totalAssigned: 100 };
const member = (allocation: object) => ({ myUserAllocations: { edges: [{ node: allocation }] } }) as Partial<Budget>;
/**
 * 40 less the 10 pending is the "$0.30" expected with `forReimbursements`.
 */
const own = member({ shareBudgetFunds: false, availableFunds: 40, reimbursementsPendingTotal: 10 });
const sharing = member({ shareBudgetFunds: true, availableFunds: 700 });
/**
 * Keeps the member's own allocation, so `forceShowBudgetFunds` alone decides between "$0.40" and
 * the budget's "$5.00".
 */
const manager = { ...own, permittedActions: { budgetManager: true, updateAllocations: true } };
const target = { limitless: true, limitlessGoal: 1_000 };
/**
 * Spreads replace `activeBudgetPeriod` as a whole, so the other amounts of `period` are repeated
 * here. A goal of -1 beside a limit of 700 expects "Limit exceeded"; a limit of -1 expects "Budget
 * overspent".
 */
const beyond = (left: object) => ({ activeBudgetPeriod: { ...period, ...left } }) as Partial<Budget>;
const ofBudget = { forceShowBudgetFunds: true };

// The first entry of a row fills `%s` and names the test.
test.each<[about: string, Partial<Budget>, options: object, text: string]>([
  ["a member's own amount, whatever is asked for", own, ofBudget, "$0.40 available to you"],
  ["less what was asked for", own, { forReimbursements: true }, "$0.30 available to you | $0.10 pending approval"],
  ["what has failed", { myUserAllocations: null }, {}, "– available to you"],
  ["what a member shares", sharing, {}, "$7.00 available to you"],
  ["the target, for who shares what has no limit", { ...sharing, ...target }, {}, "$10.00 available to you"],
  ["no target either", { ...sharing, limitless: true }, {}, "Spend from available line of credit"],
  ["a manager's own amount", manager, {}, "$0.40 available to you"],
  ["the budget's without its buffer, for its manager", manager, ofBudget, "$5.00 available to assign"],
  ["what nobody can spend any more", { ...manager, retired: true }, {}, "$5.00 unused"],
  ["the same, for who only looks at it", { retired: true }, ofBudget, "$5.00 unused"],
  ["what is left of its target", { ...manager, ...target }, ofBudget, "$7.00 available to assign"],
  ["only buffer is left", { ...manager, ...beyond({ availableGoalAmount: -1 }) }, ofBudget, "Limit exceeded"],
  [
    "which leaves a member what they have",
    { ...own, ...beyond({ availableGoalAmount: -1 }) },
    {},
    "$0.40 available to you",
  ],
  ["not even that", { ...manager, ...beyond({ availableLimitAmount: -1 }) }, ofBudget, "Budget overspent"],
])("%s", async (_, fields, options, text) => {
  // `fields` comes last, so a row made with `beyond` overrides the shared period. The expected
  // text need only be contained in what is rendered.
  const budget = { activeBudgetPeriod: period, ...fields } as Budget;
  const { container } = renderThemed(<BudgetAvailableAmount budget={budget} {...options} />);
  await expect.element(container).toHaveTextContent(text);
});
