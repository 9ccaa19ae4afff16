import type { ComponentType, PropsWithChildren, ReactNode } from "react";
import type { StackOptions } from "~/platform/stackNavigator";
import { createAPMFeatureProvider } from "../APMProvider";
import { ChangesUnderway } from "./ChangesUnderway";
import { LockedScreenOptions } from "./LockedScreen";
import { lazyScreen } from "./lazyScreen";
import { routeNames } from "./routeNames";
import { giveRole } from "./screenRoles";

/**
 * What the screen of each route asks for. Every feature adds its own, beside its lists of routes:
 *
 *     declare module "~/app/core/navigation" {
 *       interface Screens extends ScreensOf<typeof tabScreens>, ScreensOf<typeof modals> {}
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Screens {}

/** The parameters of a list of routes, by their names. */
export type ScreensOf<Routes> = Routes extends { sources?: infer Sources }
  ? { [Name in keyof Sources]: ParametersOf<ComponentOf<Sources[Name]>> }
  : never;

type ComponentOf<Screen> = Screen extends () => Promise<infer Component>
  ? Component
  : Screen extends { load: () => Promise<infer Component> }
    ? Component
    : Screen extends { Component: infer Component }
      ? Component
      : never;

type ParametersOf<Component> = Component extends () => unknown
  ? { [name: string]: never }
  : Component extends (parameters: infer Parameters) => unknown
    ? Parameters
    : never;

/** One entry of a feature's list of routes. Navigators are built from such lists. */
export type ScreenRoute = {
  name: string;
  component: (props: Route) => ReactNode;
  options?: StackOptions | ((props: Route) => StackOptions);
  getId?: (props: { params?: object }) => string | undefined;
};

/** What a feature's `routes.ts` may export. */
export type FeatureRoutes = {
  /** Screens that lie within a tab, over its bar. */
  tabScreens?: ScreenRoute[];
  /** Screens that fill the phone. */
  screens?: ScreenRoute[];
  /** Screens and flows that come up from below and are closed again. */
  modals?: ScreenRoute[];
  /** Dialogs and sheets, over the screen that they belong to. */
  overlays?: ScreenRoute[];
};

// biome-ignore lint/suspicious/noExplicitAny: each screen has its own parameters, which `Screens` tells its callers
type Parameters = any;

/** Said so loosely, the promise keeps the type of what it brings. */
type Load = () => { then: unknown };

type Settings = {
  options?: StackOptions | ((parameters: Parameters) => StackOptions);
  /**
   * Which record the screen is about. Opening the route for another one puts a new screen on top; without this the open
   * screen would take the new parameters, and keep what was typed for the former record.
   */
  getId?: (parameters: Parameters) => string;
  /**
   * Whether it stays after a change whose answer got lost, since it shows what is true. Screens of the tabs do unless they
   * say otherwise; all others were opened for the change, and close.
   */
  isPage?: boolean;
};

type Screen =
  | (Settings & { load: Load; isNext?: boolean; isRare?: boolean })
  /** One that must be there when nothing can be loaded, such as the word of a lost connection. */
  | (Settings & { Component: ComponentType<Parameters> });

/**
 * A feature's routes by name. Each screen's code is loaded on demand; it gets the route's parameters as its properties,
 * and whatever it logs or measures is attributed to the feature.
 *
 *     export const modals = featureScreens("cards", {
 *       cardOrderScreen: () => import("./CardOrderScreen").then((file) => file.CardOrderScreen),
 *     });
 */
export function featureScreens<Sources extends { [name: string]: Load | Screen }>(
  feature: string,
  sources: Sources,
): ScreenRoute[] & { sources?: Sources } {
  const FeatureProvider = createAPMFeatureProvider(feature);
  return Object.entries<Load | Screen>(sources).map(([name, source]) => {
    const screen: Screen = typeof source === "function" ? { load: source } : source;
    const { options, getId, isPage = options === LockedScreenOptions || undefined } = screen;
    routeNames.add(name);
    if (isPage !== undefined) giveRole(isPage ? "page" : "form", [{ name }]);
    const Screen =
      "load" in screen
        ? lazyScreen(screen.load as () => Promise<ComponentType>, { ...screen, feature, name })
        : screen.Component;
    return {
      name,
      options: typeof options === "function" ? ({ route }: Route) => options(route.params ?? {}) : options,
      getId: getId && (({ params }) => getId(params ?? {})),
      component: routeOf(name, FeatureProvider, Screen),
    };
  });
}

type Route = { route: { params?: object } };

/** Made once for each route: a new one on every draw would lose what the screen holds. */
function routeOf(name: string, FeatureProvider: ComponentType<PropsWithChildren>, Screen: ComponentType) {
  const RouteScreen = ({ route }: Route) => (
    <FeatureProvider>
      <ChangesUnderway screen={name}>
        <Screen {...route.params} />
      </ChangesUnderway>
    </FeatureProvider>
  );
  return RouteScreen;
}
