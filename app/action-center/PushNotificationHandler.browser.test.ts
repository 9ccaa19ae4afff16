/*
 * Follows notifications from the service worker's message to the link that gets opened, on a phone
 * that has been signed in with a PIN. The tests change the state of the sign-in around a tap and
 * check when the link opens: at once, after the lock, after another user's sign-in or after an
 * update. The last one covers received pushes, which refresh the badge and open nothing.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { onLinkOpened } from "~/platform/address";
import type { PushData } from "~/platform/pushMessaging";
import { keepTappedNotification, type PushNews } from "~/platform/serviceWorker/tappedNotification";
import { setCodePushManager } from "../configuration/registries";
import { BadgeHandler } from "../core/badge/BadgeHandler";
import { navigationRef } from "../core/navigation/navigationRef";
import { catchOpenedScreens } from "../core/testing/catchOpenedScreens";
import { openStartedPhone } from "../user/testing/openStartedPhone";

/**
 * One listener serves the whole file, so its calls are cleared before each test.
 */
const opened = vi.fn();
/**
 * Dispatches the message on the page's own side, as if the worker had posted it.
 */
const tell = (data: PushNews) => navigator.serviceWorker.dispatchEvent(new MessageEvent("message", { data }));

beforeAll(() => void onLinkOpened(opened));
beforeEach(() => opened.mockClear());

/**
 * The data is stored before the message goes out, because the message carries none and the handler
 * fetches it from the store.
 */
async function tap(data: PushData) {
  await keepTappedNotification(data);
  tell({ type: "notificationTapped" });
}

/**
 * Nothing signals that a link was not opened, so the tests give the handler 100 ms to do it
 * wrongly.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 100));

async function openSignedIn() {
  const phone = await openStartedPhone();
  await phone.choosePin("1379");
  await phone.until("loggedIn");
  return phone;
}

test("a tapped notification opens nothing over the lock, and once after it", async () => {
  const phone = await openSignedIn();
  await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
  await tap({ fallback_url: "https://corvena.test/wallet" });
  await settled();
  expect(opened).not.toHaveBeenCalled();
  await phone.enterPin();
  await vi.waitFor(() => expect(opened.mock.calls).toEqual([["https://corvena.test/wallet"]]));
  // The first opening used up what was stored, so a second message finds nothing to open.
  tell({ type: "notificationTapped" });
  await settled();
  expect(opened).toHaveBeenCalledOnce();
});

test("a tapped notification opens while the sign-in options are open behind another tab", async () => {
  const phone = await openSignedIn();
  await phone.send({ type: "SECONDARY_AUTH_CHANGE_REQUESTED" }, "chooseNewSecondaryAuthType");
  await tap({ fallback_url: "https://corvena.test/wallet" });
  await vi.waitFor(() => expect(opened.mock.calls).toEqual([["https://corvena.test/wallet"]]));
});

test("somebody else's notification waits until they sign in", async () => {
  const phone = await openSignedIn();
  // The id differs from that of the signed-in user, so the notification is kept under its owner
  // and found again at that user's sign-in.
  await tap({ user_id: btoa("User:2"), fallback_url: "https://corvena.test/budgets" });
  await settled();
  expect(opened).not.toHaveBeenCalled();
  await phone.send({ type: "LOG_OUT" }, "loggedOut");
  await phone.logIn("manager@corvena.test", "chooseSecondaryAuth");
  phone.machine.send({ type: "SECONDARY_AUTH_CHOSEN", credsType: "PIN" });
  await phone.choosePin("2468");
  await vi.waitFor(() => expect(opened.mock.calls).toEqual([["https://corvena.test/budgets"]]));
});

test("what needs a newer app leads to the update, and is opened after it", async () => {
  const phone = await openSignedIn();
  vi.spyOn(navigationRef, "canGoBack").mockReturnValue(false);
  const screens = catchOpenedScreens();
  const checkForUpdate = vi.fn().mockResolvedValue({ failedInstall: false });
  setCodePushManager({ checkForUpdate });
  // The manager is shared by the module and would otherwise stay in place for later tests.
  onTestFinished(() => setCodePushManager({}));

  await tap({ min_client_version: "999.0", fallback_url: "https://corvena.test/cards" });
  await vi.waitFor(() => expect(screens).toEqual([["securityUpdateBottomSheet", expect.anything()]]));
  // Runs what the sheet was given to call, without drawing the sheet.
  (screens[0]![1] as { callback(): void }).callback();
  checkForUpdate.mockResolvedValue(undefined);
  expect(opened).not.toHaveBeenCalled();
  await phone.send({ type: "COMPANY_SWITCHED" }, "loggedIn"); // which loads the app anew as well
  await vi.waitFor(() => expect(opened.mock.calls).toEqual([["https://corvena.test/cards"]]));
});

test("a message that counts other alerts than the badge refreshes it, for as long as somebody is signed in", async () => {
  const updateBadge = vi.spyOn(BadgeHandler, "updateBadge");
  const phone = await openSignedIn();
  tell({ type: "pushReceived", data: { unhandled_alerts_count: "7" } });
  // `dispatchEvent` runs its listeners before it returns, so there is nothing to wait for.
  expect(updateBadge).toHaveBeenCalledOnce();
  await phone.send({ type: "LOG_OUT" }, "loggedOut");
  // 8 differs from the 7 before it, so a listener that was still there would refresh the badge a
  // second time.
  tell({ type: "pushReceived", data: { unhandled_alerts_count: "8" } });
  expect(updateBadge).toHaveBeenCalledOnce();
});
