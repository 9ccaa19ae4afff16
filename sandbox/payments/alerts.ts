import type { AlertType, PaymentStatus } from "~/generated/api";
import { alertOf } from "../alerts/alerts";
import { daysAgo, startOfDay } from "../clock";
import { billingOfCompany } from "../company/billing";
import { isPermitted } from "../company/permissions";
import type { Feature } from "../features";
import type { Entity, Store } from "../store";

/** What became of a payment is news for so many days. */
const newsworthyDays = 40;

const outcomes: { [status in PaymentStatus]?: AlertType } = {
  POSTED: "PAYMENT_POSTED",
  RETURNED: "PAYMENT_DECLINED_NSF",
};

/** After so many days somebody hears of a late payment; the latest news counts. */
const lateness: [days: number, type: AlertType][] = [
  [12, "PAYMENT_PAST_DUE_12_DAYS"],
  [1, "PAYMENT_PAST_DUE_01_DAYS"],
];

function alertsOf(store: Store, company: Entity<"Company">) {
  const payers = store.all("User").filter((user) => isPermitted(user, company, "makeOffCyclePayment"));
  const paid = store.all("Payment").flatMap((payment) => {
    const { status, id: payment_id, amount } = payment;
    const type = outcomes[status!];
    const day = payment.postedAt ?? payment.returnedAt;
    const at = day ? startOfDay(day) : 0;
    if (payment.company !== company || !type || at < daysAgo(store, newsworthyDays)) return [];
    return payers.map((user) => alertOf(type, payment, { user, at, info: { payment_id, amount } }));
  });
  const { daysPastDue } = billingOfCompany(store, company);
  const late = lateness.find(([days]) => daysPastDue >= days);
  if (!late) return paid;
  const [days, type] = late;
  const at = daysAgo(store, daysPastDue - days, 9);
  return [...paid, ...payers.map((user) => alertOf(type, company, { user, at }))];
}

/** Whoever pays for a company hears what became of it. */
export const derived: Feature["derived"] = {
  Alert: (store) => store.all("Company").flatMap((company) => alertsOf(store, company)),
};
