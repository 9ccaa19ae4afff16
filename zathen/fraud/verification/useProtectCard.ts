import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { OldDisputeType } from "~/app/core/appEnums";
import { BadgeHandler } from "~/app/core/badge";
import { tellSupport, useCardAsSeen, useFreezeUnfreezeCard, useMarkTransactionAsFraud } from "~/app/core/cards";
import { openScreen } from "~/app/core/navigation";
import { CardMaterialType, CardType, FreezeCardReasonEnum, TransactionFraudReviewOrigin } from "~/app/core/schemaEnums";
import { useDisputeForm } from "~/app/core/transactions";
import type { NotRecognizedProps } from "./TransactionNotRecognizedBottomSheet";

const words = {
  [FreezeCardReasonEnum.CONFIRMED_FRAUD]: { done: "Card canceled.", failed: "Unable to cancel card." },
  [FreezeCardReasonEnum.SUSPICIOUS_ACTIVITY]: { done: "Card frozen.", failed: "Unable to freeze card." },
};

/**
 * "No, it wasn't me": reports the purchase, and then stops the card. Only when that is done does the sheet close, and with
 * it the screen below; until then the card might still pay, and somebody can try again.
 */
export function useProtectCard(
  { disputeData, fraudConfidenceLevel, onDismiss, ...source }: NotRecognizedProps,
  closeSheet: () => Promise<unknown>,
) {
  const { showToast } = useShowAlerts();
  const isAsSeen = useCardAsSeen();
  const [markAsFraud] = useMarkTransactionAsFraud();
  const [freezeUnfreeze] = useFreezeUnfreezeCard();
  const openForm = useDisputeForm();
  const { transaction } = disputeData;
  const { card } = transaction;
  const cardId = card?.id ?? "";

  async function leave() {
    await closeSheet();
    onDismiss();
    void BadgeHandler.updateBadge();
  }

  function report(onSuccess: () => void) {
    const onFailure = () => {
      showToast({ text: "There was a problem reporting fraud.", type: ToastType.ERROR });
    };
    markAsFraud(
      { transactionId: transaction.id, origin: TransactionFraudReviewOrigin.MOBILE },
      { onSuccess, onFailure },
    );
  }

  function stopCard(reason: FreezeCardReasonEnum) {
    const isFromFraudAlert = reason === FreezeCardReasonEnum.CONFIRMED_FRAUD;
    freezeUnfreeze(
      { cardId, shouldFreeze: true, reason },
      {
        async onSuccess() {
          tellSupport({ type: card?.materialType === CardMaterialType.PHYSICAL ? CardType.PHYSICAL : null }, true);
          await leave();
          const answer = { isFromFraudAlert, fraudConfidenceFromFraudReview: fraudConfidenceLevel };
          openScreen("cardDetailsScreen", { ...source, ...answer, cardId });
          showToast({ text: words[reason].done });
        },
        onFailure() {
          showToast({ text: words[reason].failed, type: ToastType.ERROR });
        },
      },
    );
  }

  const openFraudForm = (road: number) =>
    openForm(
      OldDisputeType.FRAUD,
      disputeData,
      `Unable to open Dispute Type form URL - ${road} (TransactionNotRecognizedBottomSheet)`,
    );

  return {
    cancelCard: () => report(() => stopCard(FreezeCardReasonEnum.CONFIRMED_FRAUD)),
    async freezeCard() {
      // The sheet offers what may no longer fit the card.
      if (card && !(await isAsSeen(card, () => void closeSheet()))) return;
      report(() => (card?.frozen ? void leave() : stopCard(FreezeCardReasonEnum.SUSPICIOUS_ACTIVITY)));
    },
    /** The card is canceled first, unless there is nothing left to cancel. */
    dispute() {
      if (card?.deleted || transaction.chargeback) return void openFraudForm(2);
      openScreen("disputeCancelCardDialog", {
        disputeData,
        async disputeOnPress() {
          await closeSheet();
          openScreen("discrepancyList", { disputeData });
        },
        async onSuccess() {
          report(() => void leave());
          await openFraudForm(1);
        },
      });
    },
  };
}
