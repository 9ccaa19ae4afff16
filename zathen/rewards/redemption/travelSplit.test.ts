/*
 * Checks that partner travel is used up first, and that the whole points of a split turn back into
 * exactly the cents asked for.
 */
import { expect, test } from "vitest";
import { centsFor, travelRedemptionAmountToPoints, travelRedemptionRemainingSpend } from "./travelSplit";

const partner = { amountInCentsAvailable: 5_000, amountInPointsAvailable: 5_000, redemptionRate: 0.01 };
const nonPartner = { amountInCentsAvailable: 2_000, amountInPointsAvailable: 2_500, redemptionRate: 0.008 };

test.each([
  [3_001, [3_001, 0], [1_999, 2_000]],
  [5_000, [5_000, 0], [0, 2_000]],
  [6_001, [5_000, 1_251], [0, 999]],
  [7_000, [5_000, 2_500], [0, 0]],
])("%d cents take partner travel first, and what is left adds up", (cents, points, left) => {
  // For 6,001 cents, 5,000 go to the partner; the other 1,001 make 1,251.25 points, cut to 1,251,
  // which are worth 1,000.8 cents and round up to 1,001 again.
  const split = travelRedemptionAmountToPoints(cents, partner, nonPartner);
  // Object.values follows the order of the returned keys, so partner points have to stay first
  // there.
  expect(Object.values(split)).toEqual(points);
  expect(centsFor(split.partnerPoints, 0.01) + centsFor(split.nonPartnerPoints, 0.008)).toBe(cents);
  expect(Object.values(travelRedemptionRemainingSpend(cents, 5_000, 2_000))).toEqual(left);
});
