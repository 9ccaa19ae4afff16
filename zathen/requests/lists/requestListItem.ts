/*
 * Holds the GraphQL fields that the request lists share, for a single row and for a page of rows.
 * The page fragment brings the row fragment along, so a query appends just the one it spreads.
 */
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { USER_AVATAR_FRAGMENT } from "~/app/core/people";

export const REQUEST_LIST_ITEM_FRAGMENT = gql<"RequestListItemFragment">`
  fragment RequestListItemFragment on UserAllocationRequest {
    id
    amount
    resolution
    requestedAt
    sendingAccount {
      id
      name
    }
    resolver {
      id
      ...UserAvatarFragment
    }
    requester {
      id
      ...UserAvatarFragment
    }
  }
  ${USER_AVATAR_FRAGMENT}
`;

/**
 * RequestList passes `pageInfo` on to usePagedList, which needs it for paging.
 */
export const REQUEST_LIST_FRAGMENT = gql<"AllocationRequestConnectionFragment">`
  fragment AllocationRequestConnectionFragment on UserAllocationRequestConnection {
    edges {
      node {
        id
        ...RequestListItemFragment
      }
    }
    pageInfo {
      ...PageInfoFragment
    }
  }
  ${REQUEST_LIST_ITEM_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;
