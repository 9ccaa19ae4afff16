/*
 * Registers the home feature's single screen and merges its types into the app-wide Screens
 * interface.
 */
import { featureScreens, type ScreensOf } from "../core/navigation/screens";
import { HomeScreen } from "./HomeScreen";

export const tabScreens = featureScreens("home", {
  home: { Component: HomeScreen }, // which everybody sees first
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens> {}
}
