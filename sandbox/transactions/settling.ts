import { daysAgo } from "../clock";
import { isReported } from "../fraud/suspicion";
import type { Store } from "../store";
import { beginReview } from "./review";

const settlingSeconds = 2 * 24 * 60 * 60;

const pending = (store: Store) =>
  store
    .all("Transaction")
    .filter(
      (purchase) => purchase.type === "AUTHORIZATION" && !purchase.matchedClearTransaction && !isReported(purchase),
    );

/** Shops get their money two days later, or on the last day of the budget's period that pays for it. */
export function passTime(store: Store) {
  const latest = daysAgo(store, 2);
  for (const purchase of store.reckon(pending)) {
    if (purchase.occurredAt! >= latest) continue;
    const lastSecond = purchase.userAllocation?.budgetPeriod?.endDate ?? Number.POSITIVE_INFINITY;
    const inTime = Math.min(purchase.occurredAt! + settlingSeconds, lastSecond);
    const clearedAt = Math.max(purchase.occurredAt!, inTime);
    Object.assign(purchase, { type: "CLEAR", subtype: "CLEARED", clearedAt });
    beginReview(store, purchase, null, clearedAt);
  }
}
