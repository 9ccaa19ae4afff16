import { StyleSheet, View } from "react-native";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import { FeedbackWarningIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/FeedbackWarningIcon";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Text } from "~/lumbrel/src/vessra/text/Text";

/** What is to be thought of before money leaves a budget. */
export const BudgetWarning = ({ text }: { text: string }) => (
  <View style={styles.warning}>
    <FeedbackWarningIcon size={16} fill={useTheme().colors.warning} />
    <Text.Caption style={styles.text}>{text}</Text.Caption>
  </View>
);

/** How much of an amount would come out of the budget's buffer, in cents. */
export const BufferWarning = ({ cents }: { cents: number }) =>
  cents > 0 && <BudgetWarning text={`Budget goal exceeded by an additional ${formatUsCurrency(cents)}`} />;

const styles = StyleSheet.create({
  warning: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flex: 1 },
});
