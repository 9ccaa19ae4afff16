import { DefaultTheme } from "@react-navigation/native";

/** The screens paint their own backgrounds. */
export const navigationTheme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: "transparent" } };
