/*
 * Draws one part of a split as a row with a field for either its amount or its percentage. The row
 * keeps nothing of the split itself: it reads its part from `splits`, derives the percentages from
 * the total and reports edits through the callbacks. Its only state is whether the field should
 * take the focus. Warnings about too high a share and about a remainder appear beneath.
 */
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import {
  ArithmeticOpType,
  CurrencyTextInput,
  DashedLine,
  formatUsCurrency,
  OrvaneIcons,
  PercentageTextInput,
  Text,
  useVessraTheme,
} from "~/lumbrel/src";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import { isOver, percentageOf, type Split, suggestedPercentage } from "./splits";

export type SplitBy = "amount" | "percentage";

type SplitAmountRowProps = {
  /** What is divided, in cents. */
  total: number;
  splits: readonly Split[];
  /** Which of them this is. */
  index: number;
  splitBy: SplitBy;
  /** What the parts leave. */
  balance: number;
  onChangeAmount(cents: number): void;
  onChangePercentage(percentage: number): void;
  /** Missing where a part can't go. */
  onRemove?(): void;
};

/** One part of a purchase, by its amount or its share. */
export function SplitAmountRow(props: SplitAmountRowProps) {
  const { total, splits, index, splitBy, balance, onRemove } = props;
  const { colors, fonts, spacing } = useVessraTheme();
  // A press anywhere on the row sets this, and the field is asked to take the focus. It must fall
  // back to false on blur, or the next press would change nothing and the request wouldn't be made
  // anew.
  const [hasFocus, setHasFocus] = useState(false);
  // The `!` relies on the caller to pass an `index` that lies within `splits`.
  const split = splits[index]!;
  const label = `Split #${index + 1}`;
  // By share, the amount stands beneath the field as plain text. By amount, a part of 0 is passed
  // to the field as undefined, and a total below 0 selects the subtraction type.
  const isByShare = splitBy === "percentage";
  // Only the last row carries the warning, whichever part has grown too large.
  const isTooMuch = isByShare && index === splits.length - 1 && isOver(total, balance);
  // Also the placeholder of the percentage field, never below zero there: 25 is written "25",
  // 33.3333 "33.33" and -10 "0".
  const suggestion = suggestedPercentage(total, splits);
  // Adds this part's own share back to the suggestion. With a suggestion of -10 and a share of 40,
  // the note says "30.00% or less". At 0 or below there is no percentage to recommend, so the note
  // is dropped and the red line alone remains.
  const most = suggestion + percentageOf(total, split);
  return (
    <View style={{ backgroundColor: colors.background }}>
      <Pressable tabIndex={-1} onPress={() => setHasFocus(true)} style={[styles.row, { padding: spacing.largeMargin }]}>
        {onRemove && (
          <Touchable
            accessibilityLabel={`Remove ${label}`}
            dataSet={{ ddActionName: "Remove split" }}
            hitSlop={12}
            onPress={onRemove}
            testID={`remove split ${index + 1}`}
          >
            <OrvaneIcons.Close size={16} fill={colors.basicSoft} />
          </Touchable>
        )}
        <Text.FieldValueStandard style={styles.label}>{label}</Text.FieldValueStandard>
        {isByShare ? (
          <View style={styles.column}>
            <PercentageTextInput
              accessibilityLabel={label}
              value={percentageOf(total, split)}
              placeholder={formatPercentage(Math.max(0, suggestion))}
              onChangePercentage={props.onChangePercentage}
              requestFocus={hasFocus}
              onBlur={() => setHasFocus(false)}
              testID={`percentage split ${index + 1}`}
            />
            <Text.FieldValueSub>{formatUsCurrency(split.amount)}</Text.FieldValueSub>
          </View>
        ) : (
          <CurrencyTextInput
            accessibilityLabel={label}
            value={split.amount || undefined}
            onChangeCurrency={props.onChangeAmount}
            arithmeticOpType={total < 0 ? ArithmeticOpType.SUBTRACTION : undefined}
            requestFocus={hasFocus}
            onBlur={() => setHasFocus(false)}
            style={[styles.amount, fonts.amountStandard, { color: colors.basic }]}
            testID={`amount split ${index + 1}`}
          />
        )}
      </Pressable>
      {isTooMuch && most > 0 && (
        <Text.Caption style={styles.note} color={colors.danger}>
          {`The percentage needs to be ${most.toFixed(2)}% or less`}
        </Text.Caption>
      )}
      {split.hasRemainder && (
        <Text.Caption style={styles.note}>
          {"Percentage split not possible. The remainder has\nbeen added here."}
        </Text.Caption>
      )}
      {isTooMuch ? <View style={{ height: 1, backgroundColor: colors.danger }} /> : <DashedLine />}
    </View>
  );
}

/** Whole, or with two decimals. */
const formatPercentage = (value: number) => (Number.isInteger(value) ? String(value) : value.toFixed(2));

/**
 * On the web a `Pressable` shows a pointer, which `cursor: "auto"` takes back for the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 56, cursor: "auto" },
  label: { flexGrow: 1 },
  column: { alignItems: "flex-end", flexShrink: 0 },
  amount: { textAlign: "right", padding: 0 },
  note: { textAlign: "right", paddingHorizontal: 24, paddingBottom: 12 },
});
