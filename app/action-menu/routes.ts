/*
 * Names the action menu's screen and its overlay, each with a loader that imports the component
 * only when called.
 */
import { featureScreens, type ScreensOf } from "../core/navigation/screens";

export const overlays = featureScreens("action-menu", {
  bottomTabsActionMenu: () => import("./BottomTabActionMenu").then((file) => file.BottomTabActionMenu),
});

export const screens = featureScreens("action-menu", {
  roleBasedActionsList: () => import("./RoleBasedActionsList").then((file) => file.RoleBasedActionsList),
});

/**
 * Merges both names into the app's shared Screens type.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof overlays>, ScreensOf<typeof screens> {}
}
