import type { Types } from "~/generated/api";
import { isPaid, sumOf } from "../budgets/amounts";
import { daysAgo, dayText, spanStart, toSeconds } from "../clock";
import type { Context, Fields } from "../features";
import type { Store } from "../store";
import { permittedActions } from "./permissions";

/** The last bill of each company, and how long ago it should have been paid. */
const bills: [company: number, due: number, daysPastDue: number][] = [
  [1, 214_300, -6],
  [2, 0, -20],
  [3, 184_250, 12],
];

export function seed(store: Store) {
  for (const [number, balanceDue, daysPastDue] of bills) {
    const billingInfo = store.entity("BillingInfo", number, {
      balanceDue,
      balancePastDue: daysPastDue > 0 ? balanceDue : 0,
      daysPastDue: Math.max(0, daysPastDue),
      nextDueByDate: dayText(new Date(daysAgo(store, daysPastDue) * 1000)),
    });
    store.entity("Company", number, { billingInfo, allowOffCyclePayment: true });
  }
}

/** What a company owes, for those who may know. */
export function billingOf({ store, user }: Context, company: Types["Company"]): Types["BillingInfo"] | null {
  if (!permittedActions(user).viewPayments) return null;
  const since = toSeconds(spanStart(store, "MONTHLY"));
  const recent = store
    .all("Transaction")
    .filter((purchase) => purchase.company === company && isPaid(purchase) && (purchase.clearedAt ?? 0) >= since);
  return { ...company.billingInfo, accruedBalance: sumOf(recent) };
}

export const fields: Fields = {
  Company: {
    billingInfo: (company, _, context) => billingOf(context, company),
  },
};
