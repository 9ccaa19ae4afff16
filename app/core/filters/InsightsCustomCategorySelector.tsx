/*
 * Shows the company's custom categories as a list of which one can be chosen. The query's rows
 * pass through categoriesIn, which leaves out notes, and renderRow draws them inside the
 * FilterSelector frame. Pressing a row and clearing both go through `change`, which updates the
 * local choice, tells the caller and empties the caller's category items. There is no done button,
 * so a change reaches the caller at once.
 */
import { useState } from "react";
import type { InsightsCustomCategorySelectorQuery } from "~/generated/api";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { ListSelector } from "~/lumbrel/src/vessra/lists/ListSelector";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "../graphql";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { TagTypeKind } from "../schemaEnums";
import { FilterSelector } from "./FilterSelector";
import type { InsightsCustomCategoryItem, InsightsCustomCategoryOption } from "./filterOptions";

/**
 * Deleted categories are left out and the rest come sorted by name, 25 to a page. `kind` is asked
 * for because categoriesIn filters by it.
 */
export const INSIGHTS_CUSTOM_CATEGORY_SELECTOR_QUERY = gql<"InsightsCustomCategorySelectorQuery">`
  query InsightsCustomCategorySelectorQuery($cursor: String, $first: Int = 25) {
    currentUser {
      id
      company {
        id
        tagTypes(after: $cursor, first: $first, deleted: false, sortColumn: NAME, sortOrder: ASC) {
          edges {
            node {
              id
              name
              deleted
              multiSelect
              kind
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

/** Nothing can be summed up by notes. */
const categoriesIn = (data: InsightsCustomCategorySelectorQuery | undefined): InsightsCustomCategoryOption[] =>
  (data?.currentUser?.company?.tagTypes?.edges ?? []).flatMap(({ node }) => {
    // Notes are dropped after loading, so a page can show fewer rows than it has edges: 25 edges
    // with 3 notes give 22 rows.
    if (!node || node.kind === TagTypeKind.NOTE) return [];
    const { id, name, deleted, multiSelect, kind } = node;
    return { id, name: name ?? "", deleted: deleted ?? false, multiSelect: multiSelect ?? false, kind };
  });

function renderRow({ name }: InsightsCustomCategoryOption, isSelected: boolean) {
  // The selected row differs in its emphasis and in its test ID, by which tests can tell it from
  // the others.
  const Label = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
  const testID = isSelected ? "selected custom category" : "custom category";
  return <ListItem.Normal title={<Label testID={testID}>{name}</Label>} isSelected={isSelected} />;
}

type InsightsCustomCategorySelectorParams = {
  /**
   * Undefined and null both mean that nothing is chosen yet.
   */
  currentCustomCategory?: InsightsCustomCategoryOption | null;
  setCurrentCustomCategory(category: InsightsCustomCategoryOption | null): void;
  /** Those of another category are of no use, and are taken back. */
  setCurrentCustomCategoryItems(items: InsightsCustomCategoryItem[]): void;
};

/** Filters by one of the company's own fields. A press chooses it and closes the screen. */
export function InsightsCustomCategorySelector({
  currentCustomCategory,
  setCurrentCustomCategory,
  setCurrentCustomCategoryItems,
}: InsightsCustomCategorySelectorParams) {
  const { goBack } = useCoreNavigation();
  const { data, instead, ...result } = useQuery(INSIGHTS_CUSTOM_CATEGORY_SELECTOR_QUERY);
  // The path names the same connection as the pageInfo beside it, and has to follow the query if
  // that changes.
  const paging = usePagedList("currentUser.company.tagTypes", data?.currentUser?.company?.tagTypes?.pageInfo, result);
  // The prop gives the starting value alone. Later changes are kept here, so that the list and the
  // clear button follow them while the screen is open.
  const [chosen, setChosen] = useState(currentCustomCategory);
  // Items belong to one category, so they are emptied whenever it is set or cleared. Without this,
  // the caller would go on filtering by values of the former category.
  const change = (category: InsightsCustomCategoryOption | null) => {
    setChosen(category);
    setCurrentCustomCategory(category);
    setCurrentCustomCategoryItems([]);
  };
  return (
    <FilterSelector
      title="Custom categories"
      onCancelPress={goBack}
      isClearDisabled={!chosen}
      onClearFilters={() => change(null)}
    >
      <ListSelector<InsightsCustomCategoryOption>
        {...paging}
        testID="select custom category"
        items={categoriesIn(data)}
        multiSelect={false}
        selectedItems={chosen ? [chosen] : []}
        onChange={([category]) => {
          // An empty selection leaves the choice as it is and only closes the screen. Clearing is
          // the reverse: it calls change(null) and stays on the screen.
          if (category) change(category);
          goBack();
        }}
        renderRow={renderRow}
        ListEmptyComponent={data ? <ZeroState.Filters value="custom categories" /> : instead}
      />
    </FilterSelector>
  );
}
