import { AuthTabScreens } from "~/authentication/navigation/routes";
import { ScreenStack } from "../core/navigation/ScreenStack";
import { featureScreens, type ScreensOf } from "../core/navigation/screens";
import { featureTabScreens } from "../navigation/features";
import { HomeScreen } from "./HomeScreen";
import { MoreScreen } from "./MoreScreen";

const HomeScreens = featureScreens("home", { home: { Component: HomeScreen } });
const MoreScreens = featureScreens("more", { more: { Component: MoreScreen } });
const tabScreens = [...AuthTabScreens, ...HomeScreens, ...MoreScreens, ...featureTabScreens];

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof HomeScreens>, ScreensOf<typeof MoreScreens> {}
}

/** The stack of one tab. All tabs hold the same screens, so that each can be opened where somebody is. */
export const AllScreensNavigator = ({ initialRouteName }: { initialRouteName: string }) => (
  <ScreenStack routes={tabScreens} initialRouteName={initialRouteName} />
);
