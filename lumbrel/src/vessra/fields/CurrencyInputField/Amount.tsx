import type { ReactNode, Ref } from "react";
import { type StyleProp, StyleSheet, type TextInput, type TextStyle } from "react-native";
import { nameOf } from "../../../interaction/actionName";
import { FittingText } from "../../../money/FittingText";
import { FormattedCurrency } from "../../../money/FormattedCurrency";
import { CurrencyTextInput, type CurrencyTextInputProps } from "../../inputs/CurrencyTextInput";
import { useVessraTheme } from "../../theme/vessraTheme";
import type { CurrencyInputBaseProps } from "./CurrencyInputBase";

/** Of a row whose amount may be typed. What the row itself has no use for goes to the input. */
export type AmountRowProps = CurrencyInputBaseProps &
  Omit<CurrencyTextInputProps, "style" | "ref" | "requestFocus" | "resetValue"> & {
    /** A text, or an element that is drawn as it is. */
    title?: ReactNode;
    required?: boolean;
    valueStyleOverride?: StyleProp<TextStyle>;
    emphasized?: boolean;
    /** When it turns true, `value` takes the place of what is being typed. */
    resetTextValue?: boolean;
  };

type AmountProps = Omit<AmountRowProps, "style"> & {
  color?: string;
  entryTestID?: string;
  ref?: Ref<TextInput>;
};

/** In cents. Less than that has room on any phone, also in large letters. */
const thousand = 1_000_00;

/** The amount at the right of a row: a text, or an input unless the row opens something or is locked. */
export function Amount({
  onPress,
  inactive,
  locked,
  color,
  valueStyleOverride,
  resetTextValue,
  entryTestID,
  ...props
}: AmountProps) {
  const { colors, fonts } = useVessraTheme();
  const isWrong = !!props.validationMessage || props.isInValid || Number(props.value) < 0;
  const style = [
    styles.amount,
    props.emphasized ? fonts.amountMain : fonts.amountStandard,
    { color: color ?? (isWrong ? colors.danger : colors.basic) },
    valueStyleOverride,
  ];
  if (onPress || inactive || locked) {
    const { value, arithmeticOpType, testID } = props;
    const isLong = Math.abs(Number(value)) >= thousand;
    return (
      <FormattedCurrency
        as={isLong ? FittingText : undefined}
        value={value}
        arithmeticOpType={arithmeticOpType}
        style={style}
        testID={testID}
      />
    );
  }
  const testID = entryTestID && isWrong ? `${entryTestID} danger` : entryTestID;
  return (
    <CurrencyTextInput
      accessibilityLabel={nameOf(props.title)}
      {...props}
      resetValue={resetTextValue}
      style={[style, styles.entry]}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  amount: { maxWidth: "100%", textAlign: "right", padding: 0 },
  // As wide as what is typed, so that the title keeps its words; where a browser can't do that, with room for
  // $999999999.99.
  entry: { maxWidth: "14ch" as "auto", flexShrink: 0, marginLeft: "auto", outlineStyle: "solid", outlineWidth: 0 },
});
