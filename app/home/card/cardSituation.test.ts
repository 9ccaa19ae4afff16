/*
 * Pins down which card is shown, which action it gets and which card counts as its successor. A
 * table of card lists runs through cardSituation, and a second test covers whileWaiting for
 * express shipping. The fixtures hold just the fields that these functions need and are cast to
 * the query's types, so the compiler won't tell when one is missing.
 */
import { expect, test } from "vitest";
import { cardSituation, whileWaiting } from "./cardSituation";
import type { CardHolder, PhysicalCard } from "./cardWidgetQuery";

const used = { id: "used", activationStatus: "ACTIVATED" };
const arriving = { id: "new", activationStatus: "NOT_ACTIVATED" };
/**
 * Still ACTIVATED, through the spread: it would win over the arriving card if cancelled cards
 * weren't sorted out first.
 */
const cancelled = { ...used, id: "cancelled", frozen: true, frozenReason: "CONFIRMED_FRAUD" };
const frozen = (frozenReason: string | null) => ({ ...used, frozen: true, frozenReason });

/**
 * The id comes after the spread to replace "used", and has to equal the card_id in the alert
 * below.
 */
const suspected = { ...frozen("SUSPICIOUS_ACTIVITY"), id: "suspected" };
const suspicions = { edges: [{ node: { id: "alert", info: '{"card_id":"suspected"}' } }] };

/**
 * Each holder carries the same alert, so only a card with the id "suspected" leads to
 * VERIFY_TRANSACTION. The same freeze on the card "used" finds no alert and gives UNFREEZE_CARD.
 */
const holderOf = (cards: object[], holder: Partial<CardHolder> = {}) =>
  ({
    ...holder,
    suspicions,
    physicalCards: { edges: cards.map((node) => ({ node: node as PhysicalCard })) },
  }) as CardHolder;

test.each([
  ["the card in use, with one that will take its place", [arriving, used], "used", undefined, "new"],
  [
    "a new card after a cancelled one, which nobody has to replace again",
    [cancelled, arriving],
    "new",
    undefined,
    undefined,
  ],
  ["the card in use after a cancelled one", [cancelled, used], "used", undefined, undefined],
  ["a cancelled card alone", [cancelled], "cancelled", "REPLACE_CARD", undefined],
  ["a card that its owner froze", [frozen("FROZEN_BY_OWNER")], "used", "UNFREEZE_CARD", undefined],
  [
    "a card under suspicion, about whose purchase somebody is asked",
    [suspected],
    "suspected",
    "VERIFY_TRANSACTION",
    undefined,
  ],
  ["the same once they have answered", [frozen("SUSPICIOUS_ACTIVITY")], "used", "UNFREEZE_CARD", undefined],
  ["a card that an administrator froze", [frozen("FROZEN_BY_ADMIN")], "used", undefined, undefined],
  [
    "a card that is blocked, whatever else",
    [{ ...cancelled, blocked: true }],
    "cancelled",
    "REVIEW_TRANSACTIONS",
    undefined,
  ],
])("%s", (_, cards, shown, action, newCard) => {
  // The columns are the row's name, the cards, the id shown, the action and the successor's id.
  const { card, status, newCard: waiting } = cardSituation(holderOf(cards));
  expect([card?.id, status?.action, waiting?.id]).toEqual([shown, action, newCard]);
});

test("where cards come by express, whoever waits for their first is told when it is there", () => {
  const order = (status: string) => ({ cardOrders: [{ id: "1", status, orderDate: 1 }] }) as Partial<CardHolder>;
  const actionAfter = (holder: Partial<CardHolder>) => whileWaiting(holderOf([arriving], holder));
  // A budget and a balance above 0 are both needed before virtual cards are offered.
  const rich = { budgetCount: 1, activeUserAllocation: { balance: 500 } } as Partial<CardHolder>;
  expect(actionAfter(order("DELIVERED"))).toBe("ACTIVATE_CARD");
  expect(actionAfter({ ...order("SHIPPED"), ...rich })).toBe("VIEW_VIRTUAL_CARDS");
  // No budget and no balance: there is nothing to do but wait.
  expect(actionAfter(order("SHIPPED"))).toBeUndefined();
});
