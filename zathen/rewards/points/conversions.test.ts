/*
 * Checks that converting points to cents and back never asks for more points than there are, and
 * still pays the same cents.
 */
import { expect, test } from "vitest";
import { getDollarAmountFromMultiplier, getDollarToPointsConversion } from "./conversions";

/**
 * The gift card rate comes first, so a lookup that ignored the name would fail.
 */
const worth = (multiplier: number) => [
  { name: "GIFT_CARD", multiplier: 9 },
  { name: "CASH_BACK", multiplier },
];

// 201 points at 0.0025 give 50.25, so 51 cents; those would take 204 points, capped at 201.
test.each([
  [6_169, 0.01, 6_169],
  [345, 0.0125, 432],
  [996, 0.004, 399],
  [201, 0.0025, 51],
])("%d points at $%d are worth %d cents, and all of them can be redeemed", (points, multiplier, cents) => {
  expect(getDollarAmountFromMultiplier("CASH_BACK", points, worth(multiplier))).toBe(cents);
  const back = getDollarToPointsConversion("CASH_BACK", cents, points, worth(multiplier));
  expect(back).toBeLessThanOrEqual(points);
  expect(getDollarAmountFromMultiplier("CASH_BACK", back, worth(multiplier))).toBe(cents);
});

test("what can't be redeemed takes no points", () => {
  expect(getDollarToPointsConversion("STATEMENT_CREDIT", 2_000, 9_000, worth(0.01))).toBe(0);
  expect(getDollarAmountFromMultiplier("STATEMENT_CREDIT", 9_000, worth(0.01))).toBe(0);
});
