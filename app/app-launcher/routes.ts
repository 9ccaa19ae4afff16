/*
 * Names the app list as an overlay, imported when first asked for, and types its name.
 */
import { featureScreens, type ScreensOf } from "../core/navigation/screens";

export const overlays = featureScreens("app-launcher", {
  appListScreen: () => import("./AppListScreen").then((file) => file.AppListScreen),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof overlays> {}
}
