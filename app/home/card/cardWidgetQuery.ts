/*
 * Fetches in one request what the card widget and its parts read, and derives their types from the
 * result. Fields that the parts read but that aren't spelled out here, such as a card's
 * activationStatus, arrive through the fragments.
 */
import type { CardWidgetQuery } from "~/generated/api";
import { CARD_LOGO_FRAGMENT } from "../../core/cards/CardLogo";
import { CARD_STATUS_TAG_FRAGMENT } from "../../core/cards/CardStatusTag";
import { CARD_ORDERS_FRAGMENT } from "../../core/cards/cardOrders";
import { gql } from "../../core/graphql/gql";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT } from "../../core/permissions/restrictedPermissions";

/**
 * The aliases are required: GraphQL rejects allCards twice in one selection with different
 * arguments. One virtual card is enough, as only its existence is asked. Each fragment that is
 * spread has to be appended at the end, or the query is invalid.
 */
export const CARD_WIDGET_QUERY = gql<"CardWidgetQuery">`
  query CardWidgetQuery {
    currentUser {
      id
      ...UserHasRestrictedPermissionsFragment
      ...CardOrdersFragment
      budgetCount
      permittedActions {
        cardOrderCanOrderOwnFirstPhysicalCard
      }
      company {
        id
        defaultBudget {
          id
        }
      }
      activeUserAllocation {
        id
        availableFunds
        balance
        totalSpendForPeriod
        shareBudgetFunds
        budget {
          id
          name
          limitless
          activeBudgetPeriod {
            id
          }
          permittedActions {
            createLimitIncreaseRequest
            requestFunds
            update
          }
        }
      }
      virtualCards: allCards(first: 1, materialTypes: [VIRTUAL]) {
        edges {
          node {
            id
          }
        }
      }
      suspicions: actionableAlerts(types: [SUSPICIOUS_TRANSACTION], first: 10) {
        edges {
          node {
            id
            info
          }
        }
      }
      physicalCards: allCards(first: 10, types: [PHYSICAL]) {
        edges {
          node {
            id
            type
            ...CardLogoFragment
            ...CardStatusTagFragment
          }
        }
      }
    }
  }
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
  ${CARD_ORDERS_FRAGMENT}
  ${CARD_LOGO_FRAGMENT}
  ${CARD_STATUS_TAG_FRAGMENT}
`;

export type CardHolder = NonNullable<CardWidgetQuery["currentUser"]>;
/**
 * The edges may hold null nodes, which this type excludes; cardSituation drops them before it uses
 * the cards.
 */
export type PhysicalCard = NonNullable<NonNullable<CardHolder["physicalCards"]>["edges"][number]["node"]>;
