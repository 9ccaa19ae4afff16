/*
 * Gives three seeded companies their billing settings and answers when a company is next billed.
 * The seeded days of the month are reckoned back from the store's clock rather than written as
 * fixed dates. For the answer, the settings go to nextBillingDay, and the day it finds becomes
 * text.
 */
import type { Types } from "~/generated/api";
import { daysAgo, dayText } from "../clock";
import type { Fields } from "../features";
import type { Store } from "../store";
import { nextBillingDay } from "./billingCycle";

/** The day of the month that it was so many days ago, so that the last bill is always that old. */
const dayOfMonth = (store: Store, days: number) => new Date(daysAgo(store, days) * 1000).getDate();

export function seed(store: Store) {
  const settings: { [company: number]: Types["BillingSettings"] } = {
    1: { billingFrequency: "monthly", billingDayOfMonth: dayOfMonth(store, 3), isAutodraft: false },
    2: { billingFrequency: "prepay", isAutodraft: false },
    3: { billingFrequency: "monthly", billingDayOfMonth: dayOfMonth(store, 17), isAutodraft: true },
  };
  for (const [number, own] of Object.entries(settings)) {
    store.entity("Company", Number(number), {
      allowOffCyclePayment: true,
      billingSettings: store.entity("BillingSettings", Number(number), {
        corvenaUuid: `company-${number}`,
        autodraftPreference: "PAYMENT",
        payIntoPreference: "PAYMENT",
        ...own,
      }),
    });
  }
}

export const fields: Fields = {
  Company: {
    // Missing settings give null, and so does a frequency without a rule for billing days: for
    // "prepay" nextBillingDay finds no day.
    nextPaymentDate({ billingSettings }, _, { store }) {
      const day = billingSettings && nextBillingDay(store, billingSettings);
      return day ? dayText(day) : null;
    },
  },
};
