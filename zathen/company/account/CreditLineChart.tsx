/*
 * Draws a credit line as a meter with a legend of balance, reserved and available amounts. All
 * figures come ready from a CreditLine, and the chart only limits them to what the meter can show.
 * Near the limit a warning appears above it, and the part that is left changes to the danger
 * colour in both meter and legend.
 */
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { ChartAndLegend, CurrencyInputField, OrvaneIcons, Text, useTheme } from "~/lumbrel/src";
import type { CreditLine } from "./creditLine";

type CreditLineChartProps = {
  line: CreditLine;
  /** For a card on a page of other things. */
  isCompact?: boolean;
  width?: number;
};

/** How much of a credit limit is used, and how much is left. */
export function CreditLineChart({ line, isCompact, width }: CreditLineChartProps) {
  const { colors } = useTheme();
  const { balance, reserved, available, creditLimit, isCloseToLimit } = line;
  // A balance can be negative, for instance -500 after an overpayment. The meter then starts at 0,
  // while the legend still shows the real amount.
  const used = Math.max(balance, 0);
  const neutral = colors.vorlChartAreaStrokeDefault;
  const left = isCloseToLimit ? colors.vorlSplitBarChartColorDanger : colors.vorlSplitBarChartColorPrimary;
  // Shared by the legend rows and spread first, so that a prop given after it wins: the balance
  // row replaces the style to make room for its subtitle.
  const row = { locked: true, hideSeparator: true, style: isCompact && styles.low } as const;
  // The meter values are running totals, not the size of each part. With a limit of 100_00, a
  // balance of 30_00 and 20_00 reserved they are 30_00, 50_00 and 100_00. Each is capped at the
  // limit, so a balance above it fills the meter and goes no further.
  return (
    <>
      {isCloseToLimit && (
        <View style={styles.warning}>
          <OrvaneIcons.FeedbackWarning size={20} />
          <Text.Caption color={colors.vorlSplitBarChartColorDanger}>Nearing credit limit</Text.Caption>
        </View>
      )}
      <ChartAndLegend
        collapse={isCompact}
        meterWidth={width}
        greatestVal={creditLimit}
        meterValues={[
          { value: Math.min(used, creditLimit), color: neutral },
          { value: reserved > 0 ? Math.min(used + reserved, creditLimit) : 0, color: "hashed" },
          { value: creditLimit, color: left },
        ]}
        legendRows={[
          <CurrencyInputField.InlineChart
            {...row}
            key="balance"
            title="Balance"
            value={balance}
            circleColor={neutral}
            style={isCompact ? styles.low : styles.tall}
            subtitle={!isCompact && <Text.Caption>{customText.recentActivity}</Text.Caption>}
            rightSubTitle
          />,
          reserved > 0 && (
            <CurrencyInputField.InlineChart
              {...row}
              key="reserved"
              title="Reserved"
              value={reserved}
              circleColor="hashed"
              emphasized
            />
          ),
          <CurrencyInputField.InlineChart
            {...row}
            key="available"
            title="Available"
            value={available}
            circleColor={left}
            amountColor={left}
            emphasized
          />,
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  warning: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 24, paddingTop: 8 },
  low: { minHeight: 40 },
  tall: { minHeight: 72 },
});
