/*
 * Lets somebody choose the people of a custom field, using two independent queries: one for the
 * people who can be chosen, which follows the search, and one for those the field holds already.
 * The second is read to its last page before the selector appears, because saving sends the
 * complete list of ids. From then on the selection is local state that searches don't touch. With
 * a single choice a press saves at once, otherwise the continue button does.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { PeopleTagSelectorQuery } from "~/generated/api";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { useShowAlerts } from "../alerts";
import { ErrorRetry } from "../errorViews/ErrorRetry";
import { gql } from "../graphql/gql";
import { usePagedConnectionApollo } from "../graphql/pagedConnection";
import { usePagedList } from "../graphql/pagedList";
import { PAGE_INFO_FRAGMENT } from "../graphql/pageInfo";
import { useQuery } from "../graphql/useQuery";
import { useRecord } from "../graphql/useRecord";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { PeopleSelectionMode, PeopleSelector } from "../people/PeopleSelector";
import { PERSON_FRAGMENT, PersonFragmentToModel, type PersonModel } from "../people/person";
import type { TagCallback } from "./tagCallback";

/**
 * Loads 25 people at a time and starts over with each search text. It also brings the field's name
 * and whether it takes several people.
 */
export const PEOPLE_TAG_SELECTOR_QUERY = gql<"PeopleTagSelectorQuery">`
  query PeopleTagSelectorQuery($transactionTagId: ID!, $cursor: String, $first: Int = 25, $searchText: String) {
    transactionTag: node(id: $transactionTagId) {
      id
      ... on TransactionTag {
        possibleUsers(first: $first, after: $cursor, search: $searchText) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              ...PersonFragment
            }
          }
        }
        tagType {
          id
          multiSelect
          name
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
  ${PERSON_FRAGMENT}
`;

/**
 * Takes no search text, so that the people chosen before stay known whatever is searched for.
 * Pages of 100 keep the number of requests low, as all of them are needed.
 */
export const PEOPLE_IN_TAG_QUERY = gql<"PeopleInTagQuery">`
  query PeopleInTagQuery($transactionTagId: ID!, $cursor: String, $first: Int = 100) {
    transactionTag: node(id: $transactionTagId) {
      id
      ... on TransactionTag {
        selectedUsers(first: $first, after: $cursor) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              ...PersonFragment
            }
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
  ${PERSON_FRAGMENT}
`;

/**
 * Empty nodes, and people for whom the model comes back empty, are left out instead of leaving
 * gaps. No edges give an empty list.
 */
const peopleIn = (edges: readonly { node: PersonModel | null }[] | undefined) =>
  (edges ?? []).flatMap(({ node }) => PersonFragmentToModel(node) ?? []);

/** Everybody whom the field holds now, once all of them are known: what is saved takes their place. */
function useChosenPeople(transactionTagId: string) {
  const { record, instead, fetchMore } = useRecord(PEOPLE_IN_TAG_QUERY, "TransactionTag", {
    variables: { transactionTagId },
    mustBeCurrent: true,
  });
  const { edges, pageInfo } = record?.selectedUsers ?? {};
  const [, loadMore] = usePagedConnectionApollo("transactionTag.selectedUsers", pageInfo, fetchMore);
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    // Each page that arrives brings a new pageInfo, which runs this again until there is no next
    // page: 250 people take three requests. A failure stops the chain, as it would otherwise
    // repeat without end, and trying again only resets hasFailed.
    if (pageInfo?.hasNextPage && !hasFailed) void loadMore().then((outcome) => setHasFailed(outcome === "failed"));
  }, [pageInfo, hasFailed, loadMore]);
  const nextPage = hasFailed ? <ErrorRetry tryAgain={() => setHasFailed(false)} /> : <LoadingIndicator size="large" />;
  // A partly loaded list is held back as undefined. If it were handed out, a save would drop
  // everybody on the pages still to come.
  return {
    people: pageInfo && !pageInfo.hasNextPage ? peopleIn(edges) : undefined,
    insteadOfPeople: pageInfo ? nextPage : instead,
  };
}

type PeopleTagSelectorProps = {
  /** The field, and the purchase that it belongs to. */
  transactionTagId: string;
  transactionId?: string;
  callback?: TagCallback;
};

/** The screen on which somebody chooses the people of a custom field. It stays until they are saved. */
export function PeopleTagSelector({ transactionTagId, transactionId = "", callback }: PeopleTagSelectorProps) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [searchText, setSearchText] = useState("");
  // Each change of the search text changes the variables, and data can be empty until the new
  // answer is there.
  const { data, previousData, instead, ...result } = useQuery(PEOPLE_TAG_SELECTOR_QUERY, {
    variables: { transactionTagId, searchText },
  });
  // node can return other types too, and only a TransactionTag has these fields.
  const tagIn = (answer: PeopleTagSelectorQuery | undefined) =>
    answer?.transactionTag?.__typename === "TransactionTag" ? answer.transactionTag : undefined;
  const possible = tagIn(data)?.possibleUsers;
  // Falls back to the previous answer, so that the title and the selection mode don't flicker
  // during a search. The people above don't: they would belong to the old search text.
  const tagType = tagIn(data ?? previousData)?.tagType;
  const list = usePagedList("transactionTag.possibleUsers", possible?.pageInfo, result);

  const { people: stored, insteadOfPeople } = useChosenPeople(transactionTagId);
  const [selection, setSelection] = useState<readonly PersonModel[]>();
  // Happens once. Later answers don't replace the selection, or they would wipe out what somebody
  // has chosen since.
  if (!selection && stored) setSelection(stored);
  const [isBusy, setIsBusy] = useState(false);

  async function save(people: readonly PersonModel[]) {
    // One save at a time, and without a callback a press on save does nothing.
    if (isBusy || !callback) return;
    setIsBusy(true);
    try {
      const selectedUserIds = people.map(({ id }) => id);
      await callback({ transactionId, tagValueAssignments: [{ tagTypeId: tagType?.id ?? "", selectedUserIds }] });
      // isBusy stays true after a success, so that nothing more can be chosen or saved while the
      // screen closes.
      goBack();
      showToast({ text: people.length > 1 ? "Fields Saved." : "Field Saved." });
    } catch {
      setIsBusy(false);
      // A single choice goes back to what is stored, since its press was meant to save it. Several
      // stay as they are, so that saving can be tried again without choosing anew.
      if (!tagType?.multiSelect) setSelection(stored);
      showCriticalAlert({ title: "Failed to update field", message: "Please try again later" });
    }
  }

  // Waits for the stored people, showing a loading indicator or an error with a retry until then.
  if (!selection) {
    return (
      <View style={styles.screen}>
        <SubPageHeader title={tagType?.name ?? ""} navigationDismiss={goBack} />
        {insteadOfPeople}
      </View>
    );
  }
  return (
    <PeopleSelector<PersonModel>
      {...list}
      title={tagType?.name ?? undefined}
      selectionMode={tagType?.multiSelect ? PeopleSelectionMode.MULTI_SELECTION : PeopleSelectionMode.SINGLE_SELECTION}
      allowUnselect
      people={peopleIn(possible?.edges)}
      {...(!possible && { ListEmptyComponent: instead })}
      selectedPeople={selection}
      searchText={searchText}
      onChangeSearchText={setSearchText}
      isBusy={isBusy}
      onPeopleSelect={(people) => {
        // The copy changes the identity of the selection, so the selector renders again with the
        // people from before the press.
        if (isBusy) return setSelection([...selection]); // the press is undone
        setSelection(people);
        // Gets the people from the press itself, because selection still holds the old ones in
        // this render.
        if (!tagType?.multiSelect) void save(people);
      }}
      onContinuePress={(people) => void save(people)}
    />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
