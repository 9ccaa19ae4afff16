import {
  createNavigationContainerRef,
  type NavigationContainerRefWithCurrent,
  type ParamListBase,
} from "@react-navigation/native";

/** The app's one reference to its navigation, for code outside screens. What opens a screen is `openScreen`. */
export const navigationRef: Omit<
  NavigationContainerRefWithCurrent<ParamListBase>,
  "navigate"
> = createNavigationContainerRef<ParamListBase>();
