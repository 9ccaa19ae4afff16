/*
 * Draws a bell whose icon and spoken label follow the same badge count, and opens the `alerts`
 * screen when pressed.
 */
import { StyleSheet } from "react-native";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import { NotificationsIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/NotificationsIcon";
import { NotificationsIndicatorIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/NotificationsIndicatorIcon";
import { useBadgeHandler } from "../badge/useBadgeHandler";
import { openScreen } from "../navigation/openScreen";

/** The bell, which tells whether something waits, and leads there. */
export function NotificationsButton() {
  const { badgeCount } = useBadgeHandler();
  // At 0 the bell is plain; from 1 on it has the indicator, however high the count.
  const Icon = badgeCount > 0 ? NotificationsIndicatorIcon : NotificationsIcon;
  return (
    <Touchable
      accessibilityLabel={badgeCount > 0 ? "Notifications, some are new" : "Notifications"}
      onPress={() => openScreen("alerts")}
      style={styles.area}
    >
      <Icon size={28} />
    </Touchable>
  );
}

/**
 * Larger than the icon of 28, so that presses beside it count too.
 */
const styles = StyleSheet.create({ area: { width: 48, height: 48 } });
