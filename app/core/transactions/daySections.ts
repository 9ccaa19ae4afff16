import dayjs from "dayjs";
import { groupBy } from "es-toolkit";
import type { TransactionCellFragment } from "~/generated/api";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { dateOf } from "./transactionCell";

let day = { begins: 0, ends: 0, name: "" };

/** Most purchases are of the same day as the one before them, and a day's name takes its time to write. */
function dayOf(transaction: TransactionCellFragment): string {
  const date = dateOf(transaction);
  if (date < day.begins || date >= day.ends) {
    const start = dayjs.unix(date).startOf("day");
    day = { begins: start.unix(), ends: start.add(1, "day").unix(), name: start.format("MMMM D, YYYY") };
  }
  return day.name;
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
