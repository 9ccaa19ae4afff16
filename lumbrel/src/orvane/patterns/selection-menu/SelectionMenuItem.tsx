/*
 * Draws one row of a selection menu, with a check mark if it is selected, and then whatever parts
 * it from the next row. It handles no press itself; SelectionMenu wraps it in something that does.
 * The platform variant decides the order within the row, its gaps and the kind of separator.
 */
import { View } from "react-native";
import { platformVariant } from "~/platform/device";
import { CheckIcon } from "../../foundation/icon/icons/CheckIcon";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { Divider } from "../divider/Divider";
import { StyledText } from "../styled-text/StyledText";

type SelectionMenuItemProps = {
  id: string;
  label: string;
  /**
   * Missing or empty, it takes up no line under the label.
   */
  description?: string;
  isSelected?: boolean;
  /** Ends a group of choices. */
  showDivider?: boolean;
};

/** A choice in a menu: the check mark stands before it on iPhones, and after it on Android. */
export function SelectionMenuItem({ id, label, description, isSelected, showDivider }: SelectionMenuItemProps) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  // The separators follow from this and showDivider. On iOS a plain item ends in a Divider, and
  // one with showDivider in a coloured band instead; on Android a plain item ends in nothing, and
  // one with showDivider in a Divider. The double negation turns a missing showDivider into false;
  // without it, undefined would differ from false and every plain item on Android would get a
  // Divider.
  const isIOS = platformVariant() === "ios";
  return (
    <>
      <View testID={`selection-menu-item-${id}`} style={[styles.row, isIOS ? styles.iosRow : styles.androidRow]}>
        <View style={styles.texts}>
          <StyledText.BodyMedium testID={`selection-menu-item-label-${id}`} numberOfLines={2}>
            {label}
          </StyledText.BodyMedium>
          {description ? (
            <StyledText.BodySmall
              testID={`selection-menu-item-description-${id}`}
              numberOfLines={2}
              color={colors.textSecondary}
            >
              {description}
            </StyledText.BodySmall>
          ) : null}
        </View>
        <View testID={`selection-menu-item-check-icon-${id}`} style={styles.mark}>
          {isSelected && <CheckIcon />}
        </View>
      </View>
      {isIOS && showDivider && <View style={styles.groupBreak} />}
      {isIOS !== !!showDivider && <Divider />}
    </>
  );
}

/**
 * The mark keeps its width even when no check is drawn, so the texts of selected and unselected
 * rows line up. The reversed row puts the mark first on iOS while the elements keep their order.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  row: { alignItems: "center", minHeight: 48, paddingRight: spacing.spacing2x },
  iosRow: { flexDirection: "row-reverse", gap: spacing.spacingHalf, paddingLeft: spacing.spacingHalf },
  androidRow: { flexDirection: "row", gap: spacing.spacing1x, paddingLeft: spacing.spacing2x },
  texts: { flex: 1, paddingVertical: spacing.spacingHalf },
  mark: { width: spacing.spacing4x, alignItems: "center" },
  groupBreak: { height: spacing.spacing1x, backgroundColor: colors.rulePrimary },
}));
