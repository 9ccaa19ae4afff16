/*
 * Draws a banner as one row: an optional variant icon, the text, and at its end an arrow, a close
 * button or nothing. `showNavArrow` decides first. With it the whole row can be pressed and the
 * close button is left out; without it the row has no press handler and only the close button
 * acts. The banner keeps no state of being closed, so its owner has to stop rendering it after
 * `onClose`.
 */
import { View } from "react-native";
import { PressableHighlight } from "../../../interaction/PressableHighlight";
import { CaretRightIcon } from "../../foundation/icon/icons/CaretRightIcon";
import { FeedbackSmallCloseIcon } from "../../foundation/icon/icons/FeedbackSmallCloseIcon";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { IconButton } from "../icon-button/IconButton";
import { StyledText } from "../styled-text/StyledText";
import { BannerIcon, type BannerVariant, iconTestIDs } from "./BannerIcon";

/** The ways to lay one out. */
export const CompactBannerGroup = {
  SingleLineCloseButton: "single line close button",
  SingleLineNavIcon: "single line nav icon",
  MultiLineCloseButton: "multi line close button",
  MultiLineNavIcon: "multi line nav icon",
} as const;

/**
 * The icons' test IDs are spread in, so a test finds each part through this one object. The arrow
 * and the close button share `buttonTestID`, as a banner never shows both.
 */
export const CompactBannerTestIDs = {
  ...iconTestIDs,
  bannerTestID: "compact banner",
  closeButtonContainerTestID: "close button container",
  navArrowContainerTestID: "nav arrow container",
  textContainerTestID: "text container",
  contentTestID: "content",
  buttonTestID: "button",
} as const;

type CompactBannerProps = {
  variant?: BannerVariant;
  text: string;
  showIcon?: boolean;
  /** The banner leads somewhere, and can't be closed. */
  showNavArrow?: boolean;
  /**
   * Called only with `showNavArrow`; otherwise the row gets no handler.
   */
  onNavigationPress?(): void;
  /**
   * On by default, with or without an `onClose`, so a banner that should have no button needs
   * `false`. It has no effect beside `showNavArrow`.
   */
  showCloseIcon?: boolean;
  onClose?(): void;
  testID?: string;
};

/** A short notice that leads somewhere, or that can be closed. */
export function CompactBanner({
  variant = "Info",
  text,
  showIcon = true,
  showNavArrow = false,
  onNavigationPress,
  showCloseIcon = true,
  onClose,
  testID,
}: CompactBannerProps) {
  const { colors, spacing } = useOrvaneTheme();
  const styles = useStyles();
  return (
    <View testID={testID || CompactBannerTestIDs.bannerTestID} style={styles.banner}>
      <PressableHighlight
        testID={CompactBannerTestIDs.contentTestID}
        underlayColor={colors.interactiveBackgroundActionPressed}
        onPress={showNavArrow ? onNavigationPress : undefined}
        style={styles.content}
      >
        {showIcon && <BannerIcon variant={variant} />}
        <View testID={CompactBannerTestIDs.textContainerTestID} style={styles.text}>
          <StyledText.BodyMedium>{text}</StyledText.BodyMedium>
        </View>
        {showNavArrow ? (
          <View testID={CompactBannerTestIDs.navArrowContainerTestID} style={styles.arrow}>
            <CaretRightIcon
              fill={colors.interactiveForegroundNeutralNormal}
              testID={CompactBannerTestIDs.buttonTestID}
            />
          </View>
        ) : showCloseIcon ? (
          <View testID={CompactBannerTestIDs.closeButtonContainerTestID} style={styles.close}>
            <IconButton
              accessibilityLabel="close"
              Icon={FeedbackSmallCloseIcon}
              iconSize={spacing.spacing2x}
              hitSlop={10}
              onPress={onClose}
              style={styles.closeButton}
              testID={CompactBannerTestIDs.buttonTestID}
            />
          </View>
        ) : null}
      </PressableHighlight>
    </View>
  );
}

/**
 * The arrow and the close button stand in columns of the same width, so the text, which takes the
 * rest of the row, wraps alike with either.
 */
const useStyles = createOrvaneThemedStyles(({ colors, mode, spacing }) => ({
  banner: { padding: spacing.spacing1x },
  content: {
    flexDirection: "row",
    padding: spacing.spacing2x,
    backgroundColor: mode === "dark" ? colors.surfaceNavigationPaper : colors.fillTertiary,
  },
  text: { flex: 1, justifyContent: "center", marginHorizontal: spacing.spacing1x },
  arrow: { width: spacing.spacing4x, alignItems: "center", justifyContent: "center" },
  close: { width: spacing.spacing4x },
  closeButton: { width: spacing.spacing4x, height: spacing.spacing3x },
}));
