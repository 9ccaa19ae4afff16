/*
 * Groups form rows under an optional header with a title on the left and a component on the right.
 * The header and the block of rows are each left out when they have nothing to show, while the
 * outer view with its top margin stays.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Text } from "../text/Text";
import { createVessraThemedStyles } from "../theme/vessraTheme";
import { Asterisk } from "./Asterisk";

type FieldSectionProps = {
  title?: string;
  /**
   * Marks the title, so it shows nothing in a section without one.
   */
  required?: boolean;
  /** Whether `required` shows. */
  highlightRequiredFields?: boolean;
  /** At the right end of the title's row. */
  RightComponent?: ReactNode;
  /** Closer to what stands above. */
  isSubsection?: boolean;
  /** For rows without separators: the block gets a line above and below instead. */
  hideSeparator?: boolean;
  /**
   * Several children arrive as an array, which counts as present even when each entry is `false`;
   * the block around the rows is then still drawn.
   */
  children?: ReactNode;
  testId?: string;
};

/** Rows of a form that belong together. */
export function FieldSection({
  title,
  required,
  highlightRequiredFields = true,
  RightComponent,
  isSubsection,
  hideSeparator,
  children,
  testId = "FieldSection",
}: FieldSectionProps) {
  // With a `RightComponent` but no title, an empty view takes the title's place. Without it
  // `space-between` would have a single item and put the component at the left.
  const styles = useStyles();
  return (
    <View style={isSubsection ? styles.subsection : styles.section} testID={testId}>
      {(!!title || !!RightComponent) && (
        <View style={styles.header}>
          {title ? (
            <Text.SectionHeader accessibilityRole="header" style={styles.title}>
              {title}
              {required && highlightRequiredFields && <Asterisk />}
            </Text.SectionHeader>
          ) : (
            <View />
          )}
          <View style={styles.headerEnd}>{RightComponent}</View>
        </View>
      )}
      {!!children && <View style={[styles.rows, hideSeparator && styles.framed]}>{children}</View>}
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  section: { marginTop: spacing.xxlMargin },
  subsection: { marginTop: spacing.extraLargeMargin },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 35 },
  title: { flexShrink: 1, marginLeft: spacing.largeMargin, marginBottom: spacing.smallMargin },
  headerEnd: { marginBottom: spacing.smallMargin },
  rows: { backgroundColor: colors.background },
  framed: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.neutralSoft },
}));
