/*
 * Builds two tall rows for an amount, each with an optional avatar, a title and something below
 * it. Both hand their props to CurrencyInputBase for the frame and to Amount for the value, and
 * Amount decides between text and input. Detailed also holds a ref to that input, through which a
 * touch on the row and a delayed `autoFocus` reach it; DetailedForm has no such ref, so there only
 * the input itself starts the typing.
 */
import { type ReactNode, useEffect, useRef } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import { nameAndValue } from "../../text/nameAndValue";
import { Text } from "../../text/Text";
import { TextOrElement } from "../../text/TextOrElement";
import { useVessraTheme } from "../../theme/vessraTheme";
import { Asterisk } from "../Asterisk";
import { Amount, type AmountRowProps } from "./Amount";
import { CurrencyInputBase } from "./CurrencyInputBase";

type DetailedFormProps = AmountRowProps & { subtitle?: ReactNode; Avatar?: ReactNode };

type DetailedProps = DetailedFormProps & {
  /** Under a subtitle at the right. */
  caption?: ReactNode;
  /**
   * Puts the subtitle at the right, under the amount. `caption` is shown only then.
   */
  rightSubTitle?: boolean;
  /**
   * Has no effect on an inactive row, whose grey comes first, nor on a subtitle at the right.
   */
  subtitleError?: boolean;
  /**
   * On unless it is set to false, which lets the title wrap.
   */
  enforceSingleLineTitle?: boolean;
};

/** Screens slide in before the keyboard opens. */
const focusDelay = 500;

/** A tall row with an amount to type, which a touch anywhere in the row starts. */
export function Detailed({ autoFocus, ...props }: DetailedProps) {
  // `autoFocus` has been taken out of `props`, which go on to the input; left in, it would ask for
  // the focus at once and not after the delay.
  const { title, subtitle, Avatar, inactive, testID, enforceSingleLineTitle = true } = props;
  const { colors } = useVessraTheme();
  // Stays null while the amount is shown as a text, which is why each use of it asks first.
  const input = useRef<TextInput>(null);
  // Runs for the first showing only: an `autoFocus` that turns true later does nothing. The
  // cleanup keeps a row that is gone within the delay from asking for the focus.
  useEffect(() => {
    if (!autoFocus) return;
    const timer = setTimeout(() => input.current?.focus(), focusDelay);
    return () => clearTimeout(timer);
  }, []);

  const greyed = inactive ? colors.neutralSubNeutral : undefined;
  // `isInValid` is overridden after the spread, so it colours the amount but not the divider,
  // which still turns red for a `validationMessage`. `focusAmount` is given in any case; the frame
  // leaves it unused when the row is locked, inactive or opens something.
  return (
    <CurrencyInputBase
      {...props}
      isInValid={false}
      focusAmount={() => input.current?.focus()}
      style={[styles.row, !!Avatar && styles.withAvatar, props.style]}
    >
      {!!Avatar && <View style={styles.avatar}>{Avatar}</View>}
      <View style={styles.column}>
        <View style={nameAndValue.line}>
          <Text.FieldValueStandard
            color={greyed}
            numberOfLines={enforceSingleLineTitle ? 1 : undefined}
            style={nameAndValue.name}
            testID={subtitle ? `${testID} title` : undefined}
          >
            {title}
            {!!subtitle && props.required && <Asterisk />}
          </Text.FieldValueStandard>
          <Amount {...props} ref={input} entryTestID={testID} />
        </View>
        {!!subtitle && (
          <View style={props.rightSubTitle && styles.right}>
            <TextOrElement
              as={Text.FieldValueSub}
              color={greyed ?? (props.subtitleError && !props.rightSubTitle ? colors.danger : undefined)}
              numberOfLines={2}
            >
              {subtitle}
            </TextOrElement>
            {props.rightSubTitle && props.caption}
          </View>
        )}
      </View>
    </CurrencyInputBase>
  );
}

/** The same for a form, where a label stands in front of the amount. */
export function DetailedForm(props: DetailedFormProps) {
  // Unlike above, `autoFocus` stays among the props and reaches the input without the delay. The
  // subtitle is drawn as it is, so a text has to come in its own text element.
  const { title, subtitle, Avatar, inactive, testID } = props;
  const { colors } = useVessraTheme();
  return (
    <CurrencyInputBase {...props} isInValid={false} style={[styles.row, !!Avatar && styles.withAvatar, props.style]}>
      {!!Avatar && <View style={styles.avatar}>{Avatar}</View>}
      <View style={styles.column}>
        <View style={nameAndValue.line}>
          <Text.FieldLabel
            color={inactive ? colors.neutralSubNeutral : colors.basic}
            numberOfLines={2}
            style={nameAndValue.name}
          >
            {title}
            {props.required && <Asterisk />}
          </Text.FieldLabel>
          <Amount {...props} entryTestID={testID} />
        </View>
        {subtitle}
      </View>
    </CurrencyInputBase>
  );
}

/**
 * `paddingLeft` takes precedence over the frame's horizontal padding, so an avatar changes the
 * left side alone. `column` takes the width that the avatar leaves.
 */
const styles = StyleSheet.create({
  row: { minHeight: 72 },
  withAvatar: { paddingLeft: 16 },
  avatar: { marginRight: 8 },
  column: { flex: 1 },
  right: { alignItems: "flex-end" },
});
