/*
 * Gives two demo companies a stored point balance and an active policy that already allows
 * redeeming.
 */
import { daysAgo } from "../clock";
import type { Store } from "../store";

export function seed(store: Store) {
  const rewardsPolicy = { isPointsActive: true, redeemableAfter: daysAgo(store, 90) };
  store.entity("Company", 1, { redeemablePoints: 48_200, rewardsPolicy });
  store.entity("Company", 2, { redeemablePoints: 1_150, rewardsPolicy });
}
