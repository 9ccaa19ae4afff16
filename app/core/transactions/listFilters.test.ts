/*
 * Checks that filters are put into words as chips, and that the filters left over by a chip lack
 * just what it stood for. The table feeds chipsOf with names from choicesOf; a last test covers
 * how changed merges filters.
 */
import { expect, test } from "vitest";
import type { TransactionFilters } from "~/generated/api";
import { changed, chipsOf, choicesOf } from "./listFilters";

/**
 * Month 2 is March. Noon in local time keeps the formatted day the same in whatever time zone the
 * tests run.
 */
const noon = (day: number) => new Date(2024, 2, day, 12).getTime() / 1000;

/**
 * The cards come after the spread because choicesOf returns none, and would otherwise overwrite
 * this one.
 */
const choices = {
  ...choicesOf([
    { title: "Budget", id: "b1", value: "Travel" },
    { title: "Name", id: "u1", value: "Mina Osei" },
  ]),
  cards: [{ id: "c1", lastFour: "1234", name: "Taxi", cardType: "", deleted: false }],
};

/** The whole list's own restriction, which no chip takes away. */
const kept = { assistingWith: true };

// Where the third entry is left out, nothing but the list's own restriction may remain. A minimum
// of 0 counts as no bound, so the second row reads "Max" alone.
test.each<[TransactionFilters, chips: string[], withoutTheFirst?: TransactionFilters]>([
  [{ amountMin: 1250 }, ["Min: $12.50"]],
  [{ amountMax: 123_456, amountMin: 0 }, ["Max: $1234.56"]],
  [{ amountMin: 500, amountMax: 500 }, ["Amount range: $5.00 - $5.00"]],
  [{ dateStart: noon(7), dateEnd: noon(9) }, ["Date range: 03/07/2024-03/09/2024"]],
  [{ dateStart: noon(7), dateEnd: noon(7) + 60 }, ["Date range: 03/07/2024"]],
  [{ managedUsers: true }, ["Teams: My team"]],
  [{ isLocked: false, types: ["CLEAR"] }, ["Locked: No", "Type: Cleared"], { types: ["CLEAR"] }],
  [
    { budgetId: ["b1"], userId: ["u1"], cardId: ["c1"] },
    ["Budget: Travel", "Name: Mina Osei", "Card: 1234-Taxi"],
    { userId: ["u1"], cardId: ["c1"] },
  ],
  [
    { reviewStatuses: ["NEEDS_MY_APPROVAL", "DENIED"] },
    ["Approval status: Needs your approval", "Approval status: Denied"],
    { reviewStatuses: ["DENIED"] },
  ],
  [
    { reviewStatuses: ["AWAITING_APPROVAL", "APPROVED"] },
    ["Approval status: Approved"],
    { reviewStatuses: ["AWAITING_APPROVAL"] },
  ],
  [{ syncStatus: ["SYNCED", "ERROR", "NOT_SYNCED", "PENDING"] }, ["Sync status: Any"]],
])("%j reads %j, and each can be taken away by itself", (filters, texts, rest = {}) => {
  const chips = chipsOf({ ...kept, ...filters }, choices);
  expect(chips.map(({ title, value }) => `${title}: ${value}`)).toEqual(texts);
  expect(chips[0]!.rest).toEqual({ ...kept, ...rest });
});

// The empty userId overrides "u1" and is then dropped, while false is a real choice and stays.
test("filters that restrict nothing are equal to none", () => {
  expect(changed({ userId: ["u1"], isLocked: false }, { userId: [], amountMin: undefined, types: null })).toEqual({
    isLocked: false,
  });
});
