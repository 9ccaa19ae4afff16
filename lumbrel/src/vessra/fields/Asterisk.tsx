import { Text } from "react-native";
import { useVessraTheme } from "../theme/vessraTheme";

/** Marks a required field. It takes its font from the text that it stands in. */
export function Asterisk() {
  const { colors } = useVessraTheme();
  return <Text style={{ color: colors.danger }}>*</Text>;
}
