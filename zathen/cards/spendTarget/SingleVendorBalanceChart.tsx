/*
 * Draws the spent and the available amount of a card's own budget, a bar for their proportion, and
 * the target below it. `balanceOf` and `targetOf` work out the numbers in cents, and they become
 * text only here. With 3000 spent of a limit of 10000, the bar shows 3000 against a whole of
 * 10000.
 */
import { StyleSheet, View } from "react-native";
import { formatCurrency, Meter, StyledText, useTheme } from "~/lumbrel/src";
import { useFormatting } from "~/lumbrel/src/money/formatting";
import { useWindowSize } from "~/platform/windowSize";
import { balanceOf, type SingleCardBudget, targetOf } from "./balance";

/** How much of a card's own budget is spent. */
export function SingleVendorBalanceChart({ budget }: { budget: SingleCardBudget }) {
  const { colors } = useTheme();
  // The bar gets the window's width less 48, which is the chart's padding of 24 on both sides: 375
  // leaves 327.
  const { width } = useWindowSize();
  const formatting = useFormatting();
  // Takes a single argument, so `map(dollars)` below can't pass the index on to `formatCurrency`.
  const dollars = (cents: number) => formatCurrency(formatting, cents);
  const { spent, available, whole, isOver } = balanceOf(budget);
  // Colours both the available amount and the rest of the bar. It turns to danger only when the
  // available amount is below zero; exactly zero still counts as success.
  const color = isOver ? colors.dataVizDanger : colors.dataVizSuccess;
  return (
    <View style={styles.chart}>
      <View style={styles.amounts}>
        <Amount label="Spend" amount={dollars(spent)} color={colors.basic} />
        <Amount label="Available" amount={dollars(available)} color={color} isAtEnd />
      </View>
      <Meter
        collapse
        greatestVal={whole}
        mainValues={[
          { value: spent, color: colors.dataVizNeutral },
          { value: whole, color },
        ]}
        totalViewWidth={width - 48}
      />
      <StyledText.CaptionLarge style={styles.target}>
        Target: {targetOf(budget).map(dollars).join(" + ")}
      </StyledText.CaptionLarge>
    </View>
  );
}

type AmountProps = { label: string; amount: string; color: string; isAtEnd?: boolean };

const Amount = ({ label, amount, color, isAtEnd }: AmountProps) => (
  <View style={isAtEnd && styles.atEnd}>
    <View style={styles.label}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <StyledText.BodySmall>{label}</StyledText.BodySmall>
    </View>
    <StyledText.CardDataLarge color={color}>{amount}</StyledText.CardDataLarge>
  </View>
);

const styles = StyleSheet.create({
  chart: { padding: 24, gap: 12 },
  amounts: { flexDirection: "row", justifyContent: "space-between" },
  atEnd: { alignItems: "flex-end" },
  label: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  target: { textAlign: "center", paddingTop: 8 },
});
