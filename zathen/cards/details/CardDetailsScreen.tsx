/*
 * Works out which card is meant, loads its record, and hands it down to the menu, the face, the
 * payment details and the list of purchases. The query is skipped until an id is known from an
 * activation, the prop or the fraud alert. An activation begun in the menu or the banner reports
 * back through `showNewCard`, which turns the whole screen to the new card. The fragment gathers
 * what the children declare, so a field added to a child's fragment is fetched here without a
 * change.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { NewCardBanner, useFraudAlertInfo } from "~/app/core/cards";
import { gql, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { usePermittedActions, useRestrictedPermissions } from "~/app/core/permissions";
import { CardFundType } from "~/app/core/schemaEnums";
import { CARD_MENU_FRAGMENT, CardMenu } from "../actions/CardMenu";
import { Card } from "../face/Card";
import { isPhysical } from "../face/cardState";
import { CARD_CURRENT_USER_FRAGMENT, CARD_FRAGMENT } from "../face/fragments";
import { CARD_INFO_FRAGMENT, CardInfo } from "./CardInfo";
import { CardScreen } from "./CardScreen";
import { CardTransactions } from "./CardTransactions";
import { NEW_CARD_FRAGMENT, newCardOf } from "./newCard";
import { type FraudReviewAnswer, useOfferAfterFraud } from "./useOfferAfterFraud";

export const CARD_DETAILS_SCREEN_FRAGMENT = gql<"CardDetailsScreenFragment">`
  fragment CardDetailsScreenFragment on Card {
    id
    ...CardFragment
    ...CardInfoFragment
    ...CardMenuFragment
    user {
      id
      ...NewCardFragment
    }
  }
  ${CARD_FRAGMENT}
  ${CARD_INFO_FRAGMENT}
  ${CARD_MENU_FRAGMENT}
  ${NEW_CARD_FRAGMENT}
`;

/**
 * `MultiCardDetailsScreen` sends this query too, to refresh one card of its list. Both rely on the
 * same card fragment, so a row and a refreshed card have the same fields.
 */
export const CARD_DETAILS_SCREEN_QUERY = gql<"CardDetailsScreenQuery">`
  query CardDetailsScreenQuery($cardId: ID!) {
    currentUser {
      id
      ...CardCurrentUserFragment
    }
    card: node(id: $cardId) {
      id
      ...CardDetailsScreenFragment
    }
  }
  ${CARD_CURRENT_USER_FRAGMENT}
  ${CARD_DETAILS_SCREEN_FRAGMENT}
`;

type CardDetailsScreenProps = FraudReviewAnswer & {
  cardId?: string;
  /** Names the card when nothing else does. */
  alertId?: string;
  hideMoreMenu?: boolean;
  isModal?: boolean;
  /** Somebody has pulled the screen down. */
  triggeredRefresh?(): void;
  /** Runs when the card was given to somebody else. */
  onChangeCardHolder?(): void;
};

/**
 * Serves as the padding at the sides of the face and is told to `Card` as `meltsInto`, so the two
 * can't drift apart.
 */
const cardMargin = 40;

/** One card: its face, what one needs to pay with it, and what was bought with it. */
export function CardDetailsScreen({ cardId, alertId = "", hideMoreMenu, isModal, ...props }: CardDetailsScreenProps) {
  const alert = useFraudAlertInfo(alertId);
  const [newCardId, showNewCard] = useState<string>();
  // The order matters: once card B has been activated from card A's screen, B wins although the
  // `cardId` prop still names A. With `||` an empty id falls through to the next source as well.
  const shownId = newCardId || cardId || alert.cardId;
  useOfferAfterFraud(shownId, alert, props);

  const {
    record: card,
    instead,
    data,
    reload,
  } = useRecord(CARD_DETAILS_SCREEN_QUERY, "Card", { variables: { cardId: shownId }, skip: !shownId });
  const { permittedActions } = usePermittedActions();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();

  const { currentUser } = data ?? {};
  // Every hook has to stand above this return, since React needs the same ones on each render.
  // With an id the record's own substitute is shown, without one the alert's.
  if (!card || !currentUser) return <CardScreen isModal={isModal}>{shownId ? instead : alert.instead}</CardScreen>;

  /** The old card is of no use after that. */
  const activateNewCard = (id: string) => openScreen("cardActivateScreen", { cardId: id, onSuccess: showNewCard });
  const isOwn = card.user?.id === currentUser.id;
  const newCard = isPhysical(card) && card.user ? newCardOf(card.user) : undefined;
  // A card in the mail may be opened itself, and must not be announced as its own replacement. If
  // 9 is the new card, the screen of 7 offers 9, but the screen of 9 offers nothing.
  const inactiveCard = newCard?.id === card.id ? undefined : newCard;
  // The first two conditions can each take the menu away; of the last three, one is enough.
  const hasMenu =
    !hideMoreMenu &&
    !card.deleted &&
    (card.permittedActions?.toggleFrozen || isOwn || card.fundType === CardFundType.BUDGET);
  return (
    <CardScreen
      title={isPhysical(card) ? "Physical card" : "Virtual card"}
      isModal={isModal}
      menu={
        hasMenu && (
          <CardMenu
            card={card}
            currentUser={currentUser}
            inactiveCard={inactiveCard}
            onActivateNew={activateNewCard}
            onChangeCardHolder={props.onChangeCardHolder}
          />
        )
      }
    >
      <CardTransactions
        cardId={card.id}
        triggeredRefresh={() => {
          // `CardTransactions` refreshes only its own list, so the card's record is asked for
          // again here, and the caller is told after that.
          void reload();
          props.triggeredRefresh?.();
        }}
        headerComponent={
          <View testID="card detail scroll">
            {inactiveCard && isOwn && card.user && (
              <View style={styles.banner}>
                <NewCardBanner
                  user={card.user}
                  activateCard={() => unlessRestricted(currentUser, () => activateNewCard(inactiveCard.id))}
                />
              </View>
            )}
            {permittedActions?.cardManageVirtual && (
              <View style={styles.card}>
                <Card card={card} currentUser={currentUser} inactiveCard={inactiveCard} meltsInto={cardMargin} />
              </View>
            )}
            {!card.deleted && <CardInfo card={card} currentUserId={currentUser.id} />}
          </View>
        }
      />
    </CardScreen>
  );
}

const styles = StyleSheet.create({
  banner: { padding: 16, paddingBottom: 0 },
  card: { paddingHorizontal: cardMargin, paddingTop: 24, paddingBottom: 8 },
});
