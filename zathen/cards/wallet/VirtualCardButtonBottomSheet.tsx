/*
 * Loads one card by its id and turns what cardActions permits into the buttons of a bottom sheet.
 * Details and history open other screens; freezing, unfreezing and deletion go through
 * useChangeCard with the loaded card. Until the card is there, the sheet has no buttons and shows
 * what useRecord offers instead.
 */
import { compact } from "es-toolkit";
import { StyleSheet, View } from "react-native";
import { CARD_ACTIONS_FRAGMENT, cardActions, useChangeCard } from "~/app/core/cards";
import { gql, useRecord } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ButtonBottomSheet, StyledText, Text } from "~/lumbrel/src";

export const VIRTUAL_CARD_BUTTON_BOTTOM_SHEET_QUERY = gql<"VirtualCardButtonBottomSheetQuery">`
  query VirtualCardButtonBottomSheetQuery($cardId: ID!) {
    card: node(id: $cardId) {
      id
      ... on Card {
        name
        ...CardActionsFragment
        budget {
          id
          permittedActions {
            viewHistory
          }
        }
      }
    }
  }
  ${CARD_ACTIONS_FRAGMENT}
`;

/** What can be done with a card of the wallet, without opening it. */
export function VirtualCardButtonBottomSheet({ cardId }: { cardId: string }) {
  const { goBack } = useCoreNavigation();
  const { record: card, instead } = useRecord(VIRTUAL_CARD_BUTTON_BOTTOM_SHEET_QUERY, "Card", {
    variables: { cardId },
  });
  const { freeze, unfreeze, deleteCard } = useChangeCard();
  // Has a value just when there is a card. An entry guarded by it therefore has a card too, which
  // is what the card! assertions below rely on.
  const can = card && cardActions(card);
  // The fallback covers a card without a budget as well as one still loading, so the destructuring
  // can't fail on null.
  const { id: budgetId = "", permittedActions } = card?.budget ?? {};
  const canViewBudgetHistory = Boolean(permittedActions?.viewHistory);
  // The falsy entries are dropped by compact, so a refused action leaves no gap and the rest keep
  // their order.
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      actions={compact([
        card && { label: "See Card Details", onPress: () => openScreen("cardDetailsScreen", { cardId }) },
        can?.unfreeze && { label: "Unfreeze Card", onPress: () => unfreeze(card!) },
        can?.freeze && { label: "Freeze Card", onPress: () => freeze(card!) },
        can?.viewHistory && {
          label: "View Card History",
          onPress: () => openScreen("budgetHistory", { budgetId, canViewBudgetHistory, cardId }),
        },
        can?.delete && { label: "Delete Card", isDestructive: true, onPress: () => deleteCard(card!) },
      ])}
    >
      <View style={styles.content}>
        {!card ? (
          instead
        ) : (
          <>
            <Text.SubPageHeader accessibilityRole="header">Card Details</Text.SubPageHeader>
            <StyledText.BodySmall>{card.name}</StyledText.BodySmall>
          </>
        )}
      </View>
    </ButtonBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { alignItems: "center", marginHorizontal: 24, marginVertical: 16 } });
