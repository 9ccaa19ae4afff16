/*
 * Runs the app's client against the sandbox's backend while the token expires, the person changes
 * or somebody logs out. The tests hold back an answer or let it be refused, move the sign-in
 * machine on meanwhile, and then count what was sent or look at what the cache kept. Since client
 * and cache are shared by the module, what is checked is how they behave from one session to the
 * next.
 */
import { expect, test, vi } from "vitest";
import { gql } from "~/app/core/graphql/gql";
import { settingsOf } from "~/sandbox/authentication/settings";
import { closedGate } from "~/testing/gate";
import { openPhone } from "../testing/openPhone";
import { cache } from "./cache";
import { getOstrelClient } from "./client";

const WHO_QUERY = gql<"ClientTestQuery">`
  query ClientTestQuery {
    currentUser {
      id
      email
    }
  }
`;

const CHOOSE_COMPANY = gql<"ClientTestMutation">`
  mutation ClientTestMutation($input: SetDefaultCurrentUserInput!) {
    setDefaultCurrentUser(input: $input) {
      user {
        id
      }
    }
  }
`;

type Phone = Awaited<ReturnType<typeof openPhone>>;

/**
 * Counts the requests that have the text in their address or body. An operation is found by its
 * name in the body, a renewal by "/refresh" in the address.
 */
const sent = (text: string) =>
  vi.mocked(fetch).mock.calls.filter(([address, options]) => `${address} ${options?.body}`.includes(text)).length;

async function signIn(phone: Phone, email: string) {
  await phone.logIn(email, "chooseSecondaryAuth");
  await phone.secureWith("PIN");
}

function chooseCompany({ sandbox }: Phone, email: string) {
  const user = sandbox.store.all("User").find((each) => each.email === email);
  return getOstrelClient().mutate({ mutation: CHOOSE_COMPANY, variables: { input: { userId: user!.id! } } });
}

test("operations whose token has expired wait for one unlock, and are then sent once more", async () => {
  const phone = await openPhone();
  const settings = settingsOf(phone.sandbox.store);
  // The token of this login lasts a millisecond and has expired when the operations go out. The
  // one that the unlock brings lasts 60 seconds, so that sending them again succeeds.
  settings.idTokenSeconds = 0.001;
  await signIn(phone, "member@corvena.test");
  settings.idTokenSeconds = 60;

  // Neither is awaited here: both are refused and settle only after the PIN is entered, so waiting
  // for one would block the test.
  const query = getOstrelClient().query({ query: WHO_QUERY });
  const mutation = chooseCompany(phone, "member@corvena.test");
  await phone.until("needsSecondaryAuth");
  await phone.enterPin();
  expect((await query).data?.currentUser?.email).toBe("member@corvena.test");
  expect((await mutation).data?.setDefaultCurrentUser?.user?.id).toBeTruthy();
  // Each operation was sent twice, once with the old token and once with the new one, and both
  // shared a single renewal.
  expect(["ClientTestQuery", "ClientTestMutation", "/refresh"].map(sent)).toEqual([2, 2, 1]);
  expect(phone.machine.state.value).toBe("loggedIn");
});

test("what somebody began is never sent as the next person, however late it is refused", async () => {
  const phone = await openPhone();
  await signIn(phone, "admin@corvena.test");
  let refuse = () => {};
  // The function given to a promise runs at once, so `refuse` is already the real one when it is
  // called below.
  const refused = new Promise<Response>((resolve) => {
    refuse = () => resolve(Response.json({}, { status: 401 }));
  });
  vi.mocked(fetch).mockImplementationOnce(() => refused);
  const mutation = chooseCompany(phone, "admin@corvena.test");
  // The held answer goes to whichever request comes next. The logout may begin only when the
  // mutation has taken it.
  await vi.waitFor(() => expect(sent("ClientTestMutation")).toBe(1));
  await phone.send({ type: "LOG_OUT" }, "loggedOut");
  await signIn(phone, "member@corvena.test");
  refuse();
  // The session has changed since the mutation was sent, so the error link renews nothing and
  // passes the 401 on. Sent again, it would have carried the member's token.
  await expect(mutation).rejects.toMatchObject({ statusCode: 401 });
  expect(sent("ClientTestMutation")).toBe(1);
});

test("an answer that comes after the logout leaves nothing behind", async () => {
  const phone = await openPhone();
  await signIn(phone, "admin@corvena.test");
  const gate = closedGate();
  vi.mocked(fetch).mockImplementationOnce(async (...request) => {
    // The backend carries out the mutation right away; only its answer is held until after the
    // logout.
    const answer = await phone.sandbox.fetch(...request);
    await gate.opened;
    return answer;
  });
  // Whether the mutation fails or succeeds doesn't matter here. Catching the error keeps a failure
  // during the logout from ending the test.
  const mutation = chooseCompany(phone, "admin@corvena.test").catch((error) => error.message);
  await vi.waitFor(() => expect(sent("ClientTestMutation")).toBe(1));
  await phone.send({ type: "LOG_OUT" }, "loggedOut");
  gate.open();
  await mutation;
  expect(cache.extract()).toEqual({});
});
