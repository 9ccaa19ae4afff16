/*
 * Registers the onboarding screens in two sets, full screens and overlays, and merges both into
 * the navigation module's Screens type.
 */
import { featureScreens, LockedScreenOptions, type ScreensOf } from "~/app/core/navigation";

/** What must be answered before somebody goes on. */
export const screens = featureScreens("onboarding", {
  termsAndConditions: {
    // The object form is needed to pass options beside the loader; the overlay below gives its
    // loader alone.
    load: () => import("./TermsAndConditions").then((file) => file.TermsAndConditions),
    options: LockedScreenOptions,
  },
});

export const overlays = featureScreens("onboarding", {
  addressRequestBottomSheet: () => import("./AddressRequestBottomSheet").then((file) => file.AddressRequestBottomSheet),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof screens>, ScreensOf<typeof overlays> {}
}
