import type { Ref } from "react";
import { Pressable, type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { keepKeyboardOpen } from "~/platform/keyboard";
import { ignoreComingClick, isSwipe } from "~/platform/press";
import { useVessraTheme } from "../vessra/theme/vessraTheme";

type PressableHighlightProps = Omit<PressableProps, "style" | "children"> & {
  children?: React.ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The background while it is pressed. */
  underlayColor?: string;
  ref?: Ref<View>;
};

/** A row or block that lights up while it is pressed. Without `onPress` it is no button at all. */
export function PressableHighlight({ children, style, underlayColor, ...props }: PressableHighlightProps) {
  const { colors } = useVessraTheme();
  const { onLongPress } = props;
  if (!props.onPress) {
    return (
      <View testID={props.testID} style={style}>
        {children}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      onMouseDown={keepKeyboardOpen}
      {...props}
      onLongPress={
        onLongPress &&
        ((event) => {
          if (isSwipe()) return;
          ignoreComingClick(); // rows that make room for check boxes may lie elsewhere when the finger leaves
          onLongPress(event);
        })
      }
      style={({ pressed }) => [
        styles.pressable,
        style,
        pressed && { backgroundColor: underlayColor ?? colors.actionHover },
      ]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The focus ring stands inside, where neither the neighbours nor the list's edge cut it off.
  pressable: { userSelect: "none", outlineOffset: -2 },
});
