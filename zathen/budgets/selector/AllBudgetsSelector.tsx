/*
 * Searches the company's budgets page by page and collects those that a person is to join. The
 * search text goes into the query, so the server does the matching, and the results are arranged
 * into sections for the list. What has been chosen is kept apart from what is listed, and is
 * handed over as ids when Save is pressed.
 */
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { formatBudgetSelectorSections, groupHeading } from "~/app/core/budgets";
import { isDefined } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { AdminBudgetCellFragment } from "~/generated/api";
import { ListSelector, NavigationButton, SearchBar, ZeroState } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { ADMIN_BUDGET_CELL_FRAGMENT, AdminBudgetCell } from "../lists/AdminBudgetCell";

/**
 * withoutMember leaves out budgets that the person is already in. A page holds 50 unless $first
 * says otherwise, and $cursor continues after the previous page.
 */
export const GET_ALL_BUDGETS_QUERY = gql<"GetAllBudgetsQuery">`
  query GetAllBudgetsQuery(
    $cursor: String
    $first: Int = 50
    $searchText: String
    $userId: ID!
    $includeGroups: Boolean
  ) {
    currentUser {
      id
      company {
        id
        budgets(
          first: $first
          after: $cursor
          search: $searchText
          includeGroups: $includeGroups
          withoutMember: $userId
        ) {
          edges {
            node {
              id
              ...AdminBudgetCellFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${ADMIN_BUDGET_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

type AllBudgetsSelectorProps = {
  /** Who is to be added. */
  userId: string;
  /** People join a group as its owners alone. */
  includeGroups?: boolean;
  /**
   * Is called once, on Save, and never with an empty list, as the button is disabled until
   * something is chosen.
   */
  onSelect(budgetIds: string[]): void;
};

/**
 * Defined outside the component, so the list gets the same function on each render.
 */
const renderRow = (budget: AdminBudgetCellFragment, isSelected: boolean) => (
  <AdminBudgetCell budget={budget} isSelected={isSelected} showNesting />
);

/** Lets somebody choose the budgets that a person is to join, of those that they aren't in. */
export function AllBudgetsSelector({ userId, includeGroups = false, onSelect }: AllBudgetsSelectorProps) {
  const { goBack } = useCoreNavigation();
  const [searchText, setSearchText] = useState("");
  // Holds whole budgets rather than positions in the list, so a choice outlives a search that no
  // longer shows it. Choosing "Software" and then searching for "light" still saves both.
  const [selected, setSelected] = useState<readonly AdminBudgetCellFragment[]>([]);
  const { data, instead, ...result } = useQuery(GET_ALL_BUDGETS_QUERY, {
    variables: { searchText, userId, includeGroups },
  });
  // Undefined edges mean that there is no answer yet, or none at all, and the list then shows
  // `instead`. An empty array is a real answer: with a search text nothing matched, and without
  // one there is no budget left to join. Mixing up the two would claim the latter while still
  // loading.
  const { edges, pageInfo } = data?.currentUser?.company?.budgets ?? {};
  // Nodes can be null and are dropped before the grouping. The memo keeps the same sections until
  // the edges change, so that choosing a row doesn't group everything again.
  const sections = useMemo(
    () => formatBudgetSelectorSections((edges ?? []).map(({ node }) => node).filter(isDefined)),
    [edges],
  );
  // The path has to match where the query above holds its connection, or further pages couldn't be
  // found.
  const paging = usePagedList("currentUser.company.budgets", pageInfo, result);

  // The ids are handed over before the screen closes. onSelect isn't waited for, so a failure in
  // work it leaves running can't keep the selector open.
  const save = () => {
    onSelect(selected.map(({ id }) => id));
    goBack();
  };
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title="Add to budget"
        modal
        navigationDismiss={goBack}
        RightComponent={<NavigationButton.Save disabled={selected.length === 0} onPress={save} />}
      />
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="all budgets" />
      <ListSelector<AdminBudgetCellFragment>
        {...paging}
        sections={sections}
        selectedItems={selected}
        allowUnselect
        onChange={setSelected}
        renderRow={renderRow}
        renderSectionHeader={groupHeading}
        ListEmptyComponent={!edges ? instead : searchText ? ZeroState.Search : InAllOfThem}
      />
    </View>
  );
}

/**
 * Speaks of "all budgets", which only holds for an empty answer without a search text; a fruitless
 * search gets ZeroState.Search.
 */
const InAllOfThem = () => (
  <ZeroState.Custom
    image={<Picture name="money_safe_3" width={200} height={200} />}
    title="This person has already been added to all budgets."
    subText="It looks like there aren’t any budgets left for them to join at the moment."
  />
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
