/*
 * Checks how funds are used up when several reimbursements are approved together. Each row gives
 * amounts in order, the balances known beforehand and the lack expected of each.
 */
import { expect, test } from "vitest";
import type { ReimbursementCellFragment } from "~/generated/api";
import { type Balances, withLacksOfAll } from "./lacksOfAll";

/**
 * By default all share one user and one budget, and so draw on the same funds.
 */
const asked = (amount: number, fundRequestAmount = 0, user = "mina", budget = "studio") =>
  ({ amount, fundRequestAmount, user: { id: user }, budget: { id: budget } }) as ReimbursementCellFragment;

/**
 * The key is the user's id, a space and the budget's id, as purseOf builds it.
 */
const minaHas = (cents: number): Balances => new Map([["mina studio", cents]]);

// In the second row no balance is given, but 9,000 that lack 2,000 reveal 7,000. The first takes
// 3,000 of it, 4,000 are left, and the second lacks 5,000.
test.each([
  ["each fits alone, and together they don't", [asked(6_000), asked(5_000)], minaHas(7_000), [0, 4_000]],
  ["one lacks something, and so tells what there is", [asked(3_000), asked(9_000, 2_000)], new Map(), [0, 5_000]],
  ["nothing is left for the third", [asked(4_000), asked(4_000), asked(500)], minaHas(5_000), [0, 3_000, 500]],
  [
    "others, and other budgets, have funds of their own",
    [asked(5_000), asked(5_000, 0, "tomas")],
    minaHas(5_000),
    [0, 0],
  ],
  ["shared funds lack nothing", [asked(5_000), asked(5_000)], minaHas(Infinity), [0, 0]],
])("%s", (_, rows, balances, lacks) => {
  expect(withLacksOfAll(rows, balances).map(({ fundRequestAmount }) => fundRequestAmount)).toEqual(lacks);
});
