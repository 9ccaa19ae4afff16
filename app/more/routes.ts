/*
 * Registers the menu's screen through a loader, so its code is imported only on demand.
 */
import { featureScreens, type ScreensOf } from "../core/navigation/screens";

export const tabScreens = featureScreens("more", {
  more: () => import("./MoreScreen").then((file) => file.MoreScreen),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens> {}
}
