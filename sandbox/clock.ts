import { perSandbox, type Store } from "./store";

const beginOf = perSandbox(() => new Date());

/** Unix seconds of a moment on a local day, counted back from the one on which this sandbox began. */
export function daysAgo(store: Store, days: number, hour = 0, minute = 0): number {
  const today = beginOf(store);
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() - days, hour, minute).getTime() / 1000;
}

/** The first day of a span of whole months, such as a quarter, counted from the current span. */
export function spanStart(store: Store, months: number, offset = 0): Date {
  const today = beginOf(store);
  return new Date(today.getFullYear(), today.getMonth() - (today.getMonth() % months) + offset * months);
}
