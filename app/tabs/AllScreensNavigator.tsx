import type { ParamListBase } from "@react-navigation/native";
import { AuthTabScreens } from "~/authentication/navigation/routes";
import { createStackNavigator } from "~/platform/stackNavigator";
import { featureScreens } from "../core/navigation/screens";
import { useCardStyle } from "../core/navigation/useCardStyle";
import { HomeScreen } from "./HomeScreen";
import { MoreScreen } from "./MoreScreen";

const Stack = createStackNavigator<ParamListBase>();

const tabScreens = [
  ...AuthTabScreens,
  ...featureScreens("home", { home: { Component: HomeScreen } }),
  ...featureScreens("more", { more: { Component: MoreScreen } }),
];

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
