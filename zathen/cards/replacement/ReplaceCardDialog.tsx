import { useRef } from "react";
import { Image, StyleSheet, View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  ActionList,
  Divider,
  InterruptDialog,
  LoadingIndicator,
  StyledText,
  useTheme,
  useThemeImages,
} from "~/lumbrel/src";
import type { InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { useReplacementOffer } from "./useReplacementOffer";

const labels = { send: "Send card to this address", changeAddress: "Update my address", copy: "Replace card" };

type ReplaceCardDialogProps = {
  cardId: string;
  /** The card was canceled for them, after they had refused a payment. */
  isCompromised?: boolean;
};

/** Offers another card to whoever has lost one. */
export function ReplaceCardDialog({ cardId, isCompromised }: ReplaceCardDialogProps) {
  const { spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  const dialog = useRef<InterruptDialogHandle>(null);
  const close = async () => dialog.current?.dismiss();
  const offer = useReplacementOffer(cardId, { labels, close });
  const { isPhysical } = offer;
  const isWaiting = offer.isLoading || offer.isOrdering;
  const images = useThemeImages().card;
  const image = isPhysical ? images?.replacePhysicalCardDialog : images?.replaceVirtualCardDialog;
  const title = isPhysical ? "Let's replace your card" : "Replace this card?";

  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title={isWaiting ? undefined : title}
      image={!isWaiting && image && <Image source={image} resizeMode="contain" style={styles.image} />}
      actions={
        <View style={{ marginTop: spacing.spacing4x }}>
          <Divider />
          <ActionList
            actions={isWaiting ? [{ label: "Dismiss", isNeutral: true, onPress: () => void close() }] : offer.actions}
          />
        </View>
      }
    >
      {isWaiting ? (
        <View style={styles.waiting}>{offer.instead ?? <LoadingIndicator size="large" />}</View>
      ) : (
        <View style={styles.text}>
          <StyledText.BodyMedium style={styles.centred}>
            {isPhysical ? (
              `${isCompromised ? "To protect your account, we" : "We"} have canceled your card and will be sending a replacement to:`
            ) : (
              <>
                {isCompromised
                  ? `To protect your account, we have canceled your ${offer.cardName} virtual card. Do you want to replace it to continue spending `
                  : "Do you want to replace your virtual card to continue spending "}
                <StyledText.BodyMediumEmphasis>{offer.budgetName}</StyledText.BodyMediumEmphasis> budget funds?
              </>
            )}
          </StyledText.BodyMedium>
          {isPhysical && (
            <StyledText.BodyMediumEmphasis style={styles.centred}>{offer.addressText}</StyledText.BodyMediumEmphasis>
          )}
        </View>
      )}
    </InterruptDialog>
  );
}

const styles = StyleSheet.create({
  image: { width: 125, height: 125 },
  waiting: { minHeight: 240 },
  text: { gap: 16, alignItems: "center", paddingTop: 16, paddingHorizontal: 24 },
  centred: { textAlign: "center" },
});
