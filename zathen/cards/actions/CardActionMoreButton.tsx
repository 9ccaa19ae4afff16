/*
 * Loads a card and the current user by the card's id and gives both to CardMenu, which does the
 * rest.
 */
import { gql, useRecord } from "~/app/core/graphql";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT } from "~/app/core/permissions";
import { CARD_MENU_FRAGMENT, CardMenu } from "./CardMenu";

export const CARD_ACTION_MORE_BUTTON_QUERY = gql<"CardActionMoreButtonQuery">`
  query CardActionMoreButtonQuery($cardId: ID!) {
    currentUser {
      id
      ...UserHasRestrictedPermissionsFragment
    }
    card: node(id: $cardId) {
      id
      ...CardMenuFragment
    }
  }
  ${CARD_MENU_FRAGMENT}
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;

/** A card's menu for screens that know its id alone. */
export function CardActionMoreButton({ cardId }: { cardId: string }) {
  // The place stays empty until both are there, also when loading fails. No newer card is passed
  // on, so this menu doesn't offer to activate one.
  const { record: card, data } = useRecord(CARD_ACTION_MORE_BUTTON_QUERY, "Card", { variables: { cardId } });
  return card && data?.currentUser ? <CardMenu card={card} currentUser={data.currentUser} /> : null;
}
