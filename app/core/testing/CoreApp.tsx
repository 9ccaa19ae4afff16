import {
  BaseNavigationContainer,
  type NavigationContainerRef,
  NavigationIndependentTree,
  type ParamListBase,
} from "@react-navigation/native";
import type { ReactNode } from "react";
import { createStackNavigator } from "~/platform/stackNavigator";
import { AlertsProvider } from "../alerts";
import { navigationRef } from "../navigation/navigationRef";
import { CoreModals, CoreOverlays, CoreScreens } from "../navigation/routes";
import type { ScreenRoute } from "../navigation/screens";
import { useCardStyle } from "../navigation/useCardStyle";

const Stack = createStackNavigator<ParamListBase>();

const screensOf = (routes: ScreenRoute[]) => routes.map((route) => <Stack.Screen key={route.name} {...route} />);

/** The app that a story belongs to may be open around it, and gets its reference back. */
function takeOver(container: NavigationContainerRef<ParamListBase> | null) {
  const outer = navigationRef.current;
  navigationRef.current = container;
  return () => {
    navigationRef.current = outer;
  };
}

/** One screen with everything that the core opens over it. For tests and stories. */
export function CoreApp({ children }: { children: ReactNode }) {
  const cardStyle = useCardStyle();
  return (
    <NavigationIndependentTree>
      <BaseNavigationContainer ref={takeOver}>
        <AlertsProvider>
          <Stack.Navigator>
            <Stack.Screen name="screen" options={{ cardStyle }}>
              {() => children}
            </Stack.Screen>
            <Stack.Group screenOptions={{ cardStyle }}>{screensOf([...CoreScreens, ...CoreModals])}</Stack.Group>
            <Stack.Group screenOptions={{ presentation: "transparentModal" }}>{screensOf(CoreOverlays)}</Stack.Group>
          </Stack.Navigator>
        </AlertsProvider>
      </BaseNavigationContainer>
    </NavigationIndependentTree>
  );
}
