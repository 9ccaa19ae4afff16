/*
 * Checks what a screen hears and what somebody reads after a mutation, from the press of a button
 * to the callbacks. The backend is a stubbed global `fetch`, so the client, the hook and its error
 * handling run for real. `Reset` records the callbacks in a list, while `Toggle` and `Failing`
 * speak through the alerts and so need `AlertsProvider` around them. The stubs are global and are
 * taken back after each test.
 */
import { useState } from "react";
import { Text } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { Auth } from "~/authentication/Auth";
import AuthStore from "~/authentication/session/AuthStore";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { useIsConnected } from "~/platform/connection";
import { request } from "~/platform/request";
import { render } from "~/testing/render";
import { shown } from "~/testing/screen";
import { configuration, urls } from "../../configuration/environment";
import { setStrings } from "../../configuration/registries";
import { type Alerts, AlertsProvider, useShowAlerts } from "../alerts";
import { navigationRef } from "../navigation/navigationRef";
import { gql } from "./gql";
import { type MutationCallbacks, useMutation } from "./useMutation";

const MUTATION_TEST_MUTATION = gql<"MutationTestMutation">`
  mutation MutationTestMutation($input: ResetMfaFactorsInput!) {
    resetMfaFactors(input: $input) {
      success
    }
  }
`;

function Reset(callbacks: MutationCallbacks<unknown>) {
  const [reset] = useMutation(MUTATION_TEST_MUTATION);
  return <Text onPress={() => reset({ userId: "ada" }, callbacks)}>Reset</Text>;
}

setStrings(configuration, urls); // the client keeps the address that it finds when it is made

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** Presses the button against a backend that answers this, and tells what the screen heard. */
async function resetAgainst(answer: () => Response, onSuccess = () => {}) {
  vi.stubGlobal("fetch", async () => answer());
  const heard: string[] = [];
  render(
    <Reset
      onSuccess={() => {
        heard.push("success");
        onSuccess();
      }}
      onFailure={({ message }) => void heard.push(message)}
    />,
  );
  await page.getByText("Reset").click();
  // The list is handed back as soon as the click is done, often still empty. The callbacks go on
  // adding to this same array, so callers wait on it.
  return heard;
}

const refusal = (...errors: object[]) => Response.json({ data: null, errors });
const done = () => Response.json({ data: { resetMfaFactors: { success: true } } });

test.each([
  { answer: () => refusal({ message: "not_authorized" }), expected: "GraphQL error: not_authorized" },
  { answer: () => new Response("<h1>Bad gateway</h1>", { status: 502 }), expected: /^Network error: / },
  {
    // The platform's own wording is replaced on the way: "Failed to fetch" must reach the screen
    // as "Network request failed".
    answer: () => Promise.reject(new TypeError("Failed to fetch")) as never,
    expected: "Network error: Network request failed",
  },
])("a failure is told as $expected", async ({ answer, expected }) => {
  const heard = await resetAgainst(answer);
  await vi.waitFor(() => expect(heard).toEqual([expect.stringMatching(expected)]));
});

test("what is done stays done, even if the screen can't show it", async () => {
  const heard = await resetAgainst(done, () => {
    throw new Error("The screen is gone");
  });
  await vi.waitFor(() => expect(heard).toEqual(["success"]));
  // A failure told by mistake would come after the success, so the list is compared again once it
  // has had time to arrive. `succeed` catches what `onSuccess` throws and only logs it.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(heard).toEqual(["success"]);
});

function Toggle() {
  const [isSaving, setIsSaving] = useState(false);
  const [reset] = useMutation(MUTATION_TEST_MUTATION);
  const { showToast } = useShowAlerts();
  const press = () => {
    setIsSaving(true);
    const onFailure = async () => {
      setIsSaving(false);
      // The toast comes a microtask after `onFailure` has given control back, so the hook's
      // silence has to cover late words too, not just those said during the call.
      await Promise.resolve();
      showToast({ text: "That failed" });
    };
    reset({ userId: "ada" }, { onSuccess: () => {}, onFailure });
  };
  return <Text onPress={press}>{isSaving ? "Saving" : "Save"}</Text>;
}

const serverError = (status: number) => new Response("", { status });
const lost = () => Promise.reject(new TypeError("Failed to fetch"));

// While online, a lost request, a 500 or a 524 may follow a change that was made, so the outcome
// is in doubt. GraphQL errors are an answer, hence a plain failure. Offline nothing was sent, so
// the same lost request is a plain failure as well.
test.each([
  { what: "an answer that got lost", answer: lost, isOnline: true, says: "Did that work?" },
  { what: "a server that failed, maybe after the work", answer: () => serverError(500), says: "Did that work?" },
  { what: "a gateway's own answer", answer: () => serverError(524), says: "Did that work?" },
  { what: "a refusal", answer: () => refusal({ message: "no" }), says: "That failed" },
  { what: "a request that was never sent", answer: lost, isOnline: false, says: "That failed" },
])("$what leaves somebody with: $says", async ({ answer, isOnline = true, says }) => {
  vi.spyOn(navigator, "onLine", "get").mockReturnValue(isOnline);
  vi.stubGlobal("fetch", async () => answer());
  renderThemed(
    <AlertsProvider>
      <Toggle />
    </AlertsProvider>,
  );
  await page.getByText("Save").click();
  await shown(says);
  // Only `onFailure` sets the label back from "Saving", so this shows that it ran even where its
  // toast was held back.
  await shown("Save");
  // One of the two texts, never both: "That failed" next to the question would claim what nobody
  // knows.
  expect(page.getByText(/^(Did that work\?|That failed)$/).elements()).toHaveLength(1);
});

/** What somebody presses, and the words of its failure. */
const failing: Record<string, (alerts: Alerts) => void> = {
  toast: ({ showToast }) => showToast({ text: "Returning funds failed. Please try again." }),
  alert: ({ showCriticalAlert }) => showCriticalAlert({ title: "Error", message: "Please try again later." }),
  "offer of another try": ({ showCriticalDecision }) =>
    showCriticalDecision({ title: "Failed to save", message: "Try again?", onConfirm() {} }),
};

function Failing({ tell }: { tell(alerts: Alerts): void }) {
  const [reset] = useMutation(MUTATION_TEST_MUTATION);
  const alerts = useShowAlerts();
  const onFailure = async () => {
    await Promise.resolve();
    tell(alerts);
  };
  return <Text onPress={() => reset({ userId: "ada" }, { onSuccess: () => {}, onFailure })}>Save</Text>;
}

test.each(Object.keys(failing))("whoever has lost a right is told so by the %s, and not to try again", async (kind) => {
  // The first press takes "not_authorized" and the second "busy", so the same mounted screen shows
  // the replaced wording and then its own again. A third request would get an error without a
  // message.
  const answers = ["not_authorized", "busy"];
  vi.stubGlobal("fetch", async () => refusal({ message: answers.shift() }));
  renderThemed(
    <AlertsProvider>
      <Failing tell={failing[kind]!} />
    </AlertsProvider>,
  );
  await page.getByText("Save").click();
  await expect.element(page.getByText("You don't have permission to make this change.")).toBeVisible();
  expect(page.getByText(/try again/i).elements()).toEqual([]);
  // One button may remain to close an alert, and a toast needs none. A second would be the offer
  // of another try.
  expect(page.getByRole("button").elements().length).toBeLessThan(2);
  // What fails for another reason afterwards is told as ever.
  if (kind !== "toast") await page.getByRole("button").click();
  // Without `exact`, the search ignores case and accepts parts of a text, so the title "Failed to
  // save" would match as well.
  await page.getByText("Save", { exact: true }).click();
  await shown("try again");
});

test("nobody hears what became of the former person's request", async () => {
  const answer = vi.fn(() => {
    // `triggerMutation` has noted the session before sending. By the time `fail` compares it, the
    // session is another one, and `fail` returns before it reaches `onFailure`.
    AuthStore.reset(); // they log out while the backend is at work
    return refusal({ message: "not_authorized" });
  });
  const heard = await resetAgainst(answer);
  await vi.waitFor(() => expect(answer).toHaveBeenCalled());
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(heard).toEqual([]);
});

test("the backend's question who somebody is takes the place of a failure", async () => {
  // Within this test `shown` is the spy, not the imported helper. The mocked `dispatch` records
  // the navigation without carrying it out.
  const shown = vi.spyOn(navigationRef, "dispatch").mockReturnValue(undefined);
  const { state } = Auth.stateMachineService;
  const context = { ...state.context, idToken: "signed in" };
  // The getter hands out a copy of the state with an `idToken`, so the state machine itself stays
  // as it was and `restoreAllMocks` undoes the rest.
  vi.spyOn(Auth.stateMachineService, "state", "get").mockReturnValue({ ...state, context });
  const heard = await resetAgainst(() =>
    refusal({ message: "no" }, { message: "The identity check is open", extensions: { ofacStatus: "PENDING" } }),
  );
  await vi.waitFor(() => expect(shown).toHaveBeenCalled());
  expect(shown.mock.calls[0]?.[0]).toMatchObject({
    payload: { name: "ofacStatusInfo", params: { ofacStatus: "PENDING" } },
  });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(heard).toEqual([]);
});

const Connection = () => <Text>{useIsConnected() ? "There" : "Gone"}</Text>;

// Both cases lose a request to the backend. In the first the probe of "/version.json" fails too,
// and the connection is known to be gone. In the second the probe never settles, so the phone
// still counts as connected, and only the hook's HEAD request beforehand keeps the change from
// being sent.
test.each([
  { what: "once the loss is known", probe: lost, known: "Gone" },
  { what: "right after something got lost", probe: () => new Promise<never>(() => {}), known: "There" },
])("in a tunnel a change isn't sent, so that nobody wonders whether it was made: $what", async ({ probe, known }) => {
  const server = vi.fn(async (_address: string, _request?: RequestInit) => done());
  vi.stubGlobal("fetch", server);
  renderThemed(
    <AlertsProvider>
      <Connection />
      <Toggle />
    </AlertsProvider>,
  );
  dispatchEvent(new Event("online"));
  await shown("There");
  server.mockImplementation((address) => (address === "/version.json" ? probe() : lost()));
  await expect(request("/gw/graphql")).rejects.toThrow();
  await shown(known);
  await page.getByText("Save").click();
  await shown("That failed");
  // Only a POST carries the change; the HEAD request and the probe don't count. The calls add up
  // over the whole test, as a new implementation doesn't clear them, so the later length of 1 also
  // covers the first press.
  const sent = () => server.mock.calls.filter(([, request]) => request?.method === "POST");
  expect(sent()).toEqual([]);

  // From here the HEAD request is answered, which lets the same press go on to the mutation.
  server.mockImplementation(async () => done());
  await page.getByText("Save").click();
  await vi.waitFor(() => expect(sent()).toHaveLength(1)); // at once, and not when the app next looks for a connection
  dispatchEvent(new Event("online"));
  await shown("There");
});
