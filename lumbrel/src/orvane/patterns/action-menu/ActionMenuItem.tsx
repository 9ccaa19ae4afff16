/*
 * Draws one row of the action menu, with its text and icon in one colour. The colour depends on
 * the row's type and on whether it is pressed, which usePressed follows through handlers on the
 * touchable. The platform decides on which side of the text the icon stands.
 */
import type { ComponentType } from "react";
import { View } from "react-native";
import { platformVariant } from "~/platform/device";
import { Touchable } from "../../../interaction/Touchable";
import { usePressed } from "../../../interaction/usePressed";
import type { IconProps } from "../../foundation/icon/Drawing";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { StyledText } from "../styled-text/StyledText";

/**
 * DANGER is 0 and so falsy: compare with ===, as a test for truth would take it for no type.
 */
export enum ActionMenuItemType {
  DANGER,
  NEUTRAL,
}

type ActionMenuItemProps = {
  text: string;
  Icon: ComponentType<IconProps>;
  type?: ActionMenuItemType;
  onPress?(): void;
  testID?: string;
};

/** A row of a menu: the icon leads on Android and closes the row on iPhones. */
export function ActionMenuItem({ text, Icon, type, onPress, testID }: ActionMenuItemProps) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  const [isPressed, pressHandlers] = usePressed({});
  // A missing type falls to Neutral here.
  const family = type === ActionMenuItemType.DANGER ? "Danger" : "Neutral";
  // Builds the colour's key, such as "interactiveForegroundDangerPressed". The theme must have a
  // colour for both families in both states.
  const color = colors[`interactiveForeground${family}${isPressed ? "Pressed" : "Normal"}`];
  // One element for both places below, of which only one is used at a time.
  const icon = <Icon fill={color} testID="action-icon" />;
  const isIOS = platformVariant() === "ios";
  return (
    <Touchable {...pressHandlers} onPress={onPress} testID={testID}>
      <View style={[styles.row, isIOS && styles.spread]}>
        {!isIOS && icon}
        <StyledText.BodyMedium testID="action-text" color={color} style={styles.text}>
          {text}
        </StyledText.BodyMedium>
        {isIOS && icon}
      </View>
    </Touchable>
  );
}

const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  row: {
    alignSelf: "stretch",
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: spacing.spacing2x,
    paddingVertical: spacing.spacing1nHalf,
  },
  spread: { justifyContent: "space-between" },
  text: { flexShrink: 1, marginHorizontal: spacing.spacing1x },
}));
