import type { ParamListBase } from "@react-navigation/native";
import { AuthTabScreens } from "~/authentication/navigation/routes";
import { createStackNavigator } from "~/platform/stackNavigator";
import { featureScreens, type ScreensOf } from "../core/navigation/screens";
import { useCardStyle } from "../core/navigation/useCardStyle";
import { featureTabScreens } from "../navigation/features";
import { HomeScreen } from "./HomeScreen";
import { MoreScreen } from "./MoreScreen";

const Stack = createStackNavigator<ParamListBase>();

const HomeScreens = featureScreens("home", { home: { Component: HomeScreen } });
const MoreScreens = featureScreens("more", { more: { Component: MoreScreen } });
const tabScreens = [...AuthTabScreens, ...HomeScreens, ...MoreScreens, ...featureTabScreens];

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof HomeScreens>, ScreensOf<typeof MoreScreens> {}
}

/** The stack of one tab. All tabs hold the same screens, so that each can be opened where somebody is. */
export function AllScreensNavigator({ initialRouteName }: { initialRouteName: string }) {
  const cardStyle = useCardStyle();
  return (
    <Stack.Navigator initialRouteName={initialRouteName} screenOptions={{ cardStyle }}>
      {tabScreens.map((route) => (
        <Stack.Screen key={route.name} {...route} />
      ))}
    </Stack.Navigator>
  );
}
