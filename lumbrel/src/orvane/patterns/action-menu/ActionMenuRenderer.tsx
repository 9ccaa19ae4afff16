/*
 * Gives PopupMenu the look of the action menu: a fixed width, paper colour, and corners of 16
 * points on iOS or 4 elsewhere.
 */
import type { ComponentProps } from "react";
import { platformVariant } from "~/platform/device";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { PopupMenu } from "./PopupMenu";

/** The card with the actions. */
export function ActionMenuRenderer(props: Omit<ComponentProps<typeof PopupMenu>, "style" | "testID">) {
  const styles = useStyles();
  const corners = platformVariant() === "ios" ? styles.iosCorners : styles.androidCorners;
  // The identifier and style come after the spread, so they win; the types keep callers from
  // passing them.
  return <PopupMenu {...props} testID="action-menu-renderer" style={[styles.card, corners]} />;
}

const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  card: { width: 231, paddingVertical: spacing.spacing1x, backgroundColor: colors.surfaceBasePaper },
  iosCorners: { borderRadius: spacing.spacing2x },
  androidCorners: { borderRadius: spacing.spacingHalf },
}));
