import type { NavigationAction, ParamListBase, Router, StackNavigationState } from "@react-navigation/native";
import { AuthModals, AuthOverlays, AuthScreens } from "~/authentication/navigation/routes";
import { rootRoutes } from "./routes";

type State = StackNavigationState<ParamListBase>;
type Route = State["routes"][number];

const signInScreens = new Set([...AuthScreens, ...AuthOverlays, ...AuthModals].map(({ name }) => name)).add(
  "AppInfoBottomSheet", // which the login offers, also as the lock
);

/** What unlocks the app lies above the lock, and so do alerts. */
const mayLieAbove = new Set([...signInScreens, "CorvenaAlertDialog"]);

/** Only over the tabs there is something to hide. */
const lockOf = ({ routes }: State): Route | undefined =>
  routes[0]?.name === "tabs" ? routes.findLast(isLock) : undefined;

function isLock({ name, params = {} }: Route) {
  const { disableHardwareBackButton, credsType = "NONE" } = params as Record<string, unknown>;
  return name === "pinRequest" ? disableHardwareBackButton === true : name === "login" && credsType !== "NONE";
}

/** Whoever unlocks the app doesn't go on with a PIN or password that was being changed when it was locked. */
function endOtherSignIn(state: State): State {
  const lock = lockOf(state);
  if (!lock) return state;
  const routes = state.routes.filter((route) => route === lock || !signInScreens.has(route.name));
  return { ...state, routes, index: routes.length - 1 };
}

/** Whether nothing but its own controls leads out of the screen, as out of the lock and an identity check. */
function isBinding({ name, params }: Route): boolean {
  const options = rootRoutes.get().screens.find((route) => route.name === name)?.options;
  return (typeof options === "function" ? options({ route: { params } }) : options)?.gestureEnabled === false;
}

/** What opens within the tabs closes the screens above them, up to one that binds: behind that it waits. */
function keepBinding({ routes }: State, next: State): State {
  const first = routes.findIndex(isBinding);
  if (first < 1) return next;
  const kept = [...next.routes, ...routes.slice(first)];
  return { ...next, routes: kept, index: kept.length - 1 };
}

const opensTabs = ({ type, payload }: NavigationAction) =>
  type === "NAVIGATE" && (payload as { name: string }).name === "tabs";

/**
 * Screens open at any time: when an upload ends, or somebody taps a notification. As long as the app is locked they
 * wait under the lock. It goes by its own removal alone, or with everything else.
 */
export const lockOnTop = <Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const result = original.getStateForAction(state, action, options) as State | null;
    const next = result && opensTabs(action) ? keepBinding(state, result) : result;
    const lock = lockOf(state);
    if (next && !lock) return endOtherSignIn(next);
    const isUnlocked = action.type === "RESET" || (action.type === "POP" && action.source === lock?.key);
    if (!next || !lock || isUnlocked) return next;
    const others = next.routes.filter(({ key }) => key !== lock.key);
    const place = others.findLastIndex(({ name }) => !mayLieAbove.has(name)) + 1;
    const routes = others.toSpliced(place, 0, lock);
    return { ...next, routes, index: routes.length - 1 };
  },
  /** A screen within the tabs that goes on by itself asks to be seen. */
  getStateForRouteFocus: (state, key) =>
    state.routes.some(isBinding) ? state : original.getStateForRouteFocus(state, key),
});
