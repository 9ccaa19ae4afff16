/*
 * Sets what the login and the splash need from the app, in separate functions so that either can
 * be configured alone.
 */
import { setLoginBoundaryDependencies } from "~/authentication/navigation/boundary";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { setSplashBoundaryDependencies } from "./splashBoundary";

export const configureLoginFeature = () => setLoginBoundaryDependencies({ showApplyButton: true });

/**
 * Replaces the whole boundary: a member left out here becomes undefined.
 */
export const configureSplashFeature = () =>
  setSplashBoundaryDependencies({
    loadingIndicator: <LoadingIndicator size="large" type="flubber" />,
    performCodepushCheck: true,
  });
