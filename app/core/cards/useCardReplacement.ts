import type { ReplacedCardFragment } from "~/generated/api";
import { ToastType } from "~/lumbrel/src/vessra/modals/Toast";
import { useAddress } from "../addresses/useAddress";
import { useShowAlerts } from "../alerts";
import { gql } from "../graphql/gql";
import { useLazyQuery } from "../graphql/useLazyQuery";
import { useStillSo } from "../graphql/useStillSo";
import { openScreen } from "../navigation/openScreen";
import {
  USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT,
  useRestrictedPermissions,
} from "../permissions/restrictedPermissions";
import { CardMaterialType, DeleteCardReasonEnum, TransactionFraudReviewOrigin } from "../schemaEnums";
import { cardParamsTo } from "../shipping/cardOrder";
import { useShippingMethods } from "../shipping/useShippingMethods";
import { useDeleteCard, useRequestPhysicalCard } from "./cardMutations";
import { hasNextCard, NEXT_CARD_FRAGMENT } from "./cardOrders";
import { useMarkTransactionAsFraud } from "./fraudMutations";
import { CARD_STATE_QUERY } from "./useCardAsSeen";

export const REPLACED_CARD_FRAGMENT = gql<"ReplacedCardFragment">`
  fragment ReplacedCardFragment on Card {
    id
    name
    materialType
    userAllocation {
      id
      budget {
        id
        name
      }
    }
    user {
      id
      ...UserHasRestrictedPermissionsFragment
      ...NextCardFragment
    }
  }
  ${NEXT_CARD_FRAGMENT}
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;

const ignored = { onSuccess() {}, onFailure() {} };

/**
 * Gives a card's holder another one for it: a physical card is sent to them, free and fast, a virtual one is made from the
 * old one's settings. Only then does the old card go. What is given back closes itself and runs what follows: `close`
 * resolves when the sheet or dialog that asks has gone.
 */
export function useCardReplacement(
  /** Undefined as long as it loads. */
  card: ReplacedCardFragment | undefined,
  { close = async () => {}, transactionId }: { close?(): Promise<unknown>; transactionId?: string } = {},
) {
  const { id: cardId = "", user: holder, userAllocation } = card ?? {};
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const { showToast } = useShowAlerts();
  const { defaultAddress, userAddress, getAddressOwner, ...address } = useAddress(holder?.id);
  const { fraudShippingMethod, isWaiting } = useShippingMethods();
  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(CARD_STATE_QUERY, { errorPolicy: "all" });
  const [requestCard, { loading: isOrdering }] = useRequestPhysicalCard();
  const [markAsFraud] = useMarkTransactionAsFraud();
  const [deleteCard] = useDeleteCard();

  /** Deletes the old card, and before that reports the purchase for which it was stopped. */
  function discard() {
    // Without the reason, the backend keeps a physical card that a rejected payment has stopped.
    const deleteOld = () => deleteCard({ cardId, reason: DeleteCardReasonEnum.FRAUD_CONFIRMED }, ignored);
    if (!transactionId) return deleteOld();
    markAsFraud({ transactionId, origin: TransactionFraudReviewOrigin.MOBILE }, { ...ignored, onSuccess: deleteOld });
  }

  async function sendCard() {
    const hasNoNext = await isStillSo({
      ask: () => ask({ variables: { cardId } }),
      isSo: ({ card }) => card?.__typename === "Card" && !hasNextCard(card.user, cardId),
      title: "Another card was ordered already",
    });
    if (!hasNoNext) return;
    const cardParams = cardParamsTo(defaultAddress, fraudShippingMethod, getAddressOwner(userAddress));
    requestCard(
      { cardParams, userId: holder?.id, waiveFee: true },
      {
        async onSuccess() {
          await close();
          discard();
          openScreen("threeDsNewCardOrderedSheet");
        },
        async onFailure({ isUnanswered }) {
          await close();
          // Without an answer it may be on its way, and they have been told to look.
          if (!isUnanswered) showToast({ text: "We could not order a new card at this time.", type: ToastType.ERROR });
        },
      },
    );
  }

  async function copyCard() {
    await close();
    const onCardCreated = ({ id }: { id: string }) => {
      discard();
      openScreen("cardDetailsScreen", { cardId: id });
    };
    const params = { cardToCloneId: cardId, initialBudgetId: userAllocation?.budget?.id, onCardCreated };
    openScreen("cardCreateFlow", { screen: "cardCreateScreen", params });
  }

  const isPhysical = card?.materialType === CardMaterialType.PHYSICAL;
  const hasNext = isPhysical && hasNextCard(holder, cardId);
  const canSend = !!defaultAddress && !hasNext;
  const replace = isPhysical ? canSend && sendCard : copyCard;
  return {
    isPhysical,
    /** Another card is on its way already: nobody needs a third one. */
    hasNext,
    /** What would be sent, and where to, isn't known yet. */
    isLoading: !card || (isPhysical && !hasNext && (isWaiting || (address.loading && !defaultAddress))),
    isOrdering,
    address: defaultAddress,
    /** Undefined where there is no way: without an address nothing can be sent. */
    replace: replace ? () => unlessRestricted(holder, replace) : undefined,
    discard,
  };
}
