import dayjs from "dayjs";
import { groupBy } from "es-toolkit";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";

let day = { begins: 0, ends: 0, name: "" };

/** Most rows are of the same day as the one before them, and a day's name takes its time to write. */
function nameOfDay(date: number): string {
  if (!date) return "–"; // the backend has failed to tell it
  if (date < day.begins || date >= day.ends) {
    const start = dayjs.unix(date).startOf("day");
    day = { begins: start.unix(), ends: start.add(1, "day").unix(), name: start.format("MMMM D, YYYY") };
  }
  return day.name;
}

type DaySection<Item> = Section<Item> & { key: string };

const isSame = (one: readonly unknown[], other: readonly unknown[] = []) =>
  one.length === other.length && one.every((item, index) => item === other[index]);

/** Rows under the days of their dates, in the order in which they come. Days that are as `before` stay the same. */
export function daySections<Item>(
  items: readonly Item[],
  dateOf: (item: Item) => number,
  before: readonly DaySection<Item>[] = [],
): DaySection<Item>[] {
  const days = Object.entries(groupBy(items, (item) => nameOfDay(dateOf(item))));
  const known = new Map(before.map((section) => [section.key, section]));
  return days.map(([key, data]) => {
    const section = known.get(key);
    return section && isSame(data, section.data) ? section : { key, data };
  });
}
