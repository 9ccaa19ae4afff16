/*
 * Holds the GraphQL documents that read mailing addresses and check an entered one. The two
 * mailing queries reach a user through different root fields but alias both to `user` and spread
 * the same fragment, so useAddress reads either answer in one way. A document appends the text of
 * the fragments it spreads, because a spread without its definition is invalid.
 */
import { gql } from "../graphql/gql";

export const ADDRESS_FRAGMENT = gql<"AddressFragment">`
  fragment AddressFragment on Address {
    id
    zipCode
    street2
    street1
    state
    country
    city
    googlePlaceId
    verified
  }
`;

/**
 * Brings ADDRESS_FRAGMENT along, so a query that includes this one needn't add it again. The
 * person's and the company's address therefore have the same fields, and getAddressOwner can
 * compare their ids.
 */
const MAILING_ADDRESSES_FRAGMENT = gql<"MailingAddressesFragment">`
  fragment MailingAddressesFragment on User {
    displayName
    useCompanyMailingAddress
    defaultOrMostRecentlyUpdatedAddress {
      id
      ...AddressFragment
    }
    company {
      id
      name
      mailingAddress {
        id
        ...AddressFragment
      }
    }
  }
  ${ADDRESS_FRAGMENT}
`;

/**
 * `node` can return other types; the fragment applies to a User alone, so another type's id would
 * yield nothing but `id`.
 */
export const USER_COMPANY_MAILING_ADDRESS_QUERY = gql<"UserCompanyMailingAddressQuery">`
  query UserCompanyMailingAddressQuery($userId: ID!) {
    user: node(id: $userId) {
      id
      ...MailingAddressesFragment
    }
  }
  ${MAILING_ADDRESSES_FRAGMENT}
`;

export const CURRENT_USER_COMPANY_MAILING_ADDRESS_QUERY = gql<"CurrentUserCompanyMailingAddressQuery">`
  query CurrentUserCompanyMailingAddressQuery {
    user: currentUser {
      id
      ...MailingAddressesFragment
    }
  }
  ${MAILING_ADDRESSES_FRAGMENT}
`;

/**
 * formatLobAddress rebuilds an address from these components: the first five make the street line,
 * the secondary and pmb parts the second line. A component removed here would silently drop out of
 * the suggestion.
 */
export const ADDRESS_DELIVERABILITY_QUERY = gql<"AddressDeliverabilityQuery">`
  query AddressDeliverabilityQuery(
    $street1: String
    $street2: String
    $city: String
    $state: String
    $zipCode: String
    $country: String
    $googlePlaceId: String
  ) {
    validateAddressablePayload(
      street1: $street1
      street2: $street2
      city: $city
      state: $state
      zipCode: $zipCode
      country: $country
      googlePlaceId: $googlePlaceId
    ) {
      deliverability
      components {
        primaryNumber
        streetPredirection
        streetName
        streetSuffix
        streetPostdirection
        secondaryDesignator
        secondaryNumber
        extraSecondaryDesignator
        extraSecondaryNumber
        pmbDesignator
        pmbNumber
        city
        state
        zipCode
        zipCodePlusFour
      }
    }
  }
`;
