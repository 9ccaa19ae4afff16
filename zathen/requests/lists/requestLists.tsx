/*
 * Provides the three lists behind the tabs of the requests screen: sent, received and
 * company-wide. Each keeps its own search text, sends it as a query variable, and gives
 * RequestList the connection together with the path to it. Sent and received lists also put limit
 * increases on top, as a header that gives way while a search is on.
 */
import { useState } from "react";
import { gql, useQuery } from "~/app/core/graphql";
import { ZeroState } from "~/lumbrel/src";
import { LIMIT_INCREASE_FRAGMENT, LimitIncreases } from "./LimitIncreases";
import { RequestList } from "./RequestList";
import { REQUEST_LIST_FRAGMENT } from "./requestListItem";

/**
 * `$first` has a default and `$cursor` may be null, so the first page needs no more than the
 * search text.
 */
export const SENT_REQUESTS_QUERY = gql<"SentRequestsQuery">`
  query SentRequestsQuery($cursor: String, $first: Int = 15, $searchText: String) {
    currentUser {
      id
      sentUserAllocationRequests(first: $first, after: $cursor, search: $searchText) {
        ...AllocationRequestConnectionFragment
      }
    }
  }
  ${REQUEST_LIST_FRAGMENT}
`;

/**
 * This is a query apart from the one for funds, so that a new search or a further page there does
 * not ask for the limit increases again.
 */
export const SENT_LIMIT_INCREASES_QUERY = gql<"SentLimitIncreasesQuery">`
  query SentLimitIncreasesQuery {
    currentUser {
      id
      sentBudgetLimitIncreaseRequests(first: 100) {
        edges {
          node {
            id
            ...LimitIncreaseFragment
          }
        }
      }
    }
  }
  ${LIMIT_INCREASE_FRAGMENT}
`;

/**
 * The search text narrows the fund requests but not the limit increases, which is why the header
 * is hidden during a search.
 */
export const RECEIVED_REQUESTS_QUERY = gql<"ReceivedRequestsQuery">`
  query ReceivedRequestsQuery($cursor: String, $first: Int = 15, $searchText: String) {
    currentUser {
      id
      receivedUserAllocationRequests(first: $first, after: $cursor, search: $searchText) {
        ...AllocationRequestConnectionFragment
      }
      receivedBudgetLimitIncreaseRequests(first: 100) {
        edges {
          node {
            id
            ...LimitIncreaseFragment
          }
        }
      }
    }
  }
  ${REQUEST_LIST_FRAGMENT}
  ${LIMIT_INCREASE_FRAGMENT}
`;

export const ALL_REQUESTS_QUERY = gql<"AllRequestsQuery">`
  query AllRequestsQuery($cursor: String, $first: Int = 15, $searchText: String) {
    currentUser {
      id
      company {
        id
        userAllocationRequests(first: $first, after: $cursor, search: $searchText) {
          ...AllocationRequestConnectionFragment
        }
      }
    }
  }
  ${REQUEST_LIST_FRAGMENT}
`;

type ListProps = { userId: string };

/** What is searched for, for a list and its query. */
function useSearch() {
  // One state feeds both sides: `list` is spread into RequestList, `options` into useQuery. The
  // text in the search bar and the text in the query therefore cannot differ.
  const [searchText, onSearch] = useState("");
  return { list: { searchText, onSearch }, options: { variables: { searchText } } };
}

/** What somebody has asked for: funds, and higher limits of their budgets. */
export function SentRequests({ userId }: ListProps) {
  const { list, options } = useSearch();
  // The rest of the result carries `instead`, `refetch` and `fetchMore`, which RequestList needs
  // for waiting and paging.
  const { data, ...query } = useQuery(SENT_REQUESTS_QUERY, options);
  // The list does not wait for this answer; the header joins it once there are increases to show.
  const { data: more } = useQuery(SENT_LIMIT_INCREASES_QUERY);
  const increases = more?.currentUser?.sentBudgetLimitIncreaseRequests?.edges.flatMap(({ node }) => node ?? []);
  // A length of 0 gives no header at all. That matters, because RequestList shows its empty state
  // just when it has no header.
  return (
    <RequestList
      {...list}
      userId={userId}
      query={query}
      connection={data?.currentUser?.sentUserAllocationRequests}
      path="currentUser.sentUserAllocationRequests"
      nothingYet={<ZeroState.RequestSent />}
      header={increases?.length && !list.searchText ? <LimitIncreases requests={increases} isOwn /> : undefined}
      testID="sent"
    />
  );
}

/** What others ask somebody for: funds of their budgets, and higher limits. */
export function ReceivedRequests({ userId }: ListProps) {
  const { list, options } = useSearch();
  const { data, ...query } = useQuery(RECEIVED_REQUESTS_QUERY, options);
  // flatMap drops null nodes, since an empty array adds nothing to the result.
  const increases = data?.currentUser?.receivedBudgetLimitIncreaseRequests?.edges.flatMap(({ node }) => node ?? []);
  return (
    <RequestList
      {...list}
      userId={userId}
      query={query}
      connection={data?.currentUser?.receivedUserAllocationRequests}
      path="currentUser.receivedUserAllocationRequests"
      nothingYet={<ZeroState.RequestReceived />}
      header={increases?.length && !list.searchText ? <LimitIncreases requests={increases} /> : undefined}
      testID="received"
    />
  );
}

/** What anybody in the company has asked for. */
export function AllRequests({ userId }: ListProps) {
  const { list, options } = useSearch();
  // There are no limit increases in this query, so RequestList gets no header and its empty state
  // depends on the requests alone.
  const { data, ...query } = useQuery(ALL_REQUESTS_QUERY, options);
  return (
    <RequestList
      {...list}
      userId={userId}
      query={query}
      connection={data?.currentUser?.company?.userAllocationRequests}
      path="currentUser.company.userAllocationRequests"
      nothingYet={<ZeroState.Alerts />}
      testID="all"
    />
  );
}
