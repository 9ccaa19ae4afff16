/*
 * Records that a purchase was somebody's own, then decides whether its card may pay again.
 * recognize takes a lock, has the card checked and sends the mutation; the answer and the reason
 * for the freeze then lead to thank, to unfreeze, or to a question before it. Each way out after
 * begin has to call end, directly or through thank, or the buttons that hang on isAnswering would
 * stay disabled.
 */
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { BadgeHandler } from "~/app/core/badge";
import {
  frozenReasonFlags,
  hasNextCard,
  isItLost,
  tellSupport,
  useCardAsSeen,
  useFreezeUnfreezeCard,
} from "~/app/core/cards";
import { gql, useMutation } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { CardMaterialType, CardType, TransactionFraudReviewOrigin } from "~/app/core/schemaEnums";
import { useOneAtATime } from "~/app/core/screenHooks";
import type { VerifiedTransaction } from "./useVerifiedTransaction";

/**
 * hasOtherSuspicions is asked for because recognize unfreezes the card only where it is false.
 */
export const MARK_AS_VALID = gql<"MarkAsValid">`
  mutation MarkAsValid($input: MarkAsValidInput!) {
    markAsValid(input: $input) {
      fraudReview {
        id
        isFraud
      }
      hasOtherSuspicions
    }
  }
`;

/**
 * "Yes, it was me": the purchase counts as theirs. A card that was stopped for its sake pays again, unless something else
 * on it is still in doubt.
 */
export function useRecognizeTransaction(
  { currentUser, transaction }: VerifiedTransaction,
  fraudConfidenceLevel: string,
) {
  const { closeFlow } = useCoreNavigation();
  const { showToast, showConfirmationDialog } = useShowAlerts();
  const { isRunning, begin, end } = useOneAtATime();
  const isAsSeen = useCardAsSeen();
  const [markAsValid] = useMutation(MARK_AS_VALID);
  const [freezeUnfreeze] = useFreezeUnfreezeCard();
  const card = transaction.card?.deleted ? null : transaction.card; // one that is gone can't pay again

  // The parameter hides the card of the hook: here it is only the word that the dialog turns into
  // its text.
  function thank(card?: "unfrozen" | "frozen" | "canceled") {
    end();
    void BadgeHandler.updateBadge();
    openScreen("transactionRecognizedDialog", { fraudConfidenceLevel, card, onDismiss: closeFlow });
  }

  function unfreeze(cardId: string) {
    const type = card?.materialType === CardMaterialType.PHYSICAL ? CardType.PHYSICAL : null;
    freezeUnfreeze(
      { cardId, shouldFreeze: false },
      {
        onSuccess() {
          tellSupport({ type }, false);
          showToast({ text: "Card unfrozen." });
          thank("unfrozen");
        },
        onFailure({ isUnanswered }) {
          if (isUnanswered) return end(); // it may pay again: another press finds out
          // The purchase is already marked as valid by now, so this still ends in thanks, and the
          // reason for the frozen card comes on top.
          thank("frozen");
          if (currentUser.frozen) openScreen("userRestrictedPermissionsDialog");
          else showToast({ text: "Unable to unfreeze card." });
        },
      },
    );
  }

  async function recognize() {
    // A second press while an answer is under way is dropped, and must not release the lock of the
    // first.
    if (!begin()) return;
    // Null without a card, and then there is nothing to check. With a card, a falsy result stops
    // here, before anything is sent.
    const now = card && (await isAsSeen(card));
    if (card && !now) return end();
    const isReplaced = now?.type === CardType.PHYSICAL && hasNextCard(now.user, now.id);
    markAsValid(
      { transactionId: transaction.id, origin: TransactionFraudReviewOrigin.MOBILE },
      {
        onSuccess({ data }) {
          const { isFrozenDueToSuspiciousActivity, isCancelled } = frozenReasonFlags(card?.frozenReason);
          // Only an explicit false counts. If the field is missing, the card stays frozen.
          const isCleared = data?.markAsValid?.hasOtherSuspicions === false;
          // The order matters: a card that isn't frozen needs nothing, and a canceled one must not
          // get as far as unfreeze. After that, both a freeze for suspicion and a cleared card are
          // required.
          if (!card?.frozen) return thank();
          if (isCancelled) return thank("canceled");
          if (!isFrozenDueToSuspiciousActivity || !isCleared) return thank("frozen");
          if (!isReplaced) return unfreeze(card.id);
          // The question may stay open for any length of time, so the lock isn't held for it.
          end();
          showConfirmationDialog({ ...isItLost, onConfirm: () => unfreeze(card.id), onCancel: () => thank("frozen") });
        },
        onFailure() {
          end();
          showToast({ text: "There was a problem reporting the fraud.", type: ToastType.ERROR });
        },
      },
    );
  }
  return { recognize, isAnswering: isRunning };
}
