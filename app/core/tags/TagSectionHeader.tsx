/*
 * Draws a title row with an optional note about required fields, an icon and a lock, and puts the
 * children below it.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { LockIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/LockIcon";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Text } from "~/lumbrel/src/vessra/text/Text";

type TagSectionHeaderProps = {
  title: string;
  /** Something is missing below: so many fields, where that is known. */
  required?: boolean;
  /**
   * Without it, or at 0, the note carries no number.
   */
  count?: number;
  locked?: boolean;
  /** Right behind the title. */
  icon?: ReactNode;
  /**
   * Replaces the theme's spacing, even when it is 0.
   */
  paddingTop?: number;
  children?: ReactNode;
};

/** A part of a purchase's page, under its title. */
export function TagSectionHeader({
  title,
  required,
  count,
  locked,
  icon,
  paddingTop,
  children,
}: TagSectionHeaderProps) {
  const { colors, spacing } = useTheme();
  const row = {
    paddingTop: paddingTop ?? spacing.spacing3x,
    paddingBottom: spacing.spacing1x,
    paddingHorizontal: spacing.spacing3x,
    backgroundColor: colors.alternateBackground,
  };
  // With `required`, a count of 2 reads "Title (2 Required*)", and no count reads "Title
  // (Required*)". A count alone shows nothing.
  return (
    <View>
      <View style={[styles.row, row]}>
        <Text.SectionHeader accessibilityRole="header">
          {title}
          {required && (
            <Text.SectionHeader color={colors.danger}>{` (${count ? `${count} ` : ""}Required*)`}</Text.SectionHeader>
          )}
        </Text.SectionHeader>
        {icon}
        {locked && (
          <View style={styles.end}>
            <LockIcon size={19} testID="locked" />
          </View>
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * The automatic margin takes up the free space, which pushes the lock to the far end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 5 },
  end: { marginLeft: "auto" },
});
