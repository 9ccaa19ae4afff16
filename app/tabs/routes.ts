/*
 * Declares the tab editor as a screen with a dynamic import, and adds its type to `Screens`.
 */
import { featureScreens, type ScreensOf } from "../core/navigation/screens";

export const tabScreens = featureScreens("edit-bottom-tabs", {
  editBottomTabs: () => import("./EditBottomTabs").then((file) => file.EditBottomTabs),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens> {}
}
