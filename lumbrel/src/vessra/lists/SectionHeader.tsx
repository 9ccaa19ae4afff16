/*
 * Draws a section heading: a label with optional content at its right, in one of two looks. The
 * plain look has a separator beneath it; the band has a background colour of its own instead.
 */
import { memo, type ReactNode } from "react";
import { View } from "react-native";
import { FieldSeparator } from "../fields/FieldSeparator";
import { Text } from "../text/Text";
import { createVessraThemedStyles } from "../theme/vessraTheme";

/**
 * Props are compared shallowly by `memo`, so a `rightContent` element made anew on each render
 * draws the heading again.
 */
type SectionHeaderProps = { label?: string; rightContent?: ReactNode; useVessraStyle?: boolean };

/** The heading of a list's section: above a line, or as a band of its own with `useVessraStyle`. */
export const SectionHeader = memo(function SectionHeader({ label, rightContent, useVessraStyle }: SectionHeaderProps) {
  const styles = useStyles();
  return (
    <View style={styles.ground}>
      <View style={[styles.row, useVessraStyle ? styles.band : styles.plain]}>
        <Text.ListHeader accessibilityRole="header" style={styles.label}>
          {label}
        </Text.ListHeader>
        {rightContent}
      </View>
      {!useVessraStyle && <FieldSeparator />}
    </View>
  );
});

/**
 * `label` can shrink, so a long one leaves room for the content beside it.
 */
const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  ground: { backgroundColor: colors.background },
  row: { flexDirection: "row", justifyContent: "space-between" },
  plain: { minHeight: 40, alignItems: "flex-end", paddingTop: 10, paddingBottom: 8, paddingLeft: 24 },
  band: {
    minHeight: 32,
    alignItems: "center",
    paddingHorizontal: spacing.defaultMargin,
    backgroundColor: colors.alternateBackground,
  },
  label: { flexShrink: 1 },
}));
