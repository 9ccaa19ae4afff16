/*
 * Asks whether to cancel a card frozen under suspicion or to let it pay again. Both answers go
 * through the same freeze mutation: canceling freezes the card once more with the fraud reason and
 * leads on to a replacement, while unfreezing first checks that the card is still as shown. On
 * success, support is told, the dialog closes and a toast confirms the result. On failure the
 * dialog stays open, so the choice can be made again.
 */
import { useRef } from "react";
import { Image, StyleSheet, View } from "react-native";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { tellSupport, useCardAsSeen, useFreezeUnfreezeCard } from "~/app/core/cards";
import { inTime, openScreen, useCoreNavigation } from "~/app/core/navigation";
import { FreezeCardReasonEnum } from "~/app/core/schemaEnums";
import type { CardActionsFragment } from "~/generated/api";
import { ActionList, Divider, InterruptDialog, useTheme, useThemeImages } from "~/lumbrel/src";
import type { InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";

type SuspectedCard = Pick<CardActionsFragment, "id" | "type" | "frozen" | "frozenReason">;

/** Asks whether a card that was stopped under suspicion is in the right hands before it pays again. */
export function UnfreezeFraudCardDialog({ card }: { card: SuspectedCard }) {
  const { spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  const { showToast } = useShowAlerts();
  // One hook serves both answers, so while either request runs, both buttons are disabled. Dismiss
  // stays usable.
  const [freezeUnfreeze, { loading: disabled }] = useFreezeUnfreezeCard();
  const dialog = useRef<InterruptDialogHandle>(null);
  // The ref may be empty, in which case dismiss gives undefined; Promise.resolve turns either
  // result into a promise that can be awaited.
  const close = () => inTime(Promise.resolve(dialog.current?.dismiss()));
  const image = useThemeImages().card?.unfreezeCardDialog;
  const isAsSeen = useCardAsSeen();
  const { id: cardId } = card;

  // The card is frozen already. What this request changes is the reason, which makes the stop a
  // confirmed fraud.
  const cancelCard = () =>
    freezeUnfreeze(
      { cardId, shouldFreeze: true, reason: FreezeCardReasonEnum.CONFIRMED_FRAUD },
      {
        async onSuccess() {
          tellSupport(card, true);
          // Awaited before the replacement dialog opens, because dismissing this one goes back in
          // the navigation and should be over before a new screen is added.
          await close();
          showToast({ text: "Card canceled." });
          openScreen("replaceCardDialog", { cardId });
        },
        onFailure: () => showToast({ text: "Unable to cancel card.", type: ToastType.ERROR }),
      },
    );

  async function unfreezeCard() {
    // The card was handed in when the dialog opened and may have changed since. Unless the check
    // agrees, no request is sent; the check also receives a way to close the dialog.
    if (!(await isAsSeen(card, () => void close()))) return;
    freezeUnfreeze(
      { cardId, shouldFreeze: false },
      {
        async onSuccess() {
          tellSupport(card, false);
          await close();
          showToast({ text: "Card unfrozen." });
        },
        onFailure: () => showToast({ text: "Unable to unfreeze card.", type: ToastType.ERROR }),
      },
    );
  }

  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title="Suspicious activity detected"
      text="This card was frozen due to suspicious activity. Are you sure you want to unfreeze your card?"
      image={image && <Image source={image} resizeMode="contain" style={styles.image} />}
      actions={
        <View style={{ marginTop: spacing.spacing4x }}>
          <Divider />
          <ActionList
            actions={[
              { label: "Cancel card", isDestructive: true, disabled, onPress: cancelCard },
              { label: "Unfreeze card", disabled, onPress: unfreezeCard },
              { label: "Dismiss", isNeutral: true, onPress: () => void close() },
            ]}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ image: { width: 125, height: 125 } });
