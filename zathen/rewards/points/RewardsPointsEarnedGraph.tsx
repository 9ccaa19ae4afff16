/*
 * Shows the points of a month as a bar chart with a summary row beneath it. The row normally holds
 * the month's sum; while a bar is selected, a second row with that day's date and points is laid
 * over it. Both rows come from the same helper, so they match in shape and colour.
 */
import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { CurrencyInputField, useTheme } from "~/lumbrel/src";
import { BarChart } from "~/platform/barChart/BarChart";
import type { ChartPoint } from "~/platform/barChart/ChartFrame";
import { pointsText } from "../pointsText";

/**
 * Largest first, because `find` takes the first unit that fits. In ascending order 2,000,000 would
 * stop at K and read 2000K.
 */
const units: [size: number, letter: string][] = [
  [1_000_000_000, "B"],
  [1_000_000, "M"],
  [1_000, "K"],
];

/** 1,500 as 1.5K. */
export function formatPointsEarned(points: number): string {
  // Below 1,000 no unit fits, so the size is 1 and the number stays as it is, without a letter.
  const [size, letter] = units.find(([size]) => points >= size) ?? [1, ""];
  return `${points / size}${letter}`;
}

type GraphProps = {
  days: readonly ChartPoint[];
  pointsAccruing: number;
  /** The company hasn't spent enough yet to earn them. */
  isUnderMinimumUsage: boolean;
};

const height = 230;

/** The points of each day of this month. A finger on the chart tells a day's own in the place of the sum. */
export function RewardsPointsEarnedGraph({ days, pointsAccruing, isUnderMinimumUsage }: GraphProps) {
  const { colors } = useTheme();
  const barColor = isUnderMinimumUsage ? colors.dataVizNeutral : colors.dataVizSuccess;
  const row = (title: string, points: number) => (
    <View style={styles.row}>
      <CurrencyInputField.InlineChart
        locked
        hideSeparator
        title={title}
        circleColor={barColor}
        value={pointsText(points)}
      />
    </View>
  );
  const describe = ({ x, y }: ChartPoint) => `${dayjs(x).format("MMMM DD, YYYY")}: ${y.toLocaleString("en")} points`;
  // The ceiling leaves 30% of room above the best day: 10,000 points give an axis up to about
  // 13,000. With no days, or only zeros, the product is 0 and `||` puts 50,000 in its place, so
  // that the axis still has a height.
  return (
    <View style={styles.graph}>
      {row("Points this month", pointsAccruing)}
      <BarChart
        points={days}
        ceiling={Math.max(0, ...days.map(({ y }) => y)) * 1.3 || 50_000}
        height={height}
        padding={{ top: 8, right: 0, bottom: 32, left: 40 }}
        barColor={barColor}
        barRatio={0.5}
        formatX={(day) => dayjs(day).format("D")}
        formatY={formatPointsEarned}
        labelStyle={{ color: colors.basicSoft }}
        axisColor={colors.dataVizSecondary}
        gridColor={colors.dataVizSecondary}
        accessibilityLabel="Points earned each day of this month"
        describe={describe}
        renderSelected={({ point, left, top }) => {
          // Only an empty day in the future is skipped, which leaves the month's row in view. A
          // past day without points still shows its 0.
          if (!point.y && dayjs(point.x).isAfter(dayjs())) return null; // still to come
          return (
            <>
              <View style={[styles.line, { left: left - 1, height: top, backgroundColor: colors.dataVizSecondary }]} />
              <View style={[styles.day, { backgroundColor: colors.background }]}>
                {row(dayjs(point.x).format("MMMM DD, YYYY"), point.y)}
              </View>
            </>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: -24 }, // it brings its own margins
  graph: { flexDirection: "column-reverse" }, // so that a day's row lies over the month's
  line: { position: "absolute", top: 0, width: 2 },
  day: { position: "absolute", left: 0, right: 0, top: "100%" },
});
