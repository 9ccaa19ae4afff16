import type { ReactNode } from "react";

/** What the host decides for the splash. */
type SplashBoundary = {
  loadingIndicator?: ReactNode;
  /** Offers a restart when a new version waits for one. */
  performCodepushCheck?: boolean;
};

let boundary: SplashBoundary = {};

export function setSplashBoundaryDependencies(dependencies: SplashBoundary) {
  boundary = dependencies;
}

export const useSplashBoundary = () => boundary;
