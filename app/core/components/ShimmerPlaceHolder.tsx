import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { movingTime } from "~/platform/motion";

type ShimmerPlaceHolderProps = {
  width?: DimensionValue;
  height?: number;
  /** The ground, the light that passes over it, and the ground again. */
  shimmerColors?: readonly [string, string, string];
  style?: StyleProp<ViewStyle>;
};

/** Stands where a text or a figure will be, with a light that passes over it again and again. */
export function ShimmerPlaceHolder({ width = 200, height = 15, shimmerColors, style }: ShimmerPlaceHolderProps) {
  const { colors, mode } = useTheme();
  const brighter = mode === "dark" ? colors.inactive : colors.alternateBackground;
  const [ground, light, end] = shimmerColors ?? [colors.neutralSoft, brighter, colors.neutralSoft];
  const backgroundImage = `linear-gradient(90deg, ${ground}, ${light}, ${end})`;
  return (
    <View aria-hidden style={[styles.bar, { width, height, backgroundColor: ground }, style]}>
      {movingTime(1) > 0 && <View style={[styles.light, { backgroundImage }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { maxWidth: "100%", borderRadius: 4, overflow: "hidden" },
  // The browser moves it by itself, also while the app is busy with what has arrived.
  light: {
    width: "100%",
    height: "100%",
    animationKeyframes: { from: { transform: "translateX(-100%)" }, to: { transform: "translateX(100%)" } },
    animationDuration: "1200ms",
    animationTimingFunction: "ease-in-out",
    animationIterationCount: "infinite",
  },
});
