/*
 * Asks on a bottom sheet whether a virtual card should be replaced, and starts the replacement
 * when somebody agrees. The card is queried with the fragment that `useCardReplacement` works
 * from, and the hook hands back the function behind the button. Until the card is there, the
 * button is disabled and `instead` stands where the explanation goes.
 */
import { StyleSheet, View } from "react-native";
import { REPLACED_CARD_FRAGMENT, useCardReplacement } from "~/app/core/cards";
import { gql, useRecord } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import { ButtonBottomSheet, StyledText } from "~/lumbrel/src";

export const REPLACE_CARD_BUTTON_BOTTOM_SHEET_QUERY = gql<"ReplaceCardButtonBottomSheetQuery">`
  query ReplaceCardButtonBottomSheetQuery($cardId: ID!) {
    card: node(id: $cardId) {
      id
      ...ReplacedCardFragment
    }
  }
  ${REPLACED_CARD_FRAGMENT}
`;

/** Offers a copy of a virtual card that won't pay much longer. The old one goes when the copy is there. */
export function ReplaceCardButtonBottomSheet({ cardId }: { cardId: string }) {
  const { goBack } = useCoreNavigation();
  const { record: card, instead } = useRecord(REPLACE_CARD_BUTTON_BOTTOM_SHEET_QUERY, "Card", {
    variables: { cardId },
  });
  // Called at each render, even before the card has loaded, because hooks mustn't depend on a
  // condition. `replace` may be missing, which is why the button calls it with `?.`.
  const { replace } = useCardReplacement(card);
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      actions={[{ label: "Replace this card", disabled: !card, onPress: () => replace?.() }]}
      cancelText="I don’t want to replace this card"
    >
      <View style={styles.content}>
        {!card ? (
          instead
        ) : (
          <>
            <StyledText.TitleMediumEmphasis accessibilityRole="header">
              Replacing your card
            </StyledText.TitleMediumEmphasis>
            <StyledText.BodyMedium>
              Don't worry, we'll keep all transaction history. Just be sure to update your vendors with your new card
              details.
            </StyledText.BodyMedium>
          </>
        )}
      </View>
    </ButtonBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 24, marginTop: 8 } });
