/*
 * Lays out a pressable form row with a label, a value and an optional arrow, then a help text, a
 * separator and a validation message below them. It keeps no state: what shows and in which colour
 * follows from the props and the theme. The row itself doesn't edit anything, so callers bring the
 * value as a finished element and react to `onPress`.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { PressableHighlight } from "../../interaction/PressableHighlight";
import { NavArrow } from "../misc/NavArrow";
import { Text } from "../text/Text";
import { TextOrElement } from "../text/TextOrElement";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";
import { Asterisk } from "./Asterisk";
import { FieldSeparator } from "./FieldSeparator";
import { ValidationMessage } from "./ValidationMessage";

export type FieldProps = {
  /**
   * A string is set as label text, greyed when locked or inactive, and marked when required.
   * Anything else is drawn as it is, so it has to bring its own styling, greying and asterisk.
   */
  label?: ReactNode;
  /**
   * Placed straight into a `View`, so plain text has to come wrapped in a text element, as React
   * Native demands.
   */
  value?: ReactNode;
  required?: boolean;
  /** Takes no presses. */
  inactive?: boolean;
  /** Greyed and without an arrow. Its caller gives it no `onPress` either. */
  locked?: boolean;
  /**
   * Held back by `inactive` but not by `locked`, because the pressable's `disabled` looks at
   * `inactive` alone.
   */
  onPress?(): void;
  /**
   * True unless given, so a row has to ask for its arrow with `hideNavArrow={false}`; `locked`
   * still removes it.
   */
  hideNavArrow?: boolean;
  helpMessage?: ReactNode;
  /**
   * Has an effect only together with a `helpMessage`.
   */
  showHelperSeparator?: boolean;
  /**
   * Also turns the separator to the danger colour. An empty string counts as no message.
   */
  validationMessage?: string;
  hideSeparator?: boolean;
  /** The value right behind the label instead of at the end of the row. */
  leftAlign?: boolean;
  backgroundColor?: string;
  testID?: string;
};

/** The row that most of Vessra's forms are made of: a label and a value. */
export function Field({
  label,
  value,
  required,
  inactive = false,
  locked,
  onPress,
  hideNavArrow = true,
  helpMessage,
  showHelperSeparator,
  validationMessage,
  hideSeparator,
  leftAlign,
  backgroundColor,
  testID,
}: FieldProps) {
  const { colors } = useVessraTheme();
  const styles = useStyles();
  return (
    <PressableHighlight
      onPress={onPress}
      disabled={inactive}
      style={{ backgroundColor: backgroundColor ?? colors.background }}
      testID={testID}
    >
      <View style={[styles.row, leftAlign && styles.flush]}>
        <View style={[styles.content, leftAlign && styles.packed]}>
          {typeof label === "string" ? (
            <Text.FieldLabel color={locked || inactive ? colors.neutralSubNeutral : undefined} style={styles.label}>
              {label}
              {required && <Asterisk />}
            </Text.FieldLabel>
          ) : (
            label
          )}
          {value}
        </View>
        {!hideNavArrow && !locked && <NavArrow />}
      </View>
      {!!helpMessage && (
        <>
          {showHelperSeparator && <FieldSeparator />}
          <TextOrElement as={Text.Caption} style={[styles.help, showHelperSeparator && styles.helpBelowSeparator]}>
            {helpMessage}
          </TextOrElement>
        </>
      )}
      {!hideSeparator && <FieldSeparator color={validationMessage ? colors.danger : undefined} />}
      {!!validationMessage && <ValidationMessage message={validationMessage} />}
    </PressableHighlight>
  );
}

/**
 * The content wraps, so a value too wide to stand beside its label moves to a line of its own,
 * where `space-between` puts a single item at the start.
 */
const useStyles = createVessraThemedStyles(({ spacing }) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 56,
    paddingVertical: spacing.smallMargin,
    paddingLeft: spacing.defaultMargin,
    paddingRight: spacing.largeMargin,
  },
  flush: { paddingLeft: 0 },
  content: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
  packed: { justifyContent: "flex-start" },
  label: { marginHorizontal: spacing.smallMargin, marginVertical: 4 },
  help: { paddingHorizontal: spacing.largeMargin, paddingBottom: spacing.defaultMargin },
  helpBelowSeparator: { paddingTop: spacing.smallMargin },
}));
