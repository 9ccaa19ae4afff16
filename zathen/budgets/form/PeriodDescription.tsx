/*
 * Shows a calendar icon and, under a fixed sentence, one line for each range that periodRanges
 * works out from the interval and the chosen month. It keeps no state, so a new interval or month
 * gives new lines at the next render. The range's text is also its key, so the ranges of one
 * budget must differ from one another.
 */
import { StyleSheet, View } from "react-native";
import type { PeriodInterval } from "~/generated/api";
import { OrvaneIcons, Text, useTheme } from "~/lumbrel/src";
import { periodRanges } from "./intervals";

type PeriodDescriptionProps = { periodInterval: PeriodInterval; selectedMonth: number | undefined };

/** Names the months of a budget's periods, so that nobody has to count. */
export function PeriodDescription({ periodInterval, selectedMonth }: PeriodDescriptionProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <OrvaneIcons.Calendar fill={colors.iconInfo} />
      <View style={styles.texts}>
        <Text.BodySmall>The ongoing periods for this budget will be</Text.BodySmall>
        {periodRanges(periodInterval, selectedMonth).map((range) => (
          <Text.BodySmallEmphasis key={range}>{range}</Text.BodySmallEmphasis>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 14, paddingHorizontal: 32, paddingVertical: 20 },
  texts: { flex: 1 },
});
