import { gql } from "../core/graphql/gql";

/** A link may name another company than the one that its user is signed in to. */
export const NAV_DYNAMIC_LINK_USER_FRAGMENT = gql<"NavDynamicLinkUserFragment">`
  fragment NavDynamicLinkUserFragment on User {
    id
    company {
      id
    }
  }
`;
