import { setLoginBoundaryDependencies } from "~/authentication/navigation/boundary";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { navigationRef } from "../core/navigation/navigationRef";
import { setSplashBoundaryDependencies } from "./splashBoundary";

export const configureLoginFeature = () =>
  setLoginBoundaryDependencies({
    externalNav: { navToAppInfoSheet: () => navigationRef.navigate("AppInfoBottomSheet", {}) },
    showApplyButton: true,
  });

export const configureSplashFeature = () =>
  setSplashBoundaryDependencies({
    loadingIndicator: <LoadingIndicator size="large" type="flubber" />,
    performCodepushCheck: true,
  });
