/*
 * Queries the company's users by search text and shapes the result into props for a people
 * selector to spread. Typing sets the state, the state is a query variable, and the edges that
 * come back become models.
 */
import { useMemo, useState } from "react";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { PERSON_FRAGMENT, PersonFragmentToModel } from "~/app/core/people";

export const SELECT_PERSON_SCREEN_QUERY = gql<"SelectPersonScreenQuery">`
  query SelectPersonScreenQuery($cursor: String, $first: Int = 25, $searchText: String) {
    currentUser {
      id
      company {
        id
        users(first: $first, after: $cursor, search: $searchText) {
          edges {
            node {
              id
              ...PersonFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PERSON_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** The company's people for a `PeopleSelector`, without those who can't be meant. */
export function usePeopleSearch(excludedIds: readonly string[] = []) {
  const [searchText, setSearchText] = useState("");
  const { data, instead, ...result } = useQuery(SELECT_PERSON_SCREEN_QUERY, {
    variables: { searchText },
  });
  const { edges, pageInfo } = data?.currentUser?.company?.users ?? {};
  // The ids are joined into a string because a caller may build its array anew on each render, as
  // `[userId]` does; the array itself as a dependency would redo the list every time. An empty
  // array makes flatMap leave a node out.
  const people = useMemo(
    () =>
      (edges ?? []).flatMap(({ node }) =>
        excludedIds.includes(node?.id ?? "") ? [] : (PersonFragmentToModel(node) ?? []),
      ),
    [edges, excludedIds.join()],
  );
  return {
    ...usePagedList("currentUser.company.users", pageInfo, result),
    ...(!data && { ListEmptyComponent: instead }),
    people,
    searchText,
    onChangeSearchText: setSearchText,
  };
}
