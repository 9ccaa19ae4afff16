/*
 * Draws a section title at the left and, when locked, a padlock at the far right. The label
 * doubles as the test id.
 */
import { StyleSheet, View, type ViewProps } from "react-native";
import { LockIcon } from "../resources/icons/LockIcon";
import { Text } from "../text/Text";

/** A title within a page, with a padlock where what follows can't be changed. */
export function PageSectionHeader({
  label,
  locked,
  style,
  ...props
}: ViewProps & { label?: string; locked?: boolean }) {
  // The row's own style comes last, so a caller can add margins or colours but can't change the
  // direction or the alignment.
  return (
    <View {...props} style={[style, styles.row]}>
      <Text.SectionHeader accessibilityRole="header" allowFontScaling testID={label}>
        {label}
      </Text.SectionHeader>
      {locked && (
        <View style={styles.lock}>
          <LockIcon size={16} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  lock: { alignSelf: "flex-end" },
});
