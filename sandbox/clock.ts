import type { PeriodInterval } from "~/generated/api";
import { perSandbox, type Store } from "./store";

/** The moment for which a sandbox reckons: that of its founding, then that of each request. */
const presentOf = perSandbox(() => ({ moment: new Date() }));

/** Goes on to the present moment. On another day, all that was reckoned from the date is forgotten. */
export function moveOn(store: Store): void {
  const present = presentOf(store);
  const before = dayText(present.moment);
  present.moment = new Date();
  if (dayText(present.moment) !== before) store.forgetReckoned();
}

export const toSeconds = (date: Date): number => Math.floor(date.getTime() / 1000);

export const now = (): number => toSeconds(new Date());

/** Something that takes its days once it has begun, such as a bank's transfer. */
export function taking(days: number) {
  const startsOf = perSandbox(() => new WeakMap<object, number>());
  return {
    begin: (store: Store, what: object) => void startsOf(store).set(what, now()),
    /** When it is over; never for what hasn't begun. */
    endOf: (store: Store, what: object): number => (startsOf(store).get(what) ?? Infinity) + days * 86_400,
  };
}

/** Unix seconds of a moment on a local day, counted back from the present one. */
export function daysAgo(store: Store, days: number, hour = 0, minute = 0): number {
  const today = presentOf(store).moment;
  return toSeconds(new Date(today.getFullYear(), today.getMonth(), today.getDate() - days, hour, minute));
}

/** The start of a local day, counted from another; below 0 before it. */
export const daysFrom = (date: Date, days: number): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

/** How many months a span lasts; 0 where it is shorter, or none. */
export const monthsOf = { NONE: 0, DAILY: 0, WEEKLY: 0, MONTHLY: 1, QUARTERLY: 3, YEARLY: 12 };

/** The first day of a day, week (from Monday on), month, quarter or year, counted from the current one. */
export function spanStart(store: Store, interval: Exclude<PeriodInterval, "NONE">, offset = 0): Date {
  const today = presentOf(store).moment;
  const [year, month, day] = [today.getFullYear(), today.getMonth(), today.getDate()];
  if (interval === "DAILY") return new Date(year, month, day + offset);
  if (interval === "WEEKLY") return new Date(year, month, day - ((today.getDay() + 6) % 7) + 7 * offset);
  const months = monthsOf[interval];
  return new Date(year, month - (month % months) + offset * months);
}

/** A local day as in 2024-01-31; `toISOString` would tell the day in Greenwich. */
export const dayText = (date: Date): string =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, "0")).join("-");

/** How far a place's clocks are ahead of Greenwich's, in seconds. */
function offsetAt(seconds: number, timeZone: string): number {
  const clock = new Date(seconds * 1000).toLocaleString("sv", { timeZone }); // as in 2024-01-31 15:00:00
  return toSeconds(new Date(`${clock.replace(" ", "T")}Z`)) - seconds;
}

/** The start of such a day elsewhere. */
export function startOfDayIn(timeZone: string, day: string): number {
  const midnight = toSeconds(new Date(`${day}T00:00Z`));
  return midnight - offsetAt(midnight - offsetAt(midnight, timeZone), timeZone); // the clocks may have changed in between
}

/** The start of the day that such a text names. */
export const startOfDay = (day: string): number => toSeconds(new Date(`${day}T00:00`));
