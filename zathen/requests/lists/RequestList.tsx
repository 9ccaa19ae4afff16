/*
 * Draws a search bar above a paged list of requests, split into pending and reviewed ones. The
 * caller owns the query and the search text; this component turns the connection into sections and
 * hands paging to usePagedList. The search bar stays in place while the connection is missing,
 * when the query's `instead` takes the list's room.
 */
import type { ComponentProps, ReactElement } from "react";
import { isDefined } from "~/app/core/formatting";
import { usePagedList, type useQuery } from "~/app/core/graphql";
import { useScrollToTopSectionList } from "~/app/core/screenHooks";
import type { AllocationRequestConnectionFragment, RequestListItemFragment } from "~/generated/api";
import { InfiniteSectionList, SearchBar, ZeroState } from "~/lumbrel/src";
import { RequestListItem } from "./RequestListItem";

type QueryResult = Pick<ReturnType<typeof useQuery>, "instead" | "refetch"> & {
  fetchMore: Parameters<typeof usePagedList>[2]["fetchMore"];
};

type RequestListProps = {
  /** Whoever reads. */
  userId: string;
  connection: AllocationRequestConnectionFragment | null | undefined;
  /** Leads to the connection in the answer. */
  path: string;
  query: QueryResult;
  searchText: string;
  onSearch(text: string): void;
  /** Shown when there is nothing, and nothing was searched for. */
  nothingYet: ReactElement;
  /** Above the requests, and scrolling with them. */
  header?: ComponentProps<typeof InfiniteSectionList>["ListHeaderComponent"];
  testID: string;
};

/** Requests that can be searched, those that wait first. */
export function RequestList(props: RequestListProps) {
  const { userId, connection, path, query, searchText, onSearch, nothingYet, header, testID } = props;
  // `path` and `connection` must point at the same field of the answer, since paging takes its
  // page info from one and finds its place by the other.
  const paging = usePagedList(path, connection?.pageInfo, query);
  const list = useScrollToTopSectionList();
  const requests = (connection?.edges ?? []).map(({ node }) => node).filter(isDefined);
  const isPending = ({ resolution }: RequestListItemFragment) => resolution === "PENDING";
  // Filtering keeps the order of the server within a section: denied, pending, approved becomes
  // Pending with the second and Reviewed with the first and third. Empty sections are dropped, so
  // that no requests means no sections.
  const sections = [
    { key: "Pending", data: requests.filter(isPending) },
    { key: "Reviewed", data: requests.filter((request) => !isPending(request)) },
  ].filter(({ data }) => data.length > 0);
  const nothing = searchText ? <ZeroState.Search /> : nothingYet;
  return (
    <>
      <SearchBar searchText={searchText} onChangeSearchText={onSearch} testID={`${testID} requests`} />
      {!connection ? (
        query.instead
      ) : (
        <InfiniteSectionList<RequestListItemFragment>
          {...paging}
          ref={list}
          sections={sections}
          renderItem={({ item }) => <RequestListItem request={item} userId={userId} />}
          ListHeaderComponent={header}
          ListEmptyComponent={header ? null : nothing}
        />
      )}
    </>
  );
}
