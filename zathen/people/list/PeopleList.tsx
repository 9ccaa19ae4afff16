/*
 * Shows the people of the current user's company in a list that loads page by page and can be
 * searched. The search text is a variable of the query, so the matching is left to the backend,
 * and the edges that come back are reduced to the people in them.
 */
import { useMemo, useState } from "react";
import { isDefined } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { USER_INFORMATION_FRAGMENT } from "~/app/core/people";
import { useScrollToTopFlatList } from "~/app/core/screenHooks";
import type { UserInformationFragment } from "~/generated/api";
import { Avatar, InfiniteFlatList, ListItem, SearchBar, ZeroState } from "~/lumbrel/src";
import { StatusRow } from "../person/StatusRow";

/**
 * The component passes the search text only, so a page has 50 people unless the paging sets
 * another number.
 */
export const PEOPLE_LIST_QUERY = gql<"PeopleListQuery">`
  query PeopleListQuery($cursor: String, $first: Int = 50, $searchText: String) {
    currentUser {
      id
      company {
        id
        users(first: $first, after: $cursor, search: $searchText) {
          edges {
            node {
              id
              ...UserInformationFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${USER_INFORMATION_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/**
 * Being defined outside the component, this stays the same function from one render to the next.
 */
const renderPerson = ({ item: person }: { item: UserInformationFragment }) => (
  <ListItem.Normal
    avatar={<Avatar.UserAvatar user={person} />}
    title={person.displayName}
    enforceSingleLineTitle
    subtitle={<StatusRow user={person} disabled />}
    onPress={() => openScreen("profileDetailsScreen", { userId: person.id })}
  />
);

/** Finds somebody by their name, and leads to them. */
export function PeopleList() {
  const [searchText, setSearchText] = useState("");
  const { data, instead, ...result } = useQuery(PEOPLE_LIST_QUERY, {
    variables: { searchText },
  });
  const { edges, pageInfo } = data?.currentUser?.company?.users ?? {};
  // Missing nodes are dropped, as each row reads fields of its person. The memo keeps the same
  // array until the edges change, so that other renders don't hand the list new data.
  const people = useMemo(() => (edges ?? []).map(({ node }) => node).filter(isDefined), [edges]);
  // The path says where the connection lies in the query's result, and has to be adapted if the
  // query is nested in another way.
  const paging = usePagedList("currentUser.company.users", pageInfo, result);
  const list = useScrollToTopFlatList();
  // An empty list means two things: with data, that nobody matches the search; without, that the
  // query's own substitute has to be shown.
  return (
    <>
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="people" />
      <InfiniteFlatList<UserInformationFragment>
        {...paging}
        ref={list}
        data={people}
        renderItem={renderPerson}
        ListEmptyComponent={data ? ZeroState.Search : instead}
      />
    </>
  );
}
