/*
 * Checks two rules that keep money on the right line. A pending payment lowers what is left to pay
 * on its own line and on no other, and a deposit can pay only if its line is the sole one with an
 * amount to pay.
 */
import { expect, test } from "vitest";
import { type ProgramToPay, securedLineOf } from "./payer";
import { amountToPayOff } from "./payOff";

const pendingPayments = {
  edges: [
    { node: { id: "1", amount: 500, companyProgram: { id: "visa" } } },
    { node: { id: "2", amount: 100, companyProgram: { id: "another visa" } } },
  ],
};

// For "visa", 800 less the 500 on its way leaves 300, while 400 less 500 stops at 0 instead of
// going negative.
test.each([
  ["visa", 800, 300],
  ["visa", 400, 0],
  ["another visa", 800, 700],
  ["third visa", 800, 800],
])("what is on its way to %s pays for no other line: of %i cents %i are left", (id, clearedBalance, left) => {
  expect(amountToPayOff({ id, creditInfo: { clearedBalance } }, { pendingPayments })).toBe(left);
});

test.each<[string, [method: "SECURED" | "STANDARD", amount: number][], boolean]>([
  ["a secured line alone", [["SECURED", 5]], true],
  [
    "a secured line beside one that owes nothing",
    [
      ["STANDARD", 0],
      ["SECURED", 5],
    ],
    true,
  ],
  [
    "a secured line among others",
    [
      ["STANDARD", 5],
      ["SECURED", 5],
    ],
    false,
  ],
  ["a line without a deposit", [["STANDARD", 5]], false],
])("whether a deposit can pay for %s", (_, lines, canPay) => {
  // The programs carry just the method that securedLineOf reads, hence the cast below.
  const programsToPay = lines.map(([creditLineMethod, amount]) => ({ program: { creditLineMethod }, amount }));
  expect(!!securedLineOf(programsToPay as ProgramToPay[])).toBe(canPay);
});
