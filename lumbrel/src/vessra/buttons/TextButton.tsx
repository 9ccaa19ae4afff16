/*
 * Produces the filled, outlined and flat text buttons from one factory, each described by a look:
 * a test ID, token triples for the label, background and border, and an optional shape. On render
 * the triples are resolved against the theme and the press state, so a look never holds a finished
 * colour. Unlike SentenceButton, these leave the keyboard open when pressed.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { colorOfState, usePressed } from "../../interaction/usePressed";
import type { ColorToken } from "../../orvane/foundation/color/tokens";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";
import { Button, type ButtonProps } from "./Button";

/**
 * Leaves out style because the look and the shared styles alone decide the shape.
 */
type TextButtonProps = Omit<ButtonProps, "disabled" | "style"> & {
  children?: ReactNode;
  /** Stands before the label. */
  accessoryView?: ReactNode;
  disabled?: boolean;
};

/** Colours in the normal, the pressed and the disabled state. */
type StateColors = readonly [ColorToken, ColorToken, ColorToken];

type Look = {
  testID: string;
  label: StateColors;
  background?: StateColors;
  border?: StateColors;
  shape?: ViewStyle;
};

function createTextButton(look: Look) {
  return ({ children, accessoryView, disabled, onPressIn, onPressOut, ...props }: TextButtonProps) => {
    const { colors } = useVessraTheme();
    const [isPressed, pressHandlers] = usePressed({ onPressIn, onPressOut });
    // A look without a background or border yields undefined here, so Flat sets neither colour.
    // For Outlined the background goes from background to actionSoft while held, and the border
    // stays actionSoft.
    const colorOf = (tokens?: StateColors) =>
      tokens &&
      colorOfState(
        { disabled, isPressed },
        tokens.map((token) => colors[token]),
      );
    return (
      <Button
        testID={look.testID}
        disabled={disabled}
        {...props}
        {...pressHandlers}
        style={[
          look.shape,
          { backgroundColor: colorOf(look.background), borderColor: colorOf(look.border) },
          styles.button,
        ]}
      >
        {accessoryView ? <View style={styles.accessory}>{accessoryView}</View> : null}
        <Text.ButtonLabel numberOfLines={1} style={styles.label} color={colorOf(look.label)}>
          {children}
        </Text.ButtonLabel>
      </Button>
    );
  };
}

/**
 * The radius is half of the minimum height of 48, which rounds the ends fully. The minimum width
 * keeps a short label such as "OK" from shrinking the button below 120.
 */
const pill: ViewStyle = { borderRadius: 24, minWidth: 120 };

export const TextButton = {
  Filled: createTextButton({
    testID: "filled text button",
    label: ["background", "background", "background"],
    background: ["action", "actionStrong", "actionSoft"],
    shape: pill,
  }),
  Outlined: createTextButton({
    testID: "outlined text button",
    label: ["action", "action", "actionSoft"],
    background: ["background", "actionSoft", "background"],
    border: ["actionSoft", "actionSoft", "inactive"],
    shape: { ...pill, borderWidth: 1 },
  }),
  Flat: createTextButton({
    testID: "flat text button",
    label: ["action", "actionStrong", "actionSoft"],
  }),
} as const;

const styles = StyleSheet.create({
  button: { flexDirection: "row", minHeight: 48, paddingHorizontal: 24 },
  accessory: { paddingRight: 8 },
  label: { flexShrink: 1, overflow: "clip" } as object, // "hidden" would cut large letters (index.html)
});
