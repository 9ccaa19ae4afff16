/*
 * Mounts a screen that counts its back presses in a real stack navigator and presses Escape as the
 * back key. It checks the count after two quick presses, then covers the screen, presses again and
 * returns.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { useState } from "react";
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { createStackNavigator } from "~/platform/stackNavigator";
import { render } from "~/testing/render";
import { useHardwareBackPress } from "./useHardwareBackPress";

const Stack = createStackNavigator<{ Search: undefined; Details: undefined }>();
const navigation = createNavigationContainerRef<{ Search: undefined; Details: undefined }>();

function Search() {
  const [presses, setPresses] = useState(0);
  useHardwareBackPress(() => {
    // Adds to the count of its own render, not through an updater: a handler left over from the
    // first render would set 1 each time and never reach 2.
    setPresses(presses + 1);
    return true;
  });
  return <Text>Presses: {presses}</Text>;
}

test("each press runs the latest handler, but none while another screen covers the component", async () => {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Search" component={Search} />
        <Stack.Screen name="Details">{() => <Text>The details</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await expect.element(page.getByText("Presses: 0")).toBeVisible();
  await userEvent.keyboard("{Escape}{Escape}");
  await expect.element(page.getByText("Presses: 2")).toBeVisible();
  navigation.navigate("Details");
  await expect.element(page.getByText("The details")).toBeVisible();
  // The counting screen is still mounted beneath this one, so a press that reached it would make
  // the count 3.
  await userEvent.keyboard("{Escape}");
  navigation.goBack();
  await expect.element(page.getByText("Presses: 2")).toBeVisible();
});
