import { AuthTabScreens } from "~/authentication/navigation/routes";
import { ScreenStack } from "../core/navigation/ScreenStack";
import { featureTabScreens } from "../navigation/features";

const tabScreens = [...AuthTabScreens, ...featureTabScreens];

/** The stack of one tab. All tabs hold the same screens, so that each can be opened where somebody is. */
export const AllScreensNavigator = ({ initialRouteName }: { initialRouteName: string }) => (
  <ScreenStack routes={tabScreens} initialRouteName={initialRouteName} />
);
