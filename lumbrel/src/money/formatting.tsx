import { memoize } from "es-toolkit";
import { createContext, type PropsWithChildren, useContext } from "react";
import { type Cents, centsToDecimal } from "./cents";

/** How the app's locale writes numbers. */
export type Formatting = {
  formatNumber(value: number | Intl.StringNumericLiteral, options?: Intl.NumberFormatOptions): string;
};

/** A formatter is slow to make and quick to use, so each is made once. */
const numberFormat = memoize(
  ([locale, options]: [string, Intl.NumberFormatOptions?]) => new Intl.NumberFormat(locale, options),
  { getCacheKey: JSON.stringify },
);

export const formattingFor = memoize(
  (locale: string): Formatting => ({
    formatNumber: (value, options) => numberFormat([locale, options]).format(value),
  }),
);

const FormattingContext = createContext(formattingFor("en"));

export const FormattingProvider = ({ locale, children }: PropsWithChildren<{ locale: string }>) => (
  <FormattingContext value={formattingFor(locale)}>{children}</FormattingContext>
);

export const useFormatting = () => useContext(FormattingContext);

/** An amount in US dollars as the locale writes it. */
export const formatCurrency = ({ formatNumber }: Formatting, cents?: Cents, minimumFractionDigits = 2) =>
  formatNumber(centsToDecimal(cents), { style: "currency", currency: "USD", minimumFractionDigits });
