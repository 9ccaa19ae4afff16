/*
 * Lays out a payment as four labelled rows, so that somebody can tell whether it was theirs. It
 * holds no state and loads nothing: all it shows comes from its props, with colours and fonts from
 * the theme. Card and date share a small helper that sets two lines below each other.
 */
import type dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { Field, FormattedCurrency, StyledText, useTheme } from "~/lumbrel/src";

type PurchaseRowsProps = {
  merchant: string;
  /** In cents. */
  amount: number;
  currency?: string;
  /** What the card is called, or spends from. */
  card: string;
  lastFour: string;
  /**
   * Shown in whatever zone the value carries: five past three in the afternoon of March 9, 2024
   * becomes "3/09/2024" and "at 3:05pm". Without it the row keeps its label but has no value.
   */
  at?: dayjs.Dayjs;
  amountTestID: string;
};

const Lines = ({ first, second }: { first: string; second: string }) => (
  <View style={styles.lines}>
    <StyledText.BodyMediumEmphasis style={styles.right}>{first}</StyledText.BodyMediumEmphasis>
    <StyledText.BodySmall style={styles.right}>{second}</StyledText.BodySmall>
  </View>
);

/** What somebody needs to recognize a payment: where, how much, with which card and when. */
export function PurchaseRows({ merchant, amount, currency, card, lastFour, at, amountTestID }: PurchaseRowsProps) {
  const { colors, fonts } = useTheme();
  return (
    <>
      <Field
        label="Merchant"
        value={<StyledText.BodyMediumEmphasis style={styles.lines}>{merchant}</StyledText.BodyMediumEmphasis>}
      />
      <Field
        label="Amount"
        value={
          <FormattedCurrency
            value={amount}
            currency={currency}
            style={[fonts.amountMain, { color: colors.basic }]}
            testID={amountTestID}
          />
        }
      />
      <Field label="Card info" value={<Lines first={card} second={`•••• ${lastFour}`} />} />
      <Field
        label="Date"
        hideSeparator
        value={at && <Lines first={at.format("M/DD/YYYY")} second={`at ${at.format("h:mma")}`} />}
      />
    </>
  );
}

/**
 * Shrinking lets a long merchant or card name wrap beside its label instead of running out of the
 * row.
 */
const styles = StyleSheet.create({ lines: { flexShrink: 1 }, right: { textAlign: "right" } });
