/*
 * Checks which screen the error link opens when the backend demands an identity check or a newer
 * app. Operations are sent through the app's client on a signed-in phone, and the current route is
 * compared before and after. A route's key tells whether a screen stayed or was opened anew, which
 * its name can't.
 */
import { expect, test, vi } from "vitest";
import { gql } from "~/app/core/graphql/gql";
import { navigationRef } from "~/app/core/navigation/navigationRef";
import { closedGate } from "~/testing/gate";
import { openSignInScreens } from "../testing/openSignInScreens";
import { getOstrelClient } from "./client";
import { updateDemand } from "./updateDemand";

const QUERY = gql<"ErrorLinkTestQuery">`
  query ErrorLinkTestQuery {
    currentUser {
      id
    }
  }
`;

/**
 * Each call has to reach the backend, so it neither reads the cache nor shares a request that is
 * under way. Errors are dropped because the tests look only at the screen.
 */
const ask = () =>
  getOstrelClient()
    .query({ query: QUERY, fetchPolicy: "network-only", context: { queryDeduplication: false } })
    .catch(() => undefined);

const screen = () => navigationRef.getCurrentRoute();
const screenIs = (name: string) => vi.waitFor(() => expect(screen()?.name).toBe(name));

async function signIn(email: string) {
  const phone = await openSignInScreens();
  await phone.logIn(email, "chooseSecondaryAuth");
  await phone.secureWith("PIN");
  return phone;
}

test("operations that are refused together show one identity check, and never in place of the lock", async () => {
  const phone = await signIn("identity-failed@corvena.test");
  await Promise.all([ask(), ask()]);
  await screenIs("ofacIntroduction");
  const check = screen()?.key;
  await ask();
  // The third refusal comes while the check is open. A second check would have the same name but
  // another key.
  expect(screen()?.key).toBe(check);

  const gate = closedGate();
  // The refusal is produced while somebody is signed in, but arrives when the lock is already
  // shown. An identity check opened then would cover the PIN screen.
  vi.mocked(fetch).mockImplementationOnce(async (...request) => {
    const answer = await phone.sandbox.fetch(...request);
    await gate.opened;
    return answer;
  });
  const late = ask();
  await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
  await screenIs("pinRequest");
  gate.open();
  await late;
  expect(screen()?.name).toBe("pinRequest");
});

test("a version that is too old is told once", async () => {
  await signIn("member@corvena.test");
  // The demand lies in the error's extensions, as the status and body of an inner response, while
  // the answer itself has status 200.
  const response = { status: 400, body: { message: updateDemand } };
  // Stays in place for all later requests, so the second `ask` meets the same demand.
  vi.mocked(fetch).mockImplementation(async () =>
    Response.json({ data: { currentUser: null }, errors: [{ message: "Bad request", extensions: { response } }] }),
  );
  await ask();
  await screenIs("ErrorForcedUpdate");
  const told = screen()?.key;
  await ask();
  expect(screen()?.key).toBe(told);
});
