import { gql } from "../core/graphql/gql";

/** What decides for what somebody is asked after the sign-in. */
export const ON_LOGIN_PROMPT_FRAGMENT = gql<"OnLoginPromptFragment">`
  fragment OnLoginPromptFragment on User {
    id
    termsAcceptedAt
    hasDateOfBirth
    useCompanyMailingAddress
    permittedActions {
      cardOrderCanOrderOwnFirstPhysicalCard
    }
    smsOptIn
    cardOrders {
      id
    }
    promptFlags {
      name
      variant
    }
  }
`;
