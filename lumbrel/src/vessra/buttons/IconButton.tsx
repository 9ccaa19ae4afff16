/*
 * Builds square icon buttons in two styles, one on a filled circle and one without a background of
 * its own. Both outer components only translate a variant into three theme colours, for the
 * normal, pressed and disabled state, and hand them to a shared base. The base tracks whether the
 * button is held and picks the colour for the current state on each render. Pressing also puts the
 * keyboard away.
 */
import type { ComponentType } from "react";
import { Keyboard, StyleSheet } from "react-native";
import { colorOfState, usePressed } from "../../interaction/usePressed";
import type { ColorToken } from "../../orvane/foundation/color/tokens";
import type { TestableIconProps } from "../resources/icons/Drawing";
import { useVessraTheme } from "../theme/vessraTheme";
import { Button, type ButtonProps } from "./Button";

type ColorProps = {
  backgroundColor?: string;
  backgroundColorActive?: string;
  backgroundColorDisabled?: string;
  iconColor?: string;
  iconColorActive?: string;
  iconColorDisabled?: string;
};

type BaseProps = Omit<ButtonProps, "children" | "disabled"> &
  ColorProps & {
    Icon: ComponentType<TestableIconProps>;
    iconSize?: number;
    disabled?: boolean;
  };

function IconButtonBase({
  Icon,
  iconSize = 24,
  testID = "iconButton",
  disabled,
  style,
  onPressIn,
  onPressOut,
  backgroundColor,
  backgroundColorActive,
  backgroundColorDisabled,
  iconColor,
  iconColorActive,
  iconColorDisabled,
  ...props
}: BaseProps) {
  // The caller's handlers go through usePressed instead of straight to the button, so that
  // tracking the press doesn't displace them. The keyboard is dismissed before the caller's
  // onPressIn runs.
  const [isPressed, pressHandlers] = usePressed({
    onPressIn(event) {
      Keyboard.dismiss();
      onPressIn?.(event);
    },
    onPressOut,
  });
  const state = { disabled, isPressed };
  const background = colorOfState(state, [backgroundColor, backgroundColorActive, backgroundColorDisabled]);
  return (
    <Button
      testID={testID}
      disabled={disabled}
      {...props}
      {...pressHandlers}
      style={[style, { backgroundColor: background }, styles.button]}
    >
      <Icon
        size={iconSize}
        color={colorOfState(state, [iconColor, iconColorActive, iconColorDisabled])}
        testID="testIcon"
      />
    </Button>
  );
}

/** Colours in the normal, the pressed and the disabled state. */
type Look = readonly [ColorToken, ColorToken, ColorToken];

/**
 * Checked with satisfies instead of a type annotation, so the keys stay literal and keyof can
 * derive the variant names from the table.
 */
const filledLooks = {
  action: ["action", "actionStrong", "actionSoft"],
  neutral: ["basic", "basic", "inactive"],
} satisfies Record<string, Look>;

const flatLooks = {
  standard: ["basic", "basicSoft", "inactive"],
  action: ["action", "actionStrong", "actionSoft"],
  neutral: ["neutralStrong", "basicSoft", "inactive"],
  dark: ["background", "background", "inactive"],
  alwaysDark: ["textBlack", "textBlack", "inactive"],
} satisfies Record<string, Look>;

export type IconButtonVariant = keyof typeof flatLooks;

/**
 * The background colours stand after the spread props and so win over any the caller passes. The
 * icon gets the theme's background colour, which sets it off against the filled circle.
 */
function FilledIconButton({ variant, ...props }: BaseProps & { variant?: keyof typeof filledLooks }) {
  const { colors } = useVessraTheme();
  const [normal, pressed, disabled] = filledLooks[variant ?? "neutral"] ?? filledLooks.neutral;
  return (
    <IconButtonBase
      {...props}
      style={[props.style, styles.circle]}
      backgroundColor={colors[normal]}
      backgroundColorActive={colors[pressed]}
      backgroundColorDisabled={colors[disabled]}
      iconColor={colors.background}
    />
  );
}

function FlatIconButton({ variant, ...props }: BaseProps & { variant?: IconButtonVariant }) {
  const { colors } = useVessraTheme();
  // A missing variant means standard, and so does a name that isn't in the table at run time.
  const [normal, pressed, disabled] = flatLooks[variant ?? "standard"] ?? flatLooks.standard;
  return (
    <IconButtonBase
      {...props}
      iconColor={colors[normal]}
      iconColorActive={colors[pressed]}
      iconColorDisabled={colors[disabled]}
    />
  );
}

export const IconButton = { Filled: FilledIconButton, Flat: FlatIconButton } as const;

/**
 * A radius of 24 is half of 48, which makes the filled button a circle. The base applies the size
 * last, so a caller's style can't change it.
 */
const styles = StyleSheet.create({ button: { width: 48, height: 48 }, circle: { borderRadius: 24 } });
