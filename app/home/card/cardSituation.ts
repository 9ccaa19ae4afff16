import { parseAlertInfo } from "../../core/cards/alertInfo";
import { getMostRecentOrder } from "../../core/cards/cardOrders";
import { frozenReasonFlags } from "../../core/cards/frozenReason";
import { ActivationStatus, CardOrderStatus } from "../../core/schemaEnums";
import type { CardHolder, PhysicalCard } from "./cardWidgetQuery";

/** The one thing that has to be done before the card, or any card, can be used. */
export type CardStatusAction =
  | "REVIEW_TRANSACTIONS"
  | "VERIFY_TRANSACTION"
  | "REPLACE_CARD"
  | "UNFREEZE_CARD"
  | "ACTIVATE_CARD"
  | "VIEW_VIRTUAL_CARDS";

export type CardStatus = {
  /** It can't be used, and its holder can't change that at once. */
  isStopped: boolean;
  isBlocked: boolean;
  isCancelled: boolean;
  isFrozen: boolean;
  action?: CardStatusAction;
};

const withStatus = (cards: readonly PhysicalCard[], status: ActivationStatus) =>
  cards.find(({ activationStatus }) => activationStatus === status);

/** The alert that asks its holder about a purchase of this card. */
const suspicionOf = (card: PhysicalCard, { suspicions }: CardHolder): string | undefined =>
  suspicions?.edges.find(({ node }) => parseAlertInfo(node?.info).card_id === card.id)?.node?.id;

function statusOf(card: PhysicalCard, alertId?: string): CardStatus {
  const { isCancelled, isFrozenByAdmin, isFrozenDueToSuspiciousActivity } = frozenReasonFlags(card.frozenReason);
  const [isBlocked, isFrozen] = [Boolean(card.blocked), Boolean(card.frozen)];
  const status = { isBlocked, isCancelled, isFrozen, isStopped: isBlocked || isCancelled || isFrozenByAdmin };
  if (isBlocked) return { ...status, action: "REVIEW_TRANSACTIONS" };
  if (isCancelled) return { ...status, action: "REPLACE_CARD" };
  if (isFrozen && isFrozenDueToSuspiciousActivity) {
    return { ...status, action: alertId ? "VERIFY_TRANSACTION" : "UNFREEZE_CARD" };
  }
  return isFrozen && !isFrozenByAdmin ? { ...status, action: "UNFREEZE_CARD" } : status;
}

/** What somebody can do whose first card is on its way by express. */
export function whileWaiting(holder: CardHolder): CardStatusAction | undefined {
  const { budgetCount, activeUserAllocation, cardOrders } = holder;
  if (getMostRecentOrder(cardOrders)?.status === CardOrderStatus.DELIVERED) return "ACTIVATE_CARD";
  const canSpend = Boolean(budgetCount) && (activeUserAllocation?.balance ?? 0) > 0;
  return canSpend ? "VIEW_VIRTUAL_CARDS" : undefined;
}

/** How somebody stands with their physical cards: the one that they use, and what there is to do. */
export function cardSituation(holder: CardHolder) {
  const cards = (holder.physicalCards?.edges ?? []).flatMap(({ node }) => node ?? []);
  // What was cancelled will never be used again, and is shown only when there is nothing else.
  const usable = cards.filter(({ frozenReason }) => !frozenReasonFlags(frozenReason).isCancelled);
  const activated = withStatus(usable, ActivationStatus.ACTIVATED);
  const notActivated = withStatus(usable, ActivationStatus.NOT_ACTIVATED);
  const card = activated ?? notActivated ?? usable[0] ?? cards[0];
  if (!card) return {};
  const alertId = suspicionOf(card, holder);
  return {
    card,
    status: statusOf(card, alertId),
    alertId,
    /** The card itself is the one to activate. */
    isWaiting: card === notActivated,
    /** One that will take the place of the card in use. */
    newCard: activated && notActivated,
  };
}
