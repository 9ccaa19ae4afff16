/*
 * Checks that redact keeps ids and numbers at any depth tested here and withholds free text.
 */
import { expect, test } from "vitest";
import { redact } from "./redact";

test("monitoring hears of ids and numbers, and of nothing that somebody has written", () => {
  // Decodes to a type, a colon and a number, which is how redact tells an id.
  const id = btoa("Transaction:32");
  const note = "Visit to Dr. Olga Secretova";
  const variables = { input: { ids: [id], amount: 1200, search: "olga", tagValueAssignments: [{ note }] } };
  const told = JSON.parse(redact(variables)!);
  const withheld = "[REDACTED]";
  expect(told).toEqual({
    input: { ids: [id], amount: 1200, search: withheld, tagValueAssignments: [{ note: withheld }] },
  });
});
