/*
 * Draws two equal columns under a divider, with the month's spending on the left and what is left
 * to spend on the right. Both amounts come in as props, and nothing is loaded or computed here.
 */
import { StyleSheet, View } from "react-native";
import { Divider, formatUsCurrency, StyledText, Text, useTheme } from "~/lumbrel/src";

/** In cents. */
type CreditLinePrepaySectionProps = { prepayAvailable: number; prepaySpent: number };

/** For a company that pays in advance. */
export function CreditLinePrepaySection({ prepayAvailable, prepaySpent }: CreditLinePrepaySectionProps) {
  const { colors } = useTheme();
  // Zero already counts as nothing left: an available amount of 1 is drawn in the success colour,
  // 0 and -500 in the danger colour.
  return (
    <>
      <Divider />
      <View style={styles.columns}>
        <View style={styles.column}>
          <StyledText.LabelSmall>Spent this month</StyledText.LabelSmall>
          <Text.AmountMain>{formatUsCurrency(prepaySpent)}</Text.AmountMain>
        </View>
        <View style={styles.column}>
          <StyledText.LabelSmall>Amount available</StyledText.LabelSmall>
          <Text.AmountMain color={prepayAvailable > 0 ? colors.success : colors.danger}>
            {formatUsCurrency(prepayAvailable)}
          </Text.AmountMain>
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: "row", paddingHorizontal: 24, paddingVertical: 16 },
  column: { width: "50%", gap: 4 },
});
