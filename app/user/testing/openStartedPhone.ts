import { onTestFinished, vi } from "vitest";
import { openPhone } from "~/authentication/testing/openPhone";
import { GlobalEventEmitter, GlobalEventName } from "../../events";
import { initAuth } from "../../startup/signIn";
import { initUser } from "../initUser";

type Answer = typeof fetch;

/** A phone whose sign-in machine and start-up query hear of each other. Only the choice of a PIN is left to sign in. */
export async function openStartedPhone() {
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

  const isStartUp = (...[, options]: Parameters<Answer>) => String(options?.body).includes("StartupQuery");
  return Object.assign(phone, {
    startUpRequests: () => vi.mocked(fetch).mock.calls.filter((request) => isStartUp(...request)).length,
    /** Until the next call, the start-up query is answered in this way, by default in the usual one. */
    answerStartUp(answer: Answer = phone.sandbox.fetch) {
      vi.mocked(fetch).mockImplementation((...request) =>
        isStartUp(...request) ? answer(...request) : phone.sandbox.fetch(...request),
      );
    },
  });
}
