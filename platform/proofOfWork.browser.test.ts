/*
 * Checks the search against known counters, and its time limit.
 */
import { expect, test } from "vitest";
import { calculateHash } from "./proofOfWork";

test.each([
  ["00", 78],
  ["000f", 96_604],
])("finds the smallest counter for %s", async (pattern, counter) => {
  expect(await calculateHash("ada@corvena.testsecretnonce", pattern)).toBe(counter);
});

test("gives up on a pattern that nothing fits", async () => {
  // No hex text begins with "not hex", so only the limit of 200 milliseconds ends this search.
  await expect(calculateHash("text", "not hex", 200)).rejects.toThrow("took too long");
});
