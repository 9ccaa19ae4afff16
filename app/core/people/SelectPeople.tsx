/*
 * Loads the people of the user's company page by page, leaves out the excluded ones and lets
 * `PeopleSelector` show the rest. The search text goes to the server as a variable of the query,
 * and the choice is held here apart from the results, so a new search doesn't reset it.
 */
import { useMemo, useState } from "react";
import { gql } from "../graphql/gql";
import { usePagedList } from "../graphql/pagedList";
import { PAGE_INFO_FRAGMENT } from "../graphql/pageInfo";
import { useQuery } from "../graphql/useQuery";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { PeopleSelectionMode, PeopleSelector } from "./PeopleSelector";
import { PERSON_FRAGMENT, type PersonModel } from "./person";

export const SELECT_PEOPLE_QUERY = gql<"SelectPeopleQuery">`
  query SelectPeopleQuery($cursor: String, $first: Int = 25, $searchText: String) {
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

export type SelectedPerson = Pick<PersonModel, "id" | "displayName"> & Partial<PersonModel>;

type SelectPeopleProps = {
  title: string;
  selectedPeople?: readonly SelectedPerson[];
  /** They have another part already. */
  excludedPeople?: readonly { id: string }[];
  onSaveSelection(people: readonly SelectedPerson[]): void;
};

/** Lets somebody choose people of their company. */
export function SelectPeople({ title, selectedPeople, excludedPeople, onSaveSelection }: SelectPeopleProps) {
  const { goBack } = useCoreNavigation();
  const [searchText, setSearchText] = useState("");
  const [selection, setSelection] = useState(selectedPeople);
  // As long as there is no data, `instead` takes the place of the selector's own word for an empty
  // list.
  const { data, instead, ...result } = useQuery(SELECT_PEOPLE_QUERY, {
    variables: { searchText },
  });
  const { edges, pageInfo } = data?.currentUser?.company?.users ?? {};
  // People are left out after loading, so a page of 25 with 3 excluded shows 22. Entries without a
  // node are dropped too, and a missing user or company gives an empty list.
  const people = useMemo(() => {
    const excludedIds = new Set(excludedPeople?.map(({ id }) => id));
    return (edges ?? []).flatMap(({ node }) => (node && !excludedIds.has(node.id) ? node : []));
  }, [edges, excludedPeople]);
  return (
    <PeopleSelector<SelectedPerson>
      {...usePagedList("currentUser.company.users", pageInfo, result)}
      {...(!data && { ListEmptyComponent: instead })}
      title={title}
      selectionMode={PeopleSelectionMode.MULTI_SELECTION}
      people={people}
      selectedPeople={selection}
      onPeopleSelect={setSelection}
      onContinuePress={(people) => {
        // `goBack` is bound to this screen's key, so it doesn't take away a screen that the caller
        // opens in `onSaveSelection`.
        goBack();
        onSaveSelection(people);
      }}
      searchText={searchText}
      onChangeSearchText={setSearchText}
    />
  );
}
