import {
  type NavigationProp,
  NavigationRouteContext,
  type ParamListBase,
  StackActions,
  useNavigation,
} from "@react-navigation/native";
import { use, useCallback } from "react";

/**
 * Goes back from the screen that holds the component. The navigator itself would take away whichever screen is in
 * front: also one that has opened while a sheet was closing, and the next one when somebody presses twice.
 */
export function useLeaveScreen(): () => void {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const routeKey = use(NavigationRouteContext)?.key;
  return useCallback(() => {
    const { key: target, routes, index } = navigation.getState();
    const own = routeKey ? routes.findIndex(({ key }) => key === routeKey) : index;
    if (own > 0 && own < index) navigation.dispatch({ ...StackActions.pop(), source: routeKey, target });
    else if (own === index && navigation.canGoBack()) navigation.goBack();
  }, [navigation, routeKey]);
}
