/*
 * Takes a phone through sign-in, failure, retry and logout, and checks what the two observables
 * hold afterwards. Nothing asks ahead here, so the start-up query goes out after the PIN has been
 * chosen.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { closedGate } from "~/testing/gate";
import { type EventName, GlobalEventEmitter, GlobalEventName } from "../events";
import { loggedInUser, startUpFailure } from "./loggedInUser";
import { openStartedPhone } from "./testing/openStartedPhone";

/**
 * The emitter is shared by the tests. A listener left behind, such as the one that throws, would
 * also hear the next test's sign-in.
 */
function listenUntilTheEnd(name: EventName, listener: () => void) {
  const subscription = GlobalEventEmitter.addListener(name, listener);
  onTestFinished(subscription.remove);
}

test("one sign-in asks once who it is, and a service that fails at the answer stops nobody", async () => {
  const phone = await openStartedPhone();
  vi.spyOn(console, "error").mockReturnValue(undefined); // where the test runner tells it too
  const reported = vi.fn((event: ErrorEvent) => event.error.message);
  window.addEventListener("error", reported);
  onTestFinished(() => window.removeEventListener("error", reported));
  listenUntilTheEnd(GlobalEventName.UserDataSuccess, () => {
    throw new Error("analytics are down");
  });

  await phone.choosePin("1379");
  await phone.until("loggedIn");
  await vi.waitFor(() => expect(reported).toHaveReturnedWith("analytics are down"));
  // The user is set after the event is emitted, so an error that came through the emitter would
  // have ended as a start-up failure instead.
  expect(loggedInUser.get()?.email).toBe("member@corvena.test");
  expect(phone.startUpRequests()).toBe(1);
});

test("a company switch that follows a sign-in at once loads the app again", async () => {
  const phone = await openStartedPhone();
  await phone.choosePin("1379");
  await phone.until("loggedIn");
  // This may come within the 300 ms in which a repeated request is dropped. It gets through
  // because a successful fetch resets that time.
  await phone.send({ type: "COMPANY_SWITCHED" }, "loggedIn");
});

// With or without errors, data that holds a null user counts as no user: the cached null is
// evicted and the fetch fails.
test.each([{}, { errors: [{ message: "The database is busy" }] }])(
  "trying again after an answer without a user asks the backend again (%o)",
  async (rest) => {
    const phone = await openStartedPhone();
    vi.spyOn(console, "error").mockReturnValue(undefined);
    phone.answerStartUp(async () => Response.json({ data: { currentUser: null }, ...rest }));
    await phone.choosePin("1379");
    await vi.waitFor(() => expect(startUpFailure.get()).not.toBeNull());
    expect(loggedInUser.get()).toBeNull();

    // The usual answer has to be back before the relaunch asks again.
    phone.answerStartUp();
    phone.machine.send({ type: "APP_RELAUNCHED" });
    await vi.waitFor(() => expect(loggedInUser.get()?.email).toBe("member@corvena.test"));
    expect(startUpFailure.get()).toBeNull();
  },
);

test("an answer that comes after the logout signs nobody in", async () => {
  const phone = await openStartedPhone();
  const told = vi.fn();
  for (const name of [GlobalEventName.UserDataSuccess, GlobalEventName.UserDataFailure]) listenUntilTheEnd(name, told);
  const gate = closedGate();
  phone.answerStartUp(async (...request) => {
    const response = await phone.sandbox.fetch(...request);
    await gate.opened;
    return response;
  });

  await phone.choosePin("1379");
  // The query must be under way before the logout, or no answer could come late.
  await vi.waitFor(() => expect(phone.startUpRequests()).toBe(1));
  await phone.send({ type: "LOG_OUT" }, "loggedOut");
  gate.open();
  // Time for the late answer to arrive. If its fetch took turn 5, the logout has made it 6, so the
  // answer is dropped before any event.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(told).not.toHaveBeenCalled();
  expect(loggedInUser.get()).toBeNull();
});
