/*
 * Draws one message card, with a button if an action is given, and keeps no state or timer of its
 * own. The type and the theme's mode decide its colours, the safe area its distance from the top
 * and the window its greatest width. A press on the button calls onDismiss and then the action.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useWindowSize } from "~/platform/windowSize";
import { TextButton } from "../buttons/TextButton";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";

/**
 * The object gives the values at run time and the type of the same name gives the union "info" |
 * "error", so one import serves for both.
 */
export const ToastType = { INFO: "info", ERROR: "error" } as const;
export type ToastType = (typeof ToastType)[keyof typeof ToastType];

type Props = {
  type?: ToastType;
  text?: string;
  /** Adds a button. */
  action?(): void;
  actionText?: string;
  /** Takes the toast away. */
  onDismiss?(): void;
};

/** A short message near the top of the screen. It moves and ends by its owner's hand. */
export function Toast({ type = ToastType.INFO, text, action, actionText = "Ok", onDismiss }: Props) {
  const { colors, mode } = useVessraTheme();
  const { top } = useSafeAreaInsets();
  const { width } = useWindowSize();
  const info = mode === "dark" ? colors.invertedAccent : colors.accent;
  // An info toast has a border in the colour of its background, so the border can't be seen but
  // both types keep the same size.
  const look =
    type === ToastType.ERROR
      ? { backgroundColor: colors.brandDangerL6, borderColor: colors.danger }
      : { backgroundColor: info, borderColor: info };
  // On a window 400 wide the card is at most 280 wide. Below a width of about 229, 70% is less
  // than the minWidth of 160, and the minimum wins.
  return (
    <View role="alert" style={[styles.card, look, { marginTop: top, maxWidth: 0.7 * width }, action && styles.acting]}>
      <Text.ButtonLabelSmallSentence
        color={colors.textBlack}
        style={[styles.text, { textAlign: action ? "left" : "center" }]}
      >
        {text}
      </Text.ButtonLabelSmallSentence>
      {action && (
        <View style={styles.button}>
          <TextButton.Flat
            onPress={() => {
              // Both calls happen in the same press, with no wait between them. If onDismiss
              // throws, the action does not run.
              onDismiss?.();
              action();
            }}
          >
            {actionText}
          </TextButton.Flat>
        </View>
      )}
    </View>
  );
}

/**
 * With a button the card drops its right padding, so that the button reaches up to the border.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    flexShrink: 1,
    minHeight: 45,
    minWidth: 160,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1.5,
    borderRadius: 16,
    boxShadow: "0px 0px 0px 1px rgba(0, 0, 0, 0.1), 0px 4px 12px rgba(0, 0, 0, 0.3)", // some headers have its colour
  },
  acting: { paddingRight: 0 },
  text: { flexShrink: 1 },
  button: { marginVertical: -10 }, // or it would make the card higher
});
