/*
 * Frames a picture on black, with a bar below it for cancelling, optional tools and one main
 * action. It keeps no state: presses go straight to the caller's callbacks, and the caller decides
 * when the action is disabled.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";

interface Props {
  children: ReactNode;
  /** Between the two buttons. */
  tools?: ReactNode;
  action: string;
  /**
   * Dims the action and stops its presses; Cancel can still be pressed.
   */
  actionDisabled?: boolean;
  onAction(): void;
  onCancel(): void;
}

/** The dark frame of the phone's picture screens: the picture, and below it the buttons within a thumb's reach. */
export function ToolScreen({ children, tools, action, actionDisabled, onAction, onCancel }: Props) {
  // Both sides have `flex: 1` and share equally what `tools` leaves of the width, which keeps the
  // tools in the middle although the labels differ in length.
  return (
    <View style={styles.screen}>
      <View style={styles.content}>{children}</View>
      <View style={styles.bar}>
        <View style={styles.side}>
          <ToolButton label="Cancel" onPress={onCancel} />
        </View>
        {tools}
        <View style={[styles.side, styles.end]}>
          <ToolButton label={action} onPress={onAction} disabled={actionDisabled} strong />
        </View>
      </View>
    </View>
  );
}

/**
 * The label is white whatever lies behind it, so the button needs a dark ground.
 */
export function ToolButton(props: { label: string; onPress(): void; disabled?: boolean; strong?: boolean }) {
  const { label, onPress, disabled, strong } = props;
  return (
    <Pressable role="button" onPress={onPress} disabled={disabled} style={[styles.button, disabled && styles.disabled]}>
      <Text style={[styles.label, strong && styles.strong]}>{label}</Text>
    </Pressable>
  );
}

/**
 * `content` cuts off what sticks out of it, so an enlarged picture can't spill over the bar.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "black" },
  content: { flex: 1, overflow: "hidden" },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    padding: 8,
  },
  side: { flex: 1, alignItems: "flex-start" },
  end: { alignItems: "flex-end" },
  button: { minHeight: 44, paddingHorizontal: 12, justifyContent: "center", userSelect: "none" },
  disabled: { opacity: 0.4 },
  label: { color: "white", fontSize: 17 },
  strong: { fontWeight: "600" },
});
