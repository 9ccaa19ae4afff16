/*
 * Shows a balance, the amount added to it and their sum in locked rows, such as 100, 25 and 125.
 */
import { CurrencyInputField, Divider, DividerVariant } from "~/lumbrel/src";

/**
 * The amount is added as it is, so a change that lowers the balance has to come in negative.
 */
type BalanceChangeProps = { labels: [before: string, after: string]; before: number; amount: number };

/** What an amount makes of a balance. */
export const BalanceChange = ({ labels, before, amount }: BalanceChangeProps) => (
  <>
    <CurrencyInputField.Inline title={labels[0]} value={before} locked hideSeparator testID="previous balance" />
    <CurrencyInputField.Inline title="" value={amount} locked hideSeparator testID="sum amount" />
    <Divider variant={DividerVariant.INSET} isEmphasis />
    <CurrencyInputField.Inline
      title={labels[1]}
      value={before + amount}
      emphasized
      locked
      hideSeparator
      testID="new balance"
    />
  </>
);
