/*
 * Registers the alerts screen with a deferred import and merges its type into the shared Screens.
 */
import { featureScreens, type ScreensOf } from "../core/navigation/screens";

export const tabScreens = featureScreens("action-center", {
  alerts: () => import("./AlertsScreen").then((file) => file.AlertsScreen),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens> {}
}
