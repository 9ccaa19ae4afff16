import { getMostRecentOrder } from "../../core/cards/cardOrders";
import { frozenReasonFlags } from "../../core/cards/frozenReason";
import { ActivationStatus, CardOrderStatus } from "../../core/schemaEnums";
import type { CardHolder, PhysicalCard } from "./cardWidgetQuery";

/** The one thing that has to be done before the card, or any card, can be used. */
export type CardStatusAction =
  "REVIEW_TRANSACTIONS" | "REPLACE_CARD" | "UNFREEZE_CARD" | "ACTIVATE_CARD" | "VIEW_VIRTUAL_CARDS";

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

function statusOf(card: PhysicalCard, actionWhileWaiting: CardStatusAction | undefined): CardStatus {
  const { isCancelled, isFrozenByAdmin } = frozenReasonFlags(card.frozenReason);
  const [isBlocked, isFrozen] = [Boolean(card.blocked), Boolean(card.frozen)];
  const status = { isBlocked, isCancelled, isFrozen, isStopped: isBlocked || isCancelled || isFrozenByAdmin };
  if (isBlocked) return { ...status, action: "REVIEW_TRANSACTIONS" };
  if (isCancelled) return { ...status, action: "REPLACE_CARD" };
  if (isFrozen && !isFrozenByAdmin) return { ...status, action: "UNFREEZE_CARD" };
  return { ...status, action: actionWhileWaiting };
}

/** What somebody with a first card on its way can do: it says so only where cards are sent by express. */
function whileWaiting({ budgetCount, activeUserAllocation, cardOrders }: CardHolder): CardStatusAction | undefined {
  if (getMostRecentOrder(cardOrders)?.status === CardOrderStatus.DELIVERED) return "ACTIVATE_CARD";
  const canSpend = Boolean(budgetCount) && (activeUserAllocation?.balance ?? 0) > 0;
  return canSpend ? "VIEW_VIRTUAL_CARDS" : undefined;
}

/** How somebody stands with their physical cards: the one that they use, and what there is to do. */
export function cardSituation(holder: CardHolder, hasPremiumShipping: boolean) {
  const cards = (holder.physicalCards?.edges ?? []).flatMap(({ node }) => node ?? []);
  // What was cancelled will never be used again, and is shown only when there is nothing else.
  const usable = cards.filter(({ frozenReason }) => !frozenReasonFlags(frozenReason).isCancelled);
  const activated = withStatus(usable, ActivationStatus.ACTIVATED);
  const notActivated = withStatus(usable, ActivationStatus.NOT_ACTIVATED);
  const card = activated ?? notActivated ?? usable[0] ?? cards[0];
  if (!card) return {};
  const isWaiting = card === notActivated;
  return {
    card,
    status: statusOf(card, isWaiting && hasPremiumShipping ? whileWaiting(holder) : undefined),
    /** The card itself is the one to activate. */
    isWaiting,
    /** One that will take the place of the card in use. */
    newCard: activated && notActivated,
  };
}
