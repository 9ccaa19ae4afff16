/*
 * Wraps `Pressable` as a button that keeps its content centred and carries a name for recorded
 * presses. The caller's props are spread after the defaults, so role and mouse handling can be
 * replaced, while the style order lets centring win over `style` and the pressed opacity win over
 * both. `hitSlop` goes to a child element instead of to `Pressable`.
 */
import type { ReactNode, Ref } from "react";
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type View, type ViewStyle } from "react-native";
import { HitSlop } from "~/platform/HitSlop";
import { keepKeyboardOpen } from "~/platform/keyboard";
import { useExtractA11yLabel } from "./actionName";

export type TouchableProps = Omit<PressableProps, "children" | "style"> & {
  ref?: Ref<View>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** How opaque the whole button is while pressed. */
  activeOpacity?: number;
};

/** The touch area of the buttons of both design systems. Its content is centred, whatever `style` says. */
export function Touchable({
  accessibilityLabel,
  activeOpacity = 1,
  children,
  hitSlop,
  style,
  ...props
}: TouchableProps) {
  // A label that isn't empty goes before the content; without one, the text "Pay 3 bills" gives
  // "Pay # bills".
  const actionName = useExtractA11yLabel(children, accessibilityLabel);
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      dataSet={{ ddActionName: actionName }}
      onMouseDown={keepKeyboardOpen}
      {...props}
      style={({ pressed }) => [styles.base, style, styles.centred, pressed && { opacity: activeOpacity }]}
    >
      {hitSlop ? <HitSlop by={hitSlop} /> : null}
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  base: { userSelect: "none" },
  centred: { alignItems: "center", justifyContent: "center" },
});
