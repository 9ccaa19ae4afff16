import { NavigationContainer } from "@react-navigation/native";
import { expect, test, vi } from "vitest";
import { createStackNavigator } from "~/platform/stackNavigator";
import { render } from "~/testing/render";
import { navigationRef } from "../core/navigation/navigationRef";
import { localThreeDS } from "../core/records/localRecords";
import { initPushNotifications } from "../startup/pushNotifications";
import { openStartedPhone } from "../user/testing/openStartedPhone";

const Stack = createStackNavigator();
const currentRoute = () => navigationRef.getCurrentRoute();

test("a payment that waits for its owner opens after the sign-in and by a message, but not over itself", async () => {
  initPushNotifications();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="home">{() => null}</Stack.Screen>
        <Stack.Screen name="transactionVerify3dsBottomSheet">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const { sandbox, choosePin } = await openStartedPhone();
  const user = sandbox.store.all("User").find(({ email }) => email === "member@corvena.test")!;
  const type = "THREE_DS_CHALLENGE";
  const alert = sandbox.store.add("Alert", { user, type, info: '{"acs_transaction_id": "payment-1"}' });
  sandbox.store.add("Alert", { user, type, info: '{"amount": 1200}' });
  await choosePin("1379");
  const params = { acsTransactionId: "payment-1", alertId: alert.id };
  await vi.waitFor(() => expect(currentRoute()).toMatchObject({ name: "transactionVerify3dsBottomSheet", params }));

  const receive = () => {
    const data = { type: "pushReceived", data: { alert_type: type } };
    navigator.serviceWorker.dispatchEvent(new MessageEvent("message", { data }));
  };
  navigationRef.goBack();
  await localThreeDS.start();
  receive();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(currentRoute()?.name).toBe("home");
  await localThreeDS.end();
  receive();
  await vi.waitFor(() => expect(currentRoute()?.name).toBe("transactionVerify3dsBottomSheet"));
});
