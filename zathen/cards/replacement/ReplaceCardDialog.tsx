/*
 * Shows a dialog that offers a replacement for a canceled card, worded for a physical or a virtual
 * one. It picks the title, picture and text, while useReplacementOffer supplies the data and
 * actions and ReplacementDialog the frame, the waiting state and the news of a card already
 * ordered.
 */
import { Image, StyleSheet } from "react-native";
import { StyledText, useThemeImages } from "~/lumbrel/src";
import { ReplacementDialog, useReplacementDialog } from "./ReplacementDialog";
import { useReplacementOffer } from "./useReplacementOffer";

const labels = { send: "Send card to this address", changeAddress: "Update my address", copy: "Replace card" };

type ReplaceCardDialogProps = {
  cardId: string;
  /** The card was canceled for them, after they had refused a payment. */
  isCompromised?: boolean;
};

/** Offers another card to whoever has lost one. */
export function ReplaceCardDialog({ cardId, isCompromised }: ReplaceCardDialogProps) {
  const { dialog, close } = useReplacementDialog();
  // Neither changeAddress nor deletesUnwanted is given. So the address button opens the card order
  // screen, and Dismiss leaves the old card in place unless a next one is already ordered.
  const offer = useReplacementOffer(cardId, { labels, close });
  const { isPhysical } = offer;
  const images = useThemeImages().card;
  // May be undefined if the theme has no such picture; the dialog then appears without one.
  const image = isPhysical ? images?.replacePhysicalCardDialog : images?.replaceVirtualCardDialog;
  // The flag isCompromised changes the wording and nothing else. The explicit space before the
  // budget name is needed because JSX drops whitespace that contains a line break; without it the
  // name would stick to "spending".
  return (
    <ReplacementDialog
      dialog={dialog}
      offer={offer}
      title={isPhysical ? "Let's replace your card" : "Replace this card?"}
      image={image && <Image source={image} resizeMode="contain" style={styles.image} />}
    >
      <StyledText.BodyMedium style={styles.centred}>
        {isPhysical ? (
          `${isCompromised ? "To protect your account, we" : "We"} have canceled your card and will be sending a replacement to:`
        ) : (
          <>
            {isCompromised
              ? `To protect your account, we have canceled your ${offer.virtualCard}. Do you want to replace it to continue spending`
              : "Do you want to replace your virtual card to continue spending"}
            {offer.budgetName && (
              <>
                {" "}
                <StyledText.BodyMediumEmphasis>{offer.budgetName}</StyledText.BodyMediumEmphasis> budget funds
              </>
            )}
            ?
          </>
        )}
      </StyledText.BodyMedium>
      {isPhysical && (
        <StyledText.BodyMediumEmphasis style={styles.centred}>{offer.addressText}</StyledText.BodyMediumEmphasis>
      )}
    </ReplacementDialog>
  );
}

const styles = StyleSheet.create({ image: { width: 125, height: 125 }, centred: { textAlign: "center" } });
