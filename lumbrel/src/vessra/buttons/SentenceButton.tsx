/*
 * Makes buttons that consist of a label only, with the state shown by the label's colour. A
 * factory binds each member to its colour tokens, looks them up in the current theme and passes
 * the results to a shared base. The base follows the press, dismisses the keyboard when it starts,
 * and chooses among the three colours.
 */
import type { ReactNode } from "react";
import { Keyboard, type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { colorOfState, usePressed } from "../../interaction/usePressed";
import type { ColorToken } from "../../orvane/foundation/color/tokens";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";
import { Button, type ButtonProps } from "./Button";

export type SentenceButtonProps = Omit<ButtonProps, "disabled"> & {
  children?: ReactNode;
  isSmall?: boolean;
  textStyle?: StyleProp<TextStyle>;
  color?: string;
  colorActive?: string;
  colorDisabled?: string;
  disabled?: boolean;
};

function SentenceTextButtonBase({
  children,
  isSmall,
  textStyle,
  color,
  colorActive,
  colorDisabled,
  disabled,
  style,
  onPressIn,
  onPressOut,
  ...props
}: SentenceButtonProps) {
  // Wrapping the caller's handlers here keeps them working, since pressHandlers is spread after
  // the other props on the button.
  const [isPressed, pressHandlers] = usePressed({
    onPressIn(event) {
      Keyboard.dismiss();
      onPressIn?.(event);
    },
    onPressOut,
  });
  const Label = isSmall ? Text.ButtonLabelSmallSentence : Text.ButtonLabelStandardSentence;
  return (
    <Button disabled={disabled} {...props} {...pressHandlers} style={[styles.button, style]}>
      <Label
        numberOfLines={2}
        style={[styles.label, textStyle]}
        color={colorOfState({ disabled, isPressed }, [color, colorActive, colorDisabled])}
      >
        {children}
      </Label>
    </Button>
  );
}

/** Label colours in the normal, the pressed and the disabled state. */
function createSentenceButton(
  normal: ColorToken,
  pressed: ColorToken,
  disabled: ColorToken,
  disabledInDark = disabled,
) {
  // The props come after the theme colours, so a caller can override a single state's colour. Only
  // Action names a separate disabled token for dark mode: actionSoft in light,
  // invertedActionSelected in dark. The others use one token for both.
  return (props: SentenceButtonProps) => {
    const { colors, mode } = useVessraTheme();
    return (
      <SentenceTextButtonBase
        color={colors[normal]}
        colorActive={colors[pressed]}
        colorDisabled={colors[mode === "dark" ? disabledInDark : disabled]}
        {...props}
      />
    );
  };
}

/** Buttons of text alone, whose label reads like a sentence. */
export const SentenceButton = {
  Action: createSentenceButton("action", "actionStrong", "actionSoft", "invertedActionSelected"),
  Neutral: createSentenceButton("basicSoft", "basic", "neutralSubNeutral"),
  Danger: createSentenceButton("danger", "dangerStrong", "dangerSoft"),
} as const;

/**
 * The caller's style is applied after this one and can undo the padding, as the Cancel button with
 * a chevron does.
 */
const styles = StyleSheet.create({
  button: { minHeight: 56, paddingHorizontal: 24 },
  label: { textAlign: "center" }, // on two lines
});
