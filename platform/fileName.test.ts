/*
 * Checks that a sender's path shrinks to a bare file name, or to undefined, as "folder/" does with
 * its empty last part.
 */
import { expect, test } from "vitest";
import { safeFileName } from "./fileName";

test.each([
  ["July report.pdf", "July report.pdf"],
  ["../../keys.txt", "keys.txt"],
  ["C:\\invoices\\7.pdf", "7.pdf"],
  ["one\ntwo\u0000.png", "onetwo.png"],
  ["..", undefined],
  ["folder/", undefined],
  ["", undefined],
])("%j is kept as %j", (given, kept) => {
  expect(safeFileName(given)).toBe(kept);
});
