import { gql } from "./gql";

/** What `usePagedConnectionApollo` has to know of a connection. */
export const PAGE_INFO_FRAGMENT = gql<"PageInfoFragment">`
  fragment PageInfoFragment on PageInfo {
    endCursor
    hasNextPage
    startCursor
    hasPreviousPage
  }
`;
