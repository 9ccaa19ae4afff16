import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import type { Store } from "../store";
import { isPaid, sumOf } from "./amounts";

/** What a company's line of credit still gives, with the purchases of the last month on it and what is long due. */
export function creditLeft(store: Store, company: Types["Company"] | null | undefined): number {
  const open = store
    .all("Transaction")
    .filter(
      (purchase) =>
        purchase.company === company && isPaid(purchase) && (purchase.occurredAt ?? 0) >= daysAgo(store, 30),
    );
  return (company?.creditLimit ?? 0) - (company?.billingInfo?.balancePastDue ?? 0) - sumOf(open);
}
