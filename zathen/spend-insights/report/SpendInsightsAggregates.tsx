import { StyleSheet, View } from "react-native";
import { FormattedCurrency, ListItemBlock, Text } from "~/lumbrel/src";

type AggregatesProps = {
  /** In cents. */
  totalSpend: number | null;
  /** It is that of one row of a top list. */
  isDrillIn?: boolean;
};

export const SpendInsightsAggregates = ({ totalSpend, isDrillIn }: AggregatesProps) => (
  <View style={styles.place}>
    <ListItemBlock.Base
      hideSeparator
      hideNavArrow
      label={isDrillIn ? "Amount" : "Total spend"}
      value={
        <Text.AmountLarge numberOfLines={1}>
          <FormattedCurrency value={totalSpend ?? 0} />
        </Text.AmountLarge>
      }
      testID="spend insights aggregates"
    />
  </View>
);

const styles = StyleSheet.create({ place: { marginVertical: 8 } });
