/*
 * Draws compact currency rows: a label with its amount on the same line, either plain or as one
 * entry of a chart's legend with a circle in front. Both kinds spread their props into
 * `CurrencyInputBase` for the row and into `Amount` for the figure, so one set of props steers
 * both. The legend entry can add a subtitle below, and it shows a text instead of an `Amount` when
 * its value is a string.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { Cents } from "../../../money/cents";
import { HashedCircleIcon } from "../../resources/icons/HashedCircleIcon";
import { nameAndValue } from "../../text/nameAndValue";
import { Text } from "../../text/Text";
import { TextOrElement } from "../../text/TextOrElement";
import { useVessraTheme } from "../../theme/vessraTheme";
import { Asterisk } from "../Asterisk";
import { Amount, type AmountRowProps } from "./Amount";
import { CurrencyInputBase } from "./CurrencyInputBase";

type InlineProps = AmountRowProps & { textColor?: string };

/** A label and an amount on one line. */
export function Inline(props: InlineProps) {
  const { title, testID, accessibilityLabel } = props;
  const { colors } = useVessraTheme();
  // `isInValid` stands after the spread, so it replaces whatever a caller passes under that name.
  return (
    <CurrencyInputBase {...props} isInValid={false} accessibiltyLabel={accessibilityLabel}>
      <Text.FieldLabel
        color={props.inactive ? colors.neutralSubNeutral : undefined}
        numberOfLines={2}
        style={nameAndValue.name}
        testID={testID}
      >
        {title}
        {props.required && <Asterisk />}
      </Text.FieldLabel>
      <Amount {...props} color={props.textColor} />
    </CurrencyInputBase>
  );
}

type InlineChartProps = Omit<AmountRowProps, "title" | "value"> & {
  /**
   * Its lower case becomes the amount's test ID: "Food" gives "food", while a missing or empty
   * title gives "empty title".
   */
  title?: string;
  subtitle?: ReactNode;
  rightSubTitle?: boolean;
  /** Cents, or a text that is shown as it is. */
  value?: Cents;
  /** A colour of the chart, or "hashed". */
  circleColor?: string;
  includeCircle?: boolean;
  amountColor?: string;
};

/** A line of a chart's legend. */
export function InlineChart({ onPress, ...props }: InlineChartProps) {
  // `onPress` has already been taken out of `props`, so the spread into the base leaves it out and
  // only `Amount` is handed it.
  const { title, subtitle, value, circleColor, includeCircle = true, amountColor } = props;
  const { colors } = useVessraTheme();
  // Depends on `inactive` alone: a locked entry keeps the usual colour of its label and subtitle.
  const greyed = props.inactive ? colors.neutralSubNeutral : undefined;
  // An amount that is neither pressed, inactive nor locked gets no `amountColor`. With
  // `amountColor="green"`, a locked entry shows green, and the same entry without `locked` leaves
  // the colour to `Amount`.
  const isTyped = !onPress && !props.inactive && !props.locked;
  return (
    <CurrencyInputBase {...props} backgroundColor="transparent" isInValid={false}>
      {includeCircle &&
        (circleColor === "hashed" ? (
          <HashedCircleIcon />
        ) : (
          <View style={[styles.circle, { backgroundColor: circleColor ?? colors.basic }]} />
        ))}
      <View style={[styles.column, includeCircle && styles.besideCircle]}>
        <View style={nameAndValue.line}>
          <Text.FieldLabel color={greyed} numberOfLines={2} style={nameAndValue.name}>
            {title}
            {props.required && <Asterisk />}
          </Text.FieldLabel>
          {typeof value === "string" ? (
            <Text.FieldValueStandard>{value}</Text.FieldValueStandard>
          ) : (
            <Amount
              {...props}
              onPress={onPress}
              color={isTyped ? undefined : amountColor}
              testID={title?.toLowerCase() || "empty title"}
            />
          )}
        </View>
        {!!subtitle && (
          <View style={props.rightSubTitle && styles.right}>
            <TextOrElement as={Text.FieldValueSub} color={greyed} numberOfLines={1}>
              {subtitle}
            </TextOrElement>
          </View>
        )}
      </View>
    </CurrencyInputBase>
  );
}

const styles = StyleSheet.create({
  circle: { width: 10, height: 10, borderRadius: 5 },
  column: { flex: 1 },
  besideCircle: { marginLeft: 8 },
  right: { alignItems: "flex-end" },
});
