/*
 * Registers the company chooser as an overlay, imports its code on demand and adds it to the typed
 * screens.
 */
import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const overlays = featureScreens("company", {
  CompanySelectBottomSheet: () => import("./CompanySelectBottomSheet").then((file) => file.CompanySelectBottomSheet),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof overlays> {}
}
