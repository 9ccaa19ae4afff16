/*
 * Checks which caption state wins when several apply: past due, then a pending automatic payment,
 * then a balance due, and only then the two states without a balance.
 */
import { expect, test } from "vitest";
import { getCaptionState } from "./captionState";

/**
 * The baseline that each case overrides with just the fields it names.
 */
const nothing = { balancePastDue: 0, hasPendingPayment: false, balanceDue: 0, isAutodraft: false };

test.each([
  [{ balancePastDue: 1, hasPendingPayment: true, balanceDue: 1 }, "pastDue"],
  [{ hasPendingPayment: true, balanceDue: 1 }, "autodraftPending"],
  [{ balanceDue: 1, isAutodraft: true }, "balanceDue"],
  [{ isAutodraft: true }, "noBalanceAuto"],
  [{}, "noBalance"],
])("of %o the most urgent is told: %s", (balance, state) =>
  expect(getCaptionState({ ...nothing, ...balance })).toBe(state),
);
