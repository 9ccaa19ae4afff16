/*
 * Checks that a payment waiting for confirmation opens its sheet after the PIN is chosen, when a
 * push message arrives and when the person returns from another app, but not while an answer is
 * already under way. The steps share one app and one store, so each goes back before the next to
 * make a new opening visible.
 */
import { expect, test, vi } from "vitest";
import { visitAnotherApp } from "~/testing/otherApp";
import { navigationRef } from "../core/navigation/navigationRef";
import { featureScreens } from "../core/navigation/screens";
import { localThreeDS } from "../core/records/localRecords";
import { currentRoute, openCoreApp } from "../core/testing/openCoreApp";
import { openStartedPhone } from "../user/testing/openStartedPhone";

/**
 * Only the route matters here, so the screen draws nothing.
 */
const question = featureScreens("fraud", { transactionVerify3dsBottomSheet: { Component: () => null } });

test("a payment that waits for its owner opens after the sign-in, by a message and when somebody comes back, but not over itself", async () => {
  const { sandbox, choosePin } = await openStartedPhone();
  await openCoreApp(null, { overlays: question });
  const user = sandbox.store.all("User").find(({ email }) => email === "member@corvena.test")!;
  const type = "THREE_DS_CHALLENGE";
  const alert = sandbox.store.add("Alert", { user, type, info: '{"acs_transaction_id": "payment-1"}' });
  // It has no acs_transaction_id and must be passed over, so the route's parameters have to name
  // the first alert.
  sandbox.store.add("Alert", { user, type, info: '{"amount": 1200}' });
  await choosePin("1379");
  const params = { acsTransactionId: "payment-1", alertId: alert.id };
  await vi.waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({ name: "transactionVerify3dsBottomSheet", params }),
  );

  const receive = () => {
    const data = { type: "pushReceived", data: { alert_type: type } };
    navigator.serviceWorker.dispatchEvent(new MessageEvent("message", { data }));
  };
  navigationRef.goBack();
  await localThreeDS.start();
  receive();
  // Nothing signals that an opening was held back, so an unwanted one gets 100 ms to show itself.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(currentRoute()).toBe("screen");
  await localThreeDS.end();
  for (const hear of [receive, visitAnotherApp]) {
    hear();
    await vi.waitFor(() => expect(currentRoute()).toBe("transactionVerify3dsBottomSheet"));
    navigationRef.goBack();
  }
});
