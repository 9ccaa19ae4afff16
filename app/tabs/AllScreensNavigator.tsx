import { memoize } from "es-toolkit";
import { AuthTabScreens } from "~/authentication/navigation/routes";
import { ScreenStack } from "../core/navigation/ScreenStack";
import { featureTabScreens } from "../navigation/features";

const tabScreens = [...AuthTabScreens, ...featureTabScreens];

/**
 * The stack of a tab that begins with this route. All tabs hold the same screens, so that each can be opened where
 * somebody is. It is made once: the others aren't drawn again when somebody goes from one tab to another.
 */
export const AllScreensNavigator = memoize((initialRouteName: string) => () => (
  <ScreenStack routes={tabScreens} initialRouteName={initialRouteName} />
));
