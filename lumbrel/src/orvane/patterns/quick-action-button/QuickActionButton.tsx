/*
 * Builds the tiles for card actions from one factory, which binds a caption and a picture to a
 * component. Whoever renders a tile gives it only `onPress`; its colours come from the theme at
 * each render. The finished tiles are gathered in one object, so callers pick them by name or go
 * through them all.
 */
import { PressableHighlight } from "../../../interaction/PressableHighlight";
import { defaultSpacingTheme } from "../../foundation/spacing/spacing";
import { OrvaneImages } from "../../resources/images/OrvaneImages";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { StyledText } from "../styled-text/StyledText";

type QuickActionButtonProps = { onPress?(): void };

/** A tile with a picture over its caption. In a row, all get the same width. */
function createQuickActionButton(text: string, picture: keyof typeof OrvaneImages) {
  const Illustration = OrvaneImages[picture];
  return ({ onPress }: QuickActionButtonProps) => {
    // The hooks belong to the returned component and not to the factory, so a tile follows a
    // change of the theme.
    const { colors, mode } = useOrvaneTheme();
    const styles = useStyles();
    const isDark = mode === "dark";
    // The test ID holds the caption as it is, with its line break: "Send\nfunds" gives
    // "Send\nfunds-button". Changing a caption therefore changes the ID too.
    return (
      <PressableHighlight
        testID={`${text}-button`}
        underlayColor={colors[`interactiveBackgroundActionPressed${isDark ? "Inverse" : ""}`]}
        onPress={onPress}
        style={styles.tile}
      >
        <Illustration style={illustration} />
        <StyledText.LabelXSmall
          color={colors[`interactiveForegroundActionNormal${isDark ? "Inverse" : ""}`]}
          style={styles.caption}
        >
          {text}
        </StyledText.LabelXSmall>
      </PressableHighlight>
    );
  };
}

/** What can be done with a card, each as a tile. */
export const QuickActionButton = {
  RequestFunds: createQuickActionButton("Request\nfunds", "MoneyHand"),
  BudgetPolicy: createQuickActionButton("View budget policy", "ReviewPaper"),
  SwitchBudget: createQuickActionButton("Switch active budget", "DataPieChart"),
  SendFunds: createQuickActionButton("Send\nfunds", "InstantMoney2"),
  EditBudget: createQuickActionButton("Edit\nbudget", "EditMoney"),
  LimitIncrease: createQuickActionButton("Request limit increase", "MoneyHand"),
  ActivateCard: createQuickActionButton("Activate physical card", "ActivateCard"),
  ViewVirtualCard: createQuickActionButton("View\nvirtual cards", "VirtualCard2"),
};

/**
 * This stands outside the themed styles, so its top margin comes from the default spacing and
 * doesn't follow the theme's.
 */
const illustration = { width: 36, height: 36, marginTop: defaultSpacingTheme.spacing1x };

/**
 * `flex: 1` shares a row equally among its tiles. The border is 1 wide in dark mode and 0 in light
 * mode.
 */
const useStyles = createOrvaneThemedStyles(({ colors, mode, spacing }) => ({
  tile: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    margin: spacing.spacingHalf,
    borderRadius: spacing.spacing1x,
    borderWidth: mode === "dark" ? 1 : 0,
    borderColor: colors.strokePrimaryInverse,
    backgroundColor: colors.surfaceNavigationPaper,
    boxShadow: "0 3px 4.65px rgba(0, 0, 0, 0.27)",
  },
  caption: {
    maxWidth: "100%",
    margin: spacing.spacingHalf,
    marginBottom: spacing.spacing1x,
    textAlign: "center",
  },
}));
