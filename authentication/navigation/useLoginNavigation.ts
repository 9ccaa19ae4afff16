import { type NavigationProp, type ParamListBase, StackActions, useNavigation } from "@react-navigation/native";
import { useMemo } from "react";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import type { CredsStorageType } from "../machine/vocabulary";

type Navigation = Pick<NavigationProp<ParamListBase>, "canGoBack" | "dispatch" | "getState" | "goBack" | "reset">;

/** What signing in does to the screens that are open. New ones are opened by `openScreen`. */
export function loginNavigation(navigation: Navigation) {
  return {
    goBack() {
      if (navigation.canGoBack()) navigation.goBack();
    },
    /** Takes the lock away, also from under an alert that has come meanwhile. */
    unlock() {
      const { key: target, routes } = navigation.getState();
      const lock = routes.findLast(({ name }) => name === "pinRequest" || name === "login");
      if (lock) navigation.dispatch({ ...StackActions.pop(), source: lock.key, target });
    },
    pop: (count: number) => navigation.dispatch(StackActions.pop(count)),
    /** A plain login form that is already shown keeps what was typed. */
    resetToLogin() {
      const { routes, index } = navigation.getState();
      const { name, params } = routes[index] ?? {};
      const { credsType = "NONE" } = (params ?? {}) as { credsType?: CredsStorageType };
      if (name !== "login" || credsType !== "NONE") navigation.reset({ index: 0, routes: [{ name: "login" }] });
    },
  };
}

export type LoginNavigation = ReturnType<typeof loginNavigation>;

export function useLoginNavigation(): LoginNavigation {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { goBack } = useCoreNavigation();
  return useMemo(() => ({ ...loginNavigation(navigation), goBack }), [navigation, goBack]);
}
