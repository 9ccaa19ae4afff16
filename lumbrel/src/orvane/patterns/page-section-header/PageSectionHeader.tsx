/*
 * Puts a section's title in a row and, if the caller gives an `actionButton`, a button after it.
 * Without one the title has the row to itself.
 */
import { View, type ViewProps } from "react-native";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { CommonButton } from "../common-button/CommonButton";
import { StyledText } from "../styled-text/StyledText";

type PageSectionHeaderProps = ViewProps & { label: string; actionButton?: { title: string; onPress(): void } };

/** The title of a section of a page. */
export function PageSectionHeader({
  label,
  actionButton,
  testID = "Page section header",
  style,
  ...props
}: PageSectionHeaderProps) {
  const styles = useStyles();
  // The caller's `style` comes after `row` in the array, so it wins where both set the same
  // property.
  return (
    <View {...props} testID={testID} style={[styles.row, style]}>
      <StyledText.LabelLargeEmphasis accessibilityRole="header" style={styles.label}>
        {label}
      </StyledText.LabelLargeEmphasis>
      {actionButton && (
        <CommonButton.Action testID="actionButtonTestID" onPress={actionButton.onPress}>
          {actionButton.title}
        </CommonButton.Action>
      )}
    </View>
  );
}

/**
 * With `flex: 1` the title takes the width that the button leaves, which keeps the button at the
 * end of the row.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  row: { flexDirection: "row", alignItems: "center" },
  label: { flex: 1, margin: spacing.spacing2x },
}));
