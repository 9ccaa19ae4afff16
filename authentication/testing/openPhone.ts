import { expect, onTestFinished, vi } from "vitest";
import { configuration, urls } from "~/app/configuration/environment";
import { setStrings } from "~/app/configuration/registries";
import { keyValueStore } from "~/platform/keyValueStore";
import { readMailbox } from "~/sandbox/authentication/mailbox";
import { createSandbox } from "~/sandbox/sandbox";
import { Auth, AuthenticationService } from "../Auth";
import NativeAuth from "../credentials/NativeAuth";
import { decryptData, encryptData, getKey } from "../credentials/pinCredential";
import { setShowAlert } from "../errors/alerts";
import { cache } from "../graphql/cache";
import { getOstrelClient, setCompanyIdApolloHeader } from "../graphql/client";
import type { AuthEvent } from "../machine/events";
import type { AuthEventType, AuthState, CredsStorageType } from "../machine/vocabulary";

// biome-ignore lint/suspicious/noExplicitAny: each operation has its own
type Variables = any;

/**
 * The app without its screens, on a phone with nothing stored. All of it is real but the network, behind which is a
 * demo company of the test's own. Every alert is confirmed at once.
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
    vi.restoreAllMocks();
    setShowAlert(() => false);
  });
  setCompanyIdApolloHeader();
  await getOstrelClient().clearStore();
  await cache.reset();
  await NativeAuth.clearCreds();
  await keyValueStore.multiRemove(await keyValueStore.getAllKeys());

  let machine: AuthenticationService["stateMachineService"];

  const until = (state: AuthState) => vi.waitFor(() => expect(machine.state.value).toBe(state), { interval: 5 });

  /** Sends an event and waits for the state that it leads to in the end. */
  async function send(event: AuthEvent, state: AuthState) {
    machine.send(event);
    await until(state);
  }

  function startIn(state?: AuthState) {
    machine = new AuthenticationService().stateMachineService;
    Object.assign(Auth, { stateMachineService: machine }); // the GraphQL client asks there who is signed in
    machine.start(state);
  }

  async function restart(state: AuthState) {
    startIn();
    await until("checkForDynamicLinks");
    await send({ type: "NO_AUTH_LINKS_FOUND" }, state);
  }

  async function choosePin(pin: string) {
    const { refreshToken } = machine.state.context;
    const encryptedRefreshToken = await encryptData(refreshToken, await getKey(pin));
    machine.send({ type: "PIN_SUCCEEDED", refreshToken, encryptedRefreshToken });
  }

  await restart("loggedOut");
  return {
    sandbox,
    /** The titles of what was shown. */
    alerts,
    get machine() {
      return machine;
    },
    get context() {
      return machine.state.context;
    },
    /** Lets something happen to the requests of one operation; `answer` is what the backend does with them. */
    meet(operation: string, happening: (answer: () => Promise<Response>, variables: Variables) => Promise<Response>) {
      vi.mocked(fetch).mockImplementation(async (...request) => {
        const answer = () => sandbox.fetch(new Request(...request));
        const body = request[1]?.body;
        const { operationName, variables } = JSON.parse(typeof body === "string" ? body || "{}" : "{}");
        return operationName === operation ? happening(answer, variables) : answer();
      });
    },
    until,
    send,
    startIn,
    restart,
    choosePin,

    logIn: (email: string, state: AuthState, password = "corvena-demo") =>
      send({ type: "LOGIN", email, password }, state),

    /** After a login: chooses what will unlock the session, and loads the app. */
    async secureWith(credsType: CredsStorageType, pin = "1379") {
      machine.send({ type: "SECONDARY_AUTH_CHOSEN", credsType });
      if (credsType === "PIN") await choosePin(pin);
      await until("loadingApp");
      await send({ type: "APP_LOADED" }, "loggedIn");
    },

    /** Rejects, as the PIN screen hears it, when the PIN is wrong. */
    async enterPin(pin = "1379") {
      await vi.waitFor(() => expect(machine.state.context.refreshToken).toContain("cipher"));
      const record = JSON.parse(machine.state.context.refreshToken);
      machine.send({ type: "PIN_SUCCEEDED", refreshToken: await decryptData(record, await getKey(pin)) });
    },

    /** The next event of this type that the machine processes. */
    next: (type: AuthEventType) =>
      new Promise<unknown>((resolve) => {
        machine.onTransition((_, event) => event.type === type && resolve(event));
      }),

    /** The newest SMS or e-mail. */
    async mail() {
      const [message] = await readMailbox(sandbox.store, "https://corvena.test");
      const token = message?.link ? new URL(message.link).searchParams.get("token") : undefined;
      return { code: message?.code ?? "", token: token ?? "" };
    },
  };
}

/** The same with somebody signed in, who unlocks the app by a PIN. */
export async function openSignedInPhone(email = "member@corvena.test") {
  const phone = await openPhone();
  await phone.logIn(email, "chooseSecondaryAuth");
  await phone.secureWith("PIN");
  return phone;
}
