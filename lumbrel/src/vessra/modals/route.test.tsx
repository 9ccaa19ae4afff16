/*
 * Puts a sheet into a real navigation stack, to check that a screen opened from it can be used and
 * that the back key removes one route per press. The path runs from Card to Sheet to Help. The
 * link buttons, the sheet's dismissal and the back handler all act on one shared container ref,
 * whose current route tells the test where it is.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { Text, View } from "react-native";
import { afterEach, expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { setNavigatorBack } from "~/platform/backKey";
import { createStackNavigator } from "~/platform/stackNavigator";
import { button } from "~/testing/screen";
import { Button } from "../buttons/Button";
import { BottomSheet } from "./BottomSheet";

type Screens = { Card: undefined; Sheet: undefined; Help: undefined };
const Stack = createStackNavigator<Screens>();
const navigation = createNavigationContainerRef<Screens>();
const links = (name: keyof Screens) => (
  <Button accessibilityLabel={`Open ${name}`} onPress={() => navigation.navigate(name)} style={{ height: 48 }} />
);

const App = () => (
  <NavigationContainer ref={navigation}>
    <Stack.Navigator>
      <Stack.Screen name="Card">{() => links("Sheet")}</Stack.Screen>
      <Stack.Screen name="Sheet" options={{ presentation: "transparentModal" }}>
        {() => <BottomSheet navigationDismiss={navigation.goBack}>{links("Help")}</BottomSheet>}
      </Stack.Screen>
      <Stack.Screen name="Help">{() => <Text>How limits work</Text>}</Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);

// The handler is held outside the test, so it would otherwise stay for whatever runs next.
afterEach(() => setNavigatorBack(undefined));

test("a screen that a sheet opens can be used, and each press of the back key takes one of them away", async () => {
  setNavigatorBack(() => {
    navigation.goBack();
    return true;
  });
  renderThemed(
    <View style={{ flex: 1 }}>
      <App />
    </View>,
  );
  await button("Open Sheet").click();
  await button("Open Help").click();
  const help = page.getByText("How limits work");
  await expect.element(help).toBeVisible();
  // An open sheet makes what lies behind it inert. No ancestor of the screen above it may be
  // caught by that.
  expect(help.element().closest("[inert]")).toBeNull();
  await userEvent.keyboard("{Escape}");
  await expect.element(button("Open Help")).toBeVisible();
  expect(navigation.getCurrentRoute()?.name).toBe("Sheet");
  await userEvent.keyboard("{Escape}");
  // Polled, since the route goes only after the sheet's closing animation.
  await expect.poll(() => navigation.getCurrentRoute()?.name).toBe("Card");
  // Opening it again shows that the first sheet left nothing inert behind.
  await button("Open Sheet").click();
  await expect.element(button("Open Help")).toBeVisible();
});
