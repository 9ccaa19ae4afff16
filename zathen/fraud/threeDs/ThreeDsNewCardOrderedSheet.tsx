/*
 * Confirms that a new card is on its way and offers to create a virtual one in the meantime. Both
 * actions dismiss the sheet through its ref. Creating a card then opens the creation flow with
 * `showNewCard` as its callback, which takes the customer to the finished card.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { openInTab, openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useShippingMethods } from "~/app/core/shipping";
import { ActionList, BottomSheet, Divider, type OverlayHandle, StyledText } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";

/**
 * Called by the creation flow with the new card. The order matters: the card's details open in the
 * cards tab first, and the button sheet for the same card then opens over them.
 */
function showNewCard({ id: cardId }: { id: string }) {
  openInTab("CardsTab", ["walletScreen"], ["cardDetailsScreen", { cardId }]);
  openScreen("virtualCardButtonBottomSheet", { cardId });
}

/** Tells when the new card will be there, and offers a virtual one until then. */
export function ThreeDsNewCardOrderedSheet() {
  const { goBack } = useCoreNavigation();
  const { fraudShippingMethod } = useShippingMethods();
  const sheet = useRef<OverlayHandle>(null);
  // Being async, it gives a promise even when the ref is null, so `createCard` can await it in
  // either case.
  const close = async () => sheet.current?.dismiss();
  async function createCard() {
    // Opened before the sheet is gone, the flow could be taken away by the `goBack` that belongs
    // to the sheet.
    await close();
    openScreen("cardCreateFlow", { screen: "cardCreateScreen", params: { onCardCreated: showNewCard } });
  }
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView>
        <View style={styles.content}>
          <View style={styles.picture}>
            <Picture name="bird_mail" width={130} height={130} />
          </View>
          <StyledText.TitleMediumEmphasis accessibilityRole="header">
            Your card is on its way
          </StyledText.TitleMediumEmphasis>
          <StyledText.BodyMedium>
            {`Your new card should arrive within ${fraudShippingMethod?.duration ?? ""}. In the meantime, you can create a virtual card to keep spending.`}
          </StyledText.BodyMedium>
        </View>
        <Divider />
        <ActionList
          actions={[
            { label: "Create virtual card", onPress: () => void createCard() },
            { label: "Dismiss", isNeutral: true, onPress: () => void close() },
          ]}
        />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 24 },
  picture: { alignItems: "center" },
});
