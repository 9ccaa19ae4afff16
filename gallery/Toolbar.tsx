/*
 * Draws the bar with the story's names and the buttons for the tree, the theme and the details. It
 * holds no state of its own: the parent tells what is open, and each press calls back to it.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { DarkModeIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/DarkModeIcon";
import { InformationIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/InformationIcon";
import { ViewListIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/ViewListIcon";
import { IconButton } from "~/lumbrel/src/orvane/patterns/icon-button/IconButton";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { createOrvaneThemedStyles } from "~/lumbrel/src/orvane/theme/orvaneTheme";
import { useTheme } from "~/lumbrel/src/theme/theme";
import type { Story } from "./stories";

type ToolbarProps = {
  /**
   * Missing until one is chosen. The bar then asks for a choice, and the tree's button is disabled
   * while the tree is open, since there is no story to go back to.
   */
  story?: Story;
  /**
   * While the tree is open the details button is left out, and with it the dot for news.
   */
  isTreeOpen: boolean;
  /** Missing where all stories are always in view. */
  onToggleTree?(): void;
  onSwitchMode(): void;
  /** Something was logged that nobody has looked at. */
  hasNews: boolean;
  onToggleDetails(): void;
};

/** At the lower edge, where the thumb is. */
export function Toolbar({ story, isTreeOpen, onToggleTree, onSwitchMode, hasNews, onToggleDetails }: ToolbarProps) {
  // This is the mode of the theme around the bar. The label names the theme that a press brings,
  // not the present one.
  const { colors, mode } = useTheme();
  const styles = useStyles();
  // The bar reaches down to the screen's edge, and its content stays above the inset: with an
  // inset of 34 the padding is 38.
  const { bottom } = useSafeAreaInsets();
  return (
    <View role="toolbar" style={[styles.bar, { paddingBottom: bottom + 4 }]}>
      {onToggleTree && (
        <IconButton
          Icon={ViewListIcon}
          accessibilityLabel={isTreeOpen ? "Back to the story" : "All stories"}
          disabled={isTreeOpen && !story}
          onPress={onToggleTree}
        />
      )}
      <View style={styles.names}>
        <StyledText.BodySmallEmphasis numberOfLines={1}>{story?.component}</StyledText.BodySmallEmphasis>
        <StyledText.LabelXSmall numberOfLines={1} color={colors.textSecondary}>
          {story?.name ?? "Choose a story"}
        </StyledText.LabelXSmall>
      </View>
      <IconButton
        Icon={DarkModeIcon}
        accessibilityLabel={mode === "dark" ? "Light theme" : "Dark theme"}
        onPress={onSwitchMode}
      />
      {!isTreeOpen && (
        <View>
          <IconButton
            Icon={InformationIcon}
            accessibilityLabel="Notes, background and actions"
            onPress={onToggleDetails}
          />
          {hasNews && <View style={styles.news} />}
        </View>
      )}
    </View>
  );
}

/**
 * The dot for news lies over the corner of the details button and takes no presses, so that they
 * reach the button beneath.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    paddingTop: 4,
    paddingHorizontal: spacing.spacing1x,
    borderTopWidth: 1,
    borderTopColor: colors.rulePrimary,
    backgroundColor: colors.surfaceNavigationPaper,
  },
  names: { flex: 1, paddingHorizontal: spacing.spacing1x },
  news: {
    position: "absolute",
    top: 8,
    right: 8,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.iconDanger,
    pointerEvents: "none",
  },
}));
