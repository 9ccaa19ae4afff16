/*
 * Draws a box with an optional icon and title, a message, and below them an optional action
 * button. A close button lies in the top right corner if the owner passes `onClose`, except on an
 * error. The banner keeps no state of being closed: what a press does is up to the owner's
 * callbacks.
 */
import { View } from "react-native";
import { Touchable } from "../../../interaction/Touchable";
import { FeedbackSmallCloseIcon } from "../../foundation/icon/icons/FeedbackSmallCloseIcon";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { CommonButton } from "../common-button/CommonButton";
import { StyledText } from "../styled-text/StyledText";
import { BannerIcon, type BannerVariant, iconTestIDs } from "./BannerIcon";

/**
 * Only the box's own ID can be replaced, through `testID`; the inner ones are fixed, so two
 * banners on one screen share them.
 */
export const ContextualBannerTestIDs = {
  ...iconTestIDs,
  bannerTestID: "contextual banner",
  closeButtonTestID: "close button",
  titleTestID: "title",
  messageTextTestID: "message text",
  actionButtonTestID: "action button",
  closeButtonContainer: "close button container",
  messageTextContainer: "message text container",
} as const;

type ContextualBannerProps = {
  variant?: BannerVariant;
  title?: string;
  text: string;
  hideIcon?: boolean;
  /** Offers to close the banner, unless it tells an error. */
  onClose?(): void;
  /**
   * The label and its handler come together, so a button can't lack either.
   */
  actionButton?: { title: string; onPress(): void };
  testID?: string;
};

/** A boxed explanation in its place on a screen. */
export function ContextualBanner({
  variant = "Info",
  title,
  text,
  hideIcon,
  onClose,
  actionButton,
  testID = ContextualBannerTestIDs.bannerTestID,
}: ContextualBannerProps) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  // Is `undefined` or false when there is nothing to close, and both render as nothing. With an
  // `onClose`, "Warning" gives true and "Error" gives false. The text's margin and the button
  // depend on this same value, so they stay in step.
  const isClosable = onClose && variant !== "Error";
  return (
    <View testID={testID} style={[styles.box, actionButton && styles.aboveButton]}>
      <View style={styles.row}>
        {!hideIcon && <BannerIcon variant={variant} />}
        <View style={[styles.texts, isClosable && styles.besideClose]}>
          {title ? (
            <StyledText.BodyMediumEmphasis testID={ContextualBannerTestIDs.titleTestID}>
              {title}
            </StyledText.BodyMediumEmphasis>
          ) : null}
          <View testID={ContextualBannerTestIDs.messageTextContainer}>
            <StyledText.BodySmall testID={ContextualBannerTestIDs.messageTextTestID}>{text}</StyledText.BodySmall>
          </View>
        </View>
      </View>
      {actionButton && (
        <View style={styles.action}>
          <CommonButton.Action testID={ContextualBannerTestIDs.actionButtonTestID} onPress={actionButton.onPress}>
            {actionButton.title}
          </CommonButton.Action>
        </View>
      )}
      {isClosable && (
        <View testID={ContextualBannerTestIDs.closeButtonContainer} style={styles.close}>
          <Touchable
            accessibilityLabel="close"
            hitSlop={10}
            onPress={onClose}
            testID={ContextualBannerTestIDs.closeButtonTestID}
          >
            <FeedbackSmallCloseIcon fill={colors.iconSecondary} />
          </Touchable>
        </View>
      )}
    </View>
  );
}

/**
 * The close button is positioned absolutely and takes no room in the layout, so `besideClose` sets
 * the margin of the text next to it. `aboveButton` and `besideClose` have to come second in their
 * style arrays, since later styles win.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  box: { padding: spacing.spacing2x, borderRadius: spacing.spacing1x, backgroundColor: colors.fillTertiary },
  aboveButton: { paddingBottom: spacing.spacing1x },
  row: { flexDirection: "row", gap: spacing.spacing1x },
  texts: { flex: 1, gap: spacing.spacingHalf, marginRight: spacing.spacing1x },
  besideClose: { marginRight: spacing.spacing1nHalf },
  action: { alignItems: "flex-end" },
  close: { position: "absolute", top: spacing.spacingHalf, right: spacing.spacingHalf },
}));
