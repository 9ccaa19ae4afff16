import { gql } from "~/app/core/graphql/gql";

/** What the GraphQL client itself needs of the signed-in user: the company that its requests act for. */
export const APOLLO_CLIENT_STARTUP_FRAGMENT = gql<"ApolloClientStartupFragment">`
  fragment ApolloClientStartupFragment on User {
    id
    company {
      id
    }
  }
`;

export const CURRENT_USER_SETUP_PASSWORD_QUERY = gql<"CurrentUserSetupPassword">`
  query CurrentUserSetupPassword {
    currentUser {
      id
      firstName
      state
      lastInvitedAt
      registrationToken
      email
    }
  }
`;

export const REMOVE_DEVICE = gql<"RemoveDeviceMutation">`
  mutation RemoveDeviceMutation($input: RemoveDeviceInput!) {
    removeDevice(input: $input) {
      user {
        id
      }
    }
  }
`;
