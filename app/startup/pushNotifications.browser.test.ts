/*
 * Follows a device through sign-in and logout against a sandbox backend, where the member's
 * registered devices can be read. The listeners are added once, and each test signs in on a new
 * phone. They check that the token is registered, that it is given up at logout, and that a
 * registration overtaken by a logout comes to nothing.
 */
import { beforeAll, expect, test, vi } from "vitest";
import AuthStore from "~/authentication/session/AuthStore";
import { openPhone } from "~/authentication/testing/openPhone";
import { getPushToken } from "~/platform/pushMessaging";
import { devicesOf } from "~/sandbox/company/devices";
import { signedInUser } from "~/testing/signedInUser";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { initPushNotifications } from "./pushNotifications";
import { initPersistence } from "./storedData";

beforeAll(() => {
  initPushNotifications();
  initPersistence();
});

async function signIn() {
  const phone = await openPhone();
  await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
  await phone.secureWith("PIN");
  // The event needs the id that the sandbox gave this member, since the device is registered under
  // the id from the event.
  const [member] = phone.sandbox.store.all("User").filter(({ email }) => email === "member@corvena.test");
  GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, { ...signedInUser, id: member!.id! });
  // `devices` is a function so that each call reads the store anew; registration goes on after
  // `signIn` has returned.
  return { phone, devices: () => devicesOf(phone.sandbox.store).get(member!.id!) };
}

test("signing in registers the device, and the logout knows by what name", async () => {
  const { devices } = await signIn();
  await vi.waitFor(() => expect(devices()?.size).toBe(1));
  expect([...devices()!]).toEqual([AuthStore.deviceToken]);
});

test("after every logout, the former person's messages go to a device that there is no more", async () => {
  const { phone, devices } = await signIn();
  await vi.waitFor(() => expect(devices()?.size).toBe(1));
  const unsubscribe = vi.fn(async () => true);
  // Just enough of a service worker registration for the push subscription to be found and ended.
  const registration = { pushManager: { getSubscription: async () => ({ unsubscribe }) } };
  vi.spyOn(navigator.serviceWorker, "getRegistration").mockResolvedValue(registration as never);

  await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
  GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress); // they forgot their PIN, and nobody can speak for them
  // The member's entry may keep the old token; what counts is that the token this device gets from
  // now on is not among them.
  expect(devices()).not.toContain(await getPushToken());
  expect(unsubscribe).toHaveBeenCalledOnce();
});

test("a device whose user logged out meanwhile stays unregistered", async () => {
  // Empties the token that earlier tests left, or the last check could not tell whether this
  // sign-in stored one.
  AuthStore.reset();
  const { devices } = await signIn();
  // Clears the signed-in user while `registerDevice` waits for the token and model; it compares
  // ids afterwards and stops.
  GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress);
  // Nothing announces that a registration did not happen, so the test gives a mistaken one 50 ms
  // to show up.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([devices(), AuthStore.deviceToken]).toEqual([undefined, ""]);
});
