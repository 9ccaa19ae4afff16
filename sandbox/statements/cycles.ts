import type { StatementType, Types } from "~/generated/api";
import { pastBillingDays } from "../company/billingCycle";
import type { Store } from "../store";

type Settings = Types["BillingSettings"];
type Cycle = { begin: Date; next: Date; type: StatementType };

const years = 2;

const types: { [frequency: string]: StatementType } = { weekly: "WEEKLY", semimonthly: "SEMIMONTHLY" };

/** The ended cycles of one kind, the newest first. Who isn't billed by the week or month has calendar months. */
function cyclesBy(store: Store, settings: Settings): Cycle[] {
  const { billingFrequency = "" } = settings;
  const isByMonth = ["weekly", "semimonthly", "monthly"].includes(billingFrequency!);
  const days = pastBillingDays(store, isByMonth ? settings : { billingFrequency: "net25" }, years * 52);
  const type = types[billingFrequency!] ?? "MONTHLY";
  const oldest = new Date(days[0]!.getFullYear() - years, days[0]!.getMonth(), 1);
  return days
    .filter((begin) => begin >= oldest)
    .flatMap((begin, index) => (index ? { begin, next: days[index - 1]!, type } : []));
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
