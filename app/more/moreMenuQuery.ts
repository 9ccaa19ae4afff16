/*
 * Asks in one request for what the whole menu needs, and names the types under which its user is
 * passed around. The alerts are counted twice, for the user and for authenticatedUser, because
 * ProfileRow shows the difference. One physical card is enough, since otherRows asks only whether
 * there is one and whether it may be replaced. Every fragment spread in the query also has to be
 * appended at its end, or the document is invalid.
 */
import type { MoreMenuQuery } from "~/generated/api";
import { gql } from "../core/graphql/gql";
import { COMPANY_AVATAR_FRAGMENT, USER_AVATAR_FRAGMENT } from "../core/people/avatars";
import { HELP_MORE_MENU_ITEM_FRAGMENT } from "../core/people/guideState";
import { COMPANY_PERMITTED_ACTIONS_FRAGMENT } from "../core/permissions/companyPermittedActions";
import { TAB_OPTIONS_FRAGMENT } from "../tabs/tabOptions";

/** Along with what decides which places somebody has: the menu lists them. */
export const MORE_MENU_QUERY = gql<"MoreMenuQuery">`
  query MoreMenuQuery {
    currentUser {
      id
      ...UserAvatarFragment
      ...HelpMoreMenuItemFragment
      ...TabOptionsFragment
      unhandledAlertsCount
      authenticatedUser {
        id
        unhandledAlertsCount
      }
      permittedActions {
        cardOrderCanOrderOwnFirstPhysicalCard
      }
      physicalCards: allCards(first: 1, types: [PHYSICAL]) {
        edges {
          node {
            id
            permittedActions {
              requestPhysical
            }
          }
        }
      }
      company {
        id
        ...CompanyAvatarFragment
        ...CompanyPermittedActionsFragment
        mfaRequired
        defaultBudget {
          id
          myUserAllocations(active: true, first: 1) {
            edges {
              node {
                id
              }
            }
          }
          permittedActions {
            updateAllocations
          }
        }
        permittedActions {
          cardBulkRequestPhysical
          viewBudgets
          viewCorvenaTravelNav
          viewLeaveMobileAppReviewNav
          viewReferNav
        }
      }
    }
  }
  ${USER_AVATAR_FRAGMENT}
  ${HELP_MORE_MENU_ITEM_FRAGMENT}
  ${COMPANY_AVATAR_FRAGMENT}
  ${COMPANY_PERMITTED_ACTIONS_FRAGMENT}
  ${TAB_OPTIONS_FRAGMENT}
`;

/**
 * Null is taken out here, so ProfileRow can read the fields without a check. Whoever holds a
 * MenuUser has to make that check first.
 */
export type MoreMenuUser = NonNullable<MoreMenuQuery["currentUser"]>;

/** Nobody while it isn't known who that is, or when it can't be found out: the rows that need no data are there still. */
export type MenuUser = MoreMenuUser | null | undefined;
