import { CardReorderType } from "~/app/core/appEnums";
import { CARD_ACTIONS_FRAGMENT } from "~/app/core/fragments";
import { gql, useQuery } from "~/app/core/graphql";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT, useChangeCard, useRestrictedPermissions } from "~/app/core/hooks";
import { openScreen, useCoreNavigation, wayTo } from "~/app/core/navigation";
import { ActivationStatus } from "~/app/core/schemaEnums";
import { cardActions } from "~/app/core/services";
import { NavigationButton } from "~/lumbrel/src";

export const CARD_ACTION_MORE_BUTTON_QUERY = gql<"CardActionMoreButtonQuery">`
  query CardActionMoreButtonQuery($cardId: ID!) {
    currentUser {
      id
      ...UserHasRestrictedPermissionsFragment
    }
    card: node(id: $cardId) {
      id
      ... on Card {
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
    }
  }
  ${CARD_ACTIONS_FRAGMENT}
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;

type CardActionMoreButtonProps = {
  cardId: string;
  /** A newer card of the same holder, which waits for its activation. */
  inactiveCard?: { id: string };
  /** Runs when the card was given to somebody else. */
  onChangeCardHolder?(): void;
};

/** The menu of what can be done with a card. */
export function CardActionMoreButton({ cardId, inactiveCard, onChangeCardHolder }: CardActionMoreButtonProps) {
  const { data } = useQuery(CARD_ACTION_MORE_BUTTON_QUERY, { variables: { cardId }, skip: !cardId });
  const { goBack } = useCoreNavigation();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const { freeze, unfreeze, deleteCard } = useChangeCard();
  const { card, currentUser } = data ?? {};
  if (!card || !("permittedActions" in card)) return null;

  const can = cardActions(card);
  const isOwn = card.user?.id === currentUser?.id;
  const editCard = wayTo("cardEditFlow");
  const openHistory = wayTo("budgetHistory");
  const orderCard = wayTo("cardOrderScreen");
  const guarded = (action: () => void) => () => unlessRestricted(currentUser, action);

  const actions = [
    can.activateNew &&
      inactiveCard && {
        label: "Activate new card",
        onPress: guarded(() => openScreen("cardActivateScreen", { cardId: inactiveCard.id })),
      },
    can.freeze && { label: "Freeze card", onPress: guarded(() => freeze(card)) },
    can.unfreeze && { label: "Unfreeze card", onPress: guarded(() => unfreeze(card)) },
    can.edit &&
      editCard && {
        label: "Edit card",
        onPress: guarded(() => editCard({ screen: "cardEditScreen", params: { cardId, onChangeCardHolder } })),
      },
    can.viewHistory &&
      openHistory && {
        label: "View card history",
        onPress: () =>
          openHistory({
            budgetId: card.budget?.id ?? "",
            canViewBudgetHistory: card.budget?.permittedActions?.viewHistory ?? false,
            cardId,
          }),
      },
    can.delete && { label: "Delete card", isDestructive: true, onPress: guarded(() => deleteCard(card, goBack)) },
    can.replace &&
      orderCard && {
        label: "Replace physical card",
        onPress: () =>
          orderCard({
            preselectedPersonId: isOwn ? undefined : card.user?.id,
            type: isOwn ? CardReorderType.PERSONAL : CardReorderType.MANAGER,
          }),
      },
  ].filter((action) => !!action);

  return (
    <NavigationButton.More
      disabled={card.activationStatus !== ActivationStatus.ACTIVATED}
      onPress={() => openScreen("ButtonBottomSheet", { actions })}
    />
  );
}
