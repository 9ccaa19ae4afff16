/*
 * Checks the canCancel and canReplace that cardRights derives, one table row for each situation.
 * The rows are spread over three base cards, so a row states only what differs. Reporter and
 * holder are both "mina" unless a row brings another user.
 */
import { expect, test } from "vitest";
import type { DisputeData } from "~/app/core/transactions";
import { cardRights } from "./cardRights";

/**
 * `delete` is false, yet the first row expects canCancel: for a physical card requestPhysical
 * decides.
 */
const physical = { cardType: "PHYSICAL", permittedActions: { requestPhysical: true, delete: false } };
const vendor = {
  fundType: "BUDGET",
  permittedActions: { delete: true },
  budget: { permittedActions: { createCards: true } },
};
const member = { fundType: "MEMBER", permittedActions: { delete: true } };

const inTheMail = { user: { id: "mina", cardOrders: [{ status: "SHIPPED", card: { id: "next" } }] } };
const somebodys = { user: { id: "otis" } };

test.each<[string, object, canCancel: boolean, canReplace: boolean]>([
  ["a physical card", physical, true, true],
  ["one whose next card is in the mail", { ...physical, ...inTheMail }, true, false],
  ["a physical card of which they only see the purchases", { ...physical, permittedActions: {} }, false, false],
  ["a budget's card", vendor, true, true],
  ["one of a budget that makes no more cards", { ...vendor, budget: { permittedActions: {} } }, true, false],
  ["a card of their own money", member, true, true],
  ["one of somebody else's money", { ...member, ...somebodys }, true, false],
  ["a card that is gone", { ...vendor, deleted: true }, false, false],
])("after a fraud people do what they may: %s", (_, card, canCancel, canReplace) => {
  // The row's card is spread last, so "otis" replaces the default holder and isOwn becomes false.
  const data = {
    currentUser: { id: "mina", permittedActions: { cardCreate: true } },
    transaction: { card: { user: { id: "mina" }, ...card } },
  };
  expect(cardRights(data as unknown as DisputeData)).toMatchObject({ canCancel, canReplace });
});
