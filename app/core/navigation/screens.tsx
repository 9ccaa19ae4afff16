import type { ComponentType, PropsWithChildren, ReactNode } from "react";
import type { StackOptions } from "~/platform/stackNavigator";
import { createAPMFeatureProvider } from "../APMProvider";
import { lazyScreen } from "./lazyScreen";

/** One entry of a feature's list of routes. Navigators are built from such lists. */
export type ScreenRoute = {
  name: string;
  component: (props: Route) => ReactNode;
  options?: StackOptions | ((props: Route) => StackOptions);
};

// biome-ignore lint/suspicious/noExplicitAny: each screen has its own parameters; its callers know them by its navigation function
type Parameters = any;

type Component = ComponentType<Parameters>;
type Load = () => Promise<Component>;
type Options = StackOptions | ((parameters: Parameters) => StackOptions);

type Screen =
  | { load: Load; options?: Options; isRare?: boolean }
  /** One that must be there when nothing can be loaded, such as the word of a lost connection. */
  | { Component: Component; options?: Options };

/**
 * A feature's routes by name. Each screen's code is loaded on demand; it gets the route's parameters as its properties,
 * and whatever it logs or measures is attributed to the feature.
 *
 *     export const CardModals = featureScreens("cards", {
 *       cardOrderScreen: () => import("./CardOrderScreen").then((file) => file.CardOrderScreen),
 *     });
 */
export function featureScreens(feature: string, screens: { [name: string]: Load | Screen }): ScreenRoute[] {
  const FeatureProvider = createAPMFeatureProvider(feature);
  return Object.entries(screens).map(([name, source]) => {
    const screen: Screen = typeof source === "function" ? { load: source } : source;
    const { options } = screen;
    const Screen = "load" in screen ? lazyScreen(screen.load, { ...screen, feature }) : screen.Component;
    return {
      name,
      options: typeof options === "function" ? ({ route }: Route) => options(route.params ?? {}) : options,
      component: routeOf(FeatureProvider, Screen),
    };
  });
}

type Route = { route: { params?: object } };

/** Made once for each route: a new one on every draw would lose what the screen holds. */
function routeOf(FeatureProvider: ComponentType<PropsWithChildren>, Screen: ComponentType) {
  const RouteScreen = ({ route }: Route) => (
    <FeatureProvider>
      <Screen {...route.params} />
    </FeatureProvider>
  );
  return RouteScreen;
}
