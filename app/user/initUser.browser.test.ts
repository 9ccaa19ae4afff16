import { expect, onTestFinished, test, vi } from "vitest";
import { openPhone } from "~/authentication/testing/openPhone";
import { type EventName, GlobalEventEmitter, GlobalEventName } from "../events";
import { initAuth } from "../startup/initAuth";
import { initUser } from "./initUser";
import { loggedInUser } from "./loggedInUser";

/** A phone whose sign-in machine and start-up query hear of each other, up to the choice of a PIN. */
async function openStartedPhone() {
  const phone = await openPhone();
  const listen = vi.spyOn(GlobalEventEmitter, "addListener");
  initAuth();
  initUser();
  const subscriptions = listen.mock.results.map(({ value }) => value);
  listen.mockRestore();
  onTestFinished(() => {
    GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress); // the next test's sign-in follows at once
    for (const subscription of subscriptions) subscription.remove();
  });
  await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
  phone.machine.send({ type: "SECONDARY_AUTH_CHOSEN", credsType: "PIN" });
  return phone;
}

function listenUntilTheEnd(name: EventName, listener: () => void) {
  const subscription = GlobalEventEmitter.addListener(name, listener);
  onTestFinished(subscription.remove);
}

const startUpRequests = () =>
  vi.mocked(fetch).mock.calls.filter(([, options]) => String(options?.body).includes("StartupQuery"));

test("one sign-in asks once who it is, and a service that fails at the answer stops nobody", async () => {
  const phone = await openStartedPhone();
  const reported = vi.fn((event: ErrorEvent) => event.error.message);
  window.addEventListener("error", reported);
  onTestFinished(() => window.removeEventListener("error", reported));
  listenUntilTheEnd(GlobalEventName.UserDataSuccess, () => {
    throw new Error("analytics are down");
  });

  await phone.choosePin("1379");
  await phone.until("loggedIn");
  await vi.waitFor(() => expect(reported).toHaveReturnedWith("analytics are down"));
  expect(loggedInUser.get()?.email).toBe("member@corvena.test");
  expect(startUpRequests()).toHaveLength(1);
});

test("an answer that comes after the logout signs nobody in", async () => {
  const phone = await openStartedPhone();
  const told = vi.fn();
  for (const name of [GlobalEventName.UserDataSuccess, GlobalEventName.UserDataFailure]) listenUntilTheEnd(name, told);
  let answerNow = () => {};
  const answered = new Promise<void>((resolve) => {
    answerNow = resolve;
  });
  vi.mocked(fetch).mockImplementation(async (...request) => {
    const response = await phone.sandbox.fetch(...request);
    if (String(request[1]?.body).includes("StartupQuery")) await answered;
    return response;
  });

  await phone.choosePin("1379");
  await vi.waitFor(() => expect(startUpRequests()).toHaveLength(1));
  await phone.send({ type: "LOG_OUT" }, "loggedOut");
  answerNow();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(told).not.toHaveBeenCalled();
  expect(loggedInUser.get()).toBeNull();
});

test("after a failure the next try asks at once", async () => {
  const phone = await openStartedPhone();
  const { fetch: answer } = phone.sandbox;
  vi.mocked(fetch).mockImplementation((...request) =>
    String(request[1]?.body).includes("StartupQuery")
      ? Promise.reject(new TypeError("Failed to fetch"))
      : answer(...request),
  );
  await phone.choosePin("1379");
  await phone.until("loggedIn");
  expect(loggedInUser.get()).toBeNull();
  vi.mocked(fetch).mockImplementation(answer);
  phone.machine.send({ type: "APP_RELAUNCHED" });
  await vi.waitFor(() => expect(loggedInUser.get()?.email).toBe("member@corvena.test"));
});
