import type { PropsWithChildren } from "react";
import { useColorScheme } from "react-native";
import { ThemeProvider } from "~/lumbrel/src/theme/theme";
import { Themes } from "../configuration/themes";

/** Shows the app light or dark, as the phone is set. */
export function CorvenaThemeProvider({ children }: PropsWithChildren) {
  const theme = useColorScheme() === "dark" ? Themes.darkTheme : Themes.lightTheme;
  return <ThemeProvider theme={theme}>{children}</ThemeProvider>;
}
