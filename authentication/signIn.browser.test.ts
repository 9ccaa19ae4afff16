/*
 * Drives the authentication machine without its screens, from the first login through locking and
 * unlocking to a change of what unlocks. `openPhone` gives each test a machine with a sandbox as
 * its backend; `send` takes an event and the state to wait for, and `mail` brings the codes and
 * links. A first login ends at `chooseSecondaryAuth`, and `secureWith` then stores the credential
 * that later restarts and renewals need. The face sensor and the page's visibility are simulated,
 * so that tests can refuse a face or put the app in the background.
 */
import { afterEach, describe, expect, onTestFinished, test, vi } from "vitest";
import { setCodePushManager } from "~/app/configuration/registries";
import { GlobalEventEmitter, GlobalEventName } from "~/app/events";
import { type BiometryFailure, simulateBiometry } from "~/platform/biometry";
import { secureStore } from "~/platform/secureStore";
import { loginOfIdToken } from "~/sandbox/sessions";
import { Auth } from "./Auth";
import { authClient, CorvenaAuthClient } from "./client/CorvenaAuthClient";
import NativeAuth from "./credentials/NativeAuth";
import { openPhone } from "./testing/openPhone";

/** A phone that knows its owner's face, until `refusal` says why it doesn't. */
function addFaceSensor() {
  const sensor: { refusal?: BiometryFailure; asked: number } = { asked: 0 };
  simulateBiometry({
    type: "face",
    answer() {
      // Counted before the answer, so that refusals count too. Tests compare the number to show
      // that nobody was asked.
      sensor.asked += 1;
      return sensor.refusal;
    },
  });
  return sensor;
}

// Takes the sensor away after each test, since it belongs to the whole page and the next test may
// expect none.
afterEach(() => simulateBiometry());

function setAppState(state: DocumentVisibilityState) {
  // The getter has to change before the event goes out, because listeners read the state when they
  // hear it.
  vi.spyOn(document, "visibilityState", "get").mockReturnValue(state);
  document.dispatchEvent(new Event("visibilitychange"));
}

/**
 * `as const` keeps the type a literal, without which it would widen to a string and no longer
 * match one event of the machine.
 */
const confirm = (verificationCode: string) => ({ type: "SEND_MFA_CHALLENGE_CONFIRMATION", verificationCode }) as const;

describe("a first login", () => {
  test("with an SMS code: the last one sent counts", async () => {
    const phone = await openPhone();
    await phone.logIn("sms@corvena.test", "needsMfaConfirmation");
    const first = await phone.mail();
    await phone.send({ type: "RESEND_MFA_CHALLENGE_REQUESTED" }, "needsMfaConfirmation");
    // The resent code has replaced this one, so the machine stays where it was, and only the code
    // in the next mail leads on.
    await phone.send(confirm(first.code), "needsMfaConfirmation");
    await phone.send(confirm((await phone.mail()).code), "chooseSecondaryAuth");
  });

  test("with an authenticator app", async () => {
    const phone = await openPhone();
    await phone.logIn("authenticator@corvena.test", "needsMfaConfirmation");
    expect(phone.context.mfaType).toBe("totp");
    await phone.send(confirm((await phone.mail()).code), "chooseSecondaryAuth");
  });

  test("that enrolls a telephone", async () => {
    const phone = await openPhone();
    await phone.logIn("enroll-sms@corvena.test", "needsMfaSetup");
    // Too short to be a number: the alert comes, and the machine stays so that another can be
    // sent.
    await phone.send({ type: "ENROLL_MFA_SMS_REQUESTED", phoneNumber: "+1415" }, "needsMfaSetup");
    expect(phone.alerts).toEqual(["Invalid phone number."]);
    await phone.send({ type: "ENROLL_MFA_SMS_REQUESTED", phoneNumber: "+14155550177" }, "needsMfaSetupConfirmation");
    await phone.send(confirm((await phone.mail()).code), "chooseSecondaryAuth");
  });

  test("that enrolls an authenticator app instead", async () => {
    const phone = await openPhone();
    await phone.logIn("enroll@corvena.test", "chooseMfaType");
    phone.machine.send({ type: "MFA_TYPE_CHOSEN", mfaType: "totp" });
    // The key arrives some time after the choice. It has 32 base32 characters of 5 bits each,
    // which makes 160 bits.
    await vi.waitFor(() => expect(phone.context.totpKey).toMatch(/^[A-Z2-7]{32}$/));
    await phone.send({ type: "MFA_CONFIRMATION_REQUESTED" }, "needsMfaSetupConfirmation");
    await phone.send(confirm((await phone.mail()).code), "chooseSecondaryAuth");
  });

  test("on a new device, which the e-mailed link verifies", async () => {
    const phone = await openPhone();
    await phone.logIn("new-device@corvena.test", "needsMfaConfirmation");
    // The code is right, but this device isn't known yet, so a third step follows in place of the
    // choice of a PIN.
    await phone.send(confirm((await phone.mail()).code), "awaiting3faConfirmation");
    const { token } = await phone.mail();
    await phone.send({ type: "SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION", token }, "chooseSecondaryAuth");
  });

  test("with a password that others know: changing it can be put off", async () => {
    const phone = await openPhone();
    // Listens before the login, because the event is sent in the course of it and would be missed
    // afterwards.
    const dialog = phone.next("COMPROMISED_PASSWORD_DIALOG_REQUESTED");
    await phone.logIn("compromised@corvena.test", "loggedOut");
    expect(await dialog).toMatchObject({ required: false });
    await phone.send({ type: "SKIP_PASSWORD_RESET" }, "chooseSecondaryAuth");
  });

  test("with one that must be changed first", async () => {
    const phone = await openPhone();
    const dialog = phone.next("COMPROMISED_PASSWORD_DIALOG_REQUESTED");
    await phone.logIn("must-reset@corvena.test", "loggedOut");
    expect(await dialog).toMatchObject({ required: true });
  });
});

describe("a session", () => {
  test("opens to its PIN after a restart, and to no other", async () => {
    const phone = await openPhone();
    await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
    await phone.secureWith("PIN", "1379");
    const { idToken } = phone.context;

    await phone.restart("needsSecondaryAuth");
    // A wrong PIN shows as a failed decryption. The machine keeps waiting, so the right one can
    // follow at once.
    await expect(phone.enterPin("1378")).rejects.toThrow("Decrypt failed");
    await phone.enterPin("1379");
    await phone.until("loadingApp");
    expect(phone.context.username).toBe("member@corvena.test");
    // Unlocking fetches a new token; the one from before the restart isn't brought back.
    expect(phone.context.idToken).not.toBe(idToken);
  });

  test("that can't be read at the start stays for the next one, unless somebody else logs in", async () => {
    const phone = await openPhone();
    await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
    await phone.secureWith("PIN");

    // One failed read is made up for by another try, without an alert.
    const read = vi.spyOn(secureStore, "read").mockRejectedValueOnce(new Error("The memory is short"));
    await phone.restart("needsSecondaryAuth");
    expect(phone.alerts).toEqual([]);

    // Now every read fails, and the phone starts logged out with one alert. The credential must
    // not be deleted for that: once reading works again, the same PIN opens it.
    read.mockRejectedValue(new Error("The store is broken"));
    await phone.restart("loggedOut");
    expect(phone.alerts).toEqual(["Sorry, something went wrong."]);
    read.mockRestore();
    await phone.restart("needsSecondaryAuth");
    await phone.enterPin();
    await phone.until("loadingApp");

    const leave = vi.fn();
    const listening = GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, leave);
    onTestFinished(listening.remove);
    // Starts at the login form while the former session is still stored, so the new login has
    // somebody to replace.
    phone.startIn("loggedOut");
    await phone.logIn("manager@corvena.test", "chooseSecondaryAuth");
    expect(leave).toHaveBeenCalledOnce(); // nothing of the former person is left to them
  });

  test("opens to its owner's face, who may try again", async () => {
    const phone = await openPhone();
    const sensor = addFaceSensor();
    await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
    await phone.secureWith("FACE");

    sensor.refusal = "User canceled the operation.";
    await phone.restart("needsSecondaryAuth");
    // The face is asked for without any event from the test. A cancelled one is kept as an error
    // in the context and raises no alert, since the person did it themselves.
    await vi.waitFor(() => expect(phone.context.error).toMatchObject({ type: "BIOMETRIC_CANCELED" }));
    expect(phone.alerts).toEqual([]);
    sensor.refusal = undefined;
    await phone.send({ type: "PROMPT_FOR_SECONDARY_AUTH_REQUESTED" }, "loadingApp");
  });

  test("outlives a login that was begun in another tab and not finished", async () => {
    const phone = await openPhone();
    await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
    // Comes between the first login and the choice of its PIN, when that session isn't secured
    // yet. The other client stops halfway, and must not take the first one's place.
    await new CorvenaAuthClient().login("member@corvena.test", "corvena-demo");
    await phone.secureWith("PIN");
    await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
    await phone.enterPin();
    await phone.until("loggedIn");
  });

  test("ends when the next one is stored in its place", async () => {
    const phone = await openPhone();
    await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
    await phone.secureWith("PIN");
    const { refreshToken } = phone.context;
    phone.startIn("loggedOut"); // in a second tab
    await phone.logIn("manager@corvena.test", "chooseSecondaryAuth");
    // Must still succeed: a new login alone doesn't end the former session, as it may never be
    // completed. Storing its credential does.
    await authClient.renewAuth(refreshToken);
    await phone.secureWith("PIN");
    // Retried, because the former token is given up beside the storing and may be valid for a
    // moment longer.
    await vi.waitFor(() => expect(authClient.renewAuth(refreshToken)).rejects.toMatchObject({ type: "INVALID_TOKEN" }));
  });

  test("is locked while it is renewed, and goes on where it was", async () => {
    const phone = await openPhone();
    await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
    await phone.secureWith("PIN");
    await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
    // An empty token with a chosen `credsType` is what `isLocked` goes by.
    expect(phone.context.idToken).toBe("");
    await phone.enterPin();
    await phone.until("loggedIn");
    expect(loginOfIdToken(phone.sandbox.store, phone.context.idToken)?.email).toBe("member@corvena.test");
  });

  test("ends when another tab of the browser replaces what unlocks it", async () => {
    const restart = vi.fn();
    setCodePushManager({ restart });
    // A channel never hears its own messages, but another one of the same name does, so this one
    // can play the second tab within the same page.
    const otherTab = new BroadcastChannel("corvena");
    onTestFinished(() => {
      setCodePushManager({});
      otherTab.close();
    });
    const phone = await openPhone();
    Auth.init(); // runs already, and listens to the other tabs from here on
    await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
    // Set up before the PIN is stored, since the message goes out during that.
    const told = new Promise((resolve) => otherTab.addEventListener("message", ({ data }) => resolve(data)));
    await phone.secureWith("PIN");
    const news = await told; // the other tab's would be the same
    // The tab that made the change must not restart itself. Only the same message coming from
    // outside, as posted next, does that.
    expect(restart).not.toHaveBeenCalled();
    otherTab.postMessage(news);
    await vi.waitFor(() => expect(restart).toHaveBeenCalledOnce());

    // A stored session makes the message count even at the login form, hence the second restart.
    phone.startIn("loggedOut"); // a login form that lies open beside the session
    otherTab.postMessage(news);
    await vi.waitFor(() => expect(restart).toHaveBeenCalledTimes(2));
    await NativeAuth.clearCreds();
    otherTab.postMessage(news);
    // That something doesn't happen can't be waited for, so the message just gets time to arrive.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(restart).toHaveBeenCalledTimes(2); // nothing that was typed there is lost for a logout
  });

  test("asks for no face behind another app, nor after its state was left", async () => {
    const phone = await openPhone();
    const sensor = addFaceSensor();
    await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
    await phone.secureWith("FACE");
    // Storing the credential may have asked for the face already, so the count begins here.
    sensor.asked = 0;

    setAppState("hidden");
    await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
    expect(sensor.asked).toBe(0);
    setAppState("visible");
    await phone.until("loggedIn");
    expect(sensor.asked).toBe(1);

    setAppState("hidden");
    await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
    const link = { type: "SET_PASSWORD_SCREEN_REQUESTED", token: "old", tokenType: "ResetPassword" } as const;
    await phone.send(link, "requestResetPasswordPrompt");
    setAppState("visible");
    // The count goes from 1 to 2, for the one unlocking after the return. Had the asking that was
    // put off in the abandoned state still come when the app was visible again, it would be 3.
    await phone.send({ type: "DISMISS_CURRENT_SCREEN" }, "loggedIn");
    expect(sensor.asked).toBe(2);
  });
});

describe("changing what unlocks the session", () => {
  // Ends at the choice of something new, with a PIN in force and a face sensor that accepts,
  // unless a test sets `refusal`.
  async function signedInWithPin() {
    const phone = await openPhone();
    const sensor = addFaceSensor();
    await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
    await phone.secureWith("PIN");
    await phone.send({ type: "SECONDARY_AUTH_CHANGE_REQUESTED" }, "chooseNewSecondaryAuthType");
    return { phone, sensor };
  }

  test("from a PIN to a face and back", async () => {
    const { phone } = await signedInWithPin();
    // Sent without a state to wait for, because the former PIN has to be entered before the face
    // can replace it.
    phone.machine.send({ type: "SECONDARY_AUTH_CHOSEN", credsType: "FACE" });
    await phone.enterPin();
    await phone.until("loggedIn");
    expect(phone.context.credsType).toBe("FACE");

    await phone.send({ type: "SECONDARY_AUTH_CHANGE_REQUESTED" }, "chooseNewSecondaryAuthType");
    await phone.send({ type: "SECONDARY_AUTH_CHOSEN", credsType: "PIN" }, "setupNewSecondaryAuth");
    await phone.choosePin("2468");
    phone.machine.send({ type: "BACK_NAVIGATION" }); // the PIN screens close meanwhile
    await phone.until("loggedIn");
    expect(phone.context.credsType).toBe("PIN");

    // The context alone could be right with the old credential still stored. A restart reads the
    // store, so 2468 must be what opens it.
    await phone.restart("needsSecondaryAuth");
    await phone.enterPin("2468");
    await phone.until("loadingApp");
  });

  test("keeps the PIN when the face is refused", async () => {
    const { phone, sensor } = await signedInWithPin();
    // Refuses the face after the PIN was set, so the change fails halfway. The former credential
    // must stay until the new one is stored, or nothing would open the session.
    sensor.refusal = "code: 13, msg: Cancel";
    phone.machine.send({ type: "SECONDARY_AUTH_CHOSEN", credsType: "FACE" });
    await phone.enterPin();
    await phone.until("chooseNewSecondaryAuthType");
    // Leaving the choice goes back to the open session; the failed change doesn't lock or end it.
    await phone.send({ type: "BACK_NAVIGATION" }, "loggedIn");
    expect(phone.context.credsType).toBe("PIN");

    await phone.restart("needsSecondaryAuth");
    await phone.enterPin();
    await phone.until("loadingApp");
  });
});
