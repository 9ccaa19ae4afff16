/*
 * Draws the app's navigation, theme and alerts over the phone that `openPhone` sets up, so that a
 * test can drive the sign-in machine with its screens mounted. `reopen` replaces the machine and
 * the screens together, while the stored data stays.
 */
import { NavigationContainer } from "@react-navigation/native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { expect, onTestFinished, vi } from "vitest";
import { setProductAnalytics } from "~/app/configuration/registries";
import { AlertsProvider } from "~/app/core/alerts";
import { navigationRef } from "~/app/core/navigation/navigationRef";
import { RootNavigator } from "~/app/navigation/RootNavigator";
import { CorvenaThemeProvider } from "~/app/theme/CorvenaThemeProvider";
import { PortalHost } from "~/platform/portal";
import { render } from "~/testing/render";
import { openPhone } from "./openPhone";

async function drawScreens() {
  const screens = render(
    <CorvenaThemeProvider>
      <SafeAreaProvider>
        <NavigationContainer ref={navigationRef}>
          <AlertsProvider>
            <RootNavigator />
            <PortalHost />
          </AlertsProvider>
        </NavigationContainer>
      </SafeAreaProvider>
    </CorvenaThemeProvider>,
  );
  await vi.waitFor(() => expect(navigationRef.isReady()).toBe(true));
  return screens;
}

/** Such a phone with the app's screens, on which nobody is signed in yet. */
export async function openSignInScreens() {
  const phone = await openPhone();
  setProductAnalytics({ track() {} });
  onTestFinished(() => setProductAnalytics({}));
  let screens = await drawScreens();
  // `phone` itself is the target, so its getters `machine` and `context` stay live. Spread into a
  // new object, they would keep the values from before `reopen`.
  return Object.assign(phone, {
    /** As if somebody closed the app, and opened it to unlock the stored session. */
    async reopen() {
      // The old screens go first, since `useSignInValue` takes the machine from `Auth` at each
      // drawing, and `startIn` puts another one there.
      screens.unmount();
      phone.startIn();
      screens = await drawScreens();
      await phone.until("checkForDynamicLinks");
      // Needs a session secured beforehand: with nothing stored, the same event leads to
      // `loggedOut`, and this wait fails.
      await phone.send({ type: "NO_AUTH_LINKS_FOUND" }, "needsSecondaryAuth");
    },
  });
}
