/*
 * Draws the spend of a period as bars, with a dashed line for each tier above the base rate.
 * ChartFrame owns the geometry and the selection: it gets the points and a ceiling, and hands back
 * positions and a height function that place bars, month names and tier lines on one scale. Days
 * still to come without spend are left blank, both as bars and when selected. The ceiling is
 * chosen from the tiers first, so that the highest goal is in view even before anything is spent.
 */
import dayjs from "dayjs";
import { Text as PlainText, StyleSheet, View } from "react-native";
import { formatUsCurrency, OrvaneIcons, StyledText, useTheme } from "~/lumbrel/src";
import { ChartFrame, type ChartPoint } from "~/platform/barChart/ChartFrame";
import { getPercentage, monthDayYearDigitFormat, type Tier } from "./agreement";

/** 1,000,000 cents as 10k. */
export function formatSpend(cents: number): string {
  const dollars = cents / 100;
  // Millions are tested first, since they would also pass the test for thousands. 150,000,000
  // cents become "1.5m", and 4,550 cents are 45.5 dollars and become "46".
  if (dollars >= 1_000_000) return `${dollars / 1_000_000}m`;
  return dollars >= 1_000 ? `${dollars / 1_000}k` : String(Math.round(dollars));
}

type GraphProps = { aggregateSpend: readonly ChartPoint[]; spendPeriodFrequency: string; tiers: readonly Tier[] };

const height = 200;
/**
 * The right margin equals the width of the `rate` style, which holds the percentages at the end of
 * the tier lines; keep the two alike. The bottom margin is also taken off the height of the
 * selection line.
 */
const padding = { top: 12, right: 40, bottom: 32, left: 40 };

/** What was spent so far, against what earns more. */
export function CustomRewardsSpendGraph({ aggregateSpend, spendPeriodFrequency, tiers }: GraphProps) {
  const { colors } = useTheme();
  // A monthly period labels its days by number. Any longer one leaves those labels empty and
  // prints month names instead.
  const isMonth = spendPeriodFrequency === "monthly";
  // Needs both no spend and a later date. A past day without spend can still be selected and shows
  // its zero.
  const isToCome = ({ x, y }: ChartPoint) => !y && dayjs(x).isAfter(dayjs());
  // The leading 0 matters for an empty list, where Math.max alone would give minus infinity.
  const most = Math.max(0, ...aggregateSpend.map(({ y }) => y));
  // A third of headroom above the goal: a top tier at 7,500,000 cents gives a ceiling of
  // 10,000,000, so its line lies at three quarters of the height. `||` also skips a threshold of
  // 0, falling back to the highest point and then to 100,000, so the ceiling is never 0.
  const ceiling = ((tiers.at(-1)?.minimumSpendToQualify || most || 100_000) * 4) / 3;
  const label = { color: colors.basicSoft };
  // The dot is moved by 3, half its size of 6, to centre it on the point. The card sits at half
  // the distance of the selected day, so a day at 300 puts it at 150, which keeps room to its
  // right.
  return (
    <View style={styles.graph}>
      <ChartFrame
        points={aggregateSpend}
        ceiling={ceiling}
        height={height}
        padding={padding}
        formatX={(day) => (isMonth ? dayjs(day).format("D") : "")}
        formatY={formatSpend}
        labelStyle={label}
        axisColor={colors.dataVizSecondary}
        gridColor={colors.dataVizSecondary}
        accessibilityLabel="Qualified spend by day"
        describe={({ x, y }) => `${monthDayYearDigitFormat(x)}: ${formatUsCurrency(y)}`}
        renderSelected={({ point, left, top }) =>
          isToCome(point) ? null : (
            <>
              <View
                style={[styles.line, { left, height: height - padding.bottom, borderColor: colors.dataVizNeutral }]}
              />
              <View style={[styles.dot, { left: left - 3, top: top - 3, backgroundColor: colors.dataVizNeutral }]} />
              <View style={[styles.card, { left: left / 2, backgroundColor: colors.background }]}>
                <StyledText.CaptionLarge>{monthDayYearDigitFormat(point.x)}</StyledText.CaptionLarge>
                <StyledText.BodySmallEmphasis>{formatUsCurrency(point.y)}</StyledText.BodySmallEmphasis>
              </View>
            </>
          )
        }
      >
        {({ slot, floor, start, middleOf, heightOf }) => (
          <>
            <View style={[styles.plot, { height: floor }]}>
              {aggregateSpend.map((point, index) => {
                if (isToCome(point)) return null;
                // Centred on the day: a slot of 20 around 50 starts at 40. The extra half point
                // makes neighbouring bars overlap slightly instead of leaving a hairline between
                // them.
                const bar = { left: middleOf(index) - slot / 2, width: slot + 0.5, height: heightOf(point.y) };
                return <View key={point.x} style={[styles.day, bar, { backgroundColor: colors.dataVizSuccess }]} />;
              })}
            </View>
            {!isMonth &&
              aggregateSpend.map(({ x }, index) =>
                dayjs(x).date() === 1 ? (
                  <PlainText key={x} style={[styles.month, label, { top: floor + 6, left: middleOf(index) }]}>
                    {dayjs(x).format("MMM")}
                  </PlainText>
                ) : null,
              )}
            {tiers.slice(1).map(({ minimumSpendToQualify, rewardsBps }) => {
              // Heights count up from the floor but `top` counts down, hence the subtraction: a
              // floor at 168 and a height of 126 give 42.
              const top = floor - heightOf(minimumSpendToQualify);
              // The `tier` style has a height of 0 and centres its children, so the dashes and the
              // percentage both lie on the exact threshold.
              return (
                <View key={minimumSpendToQualify} style={[styles.tier, { top, left: start }]}>
                  <View style={[styles.dashes, { borderColor: colors.dataVizNeutral }]} />
                  <PlainText style={[styles.rate, label]}>{getPercentage(rewardsBps)}</PlainText>
                </View>
              );
            })}
          </>
        )}
      </ChartFrame>
      <View style={styles.legend}>
        <OrvaneIcons.CircleClose fill={colors.dataVizSuccess} />
        <StyledText.CaptionLarge>Qualified spend</StyledText.CaptionLarge>
        <View style={[styles.key, { borderColor: colors.dataVizNeutral }]} />
        <StyledText.CaptionLarge>Cashback rate</StyledText.CaptionLarge>
      </View>
    </View>
  );
}

/**
 * Bars hang from the bottom of `plot`, whose height is the floor, so they grow upwards from the
 * axis. `key` repeats the dashes of the tier lines for the legend, so a change of one style calls
 * for the other.
 */
const styles = StyleSheet.create({
  graph: { paddingHorizontal: 16, gap: 8 },
  // Whoever spends far more than the top tier asks for leaves the chart at its top.
  plot: { position: "absolute", top: 0, left: 0, right: 0, overflow: "hidden", opacity: 0.3 },
  day: { position: "absolute", bottom: 0 },
  month: { position: "absolute", fontSize: 12, lineHeight: 16 },
  tier: { position: "absolute", right: 0, flexDirection: "row", alignItems: "center", height: 0 },
  dashes: { flex: 1, borderTopWidth: 1, borderStyle: "dashed" },
  rate: { width: 40, paddingLeft: 4, fontSize: 12, lineHeight: 16 },
  line: { position: "absolute", top: 0, borderLeftWidth: 2, borderStyle: "dashed" },
  dot: { position: "absolute", width: 6, height: 6, borderRadius: 3 },
  card: { position: "absolute", top: 0, padding: 8, borderRadius: 8, boxShadow: "0 2px 8px rgba(0, 0, 0, 0.2)" },
  legend: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8 },
  key: { width: 20, marginLeft: 8, borderTopWidth: 1, borderStyle: "dashed" },
});
