import type { Types } from "~/generated/api";
import { type Deed, deedsOn, sumOf } from "../books/books";
import { groupBy } from "../groupBy";
import type { Store } from "../store";
import { deeds as purchases } from "../transactions/deeds";
import { adjustments, fees } from "./charges";

type Program = Types["CompanyProgram"];

const lists = { transactions: purchases, adjustments, fees };

const listOf = (store: Store) =>
  new Map(Object.entries(lists).flatMap(([name, deeds]) => store.reckon(deeds).map((deed) => [deed, name])));

/** What was settled of a program's debt between two moments, by the list of a statement in which it stands. */
export function linesBetween(store: Store, program: Program, from: number, until: number) {
  const settled = deedsOn(store, program).filter(
    ({ at, isPending, owed }) => owed && !isPending && at >= from && at < until,
  );
  const known = store.reckon(listOf);
  // Whatever else there is, such as a reward, has paid for something.
  const lines = groupBy(settled, (deed) => known.get(deed) ?? "payments");
  return (name: keyof typeof lists | "payments"): Deed[] => lines.get(name) ?? [];
}

/** What was owed at a moment of all that had settled. */
export const settledDebt = (store: Store, program: Program, until: number): number =>
  sumOf(
    deedsOn(store, program).filter(({ at }) => at < until),
    "owed",
    false,
  );
