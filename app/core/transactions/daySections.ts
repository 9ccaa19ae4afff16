import dayjs from "dayjs";
import { groupBy } from "es-toolkit";
import type { TransactionCellFragment } from "~/generated/api";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { dateOf } from "./transactionCell";

const days = new WeakMap<TransactionCellFragment, string>();

function dayOf(transaction: TransactionCellFragment): string {
  const day = days.get(transaction) ?? dayjs.unix(dateOf(transaction)).format("MMMM D, YYYY");
  days.set(transaction, day);
  return day;
}

type DaySection = Section<TransactionCellFragment> & { key: string };

const isSame = (one: readonly unknown[], other: readonly unknown[] = []) =>
  one.length === other.length && one.every((transaction, index) => transaction === other[index]);

/** Purchases under the days of their dates, in the order in which they come. Days that are as `before` stay the same. */
export function daySections(
  transactions: readonly TransactionCellFragment[],
  before: readonly DaySection[] = [],
): DaySection[] {
  const days = Object.entries(groupBy(transactions, dayOf));
  const known = new Map(before.map((section) => [section.key, section]));
  return days.map(([key, data]) => {
    const section = known.get(key);
    return section && isSame(data, section.data) ? section : { key, data };
  });
}
