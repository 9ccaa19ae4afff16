import { type RouteName, wayTo } from "../navigation/openScreen";

/** Opens a screen that a test has made up, which the compiler therefore doesn't know. */
export const openRoute = (name: string, parameters?: object): void => wayTo(name as RouteName)!(parameters as never);
