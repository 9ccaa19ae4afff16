/*
 * Draws a caret in the theme's secondary icon colour, kept off the content before it by a small
 * margin.
 */
import { StyleSheet, View } from "react-native";
import { CaretRightIcon } from "../../orvane/foundation/icon/icons/CaretRightIcon";
import { useVessraTheme } from "../theme/vessraTheme";

/** The caret at the end of a row that leads somewhere. */
export function NavArrow({ color, size }: { color?: string; size?: number }) {
  const { colors, spacing } = useVessraTheme();
  // With `||` an empty colour or a size of 0 also gets the default, not just a missing one.
  return (
    <View style={[styles.arrow, { marginLeft: spacing.smallMargin }]}>
      <CaretRightIcon fill={color || colors.iconSecondary} size={size || 24} />
    </View>
  );
}

const styles = StyleSheet.create({
  arrow: { alignItems: "flex-end", justifyContent: "center" },
});
