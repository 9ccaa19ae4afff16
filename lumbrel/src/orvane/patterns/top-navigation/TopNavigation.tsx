import type { ComponentType, ReactNode } from "react";
import { type GestureResponderEvent, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { SearchBar } from "../input-fields/search-bar/SearchBar";
import { StyledText } from "../styled-text/StyledText";
import { type NavBarAction, NavBarActionItem } from "./NavBarActionItem";
import { TopNavigationNavIcon } from "./TopNavigationNavIcon";

export enum NavBarVariant {
  /** The title beside the navigation icon. */
  Inline = "Inline",
  /** The title on a line of its own. */
  Large = "Large",
}

type TopNavigationProps = {
  title?: string;
  navBarVariant?: NavBarVariant;
  NavIcon?: ComponentType<{ onPress?(event: GestureResponderEvent): void }>;
  navIconClicked?(event: GestureResponderEvent): void;
  /** The Inline bar always has its icon. */
  showNavBarIcon?: boolean;
  actions?: readonly NavBarAction[];
  hideSearchBar?: boolean;
  searchText?: string;
  onChangeSearchText?(text: string): void;
  /** Stands beside the search field while nothing is searched for. */
  RightComponentSearchBar?: ReactNode;
};

/** The top of a screen: the way back, the title, what can be done here, and a search. */
export function TopNavigation({
  title,
  navBarVariant = NavBarVariant.Inline,
  NavIcon = TopNavigationNavIcon.BackArrow,
  navIconClicked,
  showNavBarIcon = false,
  actions = [],
  hideSearchBar,
  ...search
}: TopNavigationProps) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const isInline = navBarVariant === NavBarVariant.Inline;
  return (
    <View style={{ paddingTop: top }}>
      <View style={styles.row}>
        <View style={styles.leading}>
          {(isInline || showNavBarIcon) && <NavIcon onPress={navIconClicked} />}
          {isInline && (
            <StyledText.LabelLargeEmphasis accessibilityRole="header" numberOfLines={1} style={styles.inlineTitle}>
              {title}
            </StyledText.LabelLargeEmphasis>
          )}
        </View>
        <View style={styles.trailing}>
          {actions.map((action, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: actions have nothing else that tells them apart
            <NavBarActionItem key={index} action={action} />
          ))}
        </View>
      </View>
      {!isInline && (
        <StyledText.TitleMediumEmphasis accessibilityRole="header" style={styles.largeTitle}>
          {title}
        </StyledText.TitleMediumEmphasis>
      )}
      {!hideSearchBar && <SearchBar {...search} testID="search-bar" />}
    </View>
  );
}

const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 44,
    marginHorizontal: spacing.spacing1x,
  },
  leading: { flexDirection: "row", alignItems: "center", flexShrink: 1 },
  trailing: { flexDirection: "row", alignItems: "center", gap: spacing.spacing1x },
  inlineTitle: { flexShrink: 1, marginHorizontal: spacing.spacing1x },
  largeTitle: { marginHorizontal: 20 },
}));
