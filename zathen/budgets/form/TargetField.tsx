/*
 * Shows a labelled amount in large type, with a caption below it when the amount won't do. The
 * caller owns both the value and the verdict; this field only passes on what is typed, in cents.
 */
import { StyleSheet, View } from "react-native";
import { CurrencyTextInput, ItemSeparator, StyledText, Text, useTheme } from "~/lumbrel/src";

type TargetFieldProps = {
  label: string;
  /** In cents. */
  value: number;
  onLimitChanged(cents: number): void;
  /** Why the amount won't do. */
  problem: string | undefined;
};

/** What a budget is meant to cost. */
export function TargetField({ label, value, onLimitChanged, problem }: TargetFieldProps) {
  // A value of 0 reaches the input as undefined, so no amount shows as an empty field and not as a
  // zero to be deleted first.
  const { colors, fonts, spacing } = useTheme();
  const color = problem ? colors.danger : colors.basic;
  return (
    <View style={{ paddingHorizontal: spacing.spacing3x, paddingTop: spacing.spacing1x, gap: spacing.spacing1x + 4 }}>
      <StyledText.LabelSmall>{label}</StyledText.LabelSmall>
      <CurrencyTextInput
        accessibilityLabel={label}
        value={value || undefined}
        onChangeCurrency={onLimitChanged}
        selectTextOnFocus
        returnKeyType="done"
        style={[fonts.amountLarge, styles.input, { color }]}
      />
      {!!problem && <Text.Caption color={colors.danger}>{problem}</Text.Caption>}
      <ItemSeparator />
    </View>
  );
}

const styles = StyleSheet.create({ input: { outlineStyle: "solid", outlineWidth: 0 } }); // the caret shows the focus
