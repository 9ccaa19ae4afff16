import type { ParamListBase } from "@react-navigation/native";
import { useEffect } from "react";
import { setNavigatorBack } from "~/platform/backKey";
import { useObservable } from "~/platform/observable";
import { createStackNavigator } from "~/platform/stackNavigator";
import { lazyScreen, preloadScreens } from "../core/navigation/lazyScreen";
import { navigationRef } from "../core/navigation/navigationRef";
import type { ScreenRoute } from "../core/navigation/screens";
import { useCardStyle } from "../core/navigation/useCardStyle";
import { asModal } from "../core/navigation/useIsScreenAModal";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { useUserState } from "../user/useUserState";
import { configureLoginFeature, configureSplashFeature } from "./configureStartFeatures";
import { lockOnTop } from "./lockOnTop";
import { rootRoutes } from "./routes";
import { stepBack } from "./stepBack";
import { useLoginFlow } from "./useLoginFlow";
import { useSharedIn } from "./useSharedIn";

const Stack = createStackNavigator<ParamListBase>();

const TabsNavigation = lazyScreen(() => import("../tabs/TabsNavigation").then((file) => file.TabsNavigation), {
  feature: "login", // which ends there
  isNext: true,
});

configureLoginFeature();
configureSplashFeature();

/** Dialogs and sheets come and go by their own movement. */
const overlay = { presentation: "transparentModal" } as const;

const screensOf = (routes: ScreenRoute[]) => routes.map((route) => <Stack.Screen key={route.name} {...route} />);

const showAlone = (name: string) => () => navigationRef.resetRoot({ index: 0, routes: [{ name }] });

/**
 * The signed-in user is loaded behind the splash, which ends in new tabs. Both come with the events themselves: a screen
 * that the backend's answer opens, such as the identity check, must find them there and not be covered by them.
 */
function followLoading() {
  const subscriptions = [
    GlobalEventEmitter.addListener(GlobalEventName.UserDataRetrieving, showAlone("splashScreen")),
    GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, showAlone("tabs")),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

/** The one stack that every screen of the app hangs from. */
export function RootNavigator() {
  const cardStyle = useCardStyle();
  const { signedIn } = useUserState().userState;
  const { screens, overlays, modals } = useObservable(rootRoutes);
  useLoginFlow();
  useSharedIn();
  useEffect(() => setNavigatorBack(stepBack), []);
  useEffect(followLoading, []);

  useEffect(() => {
    // What comes next, while the phone has nothing else to do.
    void preloadScreens(signedIn ? undefined : ({ feature }) => feature === "login");
  }, [signedIn]);

  return (
    <Stack.Navigator initialRouteName="login" UNSTABLE_router={lockOnTop}>
      <Stack.Screen name="tabs" component={TabsNavigation} options={{ cardStyle }} />
      <Stack.Group screenOptions={{ presentation: "card", cardStyle }}>{screensOf(screens)}</Stack.Group>
      <Stack.Group screenOptions={overlay} screenLayout={asModal}>
        {screensOf(overlays)}
      </Stack.Group>
      <Stack.Group screenOptions={{ presentation: "modal", cardStyle }} screenLayout={asModal}>
        {screensOf(modals)}
      </Stack.Group>
    </Stack.Navigator>
  );
}
