/*
 * Checks how purchases are grouped by day, and that grouping hands on the same objects.
 */
import { expect, test } from "vitest";
import type { TransactionCellFragment } from "~/generated/api";
import { daySections } from "./daySections";

/**
 * Months count from zero, so 2 is March. Noon keeps clear of the day's edges, and milliseconds
 * become seconds.
 */
const bought = (id: string, day: number, amount = 100) =>
  ({ id, amount, occurredAt: new Date(2024, 2, day, 12).getTime() / 1000 }) as TransactionCellFragment;

test("purchases stand under their days in the order of the backend, and only what has changed is a new row", () => {
  const [a, b, c] = [bought("a", 7), bought("b", 6), bought("c", 7)];
  const before = daySections([a, null, b, c]);
  expect(before.map(({ key, data }) => [key, data.map(({ id }) => id)])).toEqual([
    ["March 7, 2024", ["a", "c"]],
    ["March 6, 2024", ["b"]],
  ]);
  // Only "a" is a new object. `toBe` compares identity, so copied rows would fail.
  const [seventh, sixth] = daySections([bought("a", 7, 6000), b, c]);
  expect(seventh!.data.map(({ amount }) => amount)).toEqual([6000, 100]);
  expect(seventh!.data[1]).toBe(before[0]!.data[1]);
  expect(sixth!.data[0]).toBe(before[1]!.data[0]);
});
