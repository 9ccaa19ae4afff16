import { Pressable, type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { keepKeyboardOpen } from "~/platform/keyboard";
import { useVessraTheme } from "../vessra/theme/vessraTheme";

type PressableHighlightProps = Omit<PressableProps, "style" | "children"> & {
  children?: React.ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The background while it is pressed. */
  underlayColor?: string;
};

/** A row or block that lights up while it is pressed. Without `onPress` it is no button at all. */
export function PressableHighlight({ children, style, underlayColor, ...props }: PressableHighlightProps) {
  const { colors } = useVessraTheme();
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
