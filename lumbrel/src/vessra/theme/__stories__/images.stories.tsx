/*
 * Shows the current theme's pictures for empty states, each above its name. An entry that is null,
 * as `filters` is in the dark theme, leaves the name alone.
 */
import { View } from "react-native";
import { Text } from "../../text/Text";
import { useVessraThemeImages } from "../vessraTheme";

export default { title: "Vessra/Pictures" };

export const ZeroState = () => (
  <View style={{ flexDirection: "row", flexWrap: "wrap", alignItems: "flex-end", gap: 16, padding: 16 }}>
    {Object.entries(useVessraThemeImages().zeroState).map(([name, image]) => (
      <View key={name} style={{ alignItems: "center", gap: 8 }}>
        {image}
        <Text.Caption>{name}</Text.Caption>
      </View>
    ))}
  </View>
);
