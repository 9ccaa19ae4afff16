import { hasNextCard } from "~/app/core/cards";
import { CardFundType, UserCardType } from "~/app/core/schemaEnums";
import type { DisputeData } from "~/app/core/transactions";

/** What somebody who reports a purchase as fraud may do about its card. */
export function cardRights({ currentUser, transaction: { card } }: DisputeData) {
  const isPhysical = card?.cardType === UserCardType.PHYSICAL;
  const { delete: mayDelete, requestPhysical } = card?.permittedActions ?? {};
  const isGone = !card || !!card.deleted;
  const canCancel = !isGone && Boolean(isPhysical ? requestPhysical : mayDelete);
  // A new member card belongs to whoever makes it, so nobody can make one for somebody else.
  const isOwn = card?.user?.id === currentUser.id;
  const canMakeAnother =
    card?.fundType === CardFundType.BUDGET
      ? card.budget?.permittedActions?.createCards
      : isOwn && currentUser.permittedActions?.cardCreate;
  const isVendorCard = !isPhysical && card?.fundType === CardFundType.BUDGET;
  const hasNext = isPhysical && hasNextCard(card.user, card.id);
  return {
    isPhysical,
    isOwn,
    canCancel,
    /** Who makes no vendor cards gets another one for their own alone, as long as that is there. */
    isReplacedLater: canCancel && isVendorCard && isOwn && !canMakeAnother,
    /** It goes on paying after the dispute. */
    keepsPaying: !isGone && !canCancel,
    /** Another physical card is on its way to its holder already. */
    hasNext,
    canReplace: canCancel && (isPhysical ? !hasNext : Boolean(canMakeAnother)),
  };
}
