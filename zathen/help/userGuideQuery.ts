/*
 * Asks for the signed-in user's id and the fields that HelpMoreMenuItemFragment selects.
 */
import { gql } from "~/app/core/graphql";
import { HELP_MORE_MENU_ITEM_FRAGMENT } from "~/app/core/people";

export const USER_GUIDE_QUERY = gql<"UserGuideQuery">`
  query UserGuideQuery {
    currentUser {
      id
      ...HelpMoreMenuItemFragment
    }
  }
  ${HELP_MORE_MENU_ITEM_FRAGMENT}
`;
