/*
 * Turns a field's name and its chosen values into what a row displays. Both exported functions
 * return plain text in the simple case and an element only where styling is needed: for a missing
 * required value, or for several values.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";

type LabelProps = {
  name: string;
  isRequired?: boolean;
  isCompleted?: boolean;
  isLocked?: boolean;
  /**
   * Only an explicit false turns the emphasis off, as `getLabel` takes it to be true when left
   * out.
   */
  highlight?: boolean;
};

/** "Cost Center" reads "Cost center". */
const asSentence = (name: string) => name.replace(/ .*$/s, (rest) => rest.toLowerCase());

/** A field's name, which stands out while its value is missing. */
export function getLabel({ name, isRequired, isCompleted, isLocked, highlight = true }: LabelProps): ReactNode {
  const label = asSentence(name);
  // A required field without a value is red while it can be edited; once completed or locked, its
  // label is plain text.
  return isRequired && highlight && !isCompleted && !isLocked ? <MissingLabel>{label}</MissingLabel> : label;
}

/**
 * A component of its own because it needs the theme hook, which `getLabel`, a plain function,
 * can't call under a condition.
 */
function MissingLabel({ children }: { children: string }) {
  const { colors, spacing } = useTheme();
  return (
    <StyledText.LabelSmall color={colors.danger} style={{ marginLeft: spacing.spacing1x }}>
      {children}
    </StyledText.LabelSmall>
  );
}

/** The first of the chosen ones, and how many more there are: "Marketing, +2". */
export const getValueDisplayed = (first: string | undefined, count: number, isLocked?: boolean): ReactNode =>
  first && count > 1 ? <SeveralValues first={first} others={count - 1} isLocked={isLocked} /> : first;

/**
 * `others` leaves out the first one: a count of 3 arrives as 2 and reads ", +2".
 */
function SeveralValues({ first, others, isLocked }: { first: string; others: number; isLocked?: boolean }) {
  const { colors } = useTheme();
  const color = isLocked ? colors.neutralSubNeutral : undefined;
  return (
    <View style={styles.values}>
      <StyledText.BodyMedium color={color} numberOfLines={1} style={styles.first}>
        {first}
      </StyledText.BodyMedium>
      <StyledText.BodyMediumEmphasis color={color}>{`, +${others}`}</StyledText.BodyMediumEmphasis>
    </View>
  );
}

/**
 * Only the first value may shrink, so a long one is cut to its single line while the number behind
 * it stays whole.
 */
const styles = StyleSheet.create({ values: { flexDirection: "row", maxWidth: "100%" }, first: { flexShrink: 1 } });
