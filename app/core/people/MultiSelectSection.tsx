/*
 * Shows a searchable list in sections and hands the chosen items to the caller when "Continue" is
 * pressed. The choice lives here as state, while the sections, the search text and the paging
 * belong to the caller and are passed through to the list. The page doesn't filter anything
 * itself: a search works only if the caller answers `onChangeSearchText` with other sections.
 */
import { isEqual } from "es-toolkit";
import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { InfiniteSectionListSelector } from "~/lumbrel/src/vessra/lists/InfiniteSectionListSelector";
import type { SelectorItem } from "~/lumbrel/src/vessra/lists/SelectorRow";
import { SubPageHeader } from "../headers/SubPageHeader";

type MultiSelectSectionProps<Cell extends SelectorItem> = Pick<
  ComponentProps<typeof InfiniteSectionListSelector<Cell>>,
  "sections" | "fetchingNextPage" | "onEndReached" | "onRefresh" | "refreshing" | "ListFooterComponent"
> & {
  title: string;
  /** What is chosen at the start; the page holds the choice from then on. */
  initialSelectedItems?: readonly Cell[];
  /**
   * Gets the whole choice, not merely what was added to the initial one.
   */
  onSaveSelection(selectedItems: readonly Cell[]): void;
  onCancel?(): void;
  asModal?: boolean;
  searchText?: string;
  onChangeSearchText?(text: string): void;
  testID?: string;
  /** A note above the list; `true` stands for the one about people outside the budget. */
  listDescription?: string | boolean;
  singleBudget?: boolean;
  loading?: boolean;
};

/**
 * Sets, so that neither the order of picking nor a fresh copy of an item counts as a change.
 */
const keysOf = (items: readonly SelectorItem[]) => new Set(items.map(({ key }) => key));

const budgetNote = (singleBudget = false) =>
  `People who are not already in the ${singleBudget ? "" : "selected "}budget will be added automatically when funds are sent.\n`;

/** The page on which several people or cards are picked from a list in sections. */
export function MultiSelectSection<Cell extends SelectorItem>({
  title,
  initialSelectedItems = [],
  onSaveSelection,
  onCancel,
  asModal = true,
  searchText,
  onChangeSearchText,
  testID,
  listDescription,
  singleBudget,
  loading,
  ...list
}: MultiSelectSectionProps<Cell>) {
  const { colors } = useTheme();
  // Reads the initial items at the first draw alone, even while `loading` is set, so a caller must
  // know them before it mounts the page.
  const [selected, setSelected] = useState(initialSelectedItems);
  // Starting from a and b, picking b and a again can't be saved, a alone can, and an empty choice
  // never can.
  const canContinue = selected.length > 0 && !isEqual(keysOf(selected), keysOf(initialSelectedItems));
  // With false, an empty text or nothing given, no note is drawn.
  const note = listDescription === true ? budgetNote(singleBudget) : listDescription;
  return (
    <View style={styles.screen}>
      <SubPageHeader
        title={title}
        modal={asModal}
        navigationDismiss={onCancel}
        RightComponent={
          <NavigationButton.Continue
            disabled={!canContinue}
            onPress={() => onSaveSelection(selected)}
            testID={`done ${canContinue}`}
          />
        }
      />
      <SearchBar searchText={searchText} onChangeSearchText={onChangeSearchText} testID={testID} />
      {loading ? (
        <LoadingIndicator size="large" />
      ) : (
        <InfiniteSectionListSelector<Cell>
          {...list}
          ListHeaderComponent={
            note ? (
              <StyledText.BodySmall color={colors.basic} style={styles.note}>
                {note}
              </StyledText.BodySmall>
            ) : undefined
          }
          isMultiSelect
          selectedItems={selected}
          onSelectedItemsChange={setSelected}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, note: { paddingHorizontal: 24 } });
