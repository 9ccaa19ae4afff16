/*
 * Builds the list of what can be done with one card and opens it in a bottom sheet. cardActions
 * decides from the card's data which entries there are, and the component adds the callbacks,
 * either a change through useChangeCard or another screen. Whether the current user holds the card
 * decides how a replacement is ordered.
 */
import { StyleSheet } from "react-native";
import { CardReorderType } from "~/app/core/appEnums";
import { CARD_ACTIONS_FRAGMENT, cardActions, useChangeCard } from "~/app/core/cards";
import { gql } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useRestrictedPermissions } from "~/app/core/permissions";
import { ActivationStatus } from "~/app/core/schemaEnums";
import type { CardMenuFragment, UserHasRestrictedPermissionsFragment } from "~/generated/api";
import { NavigationButton, StyledText } from "~/lumbrel/src";

export const CARD_MENU_FRAGMENT = gql<"CardMenuFragment">`
  fragment CardMenuFragment on Card {
    id
    name
    activationStatus
    ...CardActionsFragment
    budget {
      id
      permittedActions {
        viewHistory
      }
    }
    user {
      id
    }
  }
  ${CARD_ACTIONS_FRAGMENT}
`;

type CardMenuProps = {
  card: CardMenuFragment;
  currentUser: UserHasRestrictedPermissionsFragment;
  /** A newer card of the same holder, which waits for its activation. */
  inactiveCard?: { id: string };
  /**
   * Gets the id of the newer card, not of the one whose menu is open. Without this callback or
   * without inactiveCard the entry is left out.
   */
  onActivateNew?(cardId: string): void;
  /** Whether the card is in its place: while others are swiped past, the menu could be meant for any of them. */
  isReady?(): boolean;
  /** Runs when the card was given to somebody else. */
  onChangeCardHolder?(): void;
};

/** The button for everything that can be done with a card. */
export function CardMenu({
  card,
  currentUser,
  inactiveCard,
  onActivateNew,
  isReady,
  onChangeCardHolder,
}: CardMenuProps) {
  const { goBack } = useCoreNavigation();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const { freeze, unfreeze, deleteCard } = useChangeCard();
  const { id: cardId } = card;
  const can = cardActions(card);
  // A card without a user counts as somebody else's.
  const isOwn = card.user?.id === currentUser.id;
  // Wraps an action so that the check for restricted permissions runs when the entry is pressed,
  // not while the menu is rendered.
  const guarded = (action: () => void) => () => unlessRestricted(currentUser, action);

  // An entry that doesn't apply leaves a falsy value, which the filter at the end removes. What
  // remains keeps the order written here.
  const actions = [
    can.activateNew &&
      inactiveCard &&
      onActivateNew && {
        label: "Activate new card",
        onPress: guarded(() => onActivateNew(inactiveCard.id)),
      },
    can.freeze && { label: "Freeze card", onPress: guarded(() => freeze(card)) },
    can.unfreeze && { label: "Unfreeze card", onPress: guarded(() => unfreeze(card)) },
    can.edit && {
      label: "Edit card",
      onPress: guarded(() =>
        openScreen("cardEditFlow", { screen: "cardEditScreen", params: { cardId, onChangeCardHolder } }),
      ),
    },
    can.viewHistory && {
      label: "View card history",
      // The budget's own permission goes along separately from the one that shows this entry, and
      // counts as false if the card has no budget.
      onPress: () =>
        openScreen("budgetHistory", {
          budgetId: card.budget?.id ?? "",
          canViewBudgetHistory: card.budget?.permittedActions?.viewHistory ?? false,
          cardId,
        }),
    },
    can.delete && { label: "Delete card", isDestructive: true, onPress: guarded(() => deleteCard(card, goBack)) },
    can.replace && {
      label: "Replace physical card",
      // For their own card the holder orders as PERSONAL and nobody is preselected. For another's
      // card the order is of type MANAGER, with its holder preselected.
      onPress: () =>
        openScreen("cardOrderScreen", {
          preselectedPersonId: isOwn ? undefined : card.user?.id,
          type: isOwn ? CardReorderType.PERSONAL : CardReorderType.MANAGER,
        }),
    },
  ].filter((action) => !!action);

  // A card without a name gets a sheet without a heading.
  const name = card.name && (
    <StyledText.BodyMediumEmphasis accessibilityRole="header" style={styles.name}>
      {card.name}
    </StyledText.BodyMediumEmphasis>
  );
  return (
    <NavigationButton.More
      disabled={card.activationStatus !== ActivationStatus.ACTIVATED}
      onPress={() => {
        // Asked at the press, since swiping doesn't have to render the menu again. Only false
        // holds the sheet back: without isReady the result is undefined, and the menu opens.
        if (isReady?.() !== false) openScreen("ButtonBottomSheet", { actions, children: name });
      }}
    />
  );
}

const styles = StyleSheet.create({ name: { textAlign: "center", marginHorizontal: 24, marginVertical: 16 } });
