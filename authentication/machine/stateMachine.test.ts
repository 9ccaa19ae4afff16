/*
 * Checks the authentication chart by running it in the interpreter with the real context updates
 * but with services that do nothing. What a service would report is therefore written out as an
 * event in each walk. A walk may begin in any state, with a context that the test chooses; nothing
 * checks that the two fit together, so the test has to see to that. The last test runs no machine
 * and looks at the chart's transitions as data.
 */
import { describe, expect, test } from "vitest";
import { type AuthContext, contextUpdates, initialContext } from "./context";
import type { AuthEvent } from "./events";
import { interpret } from "./interpreter";
import { stateMachine } from "./stateMachine";
import { AuthState, AuthStateServices } from "./vocabulary";

/**
 * One empty function for each service name, so that whatever service a state starts is bound. The
 * cast is needed because Object.fromEntries types its keys as plain strings.
 */
const idle = Object.fromEntries(Object.keys(AuthStateServices).map((name) => [name, () => {}])) as Record<
  AuthStateServices,
  () => void
>;

/** Walks from a state through events, while nobody does the states' work. */
function walk(from: AuthState, context: Partial<AuthContext>, ...events: AuthEvent[]) {
  // The given fields lie over the initial ones in a copy of the chart, so a test names only what
  // matters to it and the next walk begins afresh.
  const chart = { ...stateMachine, context: { ...initialContext, ...context } };
  const machine = interpret(chart, { services: idle, updates: contextUpdates });
  // Starting in a state enters it as a transition would: its entry update and a transition that is
  // taken at once come before the first event.
  machine.start(from);
  for (const event of events) machine.send(event);
  // An event that the state postpones leaves no trace here unless a later one makes the machine
  // leave that state.
  return machine.state;
}

const signedIn = { idToken: "id", refreshToken: "refresh", username: "ann@corvena.test", credsType: "PIN" } as const;
/**
 * The same session behind the lock: the id token is gone, while the refresh token and the
 * credential type remain.
 */
const locked = { ...signedIn, idToken: "" };
/**
 * What is known at startup before anything was unlocked: a credential type, but no tokens.
 */
const stored = { credsType: "PIN" } as const;
const error = new Error("no");

const back = { type: "BACK_NAVIGATION" } as const;
const failed = { type: "ERROR", error } as const;
const logOut = { type: "LOG_OUT" } as const;
const deviceLink = { type: "SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION", token: "another phone's" } as const;
const resetLink = { type: "SET_PASSWORD_SCREEN_REQUESTED", token: "made up", tokenType: "ResetPassword" } as const;

// Each row has a name, the state to start in, the context fields that differ from the initial
// ones, the events and the state where the walk must end. Rows that begin with "the same" repeat
// the step before them with another context. Going back while the password is sent, for instance,
// ends in loadingApp when signed in, in needsSecondaryAuth with a locked session and in loggedOut
// with neither.
test.each<[string, AuthState, Partial<AuthContext>, AuthEvent[], AuthState]>([
  [
    "a first sign-in",
    "startup",
    {},
    [
      { type: "CREDS_TYPE_RETURNED", credsType: "NONE" },
      { type: "NO_AUTH_LINKS_FOUND" },
      { type: "LOGIN", email: "ann@corvena.test", password: "secret" },
      { type: "LOGIN_SUCCESSFUL", refreshToken: "refresh", idToken: "id" },
      { type: "SECONDARY_AUTH_CHOSEN", credsType: "FACE" },
      { type: "SECONDARY_AUTH_SETUP_COMPLETED" },
      { type: "APP_LOADED" },
    ],
    "loggedIn",
  ],
  [
    "a session resumed with a PIN",
    "startup",
    {},
    [
      { type: "CREDS_TYPE_RETURNED", credsType: "PIN" },
      { type: "NO_AUTH_LINKS_FOUND" },
      { type: "SECONDARY_AUTH_SUCCEEDED", refreshToken: "encrypted" },
      { type: "PIN_SUCCEEDED", refreshToken: "refresh" },
      { type: "RENEW_AUTH_SUCCESSFUL", idToken: "id" },
    ],
    "loadingApp",
  ],
  ["a phone that isn't safe", "startup", {}, [{ type: "UNSECURE_DEVICE" }, { type: "LOGGED_OUT" }], "loggedOut"],
  ["one kind of second factor", "loginInProgress", {}, [{ type: "MFA_SETUP_REQUESTED" }], "needsMfaSetup"],
  [
    "the authenticator app as the only one",
    "loginInProgress",
    {},
    [{ type: "MFA_SETUP_REQUESTED", mfaTypes: ["totp"] }],
    "mfaSetupInProgress",
  ],
  [
    "two kinds to choose from",
    "loginInProgress",
    {},
    [{ type: "MFA_SETUP_REQUESTED", mfaTypes: ["sms", "totp"] }],
    "chooseMfaType",
  ],
  [
    "back to that choice",
    "loginInProgress",
    {},
    [
      { type: "MFA_SETUP_REQUESTED", mfaTypes: ["sms", "totp"] },
      { type: "MFA_TYPE_CHOSEN", mfaType: "sms" },
      { type: "ENROLL_MFA_SMS_REQUESTED", phoneNumber: "+15550100" },
      back,
    ],
    "chooseMfaType",
  ],
  ["a failed renewal", "needsTokenRenewed", locked, [failed], "needsSecondaryAuth"],

  // Every way out of a dead end.
  ["a login without a refresh token", "loginInProgress", {}, [{ type: "LOG_OUT" }], "logoutInProgress"],
  ["the same after a new password", "loginAfterPasswordSetInProgress", {}, [{ type: "LOG_OUT" }], "logoutInProgress"],
  ["a failed login after a new password", "loginAfterPasswordSetInProgress", {}, [failed], "loggedOut"],
  ["the same while signed in", "loginAfterPasswordSetInProgress", signedIn, [failed], "loginAfterPasswordSet"],
  ["leaving it with nobody signed in", "loginAfterPasswordSetInProgress", {}, [back], "loggedOut"],
  ["leaving while the code is checked", "mfaConfirmationInProgress", {}, [back], "logoutInProgress"],
  ["a link opened while signed in, and left", "loggedIn", signedIn, [resetLink, back], "loadingApp"],
  ["a link that can't be checked while signed in", "loggedIn", signedIn, [resetLink, failed], "loadingApp"],
  ["leaving while the password is sent", "setPasswordInProgress", signedIn, [back], "loadingApp"],
  ["the same with a stored session", "setPasswordInProgress", locked, [back], "needsSecondaryAuth"],
  ["the same with nobody signed in", "setPasswordInProgress", {}, [back], "loggedOut"],
  [
    "a device link that isn't for this phone",
    "checkForDynamicLinks",
    stored,
    [deviceLink, logOut],
    "needsSecondaryAuth",
  ],
  [
    "leaving one that can't be checked",
    "checkForDynamicLinks",
    stored,
    [deviceLink, failed, back],
    "needsSecondaryAuth",
  ],
  ["the same with nothing stored", "checkForDynamicLinks", {}, [deviceLink, logOut], "logoutInProgress"],
  [
    "closing screens while the new credential is written",
    "setupNewSecondaryAuthInProgress",
    { ...signedIn, credsType: "FACE", newCredsType: "PIN" },
    [back],
    "setupNewSecondaryAuthInProgress",
  ],
])("%s", (_, from, context, events, to) => {
  // Only the final state is compared. The last row, which ends where it began, would pass whether
  // the event is ignored, postponed or answered without leaving.
  expect(walk(from, context, ...events).value).toBe(to);
});

// Closing a password link leads a signed-in person back into the app, as rows of the table above
// show. Behind the lock the same link must lead back to the lock.
test("no password link leads around the lock", () => {
  const notNow = { type: "DISMISS_CURRENT_SCREEN" } as const;
  const invalid = { type: "PASSWORD_TOKEN_INVALID" } as const;
  for (const from of ["loggedIn", "loadingApp"] as const) {
    // The lock request has to come first, so that the link is opened when the id token is already
    // gone.
    const state = walk(from, signedIn, { type: "RENEW_AUTH_REQUESTED" }, resetLink, invalid, notNow);
    // The token is compared as well as the state, because code outside the machine, such as
    // showIdentityCheck, tells by an empty id token that the app is locked.
    expect([state.value, state.context.idToken]).toEqual(["needsSecondaryAuth", ""]);
  }
});

const lockNow = { type: "RENEW_AUTH_REQUESTED" } as const;
const renewed = { type: "RENEW_AUTH_SUCCESSFUL", idToken: "new" } as const;
/**
 * Brings the refresh token; in these walks the id token follows with the renewal.
 */
const opened = { type: "PIN_SUCCEEDED", refreshToken: "refresh" } as const;
const written = { type: "SECONDARY_AUTH_SETUP_COMPLETED" } as const;

test("every state with a session locks, and drops the half-done change", () => {
  // What follows a state's name is sent after the lock request. These entries are states in which
  // a credential is being written: the request arrives first, the writing ends afterwards, well or
  // badly, and the walk must still end at the lock.
  for (const [from, ...rest] of [
    ["loadingApp"],
    ["loggedIn"],
    ["chooseNewSecondaryAuthType"],
    ["needsOldSecondaryAuthConfirmed"],
    ["setupNewSecondaryAuth"],
    ["setupNewSecondaryAuthInProgress", written],
    ["setupNewSecondaryAuthInProgress", failed],
    ["updateUsernameInProgress"],
    ["passwordTokenValidation"],
    ["requestResetPasswordPrompt"],
    ["setPassword"],
    ["setPasswordInProgress"],
    ["loginAfterPasswordSet"],
    ["loginAfterPasswordSetInProgress"],
    ["forgotPassword"],
    ["forgotPasswordInProgress"],
    ["setupSecondaryAuthInProgress", written],
  ] as [AuthState, ...AuthEvent[]][]) {
    // A pending change is put into the context on purpose. Were newCredsType NONE from the start,
    // the check below couldn't show that the change was dropped.
    const { value, context } = walk(from, { ...signedIn, newCredsType: "PIN" }, lockNow, ...rest);
    // The state's name serves as the message, since a failure inside the loop wouldn't otherwise
    // tell which entry it was.
    expect([value, context.idToken, context.newCredsType], from).toEqual(["needsSecondaryAuth", "", "NONE"]);
  }
});

// In these states the first credential is still being chosen or written, so a locked session could
// not be opened again. For setupSecondaryAuthInProgress the outcome of the writing decides: after
// a failure the session ends, while after a success it locks, as the test above expects.
test.each<[AuthState, ...AuthEvent[]]>([
  ["chooseSecondaryAuth"],
  ["setupSecondaryAuth"],
  ["setupSecondaryAuthInProgress", failed],
])("a session that nothing can unlock yet ends instead of being locked (%s)", (from, ...rest) => {
  expect(walk(from, signedIn, lockNow, ...rest).value).toBe("logoutInProgress");
});

// Behind the lock the switch arrives before the PIN, between the PIN and the renewal, or while a
// password link is open. A renewal that was asked for while signed in ends in loggedIn without a
// switch, so ending in loadingApp shows that the switch wasn't lost on the way.
test("a company switch loads the app anew, also when it ends behind the lock or during a change", () => {
  const switched = { type: "COMPANY_SWITCHED" } as const;
  for (const [from, ...events] of [
    ["loggedIn", switched],
    ["loggedIn", lockNow, switched, opened, renewed],
    ["loggedIn", lockNow, opened, switched, renewed],
    ["loggedIn", lockNow, resetLink, switched, back, opened, renewed],
    ["chooseNewSecondaryAuthType", switched],
    ["setupNewSecondaryAuth", switched],
    ["setupNewSecondaryAuthInProgress", switched, written],
  ] as const) {
    const { value } = walk(from, { ...signedIn, newCredsType: "PIN" }, ...events);
    // Several entries begin in loggedIn, so the message needs the events too.
    expect(value, `${from}, ${JSON.stringify(events)}`).toBe("loadingApp");
  }
});

test("a renewal asked for while signed in ends there, others load the app", () => {
  // The request comes while there is a session, so the walk ends in loggedIn. The table's session
  // resumed with a PIN has the same last two events but begins at startup, and ends in loadingApp.
  expect(walk("loadingApp", signedIn, { type: "RENEW_AUTH_REQUESTED" }, opened, renewed).value).toBe("loggedIn");
  // Locking must not cost the refresh token, or only a full login could open the app again.
  expect(walk("loggedIn", signedIn, { type: "LOCK_REQUESTED" }).context).toMatchObject({
    idToken: "",
    refreshToken: "refresh",
    dontLaunchSecondaryAuth: true,
  });
});

test("after a failed renewal only a PIN is asked for again at once", () => {
  for (const [credsType, waits] of [
    ["PIN", false],
    ["FINGERPRINT", true],
  ] as const) {
    // The credential type comes after the spread and replaces the PIN in locked. For a fingerprint
    // the flag must be set, which keeps the biometric prompt from opening by itself right after
    // the failure.
    expect(walk("needsTokenRenewed", { ...locked, credsType }, failed).context.dontLaunchSecondaryAuth).toBe(waits);
  }
});

describe("the record of the session", () => {
  test("holds nothing of the former user after logout", () => {
    // These values differ from the initial ones, so a field that logout forgets to reset shows up
    // in the comparison.
    const former = {
      ...signedIn,
      encryptedRefreshToken: "encrypted",
      newCredsType: "FACE",
      mfaType: "totp",
      lastTokenRenewTime: 5,
      tmxSessionId: "profile",
    } as const;
    const { context } = walk("logoutInProgress", former, { type: "LOGGED_OUT" });
    // The whole record is compared. Two fields differ from the initial one: clearing sets totpKey
    // to an empty text instead of undefined, and the session id of the profile isn't touched by
    // logout.
    expect(context).toEqual({ ...initialContext, totpKey: "", tmxSessionId: "profile" });
  });

  test("takes the new credential type only once it is stored", () => {
    const changing = { ...signedIn, newCredsType: "FACE" } as const;
    // The PIN is still the stored credential after a failed write. Had the type changed when the
    // write began, the app would ask for a face credential that was never stored.
    expect(walk("setupNewSecondaryAuthInProgress", changing, failed).context.credsType).toBe("PIN");
    const { context } = walk("setupNewSecondaryAuthInProgress", changing, { type: "SECONDARY_AUTH_SETUP_COMPLETED" });
    expect(context).toMatchObject({ credsType: "FACE", newCredsType: "NONE" });
  });

  test("keeps what unlocks it when the login that should replace it fails", () => {
    const { context } = walk("loginAfterPasswordSet", signedIn, { type: "LOGIN_AFTER_PASSWORD_SET" }, failed);
    // Clearing the type when the login is sent, instead of when it succeeds, would leave the old
    // session without a way to unlock it.
    expect(context.credsType).toBe("PIN");
  });

  test("forgets the former account's encrypted token when somebody signs in", () => {
    const success = { type: "LOGIN_SUCCESSFUL", refreshToken: "new", idToken: "id" } as const;
    const { context } = walk("loginAfterPasswordSetInProgress", { encryptedRefreshToken: "old" }, success);
    expect(context.encryptedRefreshToken).toBe("");
    // The time comes from the real clock, so ten seconds of tolerance replace an exact value. The
    // initial 0 would still fail, as the difference would be the whole time since the epoch.
    expect(Date.now() - context.lastTokenRenewTime).toBeLessThan(10_000);
  });

  test("lets whoever verifies the device choose a PIN, also when another session was stored", () => {
    const success = { type: "LOGIN_SUCCESSFUL", refreshToken: "new", idToken: "id" } as const;
    // The stored PIN belongs to the earlier session; the successful login resets the type, so it
    // can't pass for the new session's credential.
    expect(walk("checkForDynamicLinks", stored, deviceLink, success).context.credsType).toBe("NONE");
  });

  test("keeps its id token when a renewal brings none", () => {
    // A time of 5 can't come from the clock, so finding it again shows that it wasn't renewed
    // without a token.
    const { context } = walk("loggedIn", { idToken: "id", lastTokenRenewTime: 5 }, { type: "APP_RELAUNCHED" });
    expect(context).toMatchObject({ idToken: "id", lastTokenRenewTime: 5 });
  });

  test("takes the name that somebody signs in with at the locked app", () => {
    const login = { type: "LOGIN", email: "bob@corvena.test", password: "secret" } as const;
    // The login alone, before it has succeeded, must replace the name and drop both credential
    // types, the stored one and the one being changed to.
    const { context } = walk("needsOldSecondaryAuthConfirmed", { ...signedIn, newCredsType: "FACE" }, login);
    expect(context).toMatchObject({ username: "bob@corvena.test", credsType: "NONE", newCredsType: "NONE" });
  });
});

test("every state can be reached and can be left", () => {
  // The initial state counts as reached, since no transition has to lead there.
  const targets = new Set<string>([stateMachine.initial]);
  for (const [name, { on = {}, always }] of Object.entries(stateMachine.states)) {
    // An event may have one transition or a list of them; flattening gives one list, to which the
    // transition taken on entry is added.
    const transitions = [...Object.values(on), always ?? []].flat();
    for (const { to } of transitions) if (to) targets.add(to);
    // A transition that stays, or that enters the same state again, is no way out. Conditions
    // aren't evaluated here, so one that depends on the context counts too.
    expect(
      transitions.some(({ to }) => to && to !== name),
      name,
    ).toBe(true);
  }
  // The comparison works both ways: a state that no transition names fails, and so does a target
  // that AuthState doesn't have.
  expect([...targets].sort()).toEqual(Object.keys(AuthState).sort());
});
