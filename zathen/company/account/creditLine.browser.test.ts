/*
 * Checks the sums and the formatting of credit lines on plain objects, without any screen. The
 * cases sit on the boundaries where a result changes.
 */
import { expect, test } from "vitest";
import { creditLineOf, formatPendingDepositCurrency } from "./creditLine";

type Program = Parameters<typeof creditLineOf>[0][number];

/**
 * Holds just the fields these tests read, hence the cast; creditLineOf counts the absent amounts
 * as 0.
 */
const program = (uuid: string, accruedBalance: number, creditLimit: number) =>
  ({ uuid, billingInfo: { accruedBalance }, creditInfo: { creditLimit } }) as Program;

// The warning starts at exactly 80 percent: 79_99 * 100 is 799_900 and stays below 100_00 * 80,
// which is 800_000, while 80_00 reaches it. Without a limit any debt is close, but a balance of 0
// or less never is.
test.each([
  [79_99, 100_00, false],
  [80_00, 100_00, true],
  [1, 0, true],
  [0, 0, false],
  [-500, 100_00, false],
])("with %i cents owed of %i, a line nears its limit: %s", (owed, limit, isClose) =>
  expect(creditLineOf([program("visa", owed, limit)]).isCloseToLimit).toBe(isClose),
);

test("a deposit on its way is told at its own line and at the sum of all", () => {
  const lines = [program("visa", 0, 0), program("mastercard", 0, 0)];
  const deposit = { node: { companyProgramUuid: "mastercard", signedAmount: 25_000 } };
  const pending = (programs: Program[]) => creditLineOf(programs, { edges: [deposit] }).pendingDeposits;
  expect([pending([lines[0]!]), pending([lines[1]!]), pending(lines)]).toEqual([0, 25_000, 25_000]);
});

// From 100_000_000 cents on, amounts are cut to whole thousands and not rounded, so 199_999 reads
// $1k. Less than a thousand dollars keeps its cents.
test.each([
  [150_000, 99_999_999, "$1,500.00"],
  [199_999, 100_000_000, "$1k"],
  [99_999, 100_000_000, "$999.99"],
])("%i cents beside a limit of %i read %s", (amount, limit, text) =>
  expect(formatPendingDepositCurrency(amount, limit)).toBe(text),
);
