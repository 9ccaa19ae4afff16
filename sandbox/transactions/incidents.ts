import { daysAgo } from "../clock";
import { payOddly } from "../fraud/fraud";
import type { Store } from "../store";
import { buy } from "./buy";

/** Samuel mistypes his card's code until the card is blocked. */
function blockCard(store: Store) {
  const card = store.entity("Card", 10);
  for (const minute of [2, 3, 5, 9]) {
    buy(store, card, {
      merchant: "catering",
      amount: 18_450,
      occurredAt: daysAgo(store, 2, 11, minute),
      type: "DECLINE",
      subtype: "DECLINED",
      threeDsStatus: null,
      declineDetails: { code: "invalid_cvc_code", reason: "Invalid CVC" },
    });
  }
  card.blocked = true;
}

/** Somebody flies at night with the card that is there for office chairs. */
function alarm(store: Store) {
  const flight = { merchant: "flights", amount: 18_900, occurredAt: daysAgo(store, 1, 3, 12) } as const;
  payOddly(store, store.entity("Card", 32), flight);
}

/** What went wrong with cards lately. */
export function addIncidents(store: Store) {
  blockCard(store);
  alarm(store);
}
