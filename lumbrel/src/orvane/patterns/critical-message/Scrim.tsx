/*
 * Fills its parent with the theme's inverse fill colour, at opacity 0.7 in dark mode and 0.32
 * otherwise.
 */
import { StyleSheet, View } from "react-native";
import { useOrvaneTheme } from "../../theme/orvaneTheme";

/** Dims the screen behind a dialog. */
export function Scrim({ testID }: { testID: string }) {
  const { colors, mode } = useOrvaneTheme();
  const shade = { backgroundColor: colors.fillPrimaryInverse, opacity: mode === "dark" ? 0.7 : 0.32 };
  return <View testID={testID} style={[StyleSheet.absoluteFill, shade]} />;
}
