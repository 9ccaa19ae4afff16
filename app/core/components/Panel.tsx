/*
 * Draws a rounded, bordered box in the theme's colours, raised by a shadow in light mode only. The
 * caller's `style` comes last and so wins over all of these.
 */
import { StyleSheet, View, type ViewProps } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";

/** What belongs together on the home page. */
export function Panel({ style, ...props }: ViewProps) {
  const { colors, mode } = useTheme();
  const look = { backgroundColor: colors.surfaceContentPaper, borderColor: colors.neutralSoft };
  return <View {...props} style={[styles.panel, look, mode === "light" && styles.raised, style]} />;
}

const styles = StyleSheet.create({
  panel: { borderRadius: 16, borderWidth: 1, overflow: "hidden" },
  raised: { boxShadow: "0 2px 8px rgba(0, 0, 0, 0.06)" },
});
