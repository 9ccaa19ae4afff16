import { getOrdinalNumber } from "~/app/core/formatting";

export const PREPAY_BILLING_CYCLE = "prepay";
/** Billed on the 1st, and paid within 25 days. */
export const NET25_BILLING_CYCLE = "net25";
export const DAILY_BILLING_CYCLE = "daily";
export const WEEKLY_BILLING_CYCLE = "weekly";
export const MONTHLY_BILLING_CYCLE = "monthly";
/** On a day of the month, and again 14 days later. */
export const TWICE_MONTHLY_BILLING_CYCLE = "semimonthly";

type Cycle = {
  billingFrequency?: string | null;
  billingDayOfWeek?: string | null;
  billingDayOfMonth?: number | null;
};

const weekdays: { [code: string]: string } = {
  MON: "Monday",
  TUE: "Tuesday",
  WED: "Wednesday",
  THU: "Thursday",
  FRI: "Friday",
};

export const BillingDayOfWeek = (code: string): string | undefined => weekdays[code.toUpperCase()];

/** When a company is billed, to stand within a sentence. Empty for a cycle that nobody here knows. */
export function BillingCycleDescriptionLowerCase({ billingFrequency, billingDayOfWeek, ...cycle }: Cycle): string {
  const weekday = BillingDayOfWeek(billingDayOfWeek ?? "");
  const day = cycle.billingDayOfMonth;
  const descriptions: { [frequency: string]: string } = {
    [PREPAY_BILLING_CYCLE]: "prepay",
    [NET25_BILLING_CYCLE]: "monthly on the 1st-Net25",
    [DAILY_BILLING_CYCLE]: "daily",
    [WEEKLY_BILLING_CYCLE]: weekday ? `weekly on ${weekday}` : "weekly",
    [MONTHLY_BILLING_CYCLE]: day ? `monthly on the ${getOrdinalNumber(day)}` : "monthly",
    [TWICE_MONTHLY_BILLING_CYCLE]: day
      ? `twice a month on the ${getOrdinalNumber(day)} & ${getOrdinalNumber(day + 14)}`
      : "twice a month",
  };
  return descriptions[billingFrequency ?? ""] ?? "";
}

/** The same to stand alone. */
export function BillingCycleDescription(cycle: Cycle): string {
  const description = BillingCycleDescriptionLowerCase(cycle);
  return description.charAt(0).toUpperCase() + description.slice(1);
}
