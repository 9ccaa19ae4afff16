/*
 * Draws a thin dashed rule across its parent in the theme's soft neutral colour.
 */
import { type ColorValue, StyleSheet, View } from "react-native";
import { useVessraTheme } from "../theme/vessraTheme";

/** `backgroundColor` is that of the surface which it lies on. */
export function DashedLine({
  backgroundColor,
  testID = "dashed line",
}: {
  backgroundColor?: ColorValue;
  testID?: string;
}) {
  const { colors } = useVessraTheme();
  // The background shows in the gaps between the dashes, so it has to match the surface; without
  // one the theme's background is taken.
  const look = { borderColor: colors.neutralSoft, backgroundColor: backgroundColor ?? colors.background };
  return <View testID={testID} style={[styles.line, look]} />;
}

const styles = StyleSheet.create({
  line: { height: 3, borderStyle: "dashed", borderTopWidth: 1.5 },
});
