/*
 * Adds an optional icon to `SelectableRow`, which draws the rest and handles the press. The test
 * IDs of the row and its icon are derived from the row's `id`.
 */
import type { ComponentType } from "react";
import { View } from "react-native";
import type { IconProps } from "../../foundation/icon/Drawing";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { SelectableRow, type SelectableRowProps } from "./SelectableRow";

export type SelectableListItemProps = SelectableRowProps & { Icon?: ComponentType<IconProps> };

/** A row to choose, perhaps with an icon before its texts. */
export function SelectableListItem({ Icon, ...row }: SelectableListItemProps) {
  const styles = useStyles();
  const testID = `selectable-list-item-${row.id}`;
  const icon = Icon && (
    <View style={[styles.icon, row.description ? styles.iconOfTwoTexts : null]}>
      <Icon testID={`${testID}-icon`} />
    </View>
  );
  return <SelectableRow {...row} leading={icon} testID={testID} />;
}

/**
 * The icon keeps to the top, level with the label. Its margins repeat the vertical padding of the
 * texts in `SelectableRow`, which is smaller when there is a description, so change both together.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  icon: { alignSelf: "flex-start", marginTop: spacing.spacing2x },
  iconOfTwoTexts: { marginTop: spacing.spacing1nHalf },
}));
