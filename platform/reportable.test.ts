/*
 * Runs `redactCardNumbers` over texts at and beyond the edges of its 14 to 16 digits.
 */
import { expect, test } from "vitest";
import { redactCardNumbers } from "./reportable";

const hidden = "[REDACTED_CREDIT_CARD_PAN]";

// Matching is greedy: 30 digits go as 16 and 14, while 17 leave one over.
test.each([
  ["one run", "card 4111111111111111 declined", `card ${hidden} declined`],
  ["two runs", "4111111111111111, 5500000000000004", `${hidden}, ${hidden}`],
  ["groups of four", "4111 1111-1111 1111.", `${hidden}.`],
  ["13 digits stay", "4111111111111", "4111111111111"],
  ["17 digits keep the last", "41111111111111119", `${hidden}9`],
  ["30 digits are two", "1".repeat(30), hidden + hidden],
])("%s", (_, text, redacted) => expect(redactCardNumbers(text)).toBe(redacted));
