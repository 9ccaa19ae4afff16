import { StyleSheet, View } from "react-native";
import { CurrencyTextInput, ItemSeparator, StyledText, Text, useTheme } from "~/lumbrel/src";
import type { TargetOptionTypes } from "./budgetSettings";

type TargetFieldProps = {
  label: string;
  /** In cents, as is what was spent and given away. */
  value: number;
  onLimitChanged(cents: number): void;
  isInvalid: boolean;
  assignedAndSpentTotal: number;
  selectedTargetOption: TargetOptionTypes | undefined;
};

function captionOf(option: TargetOptionTypes | undefined, assignedAndSpent: number): string {
  const what = option === "TARGET_OPTION_ALLOW_OVERSPEND_TO_AN_EXTENT" ? "Target and buffer" : "Target";
  const least =
    option === "TARGET_OPTION_ALLOW_OVERSPEND"
      ? "zero"
      : `or equal to Spent + Assigned: $${(assignedAndSpent / 100).toFixed(2)}`;
  return `* ${what} amount must be greater than ${least}`;
}

/** What a budget is meant to cost, with the reason why an amount won't do. */
export function TargetField({
  label,
  value,
  onLimitChanged,
  isInvalid,
  assignedAndSpentTotal,
  selectedTargetOption,
}: TargetFieldProps) {
  const { colors, fonts, spacing } = useTheme();
  const color = isInvalid ? colors.danger : colors.basic;
  return (
    <View style={{ paddingHorizontal: spacing.spacing3x, paddingTop: spacing.spacing1x, gap: spacing.spacing1x + 4 }}>
      <StyledText.LabelSmall>{label}</StyledText.LabelSmall>
      <CurrencyTextInput
        accessibilityLabel={label}
        value={value || undefined}
        onChangeCurrency={onLimitChanged}
        returnKeyType="done"
        style={[fonts.amountLarge, styles.input, { color }]}
      />
      {isInvalid && (
        <Text.Caption color={colors.danger} numberOfLines={2}>
          {captionOf(selectedTargetOption, assignedAndSpentTotal)}
        </Text.Caption>
      )}
      <ItemSeparator />
    </View>
  );
}

const styles = StyleSheet.create({ input: { outlineStyle: "solid", outlineWidth: 0 } }); // the caret shows the focus
