/*
 * Puts its children in a padded, rounded box with the theme's warning colour as its ground. That
 * colour comes last in the style list, so a caller's `style` can't change it.
 */
import type { PropsWithChildren } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";

/** Marks a text as with a marker pen. */
export const HighlightedText = ({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <View style={[styles.box, style, { backgroundColor: useTheme().colors.warning }]}>{children}</View>
);

const styles = StyleSheet.create({ box: { borderRadius: 3, paddingHorizontal: 8, paddingVertical: 2 } });
