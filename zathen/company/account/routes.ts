import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("company", {
  Company: () => import("./Company").then((file) => file.Company),
  // Only a tab of the screen above shows these. No screen opens them alone.
  CreditInfoScreen: () => import("./CreditInfoScreen").then((file) => file.CreditInfoScreen),
  SpendDetailsScreen: () => import("./SpendDetailsScreen").then((file) => file.SpendDetailsScreen),
});

export const overlays = featureScreens("company", {
  CompanyFrozenBottomSheet: () => import("./CompanyFrozenBottomSheet").then((file) => file.CompanyFrozenBottomSheet),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens>, ScreensOf<typeof overlays> {}
}
