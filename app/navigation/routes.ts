import { SecurityOverlays, SecurityScreens } from "~/authentication/identityCheck/routes";
import { AuthModals, AuthOverlays, AuthScreens } from "~/authentication/navigation/routes";
import { CoreModals, CoreOverlays, CoreScreens } from "../core/navigation/routes";
import { featureScreens, type ScreenRoute } from "../core/navigation/screens";
import { SplashScreen } from "./SplashScreen";

/** Every feature's routes of the root stack, beside the tabs. */

const ShellScreens = featureScreens("core", {
  splashScreen: { Component: SplashScreen },
  storybook: { load: () => import("../storybook/StorybookScreen").then((file) => file.StorybookScreen), isRare: true },
});

/** Screens that fill the phone. */
export const RootScreens: ScreenRoute[] = [...ShellScreens, ...CoreScreens, ...SecurityScreens, ...AuthScreens];

/** Dialogs and sheets, over the screen that they belong to. */
export const RootOverlays: ScreenRoute[] = [...AuthOverlays, ...SecurityOverlays, ...CoreOverlays];

/** Screens that slide in from below and are closed again. */
export const RootModals: ScreenRoute[] = [...AuthModals, ...CoreModals];
