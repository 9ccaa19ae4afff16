/*
 * Mounts a stack of two screens, each with one button, and taps twice where the first button is.
 * The first tap navigates to the second screen, so the other tap would reach whatever is drawn
 * there by then.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from "@react-navigation/native";
import { Pressable, Text } from "react-native";
import { expect, test, vi } from "vitest";
import { render } from "~/testing/render";
import { button } from "~/testing/screen";
import { createStackNavigator } from "./stackNavigator";

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();

test("a double tap opens a sheet without pressing the button that comes to lie under the finger", async () => {
  const pay = vi.fn();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="bill">
          {() => (
            <Pressable role="button" onPress={() => navigation.navigate("confirmation")}>
              <Text>Approve</Text>
            </Pressable>
          )}
        </Stack.Screen>
        <Stack.Screen name="confirmation">
          {() => (
            <Pressable role="button" onPress={pay}>
              <Text>Pay</Text>
            </Pressable>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await button("Approve").dblClick();
  // Without this wait the next check could pass merely because the second button isn't there yet.
  await expect.element(button("Pay")).toBeVisible();
  expect(pay).not.toHaveBeenCalled();
  // A later tap has to get through: what took the second one mustn't stay.
  await button("Pay").click();
  expect(pay).toHaveBeenCalledOnce();
});
