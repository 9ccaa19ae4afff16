/*
 * Draws a row for the current company with a badge for alerts waiting elsewhere, and declares the
 * fragment that the figures come from. The arrow and the press both depend on there being more
 * than one company, so with a single one the row is there just to be read.
 */
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { COMPANY_AVATAR_FRAGMENT } from "~/app/core/people";
import type { CurrentCompanyFragment } from "~/generated/api";
import { Avatar, AvatarSize, BadgeSize, Divider, ListItem, NavArrowMode, useTheme } from "~/lumbrel/src";

export const CURRENT_COMPANY_FRAGMENT = gql<"CurrentCompanyFragment">`
  fragment CurrentCompanyFragment on User {
    id
    unhandledAlertsCount
    authenticatedUser {
      id
      unhandledAlertsCount
      companies(first: 10) {
        totalCount
      }
    }
    company {
      id
      ...CompanyAvatarFragment
    }
  }
  ${COMPANY_AVATAR_FRAGMENT}
`;

/** The company that somebody acts for, with how much waits for them in others, and the way there. */
export function CurrentCompanyListItem({ user }: { user: CurrentCompanyFragment }) {
  const { mode } = useTheme();
  const { company, authenticatedUser, unhandledAlertsCount } = user;
  // Takes this user's alerts from those of the whole login: 7 and 3 leave 4. Missing counts stand
  // as 0, and the badge appears from 1 upwards.
  const countElsewhere = (authenticatedUser?.unhandledAlertsCount ?? 0) - (unhandledAlertsCount ?? 0);
  const hasOthers = (authenticatedUser?.companies?.totalCount ?? 0) > 1;
  return (
    <>
      <Divider />
      <ListItem.Small
        testID="current company"
        title={company?.name ?? ""}
        avatar={<Avatar.CompanyAvatar company={company} size={AvatarSize.Standard} darkMode={mode === "dark"} />}
        hasBadge={countElsewhere > 0}
        badgeCount={countElsewhere}
        badgeSize={BadgeSize.Large}
        navArrowMode={hasOthers ? NavArrowMode.Visible : NavArrowMode.Invisible}
        onPress={hasOthers ? () => openScreen("CompanySelectBottomSheet") : undefined}
      />
    </>
  );
}
