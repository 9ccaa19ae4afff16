/*
 * Draws a touchable circle around an icon and colours both by variant and state. The press hook
 * tells whether the button is held down; that and `disabled` give the state's name, the variant
 * gives the family's name, and the two are joined into the names of theme colours.
 */
import type { ComponentType } from "react";
import { Keyboard, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Touchable, type TouchableProps } from "../../../interaction/Touchable";
import { usePressed } from "../../../interaction/usePressed";
import type { IconProps } from "../../foundation/icon/Drawing";
import { useOrvaneTheme } from "../../theme/orvaneTheme";

export enum IconButtonVariant {
  action = "action",
  neutral = "neutral",
  destructive = "destructive",
}

export const TestIDs = { iconButton: "iconButton", icon: "icon" } as const;

/**
 * The theme's tokens say Danger where the variant says destructive. `as const` keeps the literal
 * types, so the compiler can check the token names built from them.
 */
const families = { action: "Action", neutral: "Neutral", destructive: "Danger" } as const;

export type IconButtonProps = Omit<TouchableProps, "children"> & {
  Icon: ComponentType<IconProps>;
  variant?: IconButtonVariant;
  fillBackground?: boolean;
  iconSize?: number;
  /** For a button that belongs to the text field which is being typed in. */
  keepsKeyboard?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A round button that holds one icon. */
export function IconButton({
  Icon,
  variant = IconButtonVariant.neutral,
  fillBackground,
  iconSize = 24,
  keepsKeyboard,
  disabled,
  onPressIn,
  onPressOut,
  style,
  testID = TestIDs.iconButton,
  ...props
}: IconButtonProps) {
  const { colors } = useOrvaneTheme();
  const [isPressed, pressHandlers] = usePressed({
    onPressIn(event) {
      if (!keepsKeyboard) Keyboard.dismiss();
      onPressIn?.(event);
    },
    onPressOut,
  });
  // Disabled wins over Pressed. A disabled action button thus takes
  // `interactiveForegroundActionDisabled` for its icon, even if it was being held.
  const state = disabled ? "Disabled" : isPressed ? "Pressed" : "Normal";
  const family = families[variant];
  const background = fillBackground && { backgroundColor: colors[`interactiveBackground${family}${state}`] };
  return (
    <Touchable
      {...props}
      {...pressHandlers}
      disabled={disabled}
      testID={testID}
      style={[styles.button, background, style]}
    >
      <Icon fill={colors[`interactiveForeground${family}${state}`]} size={iconSize} testID={`${testID}-icon`} />
    </Touchable>
  );
}

/**
 * The radius is half the side, which makes a circle. It stays 44 wide whatever `iconSize` is.
 */
const styles = StyleSheet.create({ button: { width: 44, height: 44, borderRadius: 22 } });
