import { useAddress } from "~/app/core/addresses";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import {
  hasNextCard,
  useCardNow,
  useDeleteCard,
  useFreezeUnfreezeCard,
  useRequestPhysicalCard,
} from "~/app/core/cards";
import { answerOf, type RequestError } from "~/app/core/graphql";
import { DeleteCardReasonEnum, FreezeCardReasonEnum } from "~/app/core/schemaEnums";
import { cardParamsTo, useShippingMethods } from "~/app/core/shipping";
import type { DisputeData } from "~/app/core/transactions";
import { cardRights } from "../cardRights";

type Outcome = { onCanceled(): void; onFailure(): void };

/**
 * Cancels the card of a purchase that was a fraud, and orders another one where it was a physical card. The dispute goes
 * on as soon as the card is canceled: a new one can be ordered later as well.
 */
export function useCancelCard(disputeData: DisputeData) {
  const { card } = disputeData.transaction;
  const { showToast } = useShowAlerts();
  const cardId = card?.id ?? "";
  const { isPhysical } = cardRights(disputeData);
  const cardNow = useCardNow();
  const [freezeUnfreeze] = useFreezeUnfreezeCard();
  const [deleteCard] = useDeleteCard();
  const [requestCard] = useRequestPhysicalCard();
  const { defaultAddress: address, getAddressOwner } = useAddress(card?.user?.id);
  const { shippingMethod } = useShippingMethods();

  /** One that can't be canceled shall at least not pay. */
  const stopCard = () =>
    answerOf(freezeUnfreeze, { cardId, shouldFreeze: true, reason: FreezeCardReasonEnum.SUSPICIOUS_ACTIVITY }).catch(
      (error: RequestError) => {
        if (error.isUnanswered) throw error;
      },
    );

  function orderAnother() {
    const onFailure = () =>
      showToast({ text: "Your card was canceled. We could not order a new card at this time.", type: ToastType.ERROR });
    if (!address) return onFailure();
    const cardParams = cardParamsTo(address, shippingMethod, getAddressOwner(address));
    requestCard({ cardParams, userId: card?.user?.id }, { onSuccess() {}, onFailure });
  }

  return {
    address,
    async cancelCard({ onCanceled, onFailure }: Outcome) {
      const now = await cardNow(cardId);
      if (now?.deleted) return onCanceled(); // whoever did it has been asked for another one as well
      try {
        if (!card?.frozen) await stopCard();
        await answerOf(deleteCard, { cardId, reason: DeleteCardReasonEnum.FRAUD_CONFIRMED });
      } catch (error) {
        if (!(error as RequestError).isUnanswered) onFailure(); // else they have been told to look first
        return;
      }
      if (isPhysical && !hasNextCard(now?.user ?? card?.user, cardId)) orderAnother();
      onCanceled();
    },
  };
}
