/*
 * Checks that a name put into a sentence can neither reorder nor swamp it: direction marks are
 * dropped, right-to-left letters are wrapped in isolating marks, and 10,000 letters shrink to 80
 * and an ellipsis.
 */
import { expect, test } from "vitest";
import { nameWithin } from "./nameWithin";

test.each([
  { of: "plain letters", name: "Mina Osei", expected: "Mina Osei" },
  { of: "a mark that turns what follows", name: "Mina\u202e", expected: "Mina" },
  { of: "Hebrew letters", name: "\u05de\u05d9\u05e0\u05d4", expected: "\u2068\u05de\u05d9\u05e0\u05d4\u2069" },
  { of: "ten thousand letters", name: "a".repeat(10_000), expected: `${"a".repeat(80)}…` },
  { of: "nobody", name: null, expected: "" },
])("a sentence keeps its order and its length with a name of $of", ({ name, expected }) => {
  expect(nameWithin(name)).toBe(expected);
});
