/*
 * Checks that nothing of a signed-in person reaches the next one, whichever way the change comes
 * about: a logout, a login after a password was reset, or one that an e-mailed link completes.
 * `signIn` first leaves traces in the GraphQL cache and in AuthStore. The tests then let the
 * change happen and look at both, and partly at the sandbox's devices and the stored keys. What is
 * local must be gone at once, while the backend may follow later, which is why its effects are
 * waited for.
 */
import { expect, test, vi } from "vitest";
import { gql } from "~/app/core/graphql/gql";
import { GlobalEventEmitter, GlobalEventName } from "~/app/events";
import { keyValueStore } from "~/platform/keyValueStore";
import { devicesOf } from "~/sandbox/company/devices";
import { closedGate } from "~/testing/gate";
import { authClient } from "../client/CorvenaAuthClient";
import { cache } from "../graphql/cache";
import { getOstrelClient } from "../graphql/client";
import { openPhone } from "../testing/openPhone";
import AuthStore from "./AuthStore";

const WHO_QUERY = gql<"LogoutTestQuery">`
  query LogoutTestQuery {
    currentUser {
      id
      email
    }
  }
`;

/** Signs somebody in who has looked at some data, and whose phone gets push messages. */
async function signIn(phone: Awaited<ReturnType<typeof openPhone>>, email: string) {
  await phone.logIn(email, "needsMfaConfirmation");
  const { code } = await phone.mail();
  await phone.send({ type: "SEND_MFA_CHALLENGE_CONFIRMATION", verificationCode: code }, "chooseSecondaryAuth");
  await phone.secureWith("PIN");
  // Goes through the shared client, so that the answer lands in the cache and there is something
  // to lose. The id in it becomes the device's owner, whom `handleLogout` takes when it is given
  // nobody.
  const { data } = await getOstrelClient().query({ query: WHO_QUERY });
  AuthStore.setDeviceToken("this phone", data!.currentUser!.id);
  return data!.currentUser!;
}

test("the next person finds nothing of the one who logged out, however slow the backend is", async () => {
  const phone = await openPhone();
  const user = await signIn(phone, "sms@corvena.test");
  // The second device must survive: only the one that logs out loses its messages.
  devicesOf(phone.sandbox.store).set(user.id, new Set(["this phone", "another phone"]));
  const { refreshToken } = phone.context;

  const gate = closedGate();
  vi.stubGlobal("fetch", async (...request: Parameters<typeof fetch>) => {
    // The request reaches the backend at once and only its answer is held back, so the logout has
    // to complete without it.
    const answer = await phone.sandbox.fetch(...request);
    await gate.opened;
    return answer;
  });
  await phone.send({ type: "LOG_OUT" }, "loggedOut");

  expect(cache.extract()).toEqual({});
  expect(AuthStore.deviceToken).toBe("");
  // Searches every stored value as one text, so the address is found under whatever key it might
  // lie.
  const kept = await keyValueStore.multiGet(await keyValueStore.getAllKeys());
  expect(JSON.stringify(kept)).not.toContain("sms@corvena.test");

  // The late answer to the former logout must not empty this. `handleLogout` resets the store
  // before it sends anything, and not when the answer comes.
  AuthStore.setDeviceToken("the next person's", "next");
  gate.open();
  await vi.waitFor(async () => expect(await authClient.getLogoutTokenId()).toBeNull());
  expect(devicesOf(phone.sandbox.store).get(user.id)).toEqual(new Set(["another phone"]));
  expect(AuthStore.deviceToken).toBe("the next person's");
  // The token was kept from before the logout: it must be refused by the backend, not just
  // forgotten here.
  await expect(authClient.renewAuth(refreshToken)).rejects.toMatchObject({ type: "INVALID_TOKEN" });
  await phone.restart("loggedOut");
});

test("a login that takes a signed-in person's place starts without their data and messages", async () => {
  const phone = await openPhone();
  const user = await signIn(phone, "sms@corvena.test");
  devicesOf(phone.sandbox.store).set(user.id, new Set(["this phone", "another phone"]));
  await authClient.requestResetPasswordEmail("member@corvena.test");
  const { token } = await phone.mail();
  await phone.send({ type: "SET_PASSWORD_SCREEN_REQUESTED", token, tokenType: "ResetPassword" }, "setPassword");
  await phone.send({ type: "SET_PASSWORD_REQUESTED", password: "five random words" }, "loginAfterPasswordSet");
  expect(AuthStore.deviceToken).toBe("this phone"); // nobody has decided yet

  const forget = vi.fn();
  // Listens only from here on, so the single call belongs to the login that replaces the session.
  const subscription = GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, forget);
  await phone.send({ type: "LOGIN_AFTER_PASSWORD_SET" }, "chooseSecondaryAuth");
  subscription.remove();
  expect(forget).toHaveBeenCalledOnce();
  expect([cache.extract(), AuthStore.deviceToken, phone.context.username]).toEqual([{}, "", ""]);
  await vi.waitFor(() => expect(devicesOf(phone.sandbox.store).get(user.id)).toEqual(new Set(["another phone"])));
  await phone.secureWith("PIN");
  // The same query as before now has to name the new person, which an answer left in the cache
  // would not.
  const { data } = await getOstrelClient().query({ query: WHO_QUERY });
  expect(data?.currentUser?.email).toBe("member@corvena.test");
});

test("so does one that its e-mailed link completes on a phone that somebody else has locked", async () => {
  const phone = await openPhone();
  await signIn(phone, "sms@corvena.test");
  phone.startIn("loggedOut"); // in a second tab
  await phone.logIn("new-device@corvena.test", "needsMfaConfirmation");
  const { code } = await phone.mail();
  await phone.send({ type: "SEND_MFA_CHALLENGE_CONFIRMATION", verificationCode: code }, "awaiting3faConfirmation");
  const { token } = await phone.mail();
  // The login was begun by one machine and is finished by another, which must clear the first
  // person's data all the same.
  phone.startIn(); // in the one that the link opens
  await phone.until("checkForDynamicLinks");
  await phone.send({ type: "SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION", token }, "chooseSecondaryAuth");
  expect([cache.extract(), AuthStore.deviceToken]).toEqual([{}, ""]);
});
