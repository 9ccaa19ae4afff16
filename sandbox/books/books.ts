import type { Types } from "~/generated/api";
import { features } from "../features";
import { groupBy } from "../groupBy";
import type { Store } from "../store";

type Allocation = Types["UserAllocation"];
type Program = Types["CompanyProgram"];

/**
 * Something that cost a company money or brought it some. It names what it touches, in whole cents; what it leaves out
 * stays as it is. Features bring theirs as `deeds`, and all balances are sums of them.
 */
export type Deed = {
  /** When it was settled; until then, when it was made. */
  at: number;
  isPending?: boolean;
  /** The part of a budget that pays for it. */
  allocation?: Allocation | null;
  /** What it takes from there. Below 0 comes back. */
  spent?: number;
  /** The line of credit that it concerns. */
  program?: Program | null;
  /** What it adds to the debt there. Payments are below 0. */
  owed?: number;
  /** What it adds to the deposit, and so to the credit. */
  deposited?: number;
  /** What it keeps back of the credit. */
  reserved?: number;
  /** How a statement names it, where it isn't a purchase. */
  name?: string;
};

type Amount = "spent" | "owed" | "deposited" | "reserved";

const allDeeds = (store: Store) => features().flatMap(({ deeds }) => (deeds ? store.reckon(deeds) : []));
const byAllocation = (store: Store) => groupBy(store.reckon(allDeeds), ({ allocation }) => allocation);
const byProgram = (store: Store) => groupBy(store.reckon(allDeeds), ({ program }) => program);

/** One amount of several deeds: of all of them, or of those alone that are pending, or aren't. */
export const sumOf = (deeds: readonly Deed[], amount: Amount, isPending?: boolean): number =>
  deeds
    .filter((deed) => isPending === undefined || isPending === Boolean(deed.isPending))
    .reduce((sum, deed) => sum + (deed[amount] ?? 0), 0);

/** What was paid from an allocation: all of it, or what is pending alone, or what isn't. */
export const spentBy = (store: Store, allocation: Allocation, isPending?: boolean): number =>
  sumOf(store.reckon(byAllocation).get(allocation) ?? [], "spent", isPending);

/** All that was done on one line of credit. */
export const deedsOn = (store: Store, program: Program): Deed[] => store.reckon(byProgram).get(program) ?? [];

/** What a company owes for one of its programs: purchases less payments. Below 0 is what it has paid in advance. */
export const debtOf = (store: Store, program: Program): number => sumOf(deedsOn(store, program), "owed");

/** What is owed of all that has settled, once the payments on their way have arrived. */
export const settledDebtOf = (store: Store, program: Program): number =>
  sumOf(
    deedsOn(store, program).filter(({ isPending, owed = 0 }) => !isPending || owed < 0),
    "owed",
  );

/** What is still open of the debt that there was by a moment: whatever is paid, pays for the oldest first. */
export function openDebtOf(store: Store, program: Program, until: number): number {
  const counted = deedsOn(store, program).filter(({ at, owed = 0 }) => at < until || owed < 0);
  return Math.max(0, sumOf(counted, "owed"));
}

/** A program's line of credit, with the deposit that raises it. */
export function creditOf(store: Store, program: Program) {
  const deeds = deedsOn(store, program);
  const securedBalance = sumOf(deeds, "deposited", false);
  const creditLimit = (program.creditInfo?.creditLimit ?? 0) + securedBalance;
  const reservesAmount = sumOf(deeds, "reserved");
  const purchases = deeds.filter(({ owed = 0 }) => owed > 0);
  return {
    creditLimit,
    securedBalance,
    reservesAmount,
    availableBalance: creditLimit - debtOf(store, program) - reservesAmount,
    pendingBalance: sumOf(purchases, "owed", true),
    clearedBalance: sumOf(deeds, "owed", false),
  };
}
