import type { AlertType } from "~/generated/api";
import { alertOf } from "../alerts/alerts";
import { cardInfo } from "../cards/alerts";
import { isPhysical } from "../cards/cards";
import type { Feature } from "../features";
import { groupBy } from "../groupBy";
import type { Entity, Store } from "../store";

type Transaction = Entity<"Transaction">;

/** Who is asked whether a purchase was theirs needn't hear besides that it was declined. */
const isJustDeclined = ({ type, fraudReview }: Transaction) => type === "DECLINE" && !fraudReview;

/** The fourth refusal in a row blocks a physical card. */
const warnings: { [refusals: number]: AlertType } = { 3: "CARD_ALMOST_BLOCKED", 4: "CARD_BLOCKED" };

function warningsOf(purchases: Transaction[]) {
  let refusals = 0;
  return [...purchases]
    .sort((one, other) => one.occurredAt! - other.occurredAt!)
    .flatMap((purchase) => {
      const { card, user, occurredAt: at } = purchase;
      refusals = isJustDeclined(purchase) ? refusals + 1 : 0;
      const type = warnings[refusals];
      return type ? alertOf(type, card!, { user, at, info: cardInfo(card!) }) : [];
    });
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
    ...[...byCard(store)].flatMap(([card, purchases]) => (card && isPhysical(card) ? warningsOf(purchases) : [])),
  ],
};
