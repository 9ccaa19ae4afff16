import type { AlertType, Types } from "~/generated/api";
import { alertOf } from "../alerts/alerts";
import { now } from "../clock";
import type { Feature } from "../features";
import { isStoppedForFraud } from "../fraud/suspicion";
import { expiryOf, isPhysical } from "./cards";

type Card = Types["Card"];

/** How a stopped card's holder hears of it. Whoever stopped it themselves doesn't, nor who is asked about a purchase. */
function newsOf(card: Card): AlertType | undefined {
  const { frozen, frozenReason, user } = card;
  if (!frozen || frozenReason === "FROZEN_BY_OWNER" || frozenReason === "SUSPICIOUS_ACTIVITY") return undefined;
  if (frozenReason === "COMPANY_FROZEN") return "COMPANY_FROZEN";
  if (isStoppedForFraud(card)) return "FRAUD_CONFIRMED";
  if (!isPhysical(card)) return "VIRTUAL_CARD_IS_FROZEN";
  return user?.frozen ? "USER_ACCOUNT_FROZEN" : "CARD_FROZEN";
}

/** A card's holder hears so long before that it won't pay much longer. */
const warningSeconds = 31 * 86_400;

/** How alerts name a card. Physical ones have no name there. */
export const cardInfo = (card: Card) => ({
  card_id: card.id,
  card_name: isPhysical(card) ? undefined : card.name,
  last_four: card.lastFour,
});

export const derived: Feature["derived"] = {
  Alert: (store) => [
    ...store.all("Card").flatMap((card) => {
      const type = newsOf(card);
      const info = { ...cardInfo(card), fraud_confidence: type === "FRAUD_CONFIRMED" ? "high" : undefined };
      const news = { user: card.user, at: card.frozenAt, info, isAnswered: !!card.deleted };
      return type ? alertOf(type, card, news) : [];
    }),
    ...store.all("Card").flatMap((card) => {
      const expiry = expiryOf(card);
      const at = expiry - warningSeconds;
      const isExpiring = !card.deleted && at <= now() && now() < expiry;
      return isExpiring ? alertOf("CARD_EXPIRING", card, { user: card.user, at, info: cardInfo(card) }) : [];
    }),
    ...store.all("CardOrder").flatMap((order) => {
      const { id, user, shipDate: at, status } = order;
      const isOnItsWay = at && status !== "ACTIVATED" && status !== "CANCELED";
      return isOnItsWay ? alertOf("CARD_ORDER_SHIPPED", order, { user, at, info: { card_order_id: id } }) : [];
    }),
  ],
};
