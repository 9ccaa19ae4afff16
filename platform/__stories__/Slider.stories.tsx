/*
 * Shows the slider in the theme's colours, with one state behind the thumb, the number above it
 * and the text for screen readers.
 */
import { useState } from "react";
import { View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { Page } from "~/lumbrel/stories/Page";
import { Slider } from "../Slider";

export default { title: "Platform/Slider" };

export function Percentage() {
  // No `step` is given, so the default of 1 applies and, counted from the minimum of 1, every
  // whole percentage up to 100 can be chosen.
  const [value, setValue] = useState(30);
  const { colors } = useTheme();
  return (
    <Page>
      <View style={{ padding: 24 }}>
        <Text.AmountMain>{`${value}%`}</Text.AmountMain>
        <Slider
          accessibilityLabel="Threshold"
          value={value}
          minimum={1}
          maximum={100}
          valueText={`${value}%`}
          onValueChange={setValue}
          color={colors.action}
          trackColor={colors.neutralSoft}
        />
      </View>
    </Page>
  );
}
