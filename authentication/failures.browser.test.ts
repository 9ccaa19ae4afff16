/*
 * Puts the sign-in machine through answers that fail and checks in which state it settles, and
 * what the person is told. The table replaces `fetch` with one failing answer, starts a phone in a
 * state, sends at most one event and waits for the final state. The other tests walk a phone
 * through several steps, with a failure in the password, the sensors, the storage or the alert
 * itself. A failure shows up in two places: `phone.alerts` and the `error` in the machine's
 * context.
 */
import { expect, test, vi } from "vitest";
import { keyValueStore } from "~/platform/keyValueStore";
import { setShowAlert } from "./errors/alerts";
import type { AuthEvent } from "./machine/events";
import type { AuthState } from "./machine/vocabulary";
import { openPhone } from "./testing/openPhone";

/**
 * The names serve as the third column of the table below. They cover a request that fails, a body
 * that isn't JSON, and answers of status 200 or 204 that lack what a success must bring.
 */
const answers = {
  offline: () => Promise.reject(new TypeError("Failed to fetch")),
  "a proxy's page": async () => new Response("<h1>Bad gateway</h1>", { status: 502 }),
  "a broken server": async () => Response.json({ message: "null pointer" }, { status: 500 }),
  "a success without tokens": async () => Response.json({}),
  "a success without content": async () => new Response(null, { status: 204 }),
};
/**
 * A refusal the backend has a code for, always with status 400, so that the code alone tells one
 * from another.
 */
const refusal = (code: string) => async () => Response.json({ error: { code, title: "No" } }, { status: 400 });

const login: AuthEvent = { type: "LOGIN", email: "member@corvena.test", password: "corvena-demo" };
const code: AuthEvent = { type: "SEND_MFA_CHALLENGE_CONFIRMATION", verificationCode: "123456" };
const newCode: AuthEvent = { type: "RESEND_MFA_CHALLENGE_REQUESTED" };
const deviceLink: AuthEvent = { type: "SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION", token: "old" };
const resetEmail: AuthEvent = { type: "RESET_PASSWORD_EMAIL_REQUESTED", email: "member@corvena.test" };

const unknown = "Sorry, something went wrong.";

// The columns are the first state, the event, the answer, the first alert and the final state.
// Without an event the state has to make its request by itself, as `needsTokenRenewed` does.
// `string & {}` admits any code while editors still suggest the names in `answers`.
test.each<[AuthState, AuthEvent | undefined, keyof typeof answers | (string & {}), string | undefined, AuthState]>([
  ["loggedOut", login, "offline", "No Network.", "loggedOut"],
  ["loggedOut", login, "a proxy's page", unknown, "loggedOut"],
  ["loggedOut", login, "a broken server", unknown, "loggedOut"],
  ["loggedOut", login, "a success without tokens", unknown, "loggedOut"],
  ["loggedOut", login, "a success without content", unknown, "loggedOut"],
  ["loggedOut", login, "invalid_credentials", undefined, "loggedOut"],
  ["loggedOut", login, "rate_limited", "Account blocked.", "loggedOut"],
  ["loggedOut", login, "access_forbidden", "Access forbidden", "loggedOut"],
  ["needsMfaConfirmation", code, "invalid_code", undefined, "needsMfaConfirmation"],
  ["needsMfaConfirmation", code, "a success without tokens", unknown, "loggedOut"],
  ["needsMfaConfirmation", code, "unauthenticated", "Your session expired.", "loggedOut"],
  ["needsMfaConfirmation", newCode, "a broken server", unknown, "needsMfaConfirmation"],
  ["needsMfaConfirmation", newCode, "rate_limited", "Could not send SMS.", "needsMfaConfirmation"],
  ["awaiting3faConfirmation", deviceLink, "unrecognized_device", "Link no longer active.", "loggedOut"],
  ["forgotPassword", resetEmail, "offline", "No Network.", "forgotPassword"],
  ["forgotPassword", resetEmail, "a broken server", unknown, "forgotPassword"],
  ["needsTokenRenewed", undefined, "unauthenticated", "Your session expired.", "loggedOut"],
  ["needsTokenRenewed", undefined, "a success without tokens", unknown, "needsSecondaryAuth"],
])("%s, %o, %s", async (from, event, answer, alert, to) => {
  const phone = await openPhone();
  // A name that isn't in `answers` is taken as a code: "rate_limited" finds nothing there, so
  // `refusal("rate_limited")` answers. This comes before `startIn`, because a row without an event
  // may ask as soon as it starts.
  vi.stubGlobal("fetch", answers[answer as keyof typeof answers] ?? refusal(answer));
  phone.startIn(from);
  if (event) phone.machine.send(event);
  // Many rows end where they began, such as "loggedOut" to "loggedOut". Without this check they
  // would pass even if the event had been ignored and nothing was requested.
  expect(phone.machine.state.value).not.toBe(to);
  await phone.until(to);
  // With no alert the list is empty and its first entry is `undefined`, which is what rows without
  // a text expect.
  expect(phone.alerts[0]).toBe(alert);
});

test("a refused new password can be replaced by a better one", async () => {
  const phone = await openPhone();
  await phone.send({ type: "FORGOT_PASSWORD_SCREEN_REQUESTED" }, "forgotPassword");
  await phone.send(resetEmail, "loggedOut");
  // The token exists only in the mail, so the request for it has to be finished before the mail is
  // read.
  const { token } = await phone.mail();
  await phone.send({ type: "SET_PASSWORD_SCREEN_REQUESTED", token, tokenType: "ResetPassword" }, "setPassword");
  // Both refusals lead back to `setPassword`, and the loop never opens the link again: the token
  // of the one mail has to serve for all three attempts.
  for (const [password, type] of [
    ["corvena-demo", "IDENTICAL_PASSWORD"],
    ["password123", "COMPROMISED_PASSWORD"],
  ] as const) {
    await phone.send({ type: "SET_PASSWORD_REQUESTED", password }, "setPassword");
    expect(phone.context.error).toMatchObject({ type });
  }
  await phone.send({ type: "SET_PASSWORD_REQUESTED", password: "five random words" }, "chooseSecondaryAuth");
  // Refused passwords are reported in the context's `error` alone, not by an alert.
  expect(phone.alerts).toEqual([]);
});

// A `reset_url` comes with the refusal as well as with the success, so its presence must decide
// nothing. The code makes the first a refusal, and the tokens make the second a success.
test("a link to change the password is no answer to changing it", async () => {
  const phone = await openPhone();
  // Each stub stands for one step and is replaced before the next: first the link is found valid,
  // then the password is refused, then it is accepted.
  vi.stubGlobal("fetch", async () => Response.json({ valid: true }));
  const link = { type: "SET_PASSWORD_SCREEN_REQUESTED", token: "token", tokenType: "ResetPassword" } as const;
  await phone.send(link, "setPassword");
  const error = { code: "compromised_password", reset_url: "https://corvena.test/login/reset-password?token=x" };
  vi.stubGlobal("fetch", async () => Response.json({ error }, { status: 400 }));
  await phone.send({ type: "SET_PASSWORD_REQUESTED", password: "password123" }, "setPassword");
  expect(phone.context.error).toMatchObject({ type: "COMPROMISED_PASSWORD" });
  vi.stubGlobal("fetch", async () =>
    Response.json({ refresh_token: "r", access_token: "a", reset_url: error.reset_url }),
  );
  await phone.send({ type: "SET_PASSWORD_REQUESTED", password: "five random words" }, "chooseSecondaryAuth");
});

test("a phone that can't say what sensors it has is offered a PIN", async () => {
  const phone = await openPhone();
  // The browser's question fails altogether, which is not the same as the answer `false`. It has
  // to be handled like a missing sensor, or the choice would never be offered.
  vi.spyOn(PublicKeyCredential, "isUserVerifyingPlatformAuthenticatorAvailable").mockRejectedValue(new Error("No"));
  // Asked for before the login, since the event comes on the way to `chooseSecondaryAuth` and
  // would be over afterwards.
  const methods = phone.next("AVAILABLE_SECONDARY_AUTH_TYPES_RETURNED");
  await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
  expect(await methods).toMatchObject({ authTypes: ["PIN"] });
});

test("a phone that can't be written to still logs out", async () => {
  const phone = await openPhone();
  await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
  // Put in place after the login, so that the login can still write and only the logout meets the
  // full disk.
  vi.spyOn(keyValueStore, "setItem").mockRejectedValue(new Error("The disk is full"));
  await phone.send({ type: "BACK_NAVIGATION" }, "loggedOut");
  expect(phone.context.refreshToken).toBe("");
});

test("an alert that can't be shown holds nobody up", async () => {
  const phone = await openPhone();
  // Nothing is recorded in place of the alert, so the test reads the `error` in the context
  // instead. A machine that waited for the alert to be closed would never get to `loggedOut`.
  setShowAlert(() => false);
  vi.stubGlobal("fetch", answers.offline);
  await phone.logIn("member@corvena.test", "loggedOut");
  expect(phone.context.error).toMatchObject({ type: "NETWORK_ERROR" });
});
