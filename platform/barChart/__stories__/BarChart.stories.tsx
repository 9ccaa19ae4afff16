/*
 * Shows the bar chart with twelve months, with 31 days and with no points at all. The three pages
 * share Spend, which takes amounts in cents and adds the theme's colours, the formats and the box
 * for the selected point.
 */
import { useState } from "react";
import { Text, View } from "react-native";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { TextButton } from "~/lumbrel/src/vessra/buttons/TextButton";
import { Page } from "~/lumbrel/stories/Page";
import { BarChart } from "../BarChart";

export default { title: "Platform/BarChart" };

/**
 * Keeps the scale's labels short: 250,000 cents are divided by 100 and become $2.5K.
 */
const dollars = new Intl.NumberFormat("en", { style: "currency", currency: "USD", notation: "compact" });

type Amount = { x: string; y: number };

/**
 * The scale ends 30% above the highest amount. Without a positive one that would be 0, which the
 * chart divides by, so 10,000 cents take its place.
 */
function Spend({ points }: { points: Amount[] }) {
  const { colors, fonts } = useTheme();
  return (
    <BarChart
      accessibilityLabel="Spend"
      points={points}
      ceiling={1.3 * Math.max(0, ...points.map(({ y }) => y)) || 10_000}
      height={350}
      padding={{ top: 100, right: 40, bottom: 35, left: 42 }}
      formatX={(x) => x}
      formatY={(cents) => dollars.format(cents / 100)}
      labelStyle={{ color: colors.neutral, fontFamily: fonts.caption.fontFamily }}
      axisColor={colors.neutral}
      gridColor={colors.neutralSoft}
      barColor={colors.dataVizSuccess}
      describe={({ x, y }) => `${x}: ${formatUsCurrency(y)}`}
      renderSelected={({ point, left, top }) => (
        <>
          <View
            style={{ position: "absolute", left: left - 1, width: 2, height: top, backgroundColor: colors.neutral }}
          />
          <View style={{ height: 72, padding: 16, margin: 8, borderRadius: 8, backgroundColor: colors.neutralSoft }}>
            <Text style={[fonts.amountLarge, { color: colors.basic }]}>{formatUsCurrency(point.y)}</Text>
          </View>
        </>
      )}
    />
  );
}

const months = ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"];

/** Hold a finger on it and move it sideways. */
export function Months() {
  // A factor in the sine, so a new year gives amounts between 20,000 and 220,000 cents, while
  // January stays at 120,000 because sin(0) is 0. The names, and so the bars' keys, remain, which
  // lets the bars move to their new heights.
  const [year, setYear] = useState(1);
  return (
    <Page>
      <Spend points={months.map((x, index) => ({ x, y: Math.round(1e5 * (1.2 + Math.sin(index * year))) }))} />
      <TextButton.Flat onPress={() => setYear(year + 1)}>Next year</TextButton.Flat>
    </Page>
  );
}

/** Labels that would overlap are left out. */
export const Days = () => (
  <Page>
    <Spend points={Array.from({ length: 31 }, (_, day) => ({ x: `${day + 1}`, y: day < 20 ? 700 * (day % 7) : 0 }))} />
  </Page>
);

/**
 * The scale goes up to $100 here, and touches and arrow keys select nothing.
 */
export const Empty = () => (
  <Page>
    <Spend points={[]} />
  </Page>
);
