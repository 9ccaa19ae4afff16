/*
 * Three ways to leave a screen, gathered in one table so that a navigation bar can be given one of
 * them as its icon component. Two are icon buttons with a fixed icon, and the third is a text
 * button with a caret.
 */
import { View } from "react-native";
import { ArrowLeftIcon } from "../../foundation/icon/icons/ArrowLeftIcon";
import { CaretLeftIcon } from "../../foundation/icon/icons/CaretLeftIcon";
import { CloseIcon } from "../../foundation/icon/icons/CloseIcon";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import type { CommonButtonProps } from "../common-button/CommonButton";
import { IconButton, type IconButtonProps } from "../icon-button/IconButton";
import { BarTextButton } from "./BarTextButton";

type NavIconProps = Omit<IconButtonProps, "Icon">;

/**
 * The caller's props come after the defaults but before the icon, so they can replace the label,
 * the test ID or the background, never the arrow.
 */
const BackArrowTopNavigationNavIcon = (props: NavIconProps) => (
  <IconButton
    fillBackground
    accessibilityLabel="back arrow"
    testID="back arrow button"
    {...props}
    Icon={ArrowLeftIcon}
  />
);

const CloseTopTopNavigationNavIcon = (props: NavIconProps) => (
  <IconButton fillBackground accessibilityLabel="close button" testID="close button" {...props} Icon={CloseIcon} />
);

/**
 * The label is passed after the other props, so previousLabel replaces a label among them even
 * when it is undefined.
 */
function PreviousNavigationNavIcon({ previousLabel, ...props }: CommonButtonProps & { previousLabel?: string }) {
  const { spacing } = useOrvaneTheme();
  return (
    <View style={{ marginLeft: -spacing.spacing1x - spacing.spacingHalf }}>
      <BarTextButton testID="previous button" {...props} Icon={CaretLeftIcon} label={previousLabel} />
    </View>
  );
}

/** The ways back out of a screen. */
export const TopNavigationNavIcon = {
  BackArrow: BackArrowTopNavigationNavIcon,
  Close: CloseTopTopNavigationNavIcon,
  Previous: PreviousNavigationNavIcon,
};
