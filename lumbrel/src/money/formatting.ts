import { memoize } from "es-toolkit";
import { type Cents, centsToDecimal, unknownAmount } from "./cents";

/** How the app's locale writes numbers. */
export type Formatting = {
  formatNumber(value: number | Intl.StringNumericLiteral, options?: Intl.NumberFormatOptions): string;
};

/** A formatter is slow to make and quick to use, so each is made once. */
const numberFormat = memoize((options?: Intl.NumberFormatOptions) => new Intl.NumberFormat("en", options), {
  getCacheKey: JSON.stringify,
});

const english: Formatting = { formatNumber: (value, options) => numberFormat(options).format(value) };

export const useFormatting = () => english;

/** An amount in US dollars as the locale writes it. */
export const formatCurrency = ({ formatNumber }: Formatting, cents?: Cents, minimumFractionDigits = 2) =>
  Number.isNaN(cents)
    ? unknownAmount
    : formatNumber(centsToDecimal(cents), { style: "currency", currency: "USD", minimumFractionDigits });
