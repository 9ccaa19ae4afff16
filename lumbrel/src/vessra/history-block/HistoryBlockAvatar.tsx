/*
 * Chooses what stands in the avatar of a history block: a picture if one is given, otherwise the
 * user's initials. Both ways end in GenericAvatar, which gets either an image or a text with its
 * colours.
 */
import { isString } from "es-toolkit";
import type { ReactElement } from "react";
import { Image, type ImageStyle, type StyleProp, View } from "react-native";
import { GenericAvatar } from "../Avatar/GenericAvatar";
import { type AvatarUser, getUserInitials } from "../Avatar/initials";
import { useVessraTheme } from "../theme/vessraTheme";

export type HistoryBlockAvatarProps = {
  /** A picture's address, or a ready picture. */
  avatar?: string | ReactElement<{ style?: StyleProp<ImageStyle> }>;
  /** Without a picture, the initials are shown. */
  user?: AvatarUser;
};

export function HistoryBlockAvatar({ avatar, user, disabled }: HistoryBlockAvatarProps & { disabled?: boolean }) {
  const { colors } = useVessraTheme();
  // An empty address counts as no picture, so "" leads to the initials as well.
  if (!avatar) {
    const color = disabled ? colors.neutralSubNeutral : colors.textBlack;
    return <GenericAvatar text={getUserInitials(user)} color={color} backgroundColor={colors.accent} />;
  }
  // An address is wrapped in an image that covers its area; a ready element is passed on
  // unchanged. Being disabled changes the colour of initials, not a picture.
  const picture = isString(avatar) ? (
    <Image source={{ uri: avatar }} resizeMode="cover" testID="HistoryBlockAvatar image" />
  ) : (
    avatar
  );
  return (
    <View>
      <GenericAvatar image={picture} />
    </View>
  );
}
