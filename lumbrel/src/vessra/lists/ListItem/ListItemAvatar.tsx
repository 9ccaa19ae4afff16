import type { ReactElement } from "react";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { GenericAvatar } from "../../Avatar/GenericAvatar";
import { type AvatarUser, firstCharacter } from "../../Avatar/initials";
import { Text } from "../../text/Text";
import { useVessraTheme } from "../../theme/vessraTheme";
import { AvatarAlignment, ListItemSize } from "./settings";

export type ListItemAvatarProps = {
  itemSize?: ListItemSize;
  /** The address of a picture, or a ready element. */
  avatar?: string | ReactElement<{ style?: StyleProp<object> }> | null;
  avatarSize?: number;
  avatarBackgroundColor?: string;
  /** Gives the initials when there is no `avatar`. */
  user?: Pick<AvatarUser, "firstName" | "lastName"> | null;
  alignment?: AvatarAlignment;
};

function diameterOf(itemSize?: ListItemSize, avatarSize?: number) {
  if (avatarSize === 72 || itemSize === ListItemSize.Large) return 72;
  return itemSize === ListItemSize.Normal ? 40 : 32;
}

/** The picture in front of a row's title. */
export function ListItemAvatar(props: ListItemAvatarProps) {
  const { itemSize, avatar, avatarSize, avatarBackgroundColor, user, alignment } = props;
  const { colors } = useVessraTheme();
  const diameter = diameterOf(itemSize, avatarSize);
  const isDisc = diameter === 40;
  const disc = isDisc && [styles.disc, { backgroundColor: avatarBackgroundColor ?? colors.transparent }];

  const initials = user && (
    // The page itself is behind the letters where no disc has a colour of its own.
    <Initials user={user} color={isDisc && avatarBackgroundColor ? colors.textBlack : colors.basic} />
  );
  const picture = typeof avatar === "string" ? avatar && <Image source={{ uri: avatar }} resizeMode="cover" /> : avatar;
  const image = picture || initials;
  if (!image) return null;
  return (
    <View style={[styles.frame, styles.centred, alignment === AvatarAlignment.Top && styles.top, disc]}>
      <GenericAvatar image={image} size={diameter} />
    </View>
  );
}

type InitialsProps = { user: NonNullable<ListItemAvatarProps["user"]>; color: string; style?: StyleProp<ViewStyle> };

const Initials = ({ user, color, style }: InitialsProps) => (
  <View style={[styles.centred, style]}>
    <Text.SubPageHeader color={color}>
      {(firstCharacter(user.firstName) + firstCharacter(user.lastName)).toUpperCase()}
    </Text.SubPageHeader>
  </View>
);

const styles = StyleSheet.create({
  frame: { marginLeft: 16, marginRight: "auto", alignSelf: "center" }, // at the left also where the words go below it
  top: { alignSelf: "flex-start" },
  disc: { width: 40, height: 40, borderRadius: 20, overflow: "hidden" },
  centred: { alignItems: "center", justifyContent: "center" },
});
