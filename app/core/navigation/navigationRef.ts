import { createNavigationContainerRef, type ParamListBase } from "@react-navigation/native";

/** The app's one reference to its navigation, for code outside screens. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();
