/*
 * Draws amounts as coloured parts of one horizontal bar, leaving out those that aren't above zero.
 * Names serve as keys, so they must differ within a bar.
 */
import { StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src";
import { UnUsedBalanceIcon } from "~/lumbrel/src/vessra/resources/icons/UnUsedBalanceIcon";
import type { Segment } from "./periodCharts";

/** Amounts side by side in one bar. */
export function MeterChart({ segments, height }: { segments: readonly Segment[]; height: number }) {
  const { colors, spacing } = useTheme();
  return (
    <View style={[styles.bar, { height, borderRadius: spacing.spacing1x, backgroundColor: colors.neutralSoft }]}>
      {segments
        .filter(({ value }) => value > 0)
        .map(({ name, value, color, isHashed }) => (
          <View key={name} style={[styles.segment, { flexGrow: value, backgroundColor: colors[color] }]}>
            {isHashed && <UnUsedBalanceIcon />}
          </View>
        ))}
    </View>
  );
}

/**
 * With a basis of 0 the width depends on the amount alone: 30 and 10 take three quarters and one
 * quarter.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", overflow: "hidden" },
  segment: { flexBasis: 0, overflow: "hidden" },
});
