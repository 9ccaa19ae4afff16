import { CommonActions, type NavigationState, type PartialState } from "@react-navigation/native";
import type { AwaitedScreens } from "./awaitedScreens";
import { mayOpen } from "./lateAnswer";
import { navigationRef } from "./navigationRef";
import { routeNames } from "./routeNames";
import type { Screens } from "./screens";

/** The name of a screen that there is, or will be. */
export type RouteName = keyof Screens | keyof AwaitedScreens;

/** What the route's screen asks for, also where its feature isn't there yet. */
type Parameters<Name> = Name extends keyof Screens
  ? Screens[Name]
  : Name extends keyof AwaitedScreens
    ? AwaitedScreens[Name]
    : object;
// biome-ignore lint/complexity/noBannedTypes: an object without anything in it will do
type Given<Name> = {} extends Parameters<Name> ? [parameters?: Parameters<Name>] : [parameters: Parameters<Name>];

type State = NavigationState | PartialState<NavigationState>;

const indexOf = ({ index, routes }: State) => index ?? routes.length - 1;

/** Whether one of the navigators in front knows the route: the root's, the one inside its front screen, and so on. */
function isInFront(name: string): boolean {
  let state: State | undefined = navigationRef.getRootState();
  while (state && !state.routeNames?.includes(name)) state = state.routes[indexOf(state)]?.state;
  return state !== undefined;
}

type Way = { name: string; parameters?: object };

/** The way to a route through the screens that are open, the one in front first. */
function findWay(state: State | undefined, target: Way): Way | undefined {
  if (!state || state.routeNames?.includes(target.name)) return state && target;
  const front = indexOf(state);
  for (const route of [...state.routes.slice(front), ...state.routes.slice(0, front).reverse()]) {
    const way = findWay(route.state, target);
    const inside = way && { state: undefined, screen: way.name, params: way.parameters, pop: true };
    if (inside) return { name: route.name, parameters: { ...route.params, ...inside } };
  }
}

const navigate = ({ name, parameters: params }: Way) =>
  navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));

const findTabs = () => navigationRef.getRootState()?.routes.find(({ name }) => name === "tabs");

/** Runs it at once or, where the tabs are still on their way, as soon as they are there. */
function onceTabsAreThere(run: (tabs: State | undefined) => void): void {
  const tabs = findTabs();
  if (!tabs || tabs.state) {
    run(tabs?.state);
    return;
  }
  const stopWaiting = navigationRef.addListener("state", () => {
    stopWaiting();
    onceTabsAreThere(run);
  });
}

/**
 * For who opens a screen within the tabs and another one above them: the tabs would close that when they come. Whoever is
 * logged out before gets neither.
 */
export function tabsAreThere(): Promise<void> {
  const areAwaited = findTabs() !== undefined;
  return new Promise((resolve) => {
    onceTabsAreThere((tabs) => {
      if (tabs || !areAwaited) resolve();
    });
  });
}

function open(target: Way): void {
  if (!mayOpen(target.name)) return;
  const way = isInFront(target.name) ? target : findWay(navigationRef.getRootState(), target);
  if (way) navigate(way);
  else onceTabsAreThere(() => navigate(findWay(navigationRef.getRootState(), target) ?? target));
}

/**
 * Opens a route of any feature, from anywhere in the app. One that is open already is returned to, and gets the new
 * parameters. When none of the navigators in front knows the route, what lies above the nearest one that does is closed:
 * so a dialog can open a screen of the tabs, which then lies in the tab that somebody sees.
 */
export function openScreen<Name extends keyof Screens>(name: Name, ...[parameters]: Given<Name>): void {
  open({ name, parameters });
}

/**
 * The same for a route whose feature may still be missing: undefined then, so that no way is offered that leads nowhere.
 *
 *     const openBills = wayTo("billPayments");
 *     return openBills && <Row title="Bills" onPress={() => openBills()} />;
 */
export function wayTo<Name extends RouteName>(name: Name): ((...parameters: Given<Name>) => void) | undefined {
  return routeNames.has(name) ? (...[parameters]) => open({ name, parameters }) : undefined;
}

/**
 * Brings a tab to the front with these screens, the first one lowest, and closes what lies above the tabs. A tab that has
 * no place in the bar opens within "More", from which people get to it by themselves.
 *
 *     openInTab("CardsTab", ["walletScreen"], ["cardDetailsScreen", { cardId }]);
 */
export function openInTab<Names extends (keyof Screens)[]>(
  tab: string,
  ...screens: { [Place in keyof Names]: [name: Names[Place], ...Given<Names[Place]>] }
): void {
  if (!mayOpen(tab)) return;
  const routes = screens.map(([name, params]) => ({ name, params }));
  onceTabsAreThere((tabs) => {
    if (!tabs) return;
    const place = tabs.routeNames?.includes(tab)
      ? { screen: tab, params: { state: { routes } } }
      : { screen: "MoreTab", params: { state: { routes: [{ name: "more" }, ...routes] } } };
    navigate({ name: "tabs", parameters: place });
  });
}
