/*
 * Draws a pressable bar whose colours come from a table keyed by the button's type and whose
 * height grows by the bottom inset of the screen. The type picks a row of colour tokens, the theme
 * turns them into colours, and the disabled flag decides which ones apply. A text label gets the
 * button's own text style and may be followed by an amount, while an element passes through as it
 * is. The same content also supplies the action name in the data attributes.
 */
import { isNumber, isString } from "es-toolkit";
import type { ReactNode } from "react";
import {
  type StyleProp,
  StyleSheet,
  TouchableHighlight,
  type TouchableHighlightProps,
  View,
  type ViewStyle,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keepKeyboardOpen } from "~/platform/keyboard";
import { useExtractA11yLabel } from "../../interaction/actionName";
import { useKeyboard } from "../../interaction/useKeyboard";
import { FormattedCurrency } from "../../money/FormattedCurrency";
import type { ColorToken } from "../../orvane/foundation/color/tokens";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";

export const ButtonType = {
  SUCCESS: "success",
  ACTION: "action",
  DANGER: "danger",
  NEUTRAL: "neutral",
  DANGER_LITE: "DANGER_LITE",
} as const;
export type ButtonType = (typeof ButtonType)[keyof typeof ButtonType];

/**
 * Holds token names, not colours, so one table serves both themes. labelInDark takes the place of
 * label in dark mode, but only while the button is enabled.
 */
type Look = Record<"enabled" | "disabled" | "pressed" | "label" | "disabledLabel", ColorToken> & {
  labelInDark?: ColorToken;
};

const onColor = { label: "textWhite", disabledLabel: "background" } as const;
const onBackground = { enabled: "background", disabled: "background", pressed: "alternateBackground" } as const;

const looks: Record<ButtonType, Look> = {
  success: { ...onColor, enabled: "success", disabled: "successSoft", pressed: "successStrong" },
  action: { ...onColor, enabled: "action", disabled: "actionSoft", pressed: "actionStrong" },
  danger: { ...onColor, enabled: "danger", disabled: "dangerSoft", pressed: "dangerStrong" },
  neutral: { ...onBackground, label: "basic", labelInDark: "textWhite", disabledLabel: "neutralSubNeutral" },
  DANGER_LITE: { ...onBackground, label: "danger", disabledLabel: "dangerSoft" },
};

export type FooterButtonProps = Omit<TouchableHighlightProps, "children" | "disabled"> & {
  /** A text, or an element that is drawn as it is. */
  label?: ReactNode;
  /** In cents; stands after a text. */
  amount?: number;
  type?: ButtonType;
  disabled?: boolean;
  /**
   * Replaces the background of the enabled button at rest. The colour while it is held still comes
   * from the type's pressed token.
   */
  backgroundColorActive?: string;
  backgroundColorDisabled?: string;
  ignoreSafeArea?: boolean;
  style?: StyleProp<ViewStyle>;
};

const labelHeight = 48;

/** The wide button at the bottom of a screen, which reaches down to the edge of the phone. */
export function FooterButton({
  label,
  amount,
  type = ButtonType.SUCCESS,
  disabled,
  backgroundColorActive,
  backgroundColorDisabled,
  ignoreSafeArea,
  accessibilityLabel,
  style,
  ...props
}: FooterButtonProps) {
  const { colors, mode } = useVessraTheme();
  const keyboard = useKeyboard();
  const insets = useSafeAreaInsets();
  const look = looks[type];
  const background = disabled
    ? (backgroundColorDisabled ?? colors[look.disabled])
    : (backgroundColorActive ?? colors[look.enabled]);
  // For an enabled neutral button this gives textWhite in dark mode and basic in light mode.
  // DANGER_LITE has no labelInDark, so it stays danger in both.
  const labelColor = disabled ? look.disabledLabel : (mode === "dark" && look.labelInDark) || look.label;
  // This padding is also added to the minimum height, so the label keeps its 48 above the inset:
  // an inset of 34 gives 48 + 34 = 82, and a shown keyboard brings it back to 48.
  const paddingBottom = keyboard.isShown || ignoreSafeArea ? 0 : insets.bottom;

  // The amount is tested with isNumber, not for truthiness, so 0 is still drawn. Beside an element
  // label the amount is ignored.
  const content = isString(label) ? (
    <Text.ButtonLabel color={colors[labelColor]} style={styles.label}>
      {label}
      {isNumber(amount) && (
        <>
          {" "}
          <FormattedCurrency value={amount} />
        </>
      )}
    </Text.ButtonLabel>
  ) : (
    label
  );
  const ddActionName = useExtractA11yLabel(content, accessibilityLabel);
  return (
    <TouchableHighlight
      dataSet={{ ddActionName }}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      onMouseDown={keepKeyboardOpen}
      {...props}
      activeOpacity={0.6}
      disabled={disabled}
      style={[
        styles.button,
        { paddingBottom, minHeight: labelHeight + paddingBottom, backgroundColor: background },
        style,
      ]}
      underlayColor={colors[look.pressed]}
    >
      <View>{content}</View>
    </TouchableHighlight>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: "center", justifyContent: "center", outlineOffset: -2 }, // the focus ring stays on the screen
  label: { paddingHorizontal: 16, paddingVertical: 8, textAlign: "center" },
});
