/*
 * Shows one amount of spend in large type, either the page's total or that of a row in a top list.
 * The amount is formatted first, since the text is fitted by the string it will show.
 */
import { StyleSheet, View } from "react-native";
import { formatCurrency, ListItemBlock, Text, useTheme } from "~/lumbrel/src";
import { useFormatting } from "~/lumbrel/src/money/formatting";
import { useFittingText } from "~/platform/fittingText";

type AggregatesProps = {
  /** In cents. */
  totalSpend: number | null;
  /** It is that of one row of a top list. */
  isDrillIn?: boolean;
};

export function SpendInsightsAggregates({ totalSpend, isDrillIn }: AggregatesProps) {
  const { fonts } = useTheme();
  // A null total is shown as zero, so a caller has to deal with a failed report before it gets
  // here.
  const amount = formatCurrency(useFormatting(), totalSpend ?? 0);
  const fitting = useFittingText(amount, fonts.amountLarge.fontSize ?? 28);
  return (
    <View style={styles.place}>
      <ListItemBlock.Base
        hideSeparator
        hideNavArrow
        label={isDrillIn ? "Amount" : "Total spend"}
        value={
          <Text.AmountLarge ref={fitting} numberOfLines={1}>
            {amount}
          </Text.AmountLarge>
        }
        testID="spend insights aggregates"
      />
    </View>
  );
}

const styles = StyleSheet.create({ place: { marginVertical: 8 } });
