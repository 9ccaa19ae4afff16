import { View } from "react-native";
import { useVessraTheme } from "../theme/vessraTheme";

/** The line between the rows of a flat list. */
export function ItemSeparator() {
  const { colors } = useVessraTheme();
  return <View testID="separator" style={{ height: 1, backgroundColor: colors.neutralSoft }} />;
}
