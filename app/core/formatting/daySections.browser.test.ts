/*
 * Checks the grouping of rows by day and the reuse of unchanged sections.
 */
import { expect, test } from "vitest";
import { daySections } from "./daySections";

/**
 * Months count from zero, so 2 is March. Noon keeps clear of the day's edges.
 */
const bought = (id: string, day: number) => ({ id, at: new Date(2024, 2, day, 12).getTime() / 1000 });
const dateOf = ({ at }: ReturnType<typeof bought>) => at;

test("rows stand under their days in the order of the backend, and only a day that has changed is a new one", () => {
  const [a, b, c] = [bought("a", 7), bought("b", 6), bought("c", 7)];
  const before = daySections([a, b, c], dateOf);
  expect(before.map(({ key, data }) => [key, data.map(({ id }) => id)])).toEqual([
    ["March 7, 2024", ["a", "c"]],
    ["March 6, 2024", ["b"]],
  ]);
  const after = daySections([a, b, c, bought("d", 6)], dateOf, before);
  // toBe compares identity: the untouched day is the very same object.
  expect(after[0]).toBe(before[0]);
  expect(after[1]!.data.map(({ id }) => id)).toEqual(["b", "d"]);
});
