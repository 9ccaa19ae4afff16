import { useEffect, useRef } from "react";
import { openScreen } from "~/app/core/navigation";
import { useScreenIsFocused } from "~/app/core/screenHooks";

/** What somebody has said of a suspicious purchase before they came to the card. */
export type FraudReviewAnswer = {
  isFromFraudAlert?: boolean;
  /** How sure the backend is that it was fraud: "high" or less. */
  fraudConfidenceFromFraudReview?: string;
  transactionIdFromTodo?: string;
};

type Alert = { loading: boolean; fraudConfidenceLevel?: string; transactionId: string };

/** How long the card is seen before it is offered to replace it, in milliseconds. */
const glance = 200;

/** Offers another card once to whoever comes here after a fraud. */
export function useOfferAfterFraud(cardId: string, alert: Alert, answer: FraudReviewAnswer) {
  const { isFromFraudAlert, fraudConfidenceFromFraudReview, transactionIdFromTodo } = answer;
  const confidences = [alert.fraudConfidenceLevel, fraudConfidenceFromFraudReview].filter(Boolean);
  const isDue = !!isFromFraudAlert && !!cardId && !alert.loading && confidences.length > 0;
  const isInFront = useScreenIsFocused();
  const wasOffered = useRef(false);

  useEffect(() => {
    if (!isDue || !isInFront || wasOffered.current) return;
    const timer = setTimeout(() => {
      wasOffered.current = true;
      const transactionId = transactionIdFromTodo || alert.transactionId;
      if (confidences.includes("high")) openScreen("replaceCardBottomSheet", { cardId, transactionId });
      else openScreen("replaceCardDialog", { cardId });
    }, glance);
    return () => clearTimeout(timer);
  }, [isDue, isInFront]);
}
