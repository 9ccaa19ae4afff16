/*
 * Declares the data that the face of a card reads, and what it needs to know of its viewer.
 * CARD_FRAGMENT spreads the allocation fragment twice, for the card's own allocation and the
 * holder's active one, so allocationOf can return either with the same fields. Each fragment that
 * is spread must also be interpolated at the end of its template, or the document would lack its
 * definition.
 */
import {
  CARD_LOGO_FRAGMENT,
  CARD_ORDERS_FRAGMENT,
  CARD_STATUS_TAG_FRAGMENT,
  REPLACED_CARD_FRAGMENT,
} from "~/app/core/cards";
import { gql } from "~/app/core/graphql";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT } from "~/app/core/permissions";

/**
 * Several components rely on these fields: CardBottom on periodInterval, CardTop on
 * budgetMccControl, SendRequestButtons on permittedActions. Check them before taking one out.
 */
export const CARD_ALLOCATION_FRAGMENT = gql<"CardAllocationFragment">`
  fragment CardAllocationFragment on UserAllocation {
    id
    availableFunds
    shareBudgetFunds
    isSingleCardBudget
    type
    recurringAmount
    limit
    budget {
      id
      name
      limitless
      periodInterval
      company {
        id
        defaultBudget {
          id
        }
      }
      budgetMccControl {
        id
        controlType
        mccGroups {
          id
          name
        }
      }
      permittedActions {
        sendFunds
        requestFunds
      }
    }
  }
`;

/** Whatever the face of a card shows. */
export const CARD_FRAGMENT = gql<"CardFragment">`
  fragment CardFragment on Card {
    id
    name
    type
    fundType
    ...CardStatusTagFragment
    ...CardLogoFragment
    ...ReplacedCardFragment
    cardSplits {
      id
    }
    userAllocation {
      id
      ...CardAllocationFragment
    }
    user {
      id
      displayName
      ...CardOrdersFragment
      activeUserAllocation {
        id
        ...CardAllocationFragment
      }
    }
  }
  ${CARD_ALLOCATION_FRAGMENT}
  ${CARD_LOGO_FRAGMENT}
  ${CARD_ORDERS_FRAGMENT}
  ${CARD_STATUS_TAG_FRAGMENT}
  ${REPLACED_CARD_FRAGMENT}
`;

/** Who looks at the card. */
export const CARD_CURRENT_USER_FRAGMENT = gql<"CardCurrentUserFragment">`
  fragment CardCurrentUserFragment on User {
    id
    ...UserHasRestrictedPermissionsFragment
    company {
      id
      defaultBudget {
        id
      }
    }
  }
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;
