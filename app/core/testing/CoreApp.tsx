import {
  BaseNavigationContainer,
  type NavigationContainerRef,
  NavigationIndependentTree,
  type ParamListBase,
} from "@react-navigation/native";
import { uniqBy } from "es-toolkit";
import type { ReactNode } from "react";
import { onCloseOverlays } from "~/lumbrel/src/overlay/closeOverlays";
import { createStackNavigator } from "~/platform/stackNavigator";
import { AlertsProvider } from "../alerts";
import { navigationRef } from "../navigation/navigationRef";
import { CoreModals, CoreOverlays, CoreScreens, SharedFilterScreens } from "../navigation/routes";
import { giveRole } from "../navigation/screenRoles";
import type { FeatureRoutes, ScreenRoute } from "../navigation/screens";
import { useCardStyle } from "../navigation/useCardStyle";

const Stack = createStackNavigator<ParamListBase>();

/** A screen of the tabs may be a modal too. */
const screensOf = (routes: ScreenRoute[]) =>
  uniqBy(routes, ({ name }) => name).map((route) => <Stack.Screen key={route.name} {...route} />);

/** The app that a story belongs to may be open around it. It gets its reference back, at the latest when it is locked. */
function takeOver(container: NavigationContainerRef<ParamListBase> | null) {
  const outer = navigationRef.current;
  navigationRef.current = container;
  const giveBack = () => {
    if (navigationRef.current === container) navigationRef.current = outer;
  };
  const stopHearing = outer ? onCloseOverlays(giveBack) : undefined;
  return () => {
    stopHearing?.();
    giveBack();
  };
}

type Props = { children: ReactNode; routes?: FeatureRoutes };

/** One screen with everything that the core opens over it, and what the given routes open. For tests and stories. */
export function CoreApp({ children, routes = {} }: Props) {
  const cardStyle = useCardStyle();
  const { tabScreens = [], screens = [], modals = [], overlays = [] } = routes;
  giveRole("page", tabScreens);
  giveRole("sheet", [...CoreOverlays, ...overlays]);
  return (
    <NavigationIndependentTree>
      <BaseNavigationContainer ref={takeOver}>
        <AlertsProvider>
          <Stack.Navigator>
            <Stack.Screen name="screen" options={{ cardStyle }}>
              {() => children}
            </Stack.Screen>
            <Stack.Group screenOptions={{ cardStyle }}>
              {screensOf([...CoreScreens, ...SharedFilterScreens, ...CoreModals, ...tabScreens, ...screens, ...modals])}
            </Stack.Group>
            <Stack.Group screenOptions={{ presentation: "transparentModal" }}>
              {screensOf([...CoreOverlays, ...overlays])}
            </Stack.Group>
          </Stack.Navigator>
        </AlertsProvider>
      </BaseNavigationContainer>
    </NavigationIndependentTree>
  );
}
