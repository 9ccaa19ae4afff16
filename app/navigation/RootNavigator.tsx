import type { ParamListBase } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { useEffect } from "react";
import { AuthModals, AuthOverlays, AuthScreens } from "~/authentication/navigation/routes";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { setNavigatorBack } from "~/platform/backKey";
import { lazyScreen, preloadScreens } from "../core/navigation/lazyScreen";
import { navigationRef } from "../core/navigation/navigationRef";
import { CoreModals, CoreOverlays, CoreScreens } from "../core/navigation/routes";
import { featureScreens, type ScreenRoute } from "../core/navigation/screens";
import { useUserState } from "../user/useUserState";
import { SplashScreen } from "./SplashScreen";
import { useLoginFlow } from "./useLoginFlow";

const Stack = createStackNavigator<ParamListBase>();

const TabsNavigation = lazyScreen(() => import("../tabs/TabsNavigation").then((file) => file.TabsNavigation));

const DeveloperScreens = featureScreens("storybook", {
  storybook: () => import("../storybook/StorybookScreen").then((file) => file.StorybookScreen),
});

/** Dialogs and sheets come and go by their own movement, over the screen that they belong to. */
const overlay = { presentation: "transparentModal", animation: "none", gestureEnabled: false } as const;

const screensOf = (routes: ScreenRoute[]) => routes.map((route) => <Stack.Screen key={route.name} {...route} />);

function goBackInApp(): boolean {
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  if (canGoBack) navigationRef.goBack();
  return canGoBack;
}

/** The one stack that every screen of the app hangs from. */
export function RootNavigator() {
  const cardStyle = { backgroundColor: useTheme().colors.background };
  const { loading, signedIn } = useUserState().userState;
  useLoginFlow();
  useEffect(() => setNavigatorBack(goBackInApp), []);

  useEffect(() => {
    if (loading) navigationRef.resetRoot({ index: 0, routes: [{ name: "splashScreen" }] });
    else if (signedIn) navigationRef.resetRoot({ index: 0, routes: [{ name: "tabs" }] });
  }, [loading, signedIn]);

  useEffect(() => {
    if (signedIn) preloadScreens();
  }, [signedIn]);

  return (
    <Stack.Navigator initialRouteName="login" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="tabs" component={TabsNavigation} />
      <Stack.Group screenOptions={{ presentation: "card", cardStyle }}>
        <Stack.Screen name="splashScreen" component={SplashScreen} />
        {screensOf([...CoreScreens, ...AuthScreens, ...DeveloperScreens])}
      </Stack.Group>
      <Stack.Group screenOptions={overlay}>{screensOf([...AuthOverlays, ...CoreOverlays])}</Stack.Group>
      <Stack.Group screenOptions={{ presentation: "modal", cardStyle }}>
        {screensOf([...AuthModals, ...CoreModals])}
      </Stack.Group>
    </Stack.Navigator>
  );
}
