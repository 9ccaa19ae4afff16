import type { PeriodInterval } from "~/generated/api";
import type { Settings } from "./budgetSettings";

/** How often a budget gets its money anew. */
const timesAYear: { [interval in PeriodInterval]: number } = {
  NONE: 0,
  DAILY: 365,
  WEEKLY: 52,
  MONTHLY: 12,
  QUARTERLY: 4,
  YEARLY: 1,
};

const aYear = ({ interval }: Settings, amount: number) => amount * timesAYear[interval];

/** Which amounts give the budget more than it had. Whoever has to ask for that can't save them. */
export function raisedIn(settings: Settings, saved: Settings) {
  const { target, buffer, futureTarget, futureBuffer } = settings;
  return {
    target: target > saved.target,
    future: aYear(settings, futureTarget) > aYear(saved, saved.futureTarget),
    /** Along with the target. */
    buffer:
      target + buffer > saved.target + saved.buffer ||
      aYear(settings, futureTarget + futureBuffer) > aYear(saved, saved.futureTarget + saved.futureBuffer),
  };
}
