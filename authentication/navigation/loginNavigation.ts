import { StackActions } from "@react-navigation/native";
import { navigationRef } from "~/app/core/navigation/navigationRef";
import type { CredsStorageType } from "../machine/vocabulary";

/** What signing in takes away of the screens that are open. */
export const loginNavigation = {
  goBack() {
    if (navigationRef.canGoBack()) navigationRef.goBack();
  },
  /** Takes the lock away, also from under an alert that has come meanwhile. */
  unlock() {
    const { key: target, routes = [] } = navigationRef.getRootState() ?? {};
    const lock = routes.findLast(({ name }) => name === "pinRequest" || name === "login");
    if (lock) navigationRef.dispatch({ ...StackActions.pop(), source: lock.key, target });
  },
  /** A plain login form that is already shown keeps what was typed. */
  resetToLogin() {
    const { routes = [], index = 0 } = navigationRef.getRootState() ?? {};
    const { name, params } = routes[index] ?? {};
    const { credsType = "NONE" } = (params ?? {}) as { credsType?: CredsStorageType };
    if (name !== "login" || credsType !== "NONE") navigationRef.resetRoot({ index: 0, routes: [{ name: "login" }] });
  },
};
