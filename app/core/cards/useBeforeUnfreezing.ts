import type { CardActionsFragment } from "~/generated/api";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { useShowAlerts } from "../alerts";
import { openScreen } from "../navigation/openScreen";
import { CardType } from "../schemaEnums";
import { hasNextCard } from "./cardOrders";
import { frozenReasonFlags } from "./frozenReason";
import { useCardAsSeen } from "./useCardAsSeen";

/** For whoever gets another physical card in place of a frozen one. They may have lost it, or it only expires soon. */
export const isItLost = {
  title: "A new card replaces this one. Unfreeze it only if it isn't lost or stolen.",
  confirmButtonLabel: "Unfreeze card",
  confirmIcon: OrvaneIcons.Freeze,
};

type FrozenCard = Pick<CardActionsFragment, "id" | "type" | "frozen" | "frozenReason">;

/**
 * Lets a card pay again where nobody else may have it. Under suspicion a dialog of its own asks and unfreezes it. Who
 * gets another card in its place is asked here.
 */
export function useBeforeUnfreezing() {
  const isAsSeen = useCardAsSeen();
  const { showConfirmationDialog } = useShowAlerts();
  return async (card: FrozenCard, unfreeze: () => void) => {
    if (frozenReasonFlags(card.frozenReason).isFrozenDueToSuspiciousActivity) {
      return openScreen("unfreezeFraudCardDialog", { card });
    }
    const now = await isAsSeen(card);
    if (!now) return;
    if (now.type !== CardType.PHYSICAL || !hasNextCard(now.user, card.id)) return unfreeze();
    showConfirmationDialog({ ...isItLost, onConfirm: unfreeze });
  };
}
