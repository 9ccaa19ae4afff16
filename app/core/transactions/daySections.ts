import dayjs from "dayjs";
import type { TransactionCellFragment } from "~/generated/api";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { TransactionCellFragmentToModel, type TransactionCellModel } from "./transactionCell";

type ListedTransaction = { day: string; transaction: TransactionCellModel };

/** The cache hands out the same node until something in it changes; its row is then drawn again, and no other. */
const known = new WeakMap<TransactionCellFragment, ListedTransaction>();

function listed(node: TransactionCellFragment): ListedTransaction {
  const before = known.get(node);
  if (before) return before;
  const transaction = TransactionCellFragmentToModel(node);
  const entry = { day: dayjs.unix(transaction.date).format("MMMM D, YYYY"), transaction };
  known.set(node, entry);
  return entry;
}

/** Purchases under the days of their dates, in the order in which they come. */
export function daySections(nodes: readonly (TransactionCellFragment | null)[]): Section<TransactionCellModel>[] {
  const days = new Map<string, TransactionCellModel[]>();
  for (const node of nodes) {
    if (!node) continue;
    const { day, transaction } = listed(node);
    const sameDay = days.get(day);
    if (sameDay) sameDay.push(transaction);
    else days.set(day, [transaction]);
  }
  return [...days].map(([key, data]) => ({ key, data }));
}
