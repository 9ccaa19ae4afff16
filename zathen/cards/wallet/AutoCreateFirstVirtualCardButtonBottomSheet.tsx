/*
 * Presents a newly made virtual card on a bottom sheet and leads to its details. Only the card's
 * id comes in as a parameter; the rest is queried with the fragment of `CardCell`, so that the
 * same cell as in the wallet can draw it. Until the card is there, its place is taken by
 * `instead`, while the text and the buttons already show.
 */
import { StyleSheet, View } from "react-native";
import { gql, useRecord } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ButtonBottomSheet, Divider, StyledText, useTheme } from "~/lumbrel/src";
import { CARD_CELL_FRAGMENT, CardCell } from "./CardCell";

export const AUTO_CREATE_FIRST_VIRTUAL_CARD_QUERY = gql<"AutoCreateFirstVirtualCardButtonBottomSheetQuery">`
  query AutoCreateFirstVirtualCardButtonBottomSheetQuery($cardId: ID!) {
    card: node(id: $cardId) {
      id
      ...CardCellFragment
    }
  }
  ${CARD_CELL_FRAGMENT}
`;

/** Shows somebody the first virtual card, which the app has made for them. */
export function AutoCreateFirstVirtualCardButtonBottomSheet({ cardId }: { cardId: string }) {
  const { colors, mode } = useTheme();
  const { goBack } = useCoreNavigation();
  const { record: card, instead } = useRecord(AUTO_CREATE_FIRST_VIRTUAL_CARD_QUERY, "Card", { variables: { cardId } });
  // Needs only `cardId`, so it works before the query has answered.
  const view = () => openScreen("cardDetailsScreen", { cardId });
  // For a press on the card itself, which isn't among the sheet's actions. The sheet is therefore
  // closed here, and before the details open, so that they don't come to lie on top of it.
  const viewFromCard = () => {
    goBack();
    view();
  };
  // The cell brings a background of its own, so the area behind it takes a different colour for
  // each mode.
  const ground = mode === "dark" ? colors.alternateBackground : colors.vorlTileInteractiveColorBackgroundDefault;
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      actions={[{ label: "View card", onPress: view }]}
      cancelText="Dismiss"
    >
      <View style={[styles.top, { backgroundColor: ground }]}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header" style={styles.text}>
          We’ve created your first virtual card
        </StyledText.TitleMediumEmphasis>
        {card ? <CardCell card={card} onPress={viewFromCard} /> : instead}
      </View>
      <Divider />
      <StyledText.BodyMedium style={[styles.text, styles.below]}>
        Start spending now with this virtual card. Use it for online purchases.{"\n\n"}You can always create more
        virtual cards whenever you'd like.
      </StyledText.BodyMedium>
    </ButtonBottomSheet>
  );
}

const styles = StyleSheet.create({
  top: { gap: 28, paddingTop: 32, overflow: "hidden" },
  text: { paddingHorizontal: 24 },
  below: { paddingTop: 24, paddingBottom: 40 },
});
