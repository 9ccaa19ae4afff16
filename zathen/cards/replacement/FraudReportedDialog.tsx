/*
 * Freezes a card as confirmed fraud once it is loaded, and offers its holder another one. The card
 * comes from useReplacementOffer, useStopping sends the freeze, and ReplacementDialog keeps
 * waiting while either of them is busy. The offer's actions then order a new physical card or copy
 * a virtual one, and the texts differ accordingly. Updating the address leaves this dialog for a
 * form that opens it again when it closes.
 */
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { customText } from "~/app/configuration/registries";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { frozenReasonFlags, tellSupport, useFreezeUnfreezeCard } from "~/app/core/cards";
import { openScreen } from "~/app/core/navigation";
import { FreezeCardReasonEnum } from "~/app/core/schemaEnums";
import { useShippingMethods } from "~/app/core/shipping";
import { StyledText } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { ReplacementDialog, useReplacementDialog } from "./ReplacementDialog";
import { useReplacementOffer } from "./useReplacementOffer";

const labels = {
  send: "My address is correct, send new card.",
  changeAddress: "Update my address",
  copy: "Create new virtual card.",
};

/** A report alone lets the card go on paying. So it is stopped before anybody thinks about another one. */
function useStopping(card: ReturnType<typeof useReplacementOffer>["card"]): boolean {
  const { showToast } = useShowAlerts();
  const [freezeUnfreeze, { loading }] = useFreezeUnfreezeCard();
  // False while the card is still loading, and false for a card whose frozen reason already counts
  // as cancelled, which therefore isn't frozen again. A card that is frozen for a reason that
  // doesn't count so is still sent through, to get the fraud reason.
  const pays = !!card && !frozenReasonFlags(card.frozenReason).isCancelled;
  // Depends on pays alone, so a new card object with the same state, as after a refetch, doesn't
  // send a second freeze.
  useEffect(() => {
    if (!pays) return;
    freezeUnfreeze(
      { cardId: card.id, shouldFreeze: true, reason: FreezeCardReasonEnum.CONFIRMED_FRAUD },
      {
        // Support is told after the freeze has succeeded, so it doesn't hear of a stop that was
        // refused.
        onSuccess: () => tellSupport(card, true),
        onFailure: () => showToast({ text: "Unable to cancel card.", type: ToastType.ERROR }),
      },
    );
  }, [pays]);
  // The dialog treats this as part of its own loading, which holds back the offer while the freeze
  // is under way.
  return loading;
}

/** Gives whoever has reported a declined purchase as fraud another card. The old one goes once they have it. */
export function FraudReportedDialog({ cardId }: { cardId: string }) {
  const { dialog, close } = useReplacementDialog();
  const { fraudShippingMethod } = useShippingMethods();
  // The offer closes this dialog before it calls this, so the form doesn't open on top of it.
  // Without this function the offer would open the card order screen instead.
  const changeAddress = () =>
    openScreen("addressRequestFormModal", {
      title: "Update address",
      onClose: () => openScreen("fraudReportedDialog", { cardId }),
    });
  const offer = useReplacementOffer(cardId, { labels, close, changeAddress });
  const isStopping = useStopping(offer.card);
  const { isPhysical, lastFour, budgetName, addressText } = offer;
  // Empty while no shipping method is known, so that the sentence simply ends after "a new card to
  // you".
  const arrival = fraudShippingMethod ? ` and it will arrive in ${fraudShippingMethod.duration}` : "";
  return (
    <ReplacementDialog
      dialog={dialog}
      offer={{ ...offer, isLoading: offer.isLoading || isStopping }}
      title="Fraud Reported"
      image={<Picture name={isPhysical ? "bird_mail" : "traffic_cone"} width="100%" height={160} />}
    >
      <StyledText.BodyMedium style={styles.centred}>
        {isPhysical
          ? `Your card Physical card ****${lastFour} will be canceled.\n\nWe will ship a new card to you${arrival}.`
          : `Your card has been canceled.\n\nPlease create a new virtual card to continue spending${budgetName ? ` “${budgetName}” budget funds` : ""}.\n\nThanks for keeping ${customText.appName} secure!`}
      </StyledText.BodyMedium>
      {isPhysical && (
        <StyledText.BodyMediumEmphasis style={styles.centred}>
          {`Please verify your shipping address:\n\n${addressText}`}
        </StyledText.BodyMediumEmphasis>
      )}
    </ReplacementDialog>
  );
}

const styles = StyleSheet.create({ centred: { textAlign: "center" } });
