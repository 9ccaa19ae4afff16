/*
 * Registers the screens and overlays of the identity check under the names by which they are
 * opened. Each entry imports its component in a function, so this module can be loaded without
 * them.
 */
import { LockedScreenOptions } from "~/app/core/navigation/LockedScreen";
import { featureScreens, type ScreensOf } from "~/app/core/navigation/screens";

/** The identity check. Nothing but a logout or a lock leads out of it. */
export const SecurityScreens = featureScreens("core", {
  // Has no locked options, unlike the two below, since its header leads back.
  ofacInfoCollection: () => import("./OfacInfoCollection").then((file) => file.OfacInfoCollection),
  ofacStatusInfo: {
    load: () => import("./OfacStatusInfo").then((file) => file.OfacStatusInfo),
    options: LockedScreenOptions,
  },
  ofacIntroduction: {
    load: () => import("./OfacIntroduction").then((file) => file.OfacIntroduction),
    options: LockedScreenOptions,
  },
  ofacCountrySelector: () => import("./OfacCountrySelector").then((file) => file.OfacCountrySelector),
});

export const SecurityOverlays = featureScreens("core", {
  ofacSubmitConfirmation: () => import("./OfacSubmitConfirmation").then((file) => file.OfacSubmitConfirmation),
  securityUpdateBottomSheet: () => import("./SecurityUpdateBottomSheet").then((file) => file.SecurityUpdateBottomSheet),
});

/**
 * Adds both groups to the shared interface by declaration merging, so a screen registered above is
 * typed there without a second entry.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof SecurityScreens>, ScreensOf<typeof SecurityOverlays> {}
}
