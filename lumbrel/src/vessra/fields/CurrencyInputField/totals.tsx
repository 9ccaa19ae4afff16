/*
 * Draws rows and blocks that show an amount of money without letting it be typed: what is left of
 * a budget, a large figure, a balance, a split share and a total. The components take their
 * warning colour from one shared rule, which looks at the sign of an amount and at
 * `positiveValueIsInvalid`. Apart from the large figure, they sit inside `CurrencyInputBase`,
 * which gets the same props. The share and the total also share a column that puts their extra
 * content under the title and amount.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import type { Cents } from "../../../money/cents";
import { FormattedCurrency } from "../../../money/FormattedCurrency";
import { nameAndValue } from "../../text/nameAndValue";
import { Text } from "../../text/Text";
import { useVessraTheme, type VessraTheme } from "../../theme/vessraTheme";
import { CurrencyInputBase, type CurrencyInputBaseProps } from "./CurrencyInputBase";

type AmountProps = {
  value?: Cents;
  /**
   * Styles the formatted figure itself, not the text element around it that carries the colour.
   */
  valueStyleOverride?: StyleProp<TextStyle>;
  /** An amount above 0 is wrong, in place of one below. */
  positiveValueIsInvalid?: boolean;
};

type TotalProps = CurrencyInputBaseProps & AmountProps & { title?: ReactNode };

/**
 * Picks between the danger colour and the basic one. An amount of -500 is danger by default and
 * basic with `positiveValueIsInvalid`; 500 is the other way round. Zero is basic in both cases,
 * since both comparisons are strict.
 */
function getAmountColorForSourceInput(value: Cents, positiveValueIsInvalid = false, { colors }: VessraTheme) {
  // A missing value counts as 0 and so gets the basic colour.
  const amount = Number(value ?? 0);
  return (positiveValueIsInvalid ? amount > 0 : amount < 0) ? colors.danger : colors.basic;
}

/**
 * The row's base receives the plain `testID` through the spread, so the suffix keeps the amount
 * apart from it: "tip" gives "tip currency". Without a `testID` it is just "currency".
 */
const currencyID = ({ testID }: TotalProps) => (testID ? `${testID} currency` : "currency");

/** A budget and what is left in it. */
export function Source(props: TotalProps) {
  const theme = useVessraTheme();
  // The test ID below is derived by comparing this colour with the theme's basic one, so it tells
  // the two states apart only while a theme's danger and basic colours differ.
  const color = getAmountColorForSourceInput(props.value, props.positiveValueIsInvalid, theme);
  return (
    <CurrencyInputBase {...props}>
      <Text.FieldValueStandard numberOfLines={2} style={nameAndValue.name} testID="budget name">
        {props.title}
      </Text.FieldValueStandard>
      <Text.AmountMain
        color={color}
        testID={color === theme.colors.basic ? "budget remaining" : "budget remaining danger"}
      >
        <FormattedCurrency value={props.value} />
      </Text.AmountMain>
    </CurrencyInputBase>
  );
}

/** A large amount below its label, without a row around it. */
export function Hero({
  title,
  value,
  valueStyleOverride,
  positiveValueIsInvalid,
}: AmountProps & { title?: ReactNode }) {
  const theme = useVessraTheme();
  return (
    <View style={styles.hero}>
      {!!title && (
        <Text.FieldLabel numberOfLines={1} style={{ marginBottom: theme.spacing.smallMargin }}>
          {title}
        </Text.FieldLabel>
      )}
      <Text.AmountLarge color={getAmountColorForSourceInput(value, positiveValueIsInvalid, theme)}>
        <FormattedCurrency value={value} style={valueStyleOverride} />
      </Text.AmountLarge>
    </View>
  );
}

export function Balance(props: TotalProps) {
  const theme = useVessraTheme();
  return (
    <CurrencyInputBase {...props}>
      <Text.SectionHeader color={theme.colors.basicSoft} numberOfLines={2} style={nameAndValue.name}>
        {props.title}
      </Text.SectionHeader>
      <Text.AmountMain
        color={getAmountColorForSourceInput(props.value, props.positiveValueIsInvalid, theme)}
        testID={currencyID(props)}
      >
        <FormattedCurrency value={props.value} style={props.valueStyleOverride} />
      </Text.AmountMain>
    </CurrencyInputBase>
  );
}

/** A title and an amount above something more. */
const Column = ({ children, color, ...props }: TotalProps & { children?: ReactNode; color?: string }) => (
  <View style={styles.column}>
    <View style={nameAndValue.line}>
      <Text.FieldLabel numberOfLines={2} style={nameAndValue.name}>
        {props.title}
      </Text.FieldLabel>
      <Text.AmountMain color={color} testID={currencyID(props)}>
        <FormattedCurrency value={props.value} style={props.valueStyleOverride} />
      </Text.AmountMain>
    </View>
    {children}
  </View>
);

/** A share, and what it leaves of the balance. */
export function SplitBalance(props: TotalProps & { balance?: Cents }) {
  const theme = useVessraTheme();
  // The colour follows `balance`, not `value`: a share of 3000 that leaves -500 has its balance
  // line in danger, while the share itself gets no colour from here.
  const color = getAmountColorForSourceInput(props.balance, props.positiveValueIsInvalid, theme);
  return (
    <CurrencyInputBase {...props}>
      <Column {...props}>
        <Text.FieldValueSub numberOfLines={1} style={styles.balance}>
          {"Balance: "}
          <FormattedCurrency value={props.balance} style={{ color }} />
        </Text.FieldValueSub>
      </Column>
    </CurrencyInputBase>
  );
}

export function Total(props: TotalProps & { subtitle?: ReactNode }) {
  const theme = useVessraTheme();
  // Here the amount in the column is what gets coloured; the subtitle below keeps its own look.
  const color = getAmountColorForSourceInput(props.value, props.positiveValueIsInvalid, theme);
  // `style` comes after the spread, so the minimum height of 72 replaces a `style` passed by the
  // caller.
  return (
    <CurrencyInputBase {...props} style={styles.tall}>
      <Column {...props} color={color}>
        {props.subtitle}
      </Column>
    </CurrencyInputBase>
  );
}

const styles = StyleSheet.create({
  hero: { minHeight: 56, alignItems: "flex-start" },
  tall: { minHeight: 72 },
  column: { flex: 1 },
  balance: { textAlign: "right" },
});
