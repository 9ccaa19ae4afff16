/*
 * Holds the query that fills the identity form and the mutation that submits it, with the
 * generated types named in the type arguments.
 */
import { gql } from "~/app/core/graphql/gql";

export const OFAC_INFO_COLLECTION_QUERY = gql<"OfacInfoCollectionQuery">`
  query OfacInfoCollectionQuery {
    ofacCurrentUser {
      id
      firstName
      lastName
      ofacStatus
      dateOfBirth
    }
  }
`;

export const PROVIDE_OFAC_INFO = gql<"ProvideOfacInfoMutation">`
  mutation ProvideOfacInfoMutation($input: ProvideOfacInfoInput!) {
    provideOfacInfo(input: $input) {
      ofacUser {
        id
        dateOfBirth
        firstName
        lastName
      }
    }
  }
`;
