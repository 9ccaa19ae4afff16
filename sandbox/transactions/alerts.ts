/*
 * Derives the alerts about cards from the store's transactions. Each transaction that counts as
 * just declined gives one alert, and a run of refusals on a physical card adds a warning when it
 * reaches three or four. Both kinds are built with alertOf and joined in one list.
 */
import type { AlertType } from "~/generated/api";
import { alertOf } from "../alerts/alerts";
import { cardInfo } from "../cards/alerts";
import { isPhysical } from "../cards/cards";
import type { Feature } from "../features";
import { groupBy } from "../groupBy";
import type { Entity, Store } from "../store";
import { isJustDeclined, refusalsInARow } from "./refusals";

type Transaction = Entity<"Transaction">;

/** The fourth refusal in a row blocks a physical card. */
const warnings: { [refusals: number]: AlertType } = { 3: "CARD_ALMOST_BLOCKED", 4: "CARD_BLOCKED" };

/** The latest warning of each kind about a card. */
function warningsOf(purchases: Transaction[]) {
  // A count of 3 gives CARD_ALMOST_BLOCKED and 4 gives CARD_BLOCKED. Any other count has no entry
  // in the table and gives an empty array, which flatMap drops.
  const told = refusalsInARow(purchases).flatMap(([purchase, refusals]) => {
    const { card, user, occurredAt: at } = purchase;
    const type = warnings[refusals];
    return type ? alertOf(type, card!, { user, at, info: cardInfo(card!) }) : [];
  });
  // A later alert replaces an earlier one with the same id, so the order of refusalsInARow decides
  // which is kept.
  return new Map(told.map((alert) => [alert.id, alert])).values();
}

function declined(transaction: Transaction) {
  const { id, amount, cleanedMerchantName: cleaned_merchant_name, merchantName: merchant } = transaction;
  const info = { id, amount, cleaned_merchant_name, merchant };
  return alertOf("CARD_DECLINED", transaction, { user: transaction.user, at: transaction.occurredAt, info });
}

const byCard = (store: Store) => groupBy(store.all("Transaction"), ({ card }) => card);

export const derived: Feature["derived"] = {
  Alert: (store) => [
    ...store.all("Transaction").filter(isJustDeclined).map(declined),
    ...[...byCard(store)].flatMap(([card, purchases]) => (card && isPhysical(card) ? [...warningsOf(purchases)] : [])),
  ],
};
