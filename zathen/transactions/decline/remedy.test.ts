/*
 * Checks remedyFor at the amounts where its answer changes, for somebody who manages the budget
 * and somebody who does not.
 */
import { expect, test } from "vitest";
import { remedyFor } from "./remedy";

const manager = { amount: 5000, managesBudget: true, canRaiseLimit: true };
const member = { amount: 5000, managesBudget: false, canRaiseLimit: false };

// With 3,000 on the card, a purchase of 5,000 lacks 2,000. A budget of 2,000 can just give that,
// one of 1,999 cannot. Null stands for a card without a limit of its own.
test.each([
  [{ ...manager, cardFunds: 3000, budgetFunds: 2000 }, "raise the limit and view the budget"],
  [{ ...manager, cardFunds: 3000, budgetFunds: 1999 }, "view the budget"],
  [{ ...manager, cardFunds: 3000, budgetFunds: 6000 }, "raise the limit"],
  [{ ...manager, cardFunds: 0, budgetFunds: 6000 }, "raise the limit"],
  [{ ...manager, cardFunds: null, budgetFunds: 2000 }, "view the budget"],
  [{ ...manager, cardFunds: 0, budgetFunds: 6000, canRaiseLimit: false }, "view the budget"],
  [{ ...manager, cardFunds: 5000, budgetFunds: 5000 }, undefined],
  [{ ...member, cardFunds: 0, budgetFunds: 0 }, "request funds"],
  [{ ...member, cardFunds: null, budgetFunds: 9000 }, "request funds"],
  [{ ...member, cardFunds: 6000, budgetFunds: 0 }, undefined],
])("%o can %s", (decline, remedy) => {
  expect(remedyFor(decline)).toBe(remedy);
});
