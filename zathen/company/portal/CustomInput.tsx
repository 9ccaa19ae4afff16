/*
 * Shows a currency field inside a pressable row, with a check mark while it is selected and a
 * message when the amount is wrong. The owner holds both the value and the selection; this
 * component reports changes and moves the keyboard focus to match.
 */
import { useEffect, useId, useRef } from "react";
import { Pressable, StyleSheet, type TextInput, View } from "react-native";
import { CurrencyTextInput, StyledText, Text, useTheme } from "~/lumbrel/src";
import { CheckMarkIcon } from "~/lumbrel/src/vessra/resources/icons/CheckMarkIcon";

type CustomInputProps = {
  isSelected: boolean;
  /** In cents. */
  value: number;
  /**
   * Typing is reported through this alone, so the owner has to select the option itself when an
   * amount comes in.
   */
  onChangeCurrency(cents: number): void;
  onSelect(): void;
  /** What is wrong with the amount. */
  problem?: string;
};

/** Takes an amount of somebody's own. It is chosen by typing one, since keys only pass the field on their way to others. */
export function CustomInput({ isSelected, value, onChangeCurrency, onSelect, problem }: CustomInputProps) {
  const { colors, fonts } = useTheme();
  const input = useRef<TextInput>(null);
  // Ties the message to the field, so that screen readers can read the problem as its description.
  const problemId = useId();
  // Follows the owner's selection: choosing another option takes the focus away from the field.
  useEffect(() => {
    if (isSelected) input.current?.focus();
    else input.current?.blur();
  }, [isSelected]);
  const press = () => {
    // Needed besides the effect, which runs when isSelected changes and so wouldn't bring the
    // focus back to a row already selected.
    input.current?.focus();
    // At 0 a press just opens the field for typing; at 2,500 cents it also selects the amount.
    if (value > 0) onSelect();
  };
  // The row is kept out of the tab order, so that keyboard users land on the input itself.
  return (
    <Pressable tabIndex={-1} onPress={press} style={styles.row}>
      <View style={styles.amount}>
        <StyledText.LabelSmall>Custom amount</StyledText.LabelSmall>
        <CurrencyTextInput
          ref={input}
          accessibilityLabel="Custom amount"
          value={value}
          onChangeCurrency={onChangeCurrency}
          selectTextOnFocus
          aria-invalid={!!problem}
          {...{ "aria-describedby": problemId }}
          style={[fonts.amountMain, { color: colors.basic }, styles.input]}
          testID="payment portal amount input"
        />
        {!!problem && (
          <Text.Caption id={problemId} accessibilityLiveRegion="polite" color={colors.danger} style={styles.problem}>
            {problem}
          </Text.Caption>
        )}
      </View>
      {isSelected && <CheckMarkIcon />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", minHeight: 72, paddingHorizontal: 24, paddingVertical: 14 },
  amount: { flex: 1, alignItems: "flex-start" },
  input: { padding: 0, outlineStyle: "solid", outlineWidth: 0 },
  problem: { marginTop: 4 },
});
