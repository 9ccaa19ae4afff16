/*
 * Offers the travel dialog as an overlay whose code is imported on demand, and merges it into the
 * app's screen types.
 */
import { featureScreens, type ScreensOf } from "../core/navigation/screens";

export const overlays = featureScreens("travel", {
  connectToTravelPartner: () =>
    import("./ConnectToTravelPartnerDialog").then((file) => file.ConnectToTravelPartnerDialog),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof overlays> {}
}
