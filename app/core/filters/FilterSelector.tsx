/*
 * Lays out a filter screen from top to bottom: a header, the children in all the height that is
 * left, and below them an optional bar with the clear button. It keeps no selection of its own.
 * Texts, disabled states and press handlers come in as props, so the caller holds the choice and
 * decides when it is handed over or dropped.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { createVessraThemedStyles } from "~/lumbrel/src/vessra/theme/vessraTheme";
import { SubPageHeader } from "../headers/SubPageHeader";

type FilterSelectorProps = {
  title?: string;
  children?: ReactNode;
  onCancelPress?(): void;
  /** Several things can be chosen: "Done" hands them over. */
  isMultiSelect?: boolean;
  /**
   * Matters only together with isMultiSelect, as the done button isn't rendered without it.
   */
  isDoneDisabled?: boolean;
  onDonePress?(): void;
  showClearButton?: boolean;
  clearButtonText?: string;
  isClearDisabled?: boolean;
  onClearFilters?(): void;
  isCalendar?: boolean;
};

/** The frame of every screen on which a filter is chosen. What its buttons do is up to the screen. */
export function FilterSelector({
  title,
  children,
  onCancelPress,
  isMultiSelect = false,
  isDoneDisabled,
  onDonePress,
  showClearButton = true,
  clearButtonText = "Clear",
  isClearDisabled,
  onClearFilters,
  isCalendar = false,
}: FilterSelectorProps) {
  const styles = useStyles();
  // Holds a component and not an element, so that one tag below serves both looks. The capital
  // letter is needed: JSX would take a lowercase name for a host tag.
  const ClearButton = isCalendar ? SentenceButton.Action : SentenceButton.Danger;
  return (
    <View style={styles.screen}>
      <SubPageHeader
        title={title}
        LeftComponent={<NavigationButton.Cancel withChevron onPress={onCancelPress} />}
        RightComponent={isMultiSelect && <NavigationButton.Done disabled={isDoneDisabled} onPress={onDonePress} />}
      />
      <View style={styles.content}>{children}</View>
      {showClearButton && (
        <View style={styles.bar}>
          <ClearButton disabled={isClearDisabled} onPress={onClearFilters}>
            {clearButtonText}
          </ClearButton>
        </View>
      )}
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ colors }) => ({
  screen: { flex: 1 },
  content: { flex: 1 },
  bar: {
    justifyContent: "center",
    height: 80,
    borderTopWidth: 1,
    borderColor: colors.neutralSoft,
    backgroundColor: colors.background,
  },
}));
