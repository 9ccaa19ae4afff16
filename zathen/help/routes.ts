/*
 * Registers the help area's screens and overlays with loaders that import a component's module
 * only when called, and merges their names and props into the navigation module's Screens type.
 */
import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("help", {
  helpMenu: () => import("./HelpMenu").then((file) => file.HelpMenu),
  helpCenter: () => import("./HelpCenter").then((file) => file.HelpCenter),
  userGuides: () => import("./UserGuides").then((file) => file.UserGuides),
});

/**
 * Both overlays live in one module, so they share this loader.
 */
const sheets = () => import("./GuideSheets");

export const overlays = featureScreens("help", {
  welcome: () => sheets().then((file) => file.Welcome),
  guideComplete: () => sheets().then((file) => file.GuideComplete),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens>, ScreensOf<typeof overlays> {}
}
