/*
 * Declares what the dispute screens need to know of a person and of a purchase, as two GraphQL
 * fragments and the type that joins their results.
 */
import type { DisputedTransactionFragment, DisputingUserFragment } from "~/generated/api";
import { NEXT_CARD_FRAGMENT } from "../cards/cardOrders";
import { gql } from "../graphql/gql";

/**
 * The type argument is plain text to GraphQL's eyes unseen, so a renamed fragment needs its new
 * name there too.
 */
export const DISPUTING_USER_FRAGMENT = gql<"DisputingUserFragment">`
  fragment DisputingUserFragment on User {
    id
    email
    firstName
    lastName
    frozen
    company {
      id
    }
    permittedActions {
      cardCreate
    }
  }
`;

/**
 * The card's user spreads `NextCardFragment`, and a document must define each fragment that it
 * spreads, so its definition is appended at the end. Without it the query would be invalid.
 */
export const DISPUTED_TRANSACTION_FRAGMENT = gql<"DisputedTransactionFragment">`
  fragment DisputedTransactionFragment on Transaction {
    id
    amount
    approvalCode
    cleanedMerchantName
    clearingReferenceNumber
    insertedAt
    merchantName
    partnerCompanyId
    threeDsStatus
    card {
      id
      cardType
      deleted
      frozen
      frozenReason
      fundType
      lastFour
      materialType
      name
      budget {
        id
        permittedActions {
          createCards
        }
      }
      permittedActions {
        delete
        requestPhysical
      }
      user {
        id
        displayName
        email
        ...NextCardFragment
      }
    }
    chargeback {
      chargebackState
    }
    company {
      id
      name
    }
    companyProgram {
      id
      networkName
    }
    disputeInfo {
      isDisputed
      cardholderToken
      companyToken
      transactionToken
    }
  }
  ${NEXT_CARD_FRAGMENT}
`;

/** Who disputes a purchase, and what is known of it. The screens of a dispute hand it to one another. */
export type DisputeData = { currentUser: DisputingUserFragment; transaction: DisputedTransactionFragment };
