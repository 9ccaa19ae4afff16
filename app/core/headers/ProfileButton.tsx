/*
 * Draws the current user's avatar with the company's mark on it, and opens their profile when
 * pressed. One query brings the user, the company and two counts of unhandled alerts, whose
 * difference decides whether the mark gets a dot. The button is drawn before the query has an
 * answer too, with user and company still undefined.
 */
import { StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Avatar } from "~/lumbrel/src/vessra/Avatar/Avatar";
import { AvatarSize } from "~/lumbrel/src/vessra/Avatar/AvatarSize";
import { BadgeSize, NotificationBadge } from "~/lumbrel/src/vessra/misc/NotificationBadge";
import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";
import { openScreen } from "../navigation/openScreen";
import { COMPANY_AVATAR_FRAGMENT } from "../people/avatars";

/**
 * The fragment's text has to be part of the document, since `company` spreads it by name.
 */
const MAIN_PAGE_PROFILE_HEADER_QUERY = gql<"MainPageProfileHeaderQuery">`
  query MainPageProfileHeaderQuery {
    currentUser {
      id
      avatarUrl
      displayName
      email
      firstName
      lastName
      unhandledAlertsCount
      authenticatedUser {
        id
        unhandledAlertsCount
      }
      company {
        id
        ...CompanyAvatarFragment
      }
    }
  }
  ${COMPANY_AVATAR_FRAGMENT}
`;

/** Leads to somebody's own profile. A dot tells that something waits for them in another company. */
export function ProfileButton() {
  const { colors, mode } = useTheme();
  const { currentUser } = useQuery(MAIN_PAGE_PROFILE_HEADER_QUERY).data ?? {};
  // The empty object keeps this from throwing while there is no user yet.
  const { unhandledAlertsCount, authenticatedUser, company } = currentUser ?? {};
  // What is left after taking away the alerts of the company in view waits elsewhere: 5 in all and
  // 2 here leave 3, and the dot shows. Equal counts give 0 and no dot, as does a missing answer,
  // where both count as 0.
  const countElsewhere = (authenticatedUser?.unhandledAlertsCount ?? 0) - (unhandledAlertsCount ?? 0);
  return (
    <View style={styles.place}>
      <Avatar.UserAvatar
        user={currentUser}
        size={AvatarSize.Large}
        darkMode={mode === "dark"}
        disabled={false}
        onPress={() => openScreen("profileDetailsScreen", { userId: currentUser?.id ?? "" })}
        accessoryStyles={[styles.company, { borderColor: colors.background }]}
        accessory={
          <>
            <Avatar.CompanyAvatar company={company} size={AvatarSize.Small} darkMode />
            {countElsewhere > 0 && (
              <View style={[styles.dot, { backgroundColor: colors.background }]}>
                <NotificationBadge badgeSize={BadgeSize.Micro} />
              </View>
            )}
          </>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginLeft: 8, marginRight: 24 }, // the company's mark reaches over the edge
  company: { borderWidth: 2, borderRadius: 20 },
  dot: {
    position: "absolute",
    left: 12,
    bottom: 18,
    width: 10,
    height: 10,
    borderRadius: 5,
    alignItems: "center",
    justifyContent: "center",
  },
});
