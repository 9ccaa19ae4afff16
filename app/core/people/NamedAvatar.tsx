/*
 * Draws a person's picture with the display name on one line beside it; the person may be partial,
 * and without a name the text stays empty.
 */
import { StyleSheet, View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Avatar } from "~/lumbrel/src/vessra/Avatar/Avatar";
import { AvatarSize } from "~/lumbrel/src/vessra/Avatar/AvatarSize";
import type { PersonModel } from "./person";

/** A face with its name beside it. */
export const NamedAvatar = ({ user }: { user: Partial<PersonModel> }) => (
  <View style={[styles.row, { gap: useTheme().spacing.spacing1x }]}>
    <Avatar.UserAvatar user={user} size={AvatarSize.Standard} />
    <StyledText.BodySmall numberOfLines={1} style={styles.name}>
      {user.displayName}
    </StyledText.BodySmall>
  </View>
);

/**
 * `flexShrink` lets a long name give way within the row, so that it is cut to its line rather than
 * running past the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  name: { flexShrink: 1 },
});
