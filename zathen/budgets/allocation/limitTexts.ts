/*
 * Maps how often a budget resets to the wording of its limit fields and of the switch that repeats
 * funds. The table is typed by the generated interval type, so an interval without texts fails to
 * compile.
 */
import type { PeriodInterval } from "~/generated/api";

/**
 * The caption is followed by the amount still available, so it ends in a colon.
 */
type LimitTexts = { label: string; caption: string };
/**
 * The optional texts are absent for NONE, where nothing comes after the current period;
 * allocationForm shows neither a future field nor a repeat switch there. Whoever reads them has to
 * allow for undefined.
 */
type IntervalTexts = { current: LimitTexts; future?: LimitTexts; repeat?: string };

/** What a member's limits are called in a budget that resets this often. */
export const limitTexts: { [interval in PeriodInterval]: IntervalTexts } = {
  DAILY: {
    current: { label: "Left to spend today", caption: "Available funds today:" },
    future: { label: "Limit for future days", caption: "Future days available funds:" },
    repeat: "Repeat funds daily",
  },
  WEEKLY: {
    current: { label: "Left to spend this week", caption: "Current week budget available funds:" },
    future: { label: "Limit for future weeks", caption: "Future weeks available funds:" },
    repeat: "Repeat funds weekly",
  },
  MONTHLY: {
    current: { label: "Left to spend this month", caption: "Current month budget available funds:" },
    future: { label: "Limit for future months", caption: "Future months available funds:" },
    repeat: "Repeat funds monthly",
  },
  QUARTERLY: {
    current: { label: "Left to spend this quarter", caption: "Current quarter budget available funds:" },
    future: { label: "Limit for future quarters", caption: "Future quarters available funds:" },
    repeat: "Repeat funds quarterly",
  },
  YEARLY: {
    current: { label: "Left to spend this year", caption: "Available funds this year:" },
    future: { label: "Limit for future years", caption: "Future years available funds:" },
    repeat: "Repeat funds yearly",
  },
  NONE: { current: { label: "Left to spend:", caption: "Available funds:" } },
};
