import { StyleSheet, View } from "react-native";
import {
  FormattedCurrency,
  formatUsCurrency,
  ListItemBlock,
  StyledText,
  Text,
  useFormatting,
  useTheme,
} from "~/lumbrel/src";
import { BarChart } from "~/platform/barChart/BarChart";
import { getSelectedBarLabel, getXAxisTickFormat, isFutureDate, type SpendInsightsTimePeriod } from "../periods";

/** A span, named by its first day, and what was spent in it, in cents. */
export type Bar = { x: string; y: number };

/** With room above the highest bar. Without any, up to 100 dollars. */
const calculateYAxisTotal = (bars: readonly Bar[]) => 1.3 * Math.max(0, ...bars.map(({ y }) => y)) || 10_000;

type GraphProps = { bars: readonly Bar[]; selectedTimePeriod: SpendInsightsTimePeriod };

/** When it was spent. The band above the bars is free for the total, and for the amount of the bar under the finger. */
export function SpendInsightsGraph({ bars, selectedTimePeriod: period }: GraphProps) {
  const { colors, fonts } = useTheme();
  const { formatNumber } = useFormatting();
  const short = (cents: number) =>
    formatNumber(cents / 100, {
      style: "currency",
      currency: "USD",
      notation: "compact",
      minimumFractionDigits: 0,
      maximumFractionDigits: 1,
    });
  return (
    <View style={styles.place}>
      <BarChart
        accessibilityLabel="Spend"
        points={bars}
        ceiling={calculateYAxisTotal(bars)}
        height={350}
        padding={{ top: 100, right: 40, bottom: 35, left: 42 }}
        formatX={(date) => getXAxisTickFormat(date, period)}
        formatY={short}
        labelStyle={{ color: colors.neutral, fontFamily: fonts.caption.fontFamily }}
        axisColor={colors.neutral}
        gridColor={colors.neutralSoft}
        barColor={colors.dataVizSuccess}
        describe={({ x, y }) => `${getSelectedBarLabel(x, period)}: ${formatUsCurrency(y)}`}
        renderSelected={(selected) => <SpendInsightsTooltipFlyout {...selected} period={period} />}
      />
    </View>
  );
}

type FlyoutProps = { point: Bar; left: number; top: number; period: SpendInsightsTimePeriod };

/** What the touched bar stands for, in place of the total. Of days to come there is nothing to say. */
function SpendInsightsTooltipFlyout({ point: { x: date, y: amount }, left, top, period }: FlyoutProps) {
  const { colors } = useTheme();
  if (amount === 0 && isFutureDate(date)) return null;
  return (
    <>
      <View style={[styles.line, { left: left - 1.5, height: top, backgroundColor: colors.basicSoft }]} />
      <View style={[styles.box, { backgroundColor: colors.background }]}>
        <View style={styles.amount}>
          <ListItemBlock.Base
            hideSeparator
            hideNavArrow
            label={
              <StyledText.LabelSmall color={colors.basicSoft}>
                {getSelectedBarLabel(date, period)}
              </StyledText.LabelSmall>
            }
            value={
              <Text.AmountLarge numberOfLines={1}>
                <FormattedCurrency value={amount} />
              </Text.AmountLarge>
            }
            testID="spend insights tooltip"
          />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  place: { marginHorizontal: 8 },
  line: { position: "absolute", top: 0, width: 3 },
  amount: { marginBottom: -24 }, // the scale begins where the block has its margin
  box: { position: "absolute", left: 0, right: 0, bottom: "calc(100% - 91px)" as "0%", borderRadius: 8 },
});
