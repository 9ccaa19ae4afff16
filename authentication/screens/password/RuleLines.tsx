import { StyleSheet, View } from "react-native";
import { CheckIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CheckIcon";
import { CloseIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CloseIcon";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Text } from "~/lumbrel/src/vessra/text/Text";

export type Rule = { message: string; valid: boolean };

/** What a text must fulfil, each rule with a mark once there is something to judge. */
export function RuleLines({ rules, isMarked }: { rules: Rule[]; isMarked: boolean }) {
  const { colors } = useTheme();
  return (
    <View accessibilityLiveRegion="polite" style={styles.rules}>
      {rules.map(({ message, valid }) => (
        <View key={message} style={styles.rule}>
          {isMarked &&
            (valid ? <CheckIcon fill={colors.success} size={16} /> : <CloseIcon fill={colors.danger} size={16} />)}
          <Text.Caption style={styles.message}>{message}</Text.Caption>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rules: { paddingHorizontal: 24, paddingTop: 8, gap: 4 },
  rule: { flexDirection: "row", gap: 8 }, // the mark stands beside the first line
  message: { flexShrink: 1 },
});
