import type { StatementType, Types } from "~/generated/api";
import { toSeconds } from "../clock";
import { billedSince, pastBillingDays } from "../company/billingCycle";
import { cycleStart } from "../company/changeBilling";
import type { Store } from "../store";

type Settings = Types["BillingSettings"];
export type Cycle = { begin: Date; next: Date; type: StatementType };

const years = 2;

const types: { [frequency: string]: StatementType } = { weekly: "WEEKLY", semimonthly: "SEMIMONTHLY" };
const typeOf = ({ billingFrequency }: Settings) => types[billingFrequency!] ?? "MONTHLY";

/** Who isn't billed by the week or month has statements of calendar months. */
const closingOf = (settings: Settings): Settings =>
  ["weekly", "semimonthly", "monthly"].includes(settings.billingFrequency!) ? settings : { billingFrequency: "net25" };

/** The ended cycles of one kind, the newest first. */
function cyclesBy(store: Store, settings: Settings): Cycle[] {
  const days = pastBillingDays(store, closingOf(settings), years * 52);
  const type = typeOf(settings);
  const oldest = new Date(days[0]!.getFullYear() - years, days[0]!.getMonth(), 1);
  return days
    .filter((begin) => begin >= oldest)
    .flatMap((begin, index) => (index ? { begin, next: days[index - 1]!, type } : []));
}

/** What has ended since a day, the oldest first. The first one is longer or shorter when the kind has changed. */
export function cyclesSince(store: Store, company: Types["Company"], first: Date): Cycle[] {
  const settings = company.billingSettings ?? {};
  const from = Math.max(toSeconds(first), cycleStart(store).get(company.id!) ?? 0);
  const days = [first, ...billedSince(store, closingOf(settings), from)];
  return days.slice(1).map((next, index) => ({ begin: days[index]!, next, type: typeOf(settings) }));
}

/** Company 1 was billed twice a month until a year ago. */
export function pastCycles(store: Store, company: Types["Company"]): Cycle[] {
  const settings = company.billingSettings ?? {};
  const cycles = cyclesBy(store, settings);
  if (company !== store.entity("Company", 1)) return cycles;
  const sinceChange = cycles.slice(0, 12);
  const change = sinceChange.at(-1)!.begin;
  const day = settings.billingDayOfMonth!;
  const twice = { billingFrequency: "semimonthly", billingDayOfMonth: day > 14 ? day - 14 : day };
  const before = cyclesBy(store, twice).filter(({ next }) => next <= change);
  return [...sinceChange, ...before];
}
