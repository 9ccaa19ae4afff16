/*
 * Draws the row at the top of the menu from the user that MORE_MENU_QUERY loads, and opens that
 * person's profile when pressed. It's rendered only once there is a user, so it has no state for a
 * missing one.
 */
import { StyleSheet, View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { Avatar } from "~/lumbrel/src/vessra/Avatar/Avatar";
import { AvatarSize } from "~/lumbrel/src/vessra/Avatar/AvatarSize";
import { ListItemNormal } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { BadgeSize } from "~/lumbrel/src/vessra/misc/NotificationBadge";
import { openScreen } from "../core/navigation/openScreen";
import type { MoreMenuUser } from "./moreMenuQuery";

/** Who is signed in, and to which company. A dot tells that something waits for them in another one. */
export function ProfileRow({ user }: { user: MoreMenuUser }) {
  const { id: userId, displayName, company, unhandledAlertsCount, authenticatedUser } = user;
  // The wider count of authenticatedUser less the one for this company. With 5 and 2, 3 wait
  // elsewhere and the dot shows; with 2 and 2 it doesn't. A missing count is taken as 0, and a
  // result below 0 shows no dot either.
  const countElsewhere = (authenticatedUser?.unhandledAlertsCount ?? 0) - (unhandledAlertsCount ?? 0);
  return (
    <>
      <ListItemNormal
        testID="profile"
        avatar={<Avatar.UserAvatar user={user} size={AvatarSize.Large} />}
        title={displayName}
        enforceSingleLineTitle
        subtitle={
          <View style={styles.company}>
            <Avatar.CompanyAvatar company={company} size={AvatarSize.Small} darkMode />
            <StyledText.BodySmall numberOfLines={1} style={styles.name}>
              {company?.name}
            </StyledText.BodySmall>
          </View>
        }
        hasBadge={countElsewhere > 0}
        badgeSize={BadgeSize.Micro}
        navArrowMode={NavArrowMode.Visible}
        onPress={() => openScreen("profileDetailsScreen", { userId })}
      />
      <Divider />
    </>
  );
}

/**
 * A long company name has to shrink beside its avatar to be cut off within the row; without
 * flexShrink it would run past the edge.
 */
const styles = StyleSheet.create({
  company: { flexDirection: "row", alignItems: "center", gap: 8, paddingTop: 4 },
  name: { flexShrink: 1 },
});
