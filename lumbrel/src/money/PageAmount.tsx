import type { StyleProp, TextStyle } from "react-native";
import { useTheme } from "../theme/theme";
import type { Cents } from "./cents";
import { FittingText } from "./FittingText";
import { FormattedCurrency } from "./FormattedCurrency";

type PageAmountProps = { value: Cents; font?: "amountHero" | "amountHeroLight"; style?: StyleProp<TextStyle> };

/** The amount that a page is about: on one line, and as large as that has room for it. */
export function PageAmount({ value, font = "amountHeroLight", style }: PageAmountProps) {
  const { colors, fonts } = useTheme();
  return <FormattedCurrency as={FittingText} value={value} style={[fonts[font], { color: colors.basic }, style]} />;
}
