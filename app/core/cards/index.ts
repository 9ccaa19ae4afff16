/** What may be done to a card, how it is done, and how a card is named in a list. */

export { CARD_LOGO_FRAGMENT, CardLogo } from "./CardLogo";
export { CARD_EXPIRY_FRAGMENT, CARD_STATUS_TAG_FRAGMENT, CardStatusTag, hasExpired } from "./CardStatusTag";
export { CARD_ACTIONS_FRAGMENT, cardActions } from "./cardActions";
export {
  useDeleteCard,
  useFreezeUnfreezeCard,
  useRequestPhysicalCard,
  useUnblockCard,
  useUpdateVendorCard,
} from "./cardMutations";
export { useCardNumber } from "./cardNumber";
export {
  CARD_ORDERS_FRAGMENT,
  type CardOrder,
  getMostRecentOrder,
  getSteps,
  hasNextCard,
  latestScanEvent,
  NEXT_CARD_FRAGMENT,
  shippingStatusOf,
} from "./cardOrders";
export { useMarkTransactionAsFraud } from "./fraudMutations";
export { causeOfFreeze, frozenReasonFlags } from "./frozenReason";
export { NewCardBanner } from "./NewCardBanner";
export { Notch } from "./Notch";
export { useActivateBudget } from "./useActivateBudget";
export { isItLost } from "./useBeforeUnfreezing";
export { useCardAsSeen, useCardNow } from "./useCardAsSeen";
export { REPLACED_CARD_FRAGMENT, useCardReplacement } from "./useCardReplacement";
export { tellSupport, useChangeCard } from "./useChangeCard";
export { useAlertInfo, useFraudAlertInfo } from "./useFraudAlertInfo";
