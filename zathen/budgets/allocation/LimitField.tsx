import { StyleSheet, View } from "react-native";
import { BufferWarning } from "~/app/core/budgets";
import { CurrencyTextInput, Divider, FormattedCurrency, StyledText, Text, useTheme } from "~/lumbrel/src";

type LimitFieldProps = {
  label: string;
  /** In cents, as is `limitAmount`. */
  value?: number;
  onLimitChanged(cents: number): void;
  /** Stands before the amount that is left beside this one. Both are missing where nothing limits it. */
  caption: string;
  limitAmount: number;
  limitColor: string;
  isInvalid: boolean;
  /** It can't be saved. */
  isTooMuch?: boolean;
  /** What of it would come out of the budget's buffer. */
  fromBuffer?: number;
  onFocus?(): void;
  onEndEditing?(): void;
};

/** An amount to type, with what would be left of the budget's money. */
export function LimitField({
  label,
  value,
  onLimitChanged,
  caption,
  limitAmount,
  limitColor,
  isInvalid,
  isTooMuch,
  fromBuffer = 0,
  onFocus,
  onEndEditing,
}: LimitFieldProps) {
  const { colors, fonts, spacing } = useTheme();
  return (
    <View style={[styles.field, { paddingHorizontal: spacing.spacing3x, backgroundColor: colors.background }]}>
      <StyledText.LabelSmall>{label}</StyledText.LabelSmall>
      <CurrencyTextInput
        accessibilityLabel={label}
        value={value}
        onChangeCurrency={onLimitChanged}
        selectTextOnFocus
        returnKeyType="done"
        onFocus={onFocus}
        onEndEditing={onEndEditing}
        style={[fonts.amountStandard, styles.input, { color: colors.basic }]}
      />
      {limitAmount !== Infinity && (
        <Text.Caption testID="limit caption">
          {caption}{" "}
          <FormattedCurrency
            value={limitAmount}
            style={[fonts.caption, styles.amount, { color: isInvalid ? colors.danger : limitColor }]}
          />
        </Text.Caption>
      )}
      <View accessibilityLiveRegion="polite">
        {isTooMuch && <Text.Caption color={colors.danger}>Limit exceeds budget available</Text.Caption>}
        {!isTooMuch && <BufferWarning cents={fromBuffer} />}
      </View>
      <View style={styles.rule}>
        <Divider />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { paddingTop: 12, gap: 4 },
  input: { outlineStyle: "solid", outlineWidth: 0 }, // the caret shows where the focus is
  amount: { fontWeight: "bold" },
  rule: { marginTop: 8 },
});
