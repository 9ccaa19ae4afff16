/*
 * Turns the action that a card's situation calls for into a button. A table maps each action to a
 * label and a handler, most of which open a screen. Unfreezing is the exception: it changes the
 * card from here, through a hook that keeps track of the request and reports how it ended. The
 * button is disabled while that request runs.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { useShowAlerts } from "../../core/alerts";
import { useFreezeUnfreezeCard } from "../../core/cards/cardMutations";
import { useBeforeUnfreezing } from "../../core/cards/useBeforeUnfreezing";
import { tellSupport } from "../../core/cards/useChangeCard";
import { openScreen } from "../../core/navigation/openScreen";
import type { CardStatusAction } from "./cardSituation";
import type { PhysicalCard } from "./cardWidgetQuery";

type StatusActionProps = {
  action: CardStatusAction;
  card: PhysicalCard;
  /** Asks about a purchase of the card. */
  alertId?: string;
  /**
   * Needed for ACTIVATE_CARD alone, which shows no button without it.
   */
  activate?(): void;
};

/** The button for the one thing that stands between somebody and their card. */
export function StatusAction({ action, card, alertId = "", activate }: StatusActionProps) {
  // Runs for every action, since hooks can't depend on a condition; for the others isUnfreezing
  // simply stays false.
  const [unfreeze, isUnfreezing] = useUnfreeze(card);
  // The mapped type demands an entry for each action, so adding one to CardStatusAction fails to
  // compile until it has a button.
  const buttons: { [action in CardStatusAction]: { label: string; onPress?: () => void } } = {
    ACTIVATE_CARD: { label: "Activate card", onPress: activate },
    VIEW_VIRTUAL_CARDS: { label: "View virtual cards", onPress: () => openScreen("walletScreen") },
    REPLACE_CARD: { label: "Replace card", onPress: () => openScreen("cardOrderScreen") },
    UNFREEZE_CARD: { label: "Unfreeze card", onPress: unfreeze },
    VERIFY_TRANSACTION: {
      label: "Verify transaction",
      // The alert's id is there in this case, because statusOf picks VERIFY_TRANSACTION only when
      // it was given one.
      onPress: () => openScreen("transactionVerifyFlow", { screen: "transactionVerify", params: { alertId } }),
    },
    // Lists of purchases leave out the declined ones that have blocked the card, and can't unblock it.
    REVIEW_TRANSACTIONS: {
      label: "Review transactions",
      onPress: () => openScreen("cardBlockedScreen", { cardId: card.id, isAlmostBlocked: false }),
    },
  };
  const { label, onPress } = buttons[action];
  return (
    onPress && (
      <View style={styles.action}>
        <CommonButton.ActionEmphasis disabled={isUnfreezing} onPress={() => onPress()}>
          {label}
        </CommonButton.ActionEmphasis>
      </View>
    )
  );
}

/**
 * Gives back a press handler and whether a request is running, in the manner of a mutation hook.
 */
function useUnfreeze(card: PhysicalCard): [unfreeze: () => void, isUnfreezing: boolean] {
  const [freezeUnfreeze] = useFreezeUnfreezeCard();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [isUnfreezing, setIsUnfreezing] = useState(false);
  const beforeUnfreezing = useBeforeUnfreezing();
  const unfreeze = () => {
    // Both callbacks below have to undo this, or the button would stay disabled.
    setIsUnfreezing(true);
    freezeUnfreeze(
      { cardId: card.id, shouldFreeze: false },
      {
        onSuccess() {
          setIsUnfreezing(false);
          tellSupport(card, false);
          showToast({ text: "Card unfrozen. You can spend with it!" });
        },
        onFailure() {
          setIsUnfreezing(false);
          showCriticalAlert({
            title: "Error unfreezing card",
            message: "Could not unfreeze card at this time. Please try again later.",
          });
        },
      },
    );
  };
  // The press goes to beforeUnfreezing, with the request as its callback. The button is disabled
  // only once unfreeze itself runs, not at the press.
  return [() => beforeUnfreezing(card, unfreeze), isUnfreezing];
}

const styles = StyleSheet.create({ action: { alignItems: "center", paddingTop: 16 } });
