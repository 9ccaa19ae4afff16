import { gql } from "../graphql/gql";

/** What lists of a company's people show of each, and what they decide by. */
export const USER_INFORMATION_FRAGMENT = gql<"UserInformationFragment">`
  fragment UserInformationFragment on User {
    id
    avatarUrl
    displayName
    email
    firstName
    middleInitial
    lastName
    frozenReason
    lastInvitedAt
    ofacStatus
    primaryRole
    state
  }
`;
