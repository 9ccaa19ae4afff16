/*
 * Mounts a small stack in a real container and checks that a screen keeps the answer it got when
 * it first showed. The hook is reached through the core boundary, so its configuration is tested
 * along with it.
 */
import { NavigationContainer } from "@react-navigation/native";
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { createStackNavigator } from "~/platform/stackNavigator";
import { render } from "~/testing/render";
import { useCoreBoundary } from "../core/navigation/coreBoundary";
import { navigationRef } from "../core/navigation/navigationRef";
import { configureCoreFeature } from "./configureCoreFeature";

const Stack = createStackNavigator();

function Screen({ route }: { route: { name: string } }) {
  const isModal = useCoreBoundary().externalNav.useIsScreenAModal();
  return <Text>{`${route.name} ${isModal ? "is a modal" : "fills the phone"}`}</Text>;
}

test("a screen knows for good how it was opened", async () => {
  // Has to come before rendering, because the screens take the hook from the boundary as they
  // render.
  configureCoreFeature();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        {["start", "tabs", "transactionDetails"].map((name) => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The ref can navigate only once the container and its navigator have mounted.
  await expect.poll(() => navigationRef.isReady()).toBe(true);
  navigationRef.navigate("transactionDetails");
  await expect.element(page.getByText("transactionDetails is a modal")).toBeVisible();
  navigationRef.navigate("tabs");
  await expect.element(page.getByText("tabs fills the phone")).toBeVisible();
  navigationRef.goBack();
  // The screen stayed mounted beneath the tabs and kept its state. An answer worked out again
  // while the tabs were in front would now be the wrong one.
  await expect.element(page.getByText("transactionDetails is a modal")).toBeVisible();
});
