import { useRef } from "react";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { OldDisputeType } from "~/app/core/appEnums";
import { BadgeHandler } from "~/app/core/badge";
import {
  tellSupport,
  useCardAsSeen,
  useCardNow,
  useFreezeUnfreezeCard,
  useMarkTransactionAsFraud,
} from "~/app/core/cards";
import { inTime, openScreen } from "~/app/core/navigation";
import { CardMaterialType, CardType, FreezeCardReasonEnum, TransactionFraudReviewOrigin } from "~/app/core/schemaEnums";
import { useDisputeForm } from "~/app/core/transactions";
import type { NotRecognizedProps } from "./TransactionNotRecognizedBottomSheet";

const words = {
  [FreezeCardReasonEnum.CONFIRMED_FRAUD]: { done: "Card canceled.", failed: "Unable to cancel card." },
  [FreezeCardReasonEnum.SUSPICIOUS_ACTIVITY]: { done: "Card frozen.", failed: "Unable to freeze card." },
};

/**
 * "No, it wasn't me": stops the card, and then reports the purchase. Only when that is done does the sheet close, and with
 * it the screen below; until then somebody can try again.
 */
export function useProtectCard(
  { disputeData, fraudConfidenceLevel, onDismiss, ...source }: NotRecognizedProps,
  closeSheet: () => Promise<unknown>,
) {
  const { showToast } = useShowAlerts();
  const isAsSeen = useCardAsSeen();
  const cardNow = useCardNow();
  const [markAsFraud] = useMarkTransactionAsFraud();
  const [freezeUnfreeze] = useFreezeUnfreezeCard();
  const openForm = useDisputeForm();
  const { transaction } = disputeData;
  const { card } = transaction;
  const cardId = card?.id ?? "";
  const stoppedFor = useRef<FreezeCardReasonEnum>(undefined);

  async function leave() {
    await inTime(closeSheet());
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

  /** It doesn't pay any more, whether the purchase can be reported or not. */
  function stopCard(reason: FreezeCardReasonEnum, onSuccess: () => void) {
    // Confirmed fraud stays so: a card that is frozen for a suspicion could be let pay again.
    if ([reason, FreezeCardReasonEnum.CONFIRMED_FRAUD].includes(stoppedFor.current!)) return onSuccess();
    freezeUnfreeze(
      { cardId, shouldFreeze: true, reason },
      {
        onSuccess() {
          stoppedFor.current = reason;
          tellSupport({ type: card?.materialType === CardMaterialType.PHYSICAL ? CardType.PHYSICAL : null }, true);
          onSuccess();
        },
        onFailure() {
          showToast({ text: words[reason].failed, type: ToastType.ERROR });
        },
      },
    );
  }

  const stopAndReport = (reason: FreezeCardReasonEnum) =>
    stopCard(reason, () =>
      report(async () => {
        await leave();
        const isFromFraudAlert = reason === FreezeCardReasonEnum.CONFIRMED_FRAUD;
        const answer = { isFromFraudAlert, fraudConfidenceFromFraudReview: fraudConfidenceLevel };
        openScreen("cardDetailsScreen", { ...source, ...answer, cardId });
        showToast({ text: words[reason].done });
      }),
    );

  const openFraudForm = (road: number) =>
    openForm(
      OldDisputeType.FRAUD,
      disputeData,
      `Unable to open Dispute Type form URL - ${road} (TransactionNotRecognizedBottomSheet)`,
    );

  /** Nothing is left of a card that was replaced or deleted, perhaps while somebody thinks about their answer. */
  const isGone = async () => !!(card?.deleted || (await cardNow(cardId))?.deleted);
  const reportAlone = () => report(() => void leave());

  return {
    async cancelCard() {
      if (await isGone()) reportAlone();
      else stopAndReport(FreezeCardReasonEnum.CONFIRMED_FRAUD);
    },
    async freezeCard() {
      if (await isGone()) return reportAlone();
      // The sheet offers what may no longer fit the card.
      if (card && !stoppedFor.current && !(await isAsSeen(card, () => void closeSheet()))) return;
      if (card?.frozen) reportAlone();
      else stopAndReport(FreezeCardReasonEnum.SUSPICIOUS_ACTIVITY);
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
