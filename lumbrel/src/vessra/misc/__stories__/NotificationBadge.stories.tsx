/*
 * Shows the badge in three sizes on one page. Micro is drawn without a count, while Small and
 * Large are each drawn with 1, 10 and 100, so that one, two and three digits can be compared at
 * both sizes.
 */
import { Page } from "~/lumbrel/stories/Page";
import { Text } from "../../text/Text";
import { BadgeSize, NotificationBadge } from "../NotificationBadge";

export default { title: "Vessra/Notification Badge" };

const space = { padding: 4 };

export const NotificationBadges = () => (
  <Page isCentred>
    <Text.BodyStandard>Micro</Text.BodyStandard>
    <NotificationBadge badgeSize={BadgeSize.Micro} containerStyle={space} />
    <Text.BodyStandard>Small</Text.BodyStandard>
    {[1, 10, 100].map((count) => (
      <NotificationBadge key={count} badgeSize={BadgeSize.Small} badgeCount={count} containerStyle={space} />
    ))}
    <Text.BodyStandard>Large</Text.BodyStandard>
    {[1, 10, 100].map((count) => (
      <NotificationBadge key={count} badgeSize={BadgeSize.Large} badgeCount={count} containerStyle={space} />
    ))}
  </Page>
);
