import type { Types } from "~/generated/api";
import { daysAgo, daysFrom, toSeconds } from "../clock";
import type { Store } from "../store";

type Settings = Types["BillingSettings"];

const weekdays = ["SUN", "MON", "TUE", "WED", "THU", "FRI", "SAT"];

/** A day of the month; in a shorter month its last one. */
function isDayOfMonth(date: Date, wanted: number): boolean {
  const last = new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate();
  return date.getDate() === Math.min(wanted, last);
}

/** Who pays in advance is never billed. */
const isBillingDay: { [frequency: string]: (date: Date, settings: Settings) => boolean } = {
  daily: () => true,
  weekly: (date, { billingDayOfWeek }) => weekdays[date.getDay()] === billingDayOfWeek,
  semimonthly: (date, { billingDayOfMonth }) =>
    [0, 14].some((later) => isDayOfMonth(date, (billingDayOfMonth ?? 1) + later)),
  monthly: (date, { billingDayOfMonth }) => isDayOfMonth(date, billingDayOfMonth ?? 1),
  net25: (date) => isDayOfMonth(date, 1),
};

/** The nearest day on which a company is billed: this one, or one after it (1) or before it (-1). */
function billingDayFrom(settings: Settings, from: Date, direction: 1 | -1): Date | undefined {
  const days = Array.from({ length: 32 }, (_, distance) => daysFrom(from, distance * direction));
  return days.find((date) => isBillingDay[settings.billingFrequency ?? ""]?.(date, settings));
}

/** All days on which a company was billed, from the latest one back. */
export function* billedDays(store: Store, settings: Settings): Generator<Date> {
  let day = billingDayFrom(settings, new Date(daysAgo(store, 0) * 1000), -1);
  while (day) {
    yield day;
    day = billingDayFrom(settings, daysFrom(day, -1), -1);
  }
}

/** The days on which a company was billed since a moment, the oldest first. */
export function billedSince(store: Store, settings: Settings, moment: number): Date[] {
  const days: Date[] = [];
  for (const day of billedDays(store, settings)) {
    if (toSeconds(day) <= moment) break;
    days.unshift(day);
  }
  return days;
}

/** The days on which a company was last billed, the latest first. */
export function pastBillingDays(store: Store, settings: Settings, count: number): Date[] {
  const days: Date[] = [];
  for (const day of billedDays(store, settings)) if (days.push(day) >= count) break;
  return days;
}

export const nextBillingDay = (store: Store, settings: Settings): Date | undefined =>
  billingDayFrom(settings, new Date(daysAgo(store, -1) * 1000), 1);

/** The last day on which a bill can be paid. */
export const dueDay = ({ billingFrequency }: Settings, billed: Date): Date =>
  daysFrom(billed, billingFrequency === "net25" ? 25 : 5);

/** How many days ago something was to be paid; below 0 there is still time. */
export const daysSince = (store: Store, day: Date): number => Math.round((daysAgo(store, 0) - toSeconds(day)) / 86_400);
