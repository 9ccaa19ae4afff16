/*
 * Registers the two notification screens by name, each loaded only when its import function is
 * called.
 */
import { featureScreens, type ScreensOf } from "../core/navigation/screens";

export const tabScreens = featureScreens("notification-settings", {
  notificationSettings: () => import("./NotificationSettingsScreen").then((file) => file.NotificationSettingsScreen),
  ReimbursementNotificationSettingSelectorScreen: () =>
    import("./ReimbursementNotificationSettingSelectorScreen").then(
      (file) => file.ReimbursementNotificationSettingSelectorScreen,
    ),
});

/**
 * Merges these names into the app-wide `Screens` type, which therefore follows the object above
 * without a second list.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens> {}
}
