import type { NavigationProp, ParamListBase } from "@react-navigation/native";

/**
 * For a feature's list of ways to its screens: with `const to = openerOf(navigation)`, the function
 * `to<{ cardId: string }>("cardDetails")` opens that route. One that is open already is returned to.
 */
export const openerOf =
  (navigation: Pick<NavigationProp<ParamListBase>, "navigate">) =>
  <Parameters extends object = object>(route: string) =>
  (parameters: Parameters): void =>
    navigation.navigate(route, parameters, { pop: true });
