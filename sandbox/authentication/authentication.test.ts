/*
 * Drives the sandbox's sign-in service with requests like those of a real client, and checks what
 * each kind of login is answered. A small browser keeps the cookies between calls, does the work
 * that a login demands, and reads codes and links from the sandbox's mailbox. What one call
 * yields, such as a token or a code, feeds the next, so the order of calls within a test matters.
 * The later tests take the resulting tokens to the GraphQL endpoint, where invited people and
 * those with an open identity check may read only a little.
 */
import { createHash } from "node:crypto";
import { expect, onTestFinished, test, vi } from "vitest";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";
import { loginOfIdToken } from "../sessions";
import { readMailbox } from "./mailbox";
import { codeAt } from "./oneTimeCode";

const origin = "http://corvena.test";

/** Asks the service as a browser does: it keeps cookies and sends them back. */
function openBrowser(sandbox = createSandbox()) {
  // Cookies belong to one browser, not to the sandbox. Two browsers opened on the same sandbox
  // share accounts and mails but not the state of a login that is under way.
  const cookies = new Map<string, string>();

  async function ask(target: string, body: object = {}, headers: Record<string, string> = {}) {
    const [method, path] = target.split(" ");
    const cookie = [...cookies].map((pair) => pair.join("=")).join("; ");
    const response = await sandbox.fetch(`${origin}/api/v1${path}`, {
      method,
      headers: { cookie, ...headers },
      body: method === "GET" ? undefined : JSON.stringify(body),
    });
    // Only the name and value are kept; path and lifetime are ignored. A cookie that is set again
    // replaces the former one.
    for (const set of response.headers.getSetCookie()) {
      const [name = "", value = ""] = set.split(";")[0]!.split("=");
      cookies.set(name, value);
    }
    // A 204 has no body and parsing it would throw, so it becomes an empty object, on which
    // callers can still look for an error.
    return response.status === 204 ? {} : response.json();
  }

  // Searches for a counter, from 0 upwards, whose SHA-256 hash in hex starts with the pattern that
  // the service names. Each further digit in the pattern makes this 16 times as long: two digits
  // take about 256 tries on average. The hash covers the address and password exactly as they are
  // sent, capitals included.
  async function login(email: string, password = "corvena-demo") {
    const { pattern } = await ask("GET /login/config");
    const nonce = crypto.randomUUID();
    const hashOf = (counter: number) =>
      createHash("sha256").update(`${email}${password}${nonce}${counter}`).digest("hex");
    let counter = 0;
    while (!hashOf(counter).startsWith(pattern)) counter += 1;
    return ask("POST /login", { email, password, refresh_token: "1", challenge: { nonce, counter } });
  }

  // Takes the first message, and the tests count on that being the latest one. A test that needs
  // an earlier mail must read it before the next is sent.
  const mail = async () => (await readMailbox(sandbox.store, origin))[0]!;
  return { ask, login, mail, sandbox };
}

const tokenOf = (link: string | undefined) => new URL(link!).searchParams.get("token")!;

// Rows name only the fields that matter, as toMatchObject lets others pass. The second row signs
// in with capitals in the address. The last two expect the same code, so an invited person can't
// be told from an unknown address.
test.each([
  ["admin@corvena.test", { refresh_token: expect.any(String), access_token: expect.any(String) }],
  ["Admin@Corvena.test", { refresh_token: expect.any(String), access_token: expect.any(String) }],
  ["sms@corvena.test", { challenge_required: "verification_required", type: "sms", phone_number: "+14155550142" }],
  ["authenticator@corvena.test", { challenge_required: "verification_required", type: "totp" }],
  ["enroll-sms@corvena.test", { challenge_required: "enrollment_required", approved_mfa_types: ["sms"] }],
  ["enroll@corvena.test", { challenge_required: "enrollment_required", approved_mfa_types: ["sms", "totp"] }],
  ["compromised@corvena.test", { refresh_token: expect.any(String), reset_url: expect.stringContaining("token=") }],
  [
    "must-reset@corvena.test",
    { error: { code: "compromised_password", reset_url: expect.stringContaining("token=") } },
  ],
  ["blocked@corvena.test", { error: { code: "rate_limited" } }],
  ["invited@corvena.test", { error: { code: "invalid_credentials" } }],
  ["nobody@corvena.test", { error: { code: "invalid_credentials" } }],
])("%s", async (email, answer) => {
  // Without an argument openBrowser makes a new sandbox, so no row sees the logins of another.
  expect(await openBrowser().login(email)).toMatchObject(answer);
});

test("a password alone is no login: the work must be done for it", async () => {
  // The password is right, so the refusal can only come from the absent challenge.
  const body = { email: "admin@corvena.test", password: "corvena-demo", challenge: null };
  expect(await openBrowser().ask("POST /login", body)).toMatchObject({ error: { code: "invalid_request" } });
});

test("a new device is verified once, by the browser that asked for it", async () => {
  const { ask, login, mail, sandbox } = openBrowser();
  await login("new-device@corvena.test");
  expect(await ask("POST /challenge/verify", { code: "no" })).toMatchObject({ error: { code: "invalid_code" } });
  // The whole message serves as the request's body, for the sake of its code. The right code isn't
  // enough on an unknown device: it leads to a second mail, whose link carries the token.
  expect(await ask("POST /challenge/verify", await mail())).toMatchObject({ error: { code: "verify_device" } });
  const token = tokenOf((await mail()).link);

  // The second browser has the token but not the first one's cookies. Its refused attempt must not
  // use up the token, because the first browser redeems the same one next.
  const elsewhere = openBrowser(sandbox);
  expect(await elsewhere.ask("POST /verify-device", { token })).toMatchObject({ error: { code: "unauthenticated" } });
  expect(await ask("POST /verify-device", { token })).toMatchObject({ refresh_token: expect.any(String) });

  // The same browser signs in again, and now the code alone completes the login.
  await login("new-device@corvena.test");
  expect(await ask("POST /challenge/verify", await mail())).toMatchObject({ refresh_token: expect.any(String) });
});

test("an authenticator app is enrolled with its first code and asked for from then on", async () => {
  const { ask, login, mail } = openBrowser();
  await login("enroll@corvena.test");
  const { totp } = await ask("POST /challenge/enroll", { type: "totp" });
  // The secret is base32, with 5 bits to a character: 32 characters make 160 bits.
  expect(totp.secret).toMatch(/^[A-Z2-7]{32}$/);
  // The mailbox supplies the code here, in place of an authenticator app.
  expect(await ask("POST /challenge/verify", await mail())).toMatchObject({ refresh_token: expect.any(String) });
  expect(await login("enroll@corvena.test")).toMatchObject({ type: "totp" });
});

test("a session renews its id token until it is ended", async () => {
  const { ask, login, sandbox } = openBrowser();
  const { refresh_token, token_id } = await login("member@corvena.test");
  const authentication = `Bearer ${refresh_token}`;
  // The refresh token travels in a header named authentication, while id tokens go to the GraphQL
  // endpoint in authorization.
  const { access_token } = await ask("POST /refresh", {}, { authentication });
  expect(loginOfIdToken(sandbox.store, access_token)?.email).toBe("member@corvena.test");
  await ask("DELETE /logout", { token_id });
  // The same token worked before the logout, so its refusal shows that the session has ended.
  expect(await ask("POST /refresh", {}, { authentication })).toMatchObject({ error: { code: "unauthenticated" } });
});

test("a reset link changes the password once, to a good one only, and signs out everywhere", async () => {
  const { ask, login, mail } = openBrowser();
  const { refresh_token } = await login("member@corvena.test");
  const goOn = () => ask("POST /refresh", {}, { authentication: `Bearer ${refresh_token}` });
  await ask("POST /reset-password", { email: "member@corvena.test" });
  const token = tokenOf((await mail()).link);
  // Gives the error's code, or undefined when the password was accepted.
  const set = async (password: string) => (await ask("PUT /reset-password", { token, password })).error?.code;
  expect(await set("corvena-demo")).toBe("identical_password");
  expect(await set("password123")).toBe("compromised_password");
  // Two refused passwords must leave both the link and the open session as they were. Only the
  // accepted one uses up the link and ends the session, which the lines after it check.
  expect(await ask("POST /reset-password/valid", { token })).toEqual({ valid: true });
  expect(await goOn()).toMatchObject({ access_token: expect.any(String) });
  expect(await set("five random words")).toBeUndefined();
  expect(await set("five other words")).toBe("unauthenticated");
  expect(await goOn()).toMatchObject({ error: { code: "unauthenticated" } });
  expect(await login("member@corvena.test", "five random words")).toMatchObject({ refresh_token: expect.any(String) });
});

const firstPassword = "currentUser { firstName registrationToken }";

/** Asks what an invitation's link may ask. */
async function askInvited({ fetch }: Sandbox, link: string | undefined, selection = firstPassword) {
  const query = `query CurrentUserSetupPassword { ${selection} }`;
  const init = { method: "POST", headers: { "x-invitation-token": tokenOf(link) }, body: JSON.stringify({ query }) };
  return (await fetch(`${origin}/gw/graphql`, init)).json();
}

test("an invitation tells who was invited, and lets them set a first password", async () => {
  const { ask, login, mail, sandbox } = openBrowser();
  const { link } = await mail();
  // The query keeps the same operation name as the permitted one, so this shows that the selected
  // fields decide, not the name.
  const colleagues = "currentUser { company { users { edges { node { email } } } } }";
  expect((await askInvited(sandbox, link, colleagues)).errors[0].message).toBe("not_authorized");
  const { currentUser } = (await askInvited(sandbox, link)).data;
  expect(currentUser.firstName).toBe("Ines");
  // The registration token is accepted where a reset link's token otherwise goes, so a first
  // password is set by the same request as a new one.
  await ask("PUT /reset-password", { token: currentUser.registrationToken, password: "five random words" });
  expect(await login("invited@corvena.test", "five random words")).toMatchObject({ refresh_token: expect.any(String) });
});

test("nobody but their reader gets anything by an invited person's mails, once the address was corrected", async () => {
  const { ask, mail, sandbox } = openBrowser();
  // The id is written out by hand, as the base64 form of type and number.
  const invited = { userId: btoa("User:109"), email: "ines@corvena.test" };
  const { link: formerLink } = await mail();
  await ask("POST /reset-password", { email: "invited@corvena.test" });
  // Both the invitation and the reset token are collected before the address changes, as each must
  // be tried again afterwards.
  const resetToken = tokenOf((await mail()).link);

  const selection = "user { registrationToken authenticatedUser { authEmail emailVerifiedAt } }";
  const { user } = await change(sandbox, "admin@corvena.test", "updateUser", invited, selection);
  // The administrator who corrects the address isn't given the registration token, which would let
  // them set the password.
  expect(user).toEqual({
    registrationToken: null,
    authenticatedUser: { authEmail: "ines@corvena.test", emailVerifiedAt: null },
  });
  expect((await askInvited(sandbox, formerLink)).data.currentUser).toBeNull();
  expect(await ask("POST /reset-password/valid", { token: resetToken })).toEqual({ valid: false });
  const { to, link } = await mail();
  expect([to, (await askInvited(sandbox, link)).data.currentUser.firstName]).toEqual(["ines@corvena.test", "Ines"]);
});

test("codes are those that authenticator apps show", async () => {
  // A fixed time makes the result independent of the clock: 59 seconds lie in the second step of
  // 30 seconds, counted as step 1.
  expect(await codeAt("GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ", 59_000)).toBe("287082");
});

test("whoever hasn't passed the identity check is served the check alone", async () => {
  const { login, sandbox } = openBrowser();
  const { access_token } = await login("identity-failed@corvena.test");
  const ask = async (operationName: string, selection: string, input?: object) => {
    const query = input
      ? `mutation ${operationName}($input: ProvideOfacInfoInput!) ${selection}`
      : `query ${operationName} ${selection}`;
    const body = JSON.stringify({ operationName, query, variables: { input } });
    const headers = { authorization: `Bearer ${access_token}` };
    return (await sandbox.fetch(`${origin}/gw/graphql`, { method: "POST", headers, body })).json();
  };
  const statusFor = async () => (await ask("StartupQuery", "{ currentUser { id } }")).errors[0].extensions.ofacStatus;
  expect(await statusFor()).toBe("FAILED");
  // Starting from a permitted field doesn't open what lies beneath it: the company is refused even
  // under ofacCurrentUser.
  const colleagues = await ask("OfacInfoCollectionQuery", "{ ofacCurrentUser { company { users { totalCount } } } }");
  expect(colleagues.data).toBeNull();
  const { data } = await ask("OfacInfoCollectionQuery", "{ ofacCurrentUser { id firstName } }");
  expect(data.ofacCurrentUser.firstName).toBe("Felix");
  await ask("ProvideOfacInfoMutation", "{ provideOfacInfo(input: $input) { ofacUser { id } } }", {
    userId: data.ofacCurrentUser.id,
    dateOfBirth: "1990-04-12",
    socialSecurityNumber: "123-45-6789",
  });
  // Giving the data changes the status but doesn't open the service yet; the status is still read
  // from a refusal.
  expect(await statusFor()).toBe("REVIEWING");
});

test("whoever has told who they are is served a day later", async () => {
  const sandbox = createSandbox();
  // Registered before the clock is replaced, so that real time returns even if an expectation
  // fails.
  onTestFinished(() => void vi.useRealTimers());
  const email = "identity-failed@corvena.test";
  const { id: userId } = sandbox.store.all("User").find((user) => user.email === email)!;
  const told = { userId, dateOfBirth: "1990-04-12", socialSecurityNumber: "123-45-6789" };
  await change(sandbox, email, "provideOfacInfo", told, "ofacUser { id }");
  await expect(read(sandbox, email, "{ currentUser { id } }")).rejects.toThrow("identity check");
  // The check began at the real time, and 25 hours take the clock just past one day. Only Date is
  // replaced, so timers that a request may wait for keep running.
  vi.useFakeTimers({ now: Date.now() + 25 * 3_600_000, toFake: ["Date"] });
  expect((await read(sandbox, email, "{ currentUser { id } }")).currentUser.id).toBe(userId);
});
