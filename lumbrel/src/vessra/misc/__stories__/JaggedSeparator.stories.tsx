/*
 * Story that stacks JaggedSeparator in its variants, each under its label in a box of its own.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "../../text/Text";
import { useVessraTheme } from "../../theme/vessraTheme";
import { JaggedSeparator } from "../JaggedSeparator";

export default { title: "Vessra/JaggedSeparator" };

/**
 * The labels serve as headings and as React keys, and the values are passed on unchanged, so a new
 * variant needs just one entry.
 */
const examples: { [label: string]: ComponentProps<typeof JaggedSeparator> } = {
  Default: {},
  Inverted: { inverted: true },
  Solid: { solid: true },
  Color: { inverted: true, color: "red" },
  "Border Color": { inverted: true, borderColor: "red" },
};

/**
 * The boxes use the alternate background so that the paper stands out. The last box instead has
 * the colour that the paper takes by default, which leaves the outline and the light mode's shadow
 * to show the edge.
 */
export function Examples() {
  const { colors } = useVessraTheme();
  return (
    <View>
      {Object.entries(examples).map(([label, props]) => (
        <View key={label} style={[styles.box, { backgroundColor: colors.alternateBackground }]}>
          <Text.BodyEmphasis style={styles.label}>{label}</Text.BodyEmphasis>
          <JaggedSeparator {...props} />
        </View>
      ))}
      <View style={[styles.box, { backgroundColor: colors.background }]}>
        <Text.BodyEmphasis style={styles.label}>Light background</Text.BodyEmphasis>
        <JaggedSeparator inverted />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingVertical: 15, borderBottomWidth: 1, borderBottomColor: "black" },
  label: { paddingBottom: 15, paddingHorizontal: 16 },
});
