/*
 * Puts an avatar before a selectable row. The initials and picture go to the avatar and the other
 * props to the row, whose `id` is also part of both test IDs.
 */
import { View } from "react-native";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import { Avatar, type AvatarContent } from "../avatar/Avatar";
import { AvatarSize } from "../avatar/AvatarSize";
import { SelectableRow, type SelectableRowProps } from "../selectable-list-item/SelectableRow";

/** A row to choose a person. */
export function AvatarSelectableListItem({ initials, avatarUrl, ...row }: SelectableRowProps & AvatarContent) {
  const { spacing } = useOrvaneTheme();
  const testID = `avatar-selectable-list-item-${row.id}`;
  const avatar = (
    <View style={{ marginRight: spacing.spacing1x }}>
      <Avatar initials={initials} avatarUrl={avatarUrl} size={AvatarSize.Standard} testID={`${testID}-avatar`} />
    </View>
  );
  // The spread comes first, so a caller can't replace the avatar, the text width or the test ID.
  return <SelectableRow {...row} leading={avatar} maxTextWidth={255} testID={testID} />;
}
