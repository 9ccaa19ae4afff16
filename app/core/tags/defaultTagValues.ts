import { gql } from "../graphql/gql";

/** What somebody wants their new purchases to hold. The entries have no id, so that whoever asks for them takes all of this. */
export const DEFAULT_TAG_VALUES_FRAGMENT = gql<"DefaultTagValuesFragment">`
  fragment DefaultTagValuesFragment on User {
    id
    defaultTagValues {
      tagType {
        id
        name
        isGlobal
        multiSelect
      }
      tagValues {
        id
        value
      }
    }
  }
`;
