/*
 * Sets up the app's configuration as soon as it is imported, then offers the two wrappers that
 * stories need. GalleryTheme goes outside and gives the theme and the safe area; Providers goes
 * around the story itself and gives the sign-in client and a navigation container.
 */
import { BaseNavigationContainer, NavigationIndependentTree } from "@react-navigation/native";
import { type PropsWithChildren, useContext } from "react";
import { SafeAreaInsetsContext, SafeAreaProvider } from "react-native-safe-area-context";
import { configureZathen } from "~/app/configuration/configureZathen";
import { configuration, urls } from "~/app/configuration/environment";
import { setStrings } from "~/app/configuration/registries";
import { Themes } from "~/app/configuration/themes";
import { AuthClientProvider } from "~/authentication/client/AuthClientProvider";
import { authClient } from "~/authentication/client/CorvenaAuthClient";
import { ThemeProvider } from "~/lumbrel/src/theme/theme";

// The gallery also runs without the app around it.
setStrings(configuration, urls);
configureZathen();

export type Mode = "light" | "dark";

export function GalleryTheme({ mode, children }: PropsWithChildren<{ mode: Mode }>) {
  // The context is null when no SafeAreaProvider stands above, as on the gallery's own page.
  // Inside the app the insets that are already there are used, not measured a second time.
  const isInsideApp = useContext(SafeAreaInsetsContext) !== null;
  const themed = (
    <ThemeProvider theme={mode === "dark" ? Themes.darkTheme : Themes.lightTheme}>{children}</ThemeProvider>
  );
  return isInsideApp ? themed : <SafeAreaProvider>{themed}</SafeAreaProvider>;
}

const onlyRoute = { index: 0, routes: [{ name: "storybook" }] };

/** What components find around them in the app. A story that opens screens brings a navigator of its own. */
export const Providers = ({ children }: PropsWithChildren) => (
  <AuthClientProvider client={authClient}>
    <NavigationIndependentTree>
      <BaseNavigationContainer initialState={onlyRoute}>{children}</BaseNavigationContainer>
    </NavigationIndependentTree>
  </AuthClientProvider>
);
