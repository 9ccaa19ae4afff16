import { groupBy } from "es-toolkit";
import type { ReimbursementCellFragment } from "~/generated/api";

export type Row = Pick<ReimbursementCellFragment, "amount" | "fundRequestAmount" | "user" | "budget">;

/** Whoever asks, and the budget that pays. */
export const purseOf = ({ user, budget }: Row) => `${user?.id} ${budget?.id}`;

/** What one can tell by its own lack: that is what the others leave. */
export const knownBalance = (rows: readonly Row[]) => {
  const short = rows.find(({ fundRequestAmount }) => fundRequestAmount);
  return short && (short.amount ?? 0) - (short.fundRequestAmount ?? 0);
};

export type Balances = ReadonlyMap<string, number>;

/**
 * The backend tells of each what its submitter lacks for it alone. Approved together, the first ones take what the next
 * ones counted on. An unknown balance covers all.
 */
export function withLacksOfAll<One extends Row>(rows: readonly One[], balances: Balances): One[] {
  const left = new Map(
    Object.entries(groupBy(rows, purseOf)).map(([purse, its]) => [
      purse,
      knownBalance(its) ?? balances.get(purse) ?? Infinity,
    ]),
  );
  return rows.map((row) => {
    const balance = left.get(purseOf(row)) ?? 0;
    const amount = row.amount ?? 0;
    left.set(purseOf(row), Math.max(0, balance - amount));
    return { ...row, fundRequestAmount: Math.max(0, amount - balance) };
  });
}
