/*
 * Checks when coming back to the app locks a session, by setting the clock relative to the last
 * renewal and reading the state of the sign-in machine. One phone goes through all the cases in
 * turn, so each builds on the state before.
 */
import { expect, test, vi } from "vitest";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { checkAuthTimeout } from "./signIn";

test("a session is locked after ten minutes, and whoever signs in again may take longer", async () => {
  const phone = await openSignedInPhone();
  const comeBackAfter = (milliseconds: number) => {
    const clock = vi.spyOn(Date, "now").mockReturnValue(phone.context.lastTokenRenewTime + milliseconds);
    checkAuthTimeout();
    clock.mockRestore();
    return phone.machine.state.value;
  };
  // The limit itself already locks: an age of 599,999 ms passes, 600,000 does not.
  expect(comeBackAfter(599_999)).toBe("loggedIn");
  expect(comeBackAfter(600_000)).toBe("needsSecondaryAuth");

  await phone.enterPin();
  await phone.until("loggedIn");
  expect(comeBackAfter(-86_400_000)).toBe("needsSecondaryAuth"); // the clock was set back by a day

  await phone.enterPin();
  await phone.until("loggedIn");
  await phone.send({ type: "SECONDARY_AUTH_CHANGE_REQUESTED" }, "chooseNewSecondaryAuthType");
  // The lock also takes hold in the middle of choosing a new way to secure the app.
  expect(comeBackAfter(600_000)).toBe("needsSecondaryAuth");

  await phone.send({ type: "LOG_OUT" }, "loggedOut");
  await phone.logIn("sms@corvena.test", "needsMfaConfirmation");
  const { event } = phone.machine.state;
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 3_600_000);
  checkAuthTimeout(); // the code was read in another app
  // The very same event object shows that the machine was sent nothing, even an hour later.
  expect(phone.machine.state.event).toBe(event);
});
