/*
 * Draws a pressable row of a label, an optional description and a check mark when it is selected.
 * The row keeps no state: a press only reports the `id`, and the owner must pass a new
 * `isSelected` for the row to change. The caller also supplies what stands before the texts and
 * the test ID from which those of the parts are made.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { PressableHighlight } from "../../../interaction/PressableHighlight";
import { CheckIcon } from "../../foundation/icon/icons/CheckIcon";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { Divider, DividerVariant } from "../divider/Divider";
import { StyledText } from "../styled-text/StyledText";

export type SelectableRowProps = {
  /** Given to `onPress`. */
  id: string;
  label?: string;
  /**
   * An empty string counts as no description, so the row keeps the larger padding of a single
   * text.
   */
  description?: string;
  /**
   * Besides showing the check mark, this emphasises the label and is told to assistive technology
   * as `checked`.
   */
  isSelected?: boolean;
  /**
   * The divider lies inside the pressable, below the row, so it belongs to the area that can be
   * pressed.
   */
  showDivider?: boolean;
  onPress?(id: string): void;
  /** A check box stands for a choice of several. */
  accessibilityRole?: "radio" | "checkbox";
};

/** A row to choose. Its texts keep their place when the check mark comes. */
export function SelectableRow({
  id,
  label,
  description,
  isSelected = false,
  showDivider,
  onPress,
  accessibilityRole = "radio",
  leading,
  maxTextWidth,
  testID,
}: SelectableRowProps & { leading: ReactNode; maxTextWidth?: number; testID: string }) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  const Label = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
  return (
    <PressableHighlight
      accessibilityRole={accessibilityRole}
      accessibilityState={{ checked: isSelected }}
      underlayColor={colors.interactiveBackgroundActionPressed}
      onPress={() => onPress?.(id)}
      testID={testID}
    >
      <View style={[styles.row, isSelected && styles.selected]}>
        {leading}
        <View style={[styles.texts, description ? styles.twoTexts : null, { maxWidth: maxTextWidth }]}>
          <Label testID={`${testID}-label`}>{label}</Label>
          {description ? (
            <StyledText.BodySmall testID={`${testID}-desc`} color={colors.textSecondary}>
              {description}
            </StyledText.BodySmall>
          ) : null}
        </View>
        {isSelected && (
          <View style={styles.mark}>
            <CheckIcon testID={`${testID}-check-icon`} />
          </View>
        )}
      </View>
      {showDivider && <Divider variant={DividerVariant.INSET_LEADING} testID={`${testID}-divider`} />}
    </PressableHighlight>
  );
}

/**
 * The space at both sides of a row, and all that is left at the right once the check mark is
 * there.
 */
const edge = 20;

/**
 * An unselected row reserves `spacing3x` more at its right, so its padding there is 20 plus
 * `spacing3x`. A selected row drops back to 20 and the mark takes the freed space. The texts keep
 * their width as long as the mark is as wide as `spacing3x`; change the two together.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 56,
    paddingLeft: edge,
    paddingRight: edge + spacing.spacing3x,
  },
  selected: { paddingRight: edge },
  texts: { flex: 1, paddingHorizontal: spacing.spacingHalf, paddingVertical: spacing.spacing2x },
  twoTexts: { paddingVertical: spacing.spacing1nHalf },
  mark: { marginLeft: "auto" },
}));
