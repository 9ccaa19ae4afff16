/*
 * Draws a group's title as a band between two dividers, marked as a header for screen readers.
 * BudgetSectionList renders it through groupHeading, and a section whose key is empty gets no
 * band.
 */
import { View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { createOrvaneThemedStyles } from "~/lumbrel/src/orvane/theme/orvaneTheme";

/** Names the group whose budgets follow. */
export function BudgetGroupHeader({ title }: { title: string }) {
  const styles = useStyles();
  return (
    <View>
      <Divider />
      <View style={styles.band}>
        <StyledText.BodyMedium accessibilityRole="header">{title}</StyledText.BodyMedium>
      </View>
      <Divider />
    </View>
  );
}

/**
 * The height is a minimum, so a long title or large letters make the band grow.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  band: {
    justifyContent: "center",
    minHeight: spacing.spacing4x,
    paddingHorizontal: spacing.spacing3x,
    backgroundColor: colors.alternateBackground,
  },
}));
