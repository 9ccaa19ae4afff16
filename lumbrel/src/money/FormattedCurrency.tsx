import { type StyleProp, Text, type TextStyle } from "react-native";
import type { Line } from "~/platform/plain";
import { type Cents, centsToDecimal, unknownAmount } from "./cents";
import type { FittingText } from "./FittingText";
import { useFormatting } from "./formatting";

/** The sign in front of an amount. */
export const ArithmeticOpType = { ADDITION: "ADDITION", SUBTRACTION: "SUBTRACTION", NONE: "NONE" } as const;
export type ArithmeticOpType = keyof typeof ArithmeticOpType;

const signs: Record<ArithmeticOpType, string> = { ADDITION: "+", SUBTRACTION: "-", NONE: "" };

type FormattedCurrencyProps = {
  /** The amount in cents. */
  value?: Cents;
  /** An ISO 4217 code. */
  currency?: string | null;
  formatNumberStyle?: Intl.NumberFormatOptions["style"];
  minimumFractionDigits?: number;
  arithmeticOpType?: ArithmeticOpType;
  style?: StyleProp<TextStyle>;
  testID?: string;
  /** What shows it: `Line` in a long list, `FittingText` where a page is about it. */
  as?: typeof Text | typeof Line | typeof FittingText;
};

// The formatter throws when a record's currency is no code of three letters.
const usableCurrency = (currency?: string | null) => (currency && /^[a-z]{3}$/i.test(currency) ? currency : "USD");

export function FormattedCurrency({
  value,
  currency,
  formatNumberStyle = "currency",
  minimumFractionDigits = 2,
  arithmeticOpType = ArithmeticOpType.NONE,
  style,
  testID = "",
  as: Element = Text,
}: FormattedCurrencyProps) {
  const { formatNumber } = useFormatting();
  const amount = Number.isNaN(value)
    ? unknownAmount
    : formatNumber(centsToDecimal(value), {
        currency: usableCurrency(currency),
        style: formatNumberStyle,
        minimumFractionDigits,
      });
  return (
    <Element style={style} testID={`${testID} currency`}>
      {`${signs[arithmeticOpType] ?? ""}${amount}`}
    </Element>
  );
}
