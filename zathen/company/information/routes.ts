/*
 * Registers the company's information screens and its timezone sheet for navigation, each loaded
 * by a dynamic import, and merges the types derived from both registrations into the navigation
 * module's Screens interface.
 */
import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("company", {
  CompanyInformationScreen: () => import("./CompanyInformationScreen").then((file) => file.CompanyInformationScreen),
  CompanyInformationEditScreen: {
    load: () => import("./CompanyInformationEditScreen").then((file) => file.CompanyInformationEditScreen),
    isPage: false,
  },
});

export const overlays = featureScreens("company", {
  TimezoneBottomSheet: () => import("./TimezoneBottomSheet").then((file) => file.TimezoneBottomSheet),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens>, ScreensOf<typeof overlays> {}
}
