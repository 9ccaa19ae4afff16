/*
 * Lists the budget groups a budget may be put into, in a bottom sheet with a search field and a
 * "None" row on top. The search text is a query variable, so the server searches, while
 * permission, reset interval and depth are checked here on the pages that have arrived. A press
 * first dismisses the sheet and then hands the choice to the caller through onChange. The picker
 * keeps no choice itself: the selected row follows from parentBudgetId.
 */
import { useCallback, useMemo, useRef, useState } from "react";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { ParentGroupPickerQuery, PeriodInterval } from "~/generated/api";
import {
  BottomSheet,
  InfiniteFlatList,
  ListItem,
  NavigationButton,
  type OverlayHandle,
  SearchBar,
  StyledText,
} from "~/lumbrel/src";
import { useWindowSize } from "~/platform/windowSize";
import type { ParentChoice } from "./parentGroup";

/**
 * Paging runs over company.budgets, the same path that usePagedList is given below, so the two
 * have to change together. Permission, interval and lineage are fetched for each group because the
 * filter and the subtitle need them.
 */
export const PARENT_GROUP_PICKER_QUERY = gql<"ParentGroupPickerQuery">`
  query ParentGroupPickerQuery($cursor: String, $first: Int = 25, $searchText: String) {
    currentUser {
      id
      company {
        id
        budgets(isBudgetGroup: true, first: $first, after: $cursor, search: $searchText) {
          edges {
            node {
              id
              name
              periodInterval
              permittedActions {
                createBudgetWithinBudgetGroup
              }
              lineage {
                id
                name
              }
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

type Company = NonNullable<NonNullable<ParentGroupPickerQuery["currentUser"]>["company"]>;
/**
 * Both types are taken from the query's result, so a field dropped from the query shows up as a
 * type error where it is used.
 */
type Group = NonNullable<NonNullable<Company["budgets"]>["edges"][number]["node"]>;

type ParentGroupPickerProps = {
  /** What is put into one is a group itself: groups lie at most three deep. */
  group: boolean;
  parentBudgetId: string;
  /** Leaves out groups that reset at other times. */
  intervalType?: PeriodInterval;
  /** Runs when the sheet has gone. */
  onChange(parent: ParentChoice): void;
};

/**
 * Has just the fields that a row reads, which is why renderItem takes a Pick of Group and not a
 * whole one.
 */
const none = { id: "", name: "None", lineage: [] };

/** Asks in which group a budget is, if in any. */
export function ParentGroupPicker({ group, parentBudgetId, intervalType, onChange }: ParentGroupPickerProps) {
  const { goBack } = useCoreNavigation();
  const { height } = useWindowSize();
  const sheet = useRef<OverlayHandle>(null);
  const [searchText, setSearchText] = useState("");
  // Besides the data this gives what to show in its place; the list puts that in its footer for as
  // long as there are no edges.
  const { data, instead, ...result } = useQuery(PARENT_GROUP_PICKER_QUERY, {
    variables: { searchText },
  });
  const { edges, pageInfo } = data?.currentUser?.company?.budgets ?? {};
  const paging = usePagedList("currentUser.company.budgets", pageInfo, result);
  // The filter runs after paging, so a page of 25 groups may add fewer than 25 rows. "None" is put
  // in front of the filtered groups, so it stays whatever the search finds and even before any
  // data is there.
  const groups = useMemo(() => {
    // The lineage holds the groups around this one. With two of them it is itself the third level,
    // so another group inside would be the fourth; a plain budget may still go there.
    const isOffered = ({ periodInterval, lineage, permittedActions }: Group) =>
      permittedActions?.createBudgetWithinBudgetGroup &&
      (!intervalType || periodInterval === intervalType) &&
      !(group && (lineage?.length ?? 0) >= 2);
    return [none, ...(edges ?? []).flatMap(({ node }) => (node && isOffered(node) ? node : []))];
  }, [edges, group, intervalType]);
  const renderItem = useCallback(
    ({ item: { id, name, lineage } }: { item: Pick<Group, "id" | "name" | "lineage"> }) => {
      const isSelected = id === parentBudgetId;
      const Name = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
      // Waits for the sheet, since onChange may open or change other screens. If the dismissal
      // doesn't succeed, or there is no sheet, nothing is reported.
      const choose = async () => {
        if (await sheet.current?.dismiss()) onChange({ id, name });
      };
      return (
        <ListItem.Normal
          title={<Name>{name}</Name>}
          subtitle={id ? [...(lineage ?? []), { name }].map((one) => one.name).join(" / ") : undefined}
          isSelected={isSelected}
          onPress={() => void choose()}
        />
      );
    },
    [parentBudgetId, onChange],
  );
  return (
    <BottomSheet ref={sheet} height={height - 100} edges={["bottom"]} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Parent group"
        LeftComponent={<NavigationButton.Cancel testID="cancel button" onPress={() => void sheet.current?.dismiss()} />}
      />
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="parent group" />
      <InfiniteFlatList
        {...paging}
        data={groups}
        renderItem={renderItem}
        ListFooterComponent={edges ? undefined : instead}
      />
    </BottomSheet>
  );
}
