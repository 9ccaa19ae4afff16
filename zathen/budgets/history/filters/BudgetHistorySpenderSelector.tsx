/*
 * Searches the people of one budget through the query and hands the pressed one to
 * setSpenderFilter, then goes back. The search text is a query variable, useRecord supplies the
 * budget, and usePagedList turns its pageInfo into the paging props of the list. Clearing hands
 * over undefined and keeps the screen open.
 */
import { useMemo, useState } from "react";
import { FilterSelector } from "~/app/core/filters";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import { ListSelector, SearchBar, ZeroState } from "~/lumbrel/src";
import type { HistoryFilters } from "../historyFilters";
import { ChoiceRow } from "./BudgetHistoryEventTypesSelector";

/**
 * The alias budget and the field users make up the path "budget.users" given to usePagedList, so
 * renaming one here means changing the path too. A page holds 25 people unless first is given.
 */
export const BUDGET_HISTORY_SPENDER_SELECTOR_QUERY = gql<"BudgetHistorySpenderSelectorQuery">`
  query BudgetHistorySpenderSelectorQuery($budgetId: ID!, $cursor: String, $first: Int = 25, $searchText: String) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        users(first: $first, after: $cursor, search: $searchText, excludeImplied: true) {
          edges {
            node {
              id
              displayName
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

type Spender = NonNullable<HistoryFilters["spender"]>;

type BudgetHistorySpenderSelectorProps = {
  budgetId: string;
  spenderFilter: Spender | undefined;
  setSpenderFilter(spender: Spender | undefined): void;
};

/** Made once, so that a press draws the pressed row alone. */
const renderRow = ({ displayName }: Spender, isSelected: boolean) => (
  <ChoiceRow name={displayName} isSelected={isSelected} />
);

/** Asks for one of a budget's people. */
export function BudgetHistorySpenderSelector({
  budgetId,
  spenderFilter,
  setSpenderFilter,
}: BudgetHistorySpenderSelectorProps) {
  const { goBack } = useCoreNavigation();
  // Holds the person and not a place in the list, so the choice stays known when a search leaves
  // them out of the results.
  const [chosen, setChosen] = useState(spenderFilter);
  const [searchText, setSearchText] = useState("");
  const { record, instead, ...result } = useRecord(BUDGET_HISTORY_SPENDER_SELECTOR_QUERY, "Budget", {
    variables: { budgetId, searchText },
  });
  const users = record?.users;
  const paging = usePagedList("budget.users", users?.pageInfo, result);
  // An edge without a node is dropped: three edges, one of them with a null node, give two people.
  // The memo keeps the same array until users changes.
  const people = useMemo(() => (users?.edges ?? []).flatMap(({ node }) => node ?? []), [users]);
  const choose = (next: Spender | undefined) => {
    setChosen(next);
    setSpenderFilter(next);
  };
  return (
    <FilterSelector
      title="Names"
      onCancelPress={goBack}
      isClearDisabled={!chosen}
      onClearFilters={() => choose(undefined)}
    >
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="spender" />
      <ListSelector
        {...paging}
        multiSelect={false}
        items={people}
        selectedItems={chosen ? [chosen] : []}
        onChange={([next]) => {
          choose(next);
          goBack();
        }}
        renderRow={renderRow}
        ListEmptyComponent={users ? <ZeroState.Filters value="names" /> : instead}
        testID="select spender"
      />
    </FilterSelector>
  );
}
