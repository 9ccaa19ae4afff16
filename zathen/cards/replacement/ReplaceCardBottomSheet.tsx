/*
 * Shows a bottom sheet that offers a replacement for a canceled card. The hook useReplacementOffer
 * supplies the card, the texts and the actions; the sheet lays them out and lends the hook a way
 * to close it. It shows a spinner, or what the hook gives instead, while the card loads or an
 * order runs. If a new card is already ordered, the hook's news takes the place of the usual
 * title, and for a physical card also of the text and address.
 */
import { useRef } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  ActionList,
  BottomSheet,
  Divider,
  LoadingIndicator,
  type OverlayHandle,
  StyledText,
  useThemeImages,
} from "~/lumbrel/src";
import { useReplacementOffer } from "./useReplacementOffer";

const labels = { send: "Send card", changeAddress: "Update address", copy: "Replace" };

type ReplaceCardBottomSheetProps = {
  cardId: string;
  /** The purchase that somebody has reported, if the card was stopped for its sake. */
  transactionId?: string;
};

/** Offers another card to whoever has lost one to fraud, and takes the old one out of their list. */
export function ReplaceCardBottomSheet({ cardId, transactionId }: ReplaceCardBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // Being async, it gives the hook a promise to await even when no sheet is mounted. The hook
  // awaits it before it opens another screen or discards the card.
  const close = async () => sheet.current?.dismiss();
  // With deletesUnwanted, pressing Dismiss on a virtual card deletes it even if no replacement
  // exists. Without a changeAddress option, the address button leads to the card order screen,
  // where a new card is ordered to another address.
  const offer = useReplacementOffer(cardId, { transactionId, labels, close, deletesUnwanted: true });
  const { isPhysical, virtualCard, budgetName, news } = offer;
  const image = useThemeImages().card?.replaceCardBottomSheet;

  // Ordering counts as waiting too, which takes the buttons off the sheet so that an order can't
  // be sent twice by a second press. Both branches pass the same ref, so close works in either
  // state.
  if (offer.isLoading || offer.isOrdering) {
    return (
      <BottomSheet ref={sheet} navigationDismiss={goBack}>
        <View style={styles.waiting}>{offer.instead ?? <LoadingIndicator size="large" />}</View>
      </BottomSheet>
    );
  }
  // The address is left out when there is news, because nothing more will be sent. A budget name
  // is optional: with "Travel" the question ends in "continue spending Travel budget funds?",
  // without one in "continue spending?".
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <View style={styles.content}>
          {image && <Image source={image} resizeMode="contain" style={styles.image} />}
          <StyledText.TitleMediumEmphasis accessibilityRole="header">
            {news?.title ?? (isPhysical ? "Let's replace your card" : "Replace virtual card?")}
          </StyledText.TitleMediumEmphasis>
          <StyledText.BodyMedium>
            {isPhysical
              ? (news?.text ??
                "To protect your account, we have canceled your card and will be sending a replacement to:")
              : `To protect your account, we have canceled your ${virtualCard}. Do you want to replace it to continue spending${budgetName ? ` ${budgetName} budget funds` : ""}?`}
          </StyledText.BodyMedium>
          {isPhysical && !news && <StyledText.BodyMediumEmphasis>{offer.addressText}</StyledText.BodyMediumEmphasis>}
        </View>
        <Divider />
        <SafeAreaView edges={["bottom"]}>
          <ActionList actions={offer.actions} />
        </SafeAreaView>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  waiting: { minHeight: 320 },
  content: { gap: 16, paddingHorizontal: 24, paddingBottom: 24 },
  image: { width: 160, height: 160, alignSelf: "center" },
});
