import {
  CommonActions,
  NavigationContext,
  NavigationRouteContext,
  type NavigationState,
  type PartialState,
  StackActions,
} from "@react-navigation/native";
import { use, useMemo } from "react";
import { isLeftByHand } from "~/lumbrel/src/interaction/leaveByHand";
import { frontOf } from "./lateAnswer";
import { leaveText } from "./leaveText";
import { navigationRef } from "./navigationRef";
import { roleOf } from "./screenRoles";

type State = NavigationState | PartialState<NavigationState>;
/** A screen within its navigator. */
type Place = { key: string | undefined; index: number; navigator: State };

/** Where a screen lies: its own place after those of the screens around it. */
function placesIn(navigator: State | undefined, key: string | undefined): Place[] {
  for (const [index, route] of navigator?.routes.entries() ?? []) {
    const place = { key: route.key, index, navigator: navigator! };
    if (route.key === key) return [place];
    const inside = placesIn(route.state, key);
    if (inside.length > 0) return [place, ...inside];
  }
  return [];
}

/** Without a navigation, as in a story, a screen lies nowhere. */
const placesOf = (key: string | undefined) =>
  navigationRef.isReady() ? placesIn(navigationRef.getRootState(), key) : [];

const isStack = (place?: Place) => place?.navigator.type === "stack";

/** A flow is a stack that lies in another one. */
const isInFlow = (places: Place[]) => isStack(places.at(-1)) && isStack(places.at(-2));

/** Takes the innermost screen away, wherever it lies. With its first screen a flow goes too. */
function close(places: Place[]): void {
  const { key: source, index, navigator } = places.at(-1) ?? {};
  if (index) navigationRef.dispatch({ ...StackActions.pop(), source, target: navigator?.key });
  else if (isInFlow(places)) closeFlow(places);
}

/** Closes the flow around a screen, or else the screen. Steps that somebody has begun above it stay. */
function closeFlow(places: Place[]): void {
  const { index = 0, navigator } = places.at(-1) ?? {};
  const routes = navigator?.routes.slice(index + 1) ?? [];
  if (!isInFlow(places)) close(places);
  else if (!routes.length) close(places.slice(0, -1));
  else {
    const above = { ...navigator, routes, index: routes.length - 1 } as State;
    navigationRef.dispatch({ ...CommonActions.reset(above), target: navigator?.key });
  }
}

const roleAt = (place?: Place) => roleOf(place?.navigator.routes[place.index]?.name ?? "");

/**
 * Closes what was opened for a change: a form with its whole flow, and a sheet together with the form that it lies on. A
 * flow of pages stays.
 */
function closeForm(key: string | undefined): void {
  const places = key ? placesOf(key) : [];
  const { index = 0, navigator } = places.at(-1) ?? {};
  const role = roleAt(places.at(-1));
  if (role === "page") return;
  if (roleAt(places.at(-2)) === "page") close(places);
  else closeFlow(places);
  const below = navigator?.routes[index - 1];
  if (role === "sheet" && below) closeForm(frontOf(below).key);
}

/** Whoever presses an arrow or a cross is asked for what they have typed, as by the phone's back key. */
const leave = (way: () => void) => (isLeftByHand() ? leaveText(way) : way());

/**
 * The ways back from the screen that holds the component. They take away what belongs to it and nothing else: the
 * navigator's own would take whichever screen is in front, also one that has opened while a sheet was closing, and the
 * next one when somebody presses twice.
 */
export function useCoreNavigation() {
  const key = use(NavigationRouteContext)?.key;
  const navigation = use(NavigationContext);
  return useMemo(
    () => ({
      /** Closes this screen alone. From the first screen of a flow that is the flow. */
      goBack: () => leave(() => close(placesOf(key))),
      /** Whether another screen lies below, to which `goBack` leads. */
      canGoBack() {
        const places = placesOf(key);
        // The screens with which a tab opens are drawn before the app's state holds them.
        if (places.length === 0) return key !== undefined && navigation?.getState()?.routes.at(0)?.key !== key;
        return Boolean(places.at(-1)?.index) || isInFlow(places);
      },
      /** Closes the whole flow that this screen belongs to, or this screen when it belongs to none. */
      closeFlow: () => leave(() => closeFlow(placesOf(key))),
      /** Closes the steps that were begun from this one. */
      returnHere() {
        const { index = 0, navigator } = placesOf(key).at(-1) ?? {};
        const above = (navigator?.routes.length ?? 0) - 1 - index;
        if (above > 0) navigationRef.dispatch({ ...StackActions.pop(above), target: navigator?.key });
      },
      /** Asks for no typed text: it was saved, or nobody knows, and the page below tells. A page stays. */
      leaveForm: () => closeForm(key),
    }),
    [key, navigation],
  );
}
