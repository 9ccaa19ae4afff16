import { expect, onTestFinished, vi } from "vitest";
import { configuration, urls } from "~/app/configuration/environment";
import { setStrings } from "~/app/configuration/registries";
import { keyValueStore } from "~/platform/keyValueStore";
import { readMailbox } from "~/sandbox/authentication/mailbox";
import { createSandbox } from "~/sandbox/sandbox";
import { AuthenticationService } from "../Auth";
import NativeAuth from "../credentials/NativeAuth";
import { decryptData, encryptData, getKey } from "../credentials/pinCredential";
import { setShowAlert } from "../errors/alerts";
import type { AuthEvent } from "../machine/events";
import type { AuthState, CredsStorageType } from "../machine/vocabulary";

/**
 * The app without its screens, on a phone with nothing stored: everything is real but the network, behind which is a
 * demo company of the test's own.
 */
export async function openPhone() {
  const sandbox = createSandbox();
  const alerts: string[] = [];
  setStrings(configuration, urls);
  vi.stubGlobal("fetch", vi.fn(sandbox.fetch));
  setShowAlert((title, _, [button]) => {
    alerts.push(title);
    button!.onPress();
    return true;
  });
  onTestFinished(() => {
    vi.unstubAllGlobals();
    setShowAlert(() => false);
  });
  await NativeAuth.clearCreds();
  await keyValueStore.multiRemove(await keyValueStore.getAllKeys());

  let { stateMachineService: machine } = new AuthenticationService();

  const until = (state: AuthState) =>
    vi.waitFor(() => expect(machine.state.value).toBe(state), { interval: 5, timeout: 5000 });

  /** Sends an event and waits for the state that it leads to in the end. */
  async function send(event: AuthEvent, state: AuthState) {
    machine.send(event);
    await until(state);
  }

  /** Starts the app, as after a restart of the phone. */
  async function start(state: AuthState) {
    machine = new AuthenticationService().stateMachineService;
    machine.start();
    await until("checkForDynamicLinks");
    await send({ type: "NO_AUTH_LINKS_FOUND" }, state);
  }

  return {
    sandbox,
    alerts,
    start,
    send,
    until,
    get context() {
      return machine.state.context;
    },
    get machine() {
      return machine;
    },

    logIn: (email: string, state: AuthState, password = "corvena-demo") =>
      send({ type: "LOGIN", email, password }, state),

    /** The newest SMS or e-mail. */
    async mail() {
      const message = (await readMailbox(sandbox.store, "https://corvena.test"))[0]!;
      return {
        ...message,
        code: message.code ?? "",
        token: new URL(message.link ?? "https://x").searchParams.get("token") ?? "",
      };
    },

    /** After a login: chooses what will unlock the session, and loads the app. */
    async secureWith(credsType: CredsStorageType, pin = "1379") {
      machine.send({ type: "SECONDARY_AUTH_CHOSEN", credsType });
      if (credsType === "PIN") await setPin(pin);
      await until("loadingApp");
      await send({ type: "APP_LOADED" }, "loggedIn");
    },
    setPin,

    /** Rejects as the PIN screen hears it when the PIN is wrong. */
    async enterPin(pin: string) {
      await vi.waitFor(() => expect(machine.state.context.refreshToken).toContain("cipher"));
      const record = JSON.parse(machine.state.context.refreshToken);
      machine.send({ type: "PIN_SUCCEEDED", refreshToken: await decryptData(record, await getKey(pin)) });
    },
  };

  async function setPin(pin: string) {
    const { refreshToken } = machine.state.context;
    const encryptedRefreshToken = await encryptData(refreshToken, await getKey(pin));
    machine.send({ type: "PIN_SUCCEEDED", refreshToken, encryptedRefreshToken });
  }
}
