import type { ParamListBase } from "@react-navigation/native";
import type { ComponentType } from "react";
import { createStackNavigator } from "~/platform/stackNavigator";
import type { ScreenRoute, ScreensOf } from "./screens";
import { useCardStyle } from "./useCardStyle";

const Stack = createStackNavigator<ParamListBase>();

/** Screens on top of one another, inside another navigator. It begins with the first route unless another is named. */
export function ScreenStack({ routes, initialRouteName }: { routes: ScreenRoute[]; initialRouteName?: string }) {
  const cardStyle = useCardStyle();
  return (
    <Stack.Navigator initialRouteName={initialRouteName} screenOptions={{ cardStyle }}>
      {routes.map((route) => (
        <Stack.Screen key={route.name} {...route} />
      ))}
    </Stack.Navigator>
  );
}

/** The screen that a flow opens with, and what it asks for. */
type Beginning<Screens> = {
  // biome-ignore lint/complexity/noBannedTypes: an object without anything in it will do
  [Name in keyof Screens]: {} extends Screens[Name]
    ? { screen: Name; params?: Screens[Name] }
    : { screen: Name; params: Screens[Name] };
}[keyof Screens];

/**
 * Screens that belong together, such as the steps of an order, as one screen for whatever lies around them. Shared ones
 * that are to open within the flow are named after its own.
 *
 *     const orderSteps = featureScreens("cards", { chooseCard: ..., chooseAddress: ... });
 *     export const modals = featureScreens("cards", { orderFlow: { Component: flowOf(orderSteps) } });
 *
 *     openScreen("orderFlow", { screen: "chooseCard" }); // and from there: openScreen("chooseAddress", { cardId })
 */
export const flowOf =
  <Routes extends ScreenRoute[]>(
    routes: Routes,
    shared: ScreenRoute[] = [],
  ): ComponentType<Beginning<ScreensOf<Routes>>> =>
  () => <ScreenStack routes={[...routes, ...shared]} />;
