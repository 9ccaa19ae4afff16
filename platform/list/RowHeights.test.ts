/*
 * Checks offsets, and the search for a row, with a few small heights.
 */
import { expect, test } from "vitest";
import { RowHeights } from "./RowHeights";

test("measured rows move the ones below them, and keep their height when the list is reordered", () => {
  const heights = new RowHeights(50);
  heights.setKeys(["a", "b", "c", "d"]);
  expect(heights.offset(4)).toBe(200);
  heights.measure("a", 100);
  heights.measure("b", 20);
  // c and d are unmeasured and take the average, (100 + 20) / 2 = 60, hence 180 and 240.
  expect([1, 2, 3, 4].map((index) => heights.offset(index))).toEqual([100, 120, 180, 240]);
  expect([0, 99, 100, 119, 120, 9999].map((distance) => heights.indexAt(distance))).toEqual([0, 0, 1, 1, 2, 3]);
  heights.setKeys(["b", "a"]);
  expect(heights.offset(1)).toBe(20);
});
