/*
 * Draws a section's title in small secondary text with a divider right below it. The divider is
 * inset unless the caller asks for the full width, and the remaining view props go to the view
 * around both.
 */
import { View, type ViewProps } from "react-native";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { Divider, DividerVariant } from "../divider/Divider";
import { StyledText } from "../styled-text/StyledText";

type ListSectionHeaderProps = ViewProps & { label: string; fullWidthDivider?: boolean };

/** The title of a section of a list. */
export function ListSectionHeader({
  label,
  fullWidthDivider,
  testID = "List section header",
  ...props
}: ListSectionHeaderProps) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  return (
    <View {...props} testID={testID}>
      <StyledText.LabelSmallEmphasis accessibilityRole="header" color={colors.textSecondary} style={styles.label}>
        {label}
      </StyledText.LabelSmallEmphasis>
      <Divider variant={fullWidthDivider ? DividerVariant.FULL_WIDTH : DividerVariant.INSET} />
    </View>
  );
}

/**
 * The margins belong to the text alone, so they don't narrow the divider.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  label: { marginHorizontal: spacing.spacing3x, marginVertical: spacing.spacing2x },
}));
