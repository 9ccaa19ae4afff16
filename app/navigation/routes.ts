/*
 * Gathers the routes that the root stack begins with in one observable, grouped by how they are
 * presented. The features' routes are appended to it later, and the navigator, which observes it,
 * then draws again with them.
 */
import { SecurityOverlays, SecurityScreens } from "~/authentication/identityCheck/routes";
import { AuthModals, AuthOverlays, AuthScreens } from "~/authentication/navigation/routes";
import { observable } from "~/platform/observable";
import { CoreModals, CoreOverlays, CoreScreens, SharedFilterScreens } from "../core/navigation/routes";
import { type FeatureRoutes, featureScreens, type ScreensOf } from "../core/navigation/screens";
import { SplashScreen } from "./SplashScreen";

/**
 * The splash is imported outright, as it has to show without waiting for code; the storybook is
 * fetched on demand.
 */
const ShellScreens = featureScreens("core", {
  splashScreen: { Component: SplashScreen },
  storybook: { load: () => import("../storybook/StorybookScreen").then((file) => file.StorybookScreen), isRare: true },
});

/**
 * Adds the names above to the app-wide list of screens by declaration merging, so a screen added
 * there needs no second entry.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof ShellScreens> {}
}

/** The routes of the root stack beside the tabs: at first what a person meets before them. */
export const rootRoutes = observable<Required<Omit<FeatureRoutes, "tabScreens">>>({
  screens: [...ShellScreens, ...CoreScreens, ...SharedFilterScreens, ...SecurityScreens, ...AuthScreens],
  overlays: [...AuthOverlays, ...SecurityOverlays, ...CoreOverlays],
  modals: [...AuthModals, ...CoreModals],
});
