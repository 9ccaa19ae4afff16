/*
 * Plays a person at the sign-in and lock screens in a real browser: logging in, choosing a PIN,
 * unlocking, and being logged out. The tests type and click as somebody would, and use `phone` to
 * wait for the machine's state, since the screens follow it. `logIn` and `enterPin` are the single
 * steps, `logInWithPin` joins them into a finished login, and `openLockedApp` goes on from there
 * to a running app that has just been locked. Sensors, listeners and the update manager are shared
 * by all tests, so whoever changes one puts it back with `onTestFinished`.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { setCodePushManager } from "~/app/configuration/registries";
import { CorvenaAlert } from "~/app/core/alertDialog/CorvenaAlert";
import { FilePicker } from "~/app/core/filePicker/FilePicker";
import { navigationRef } from "~/app/core/navigation/navigationRef";
import { openScreen } from "~/app/core/navigation/openScreen";
import { onCloseOverlays } from "~/lumbrel/src/overlay/closeOverlays";
import { type BiometryFailure, simulateBiometry } from "~/platform/biometry";
import { copyToCaches } from "~/platform/files";
import { keyValueStore } from "~/platform/keyValueStore";
import { secureStore } from "~/platform/secureStore";
import { closedGate } from "~/testing/gate";
import { button, field, shown } from "~/testing/screen";
import { PIN_TRIES_KEY } from "../credentials/pinCredential";
import { openSignInScreens } from "../testing/openSignInScreens";

async function logIn(email = "member@corvena.test", password = "corvena-demo") {
  await field("Email").fill(email);
  await field("Password").fill(password);
  await button("Log In").click();
}

/** Types into whatever has the focus, as a person with the keyboard open does. */
async function enterPin(title: string, pin: string) {
  // The keys go to whatever has the focus, so typing before the field has it would lose digits or
  // put them into the former one.
  await expect.element(field(title)).toHaveFocus();
  await userEvent.keyboard(pin);
}

/**
 * The PIN has to pass `refusalOf`, or the second entry never opens.
 */
async function logInWithPin(pin: string) {
  const phone = await openSignInScreens();
  await logIn();
  await page.getByText("Create a PIN").click();
  await enterPin("Choose 4-digit PIN", pin);
  await enterPin("Re-enter your PIN", pin);
  await phone.until("loadingApp");
  return phone;
}

test("somebody logs in, and unlocks the app with the new PIN from then on", async () => {
  const phone = await logInWithPin("1379");
  await phone.reopen();
  await enterPin("Enter PIN", "1379");
  await phone.until("loadingApp");
});

test("only a valid address and a password can be sent, and blanks in the address are left out", async () => {
  const phone = await openSignInScreens();
  await field("Email").fill("member@corvena");
  await field("Password").fill("corvena-demo");
  await expect.element(button("Log In")).toBeDisabled();
  await shown("Must be a valid email");
  await field("Email").fill("member @corvena.test");
  // Two blanks don't count as a password, so the button must stay disabled although the address
  // has become valid.
  await field("Password").fill("  ");
  await expect.element(button("Log In")).toBeDisabled();
  await field("Password").fill("corvena-demo");
  await button("Log In").click();
  await shown("Sign in options");
  await button("Cancel").click();
  await phone.until("loggedOut");
  await expect.element(field("Email")).toHaveValue("member@corvena.test");
});

test("after the third wrong password, whatever failed between, the way to a new one opens", async () => {
  const phone = await openSignInScreens();
  // Four logins fail here, and only the last opens the way to a new password. The member's two in
  // this list and the one after the loop make three; the blocked account's failure between them
  // neither counts for the member nor starts the count anew.
  for (const [email, password] of [
    ["member@corvena.test", "wrong"],
    ["blocked@corvena.test", "wrong"],
    ["member@corvena.test", "wrong"],
  ]) {
    await logIn(email, password);
    await phone.until("loggedOut");
  }
  await shown("Incorrect username or password");
  await expect.element(field("Password")).toHaveValue("wrong");
  await logIn("member@corvena.test", "wrong");
  await phone.until("forgotPassword");
});

test("a PIN must be hard to guess and typed twice alike", async () => {
  const phone = await openSignInScreens();
  await logIn();
  await page.getByText("Create a PIN").click();
  await expect.element(field("Choose 4-digit PIN")).toHaveFocus();
  // The field has the focus already, so the click on the heading must take it away and give it
  // back for this listener to hear anything.
  const opened = vi.fn();
  field("Choose 4-digit PIN").element().addEventListener("focus", opened);
  await page.getByRole("heading", { name: "Choose 4-digit PIN" }).click();
  expect(opened).toHaveBeenCalledOnce(); // an iPhone opens no keyboard for a focus that came without a press
  // Two digits are left in the entry when the tips open. They must be gone when the tips close:
  // with them, the first four digits typed would be 4545, which the rules accept, and not 4567,
  // which is part of the upward row.
  await enterPin("Choose 4-digit PIN", "45");
  await button("Need tips?").click();
  await shown("Pin tips");
  await userEvent.keyboard("{Escape}");
  await enterPin("Choose 4-digit PIN", "4567");
  await shown("Cannot use sequential numbers");
  await expect.element(field("Choose 4-digit PIN")).toHaveValue("");
  await enterPin("Choose 4-digit PIN", "1379");
  await enterPin("Re-enter your PIN", "1378");
  await shown("PIN does not match");
  // After a mismatch the first entry is asked for again, so a different PIN can follow. 2468 rises
  // evenly but is no part of "0123456789", so it isn't refused.
  await enterPin("Choose 4-digit PIN", "2468");
  await enterPin("Re-enter your PIN", "2468");
  await phone.until("loadingApp");
});

// A browser reports a full store as a DOMException named QuotaExceededError, and that case has a
// text of its own.
test.each([
  { error: new Error("The disk is broken"), alert: "Sorry, something went wrong." },
  { error: new DOMException("", "QuotaExceededError"), alert: "Your phone is full." },
])("a PIN that can't be stored is told, and can be chosen again: $alert", async ({ error, alert }) => {
  const phone = await openSignInScreens();
  await logIn();
  // Only the next write fails: the first round of the loop falls back to the choice, and the
  // second one stores the PIN. The list of alerts is the same after both, so the success adds
  // none.
  vi.spyOn(secureStore, "write").mockRejectedValueOnce(error);
  for (const state of ["chooseSecondaryAuth", "loadingApp"] as const) {
    await page.getByText("Create a PIN").click();
    await enterPin("Choose 4-digit PIN", "1379");
    await enterPin("Re-enter your PIN", "1379");
    await phone.until(state);
    await expect.poll(() => phone.alerts).toEqual([alert]);
  }
});

test("the third wrong PIN logs out, though the app was closed in between and one PIN was pasted", async () => {
  const phone = await logInWithPin("1379");
  await phone.reopen();
  const areAllTyped = closedGate();
  const { subtle } = crypto;
  // Bound to its object, without which a method of SubtleCrypto can't run, and taken before the
  // spy, since the replacement still has to derive the real key.
  const derive = subtle.deriveBits.bind(subtle);
  // Holds back one derivation, so that the check of 1111 is surely still running when 99 is typed.
  vi.spyOn(subtle, "deriveBits").mockImplementationOnce((...pin) => areAllTyped.opened.then(() => derive(...pin)));
  await enterPin("Enter PIN", "111199"); // the last two come while the first four are checked
  areAllTyped.open();
  // An empty entry with two tries left means that 1111 counted once and 99 was dropped, as
  // `onChangePin` drops whatever comes in a phase other than typing.
  await expect.element(field("Enter PIN")).toHaveValue("");
  await expect.element(page.getByText("Wrong PIN, 2 tries left")).toBeVisible();
  // `fill` puts in all four digits in one change, as pasting does, where the keyboard brings them
  // singly.
  await field("Enter PIN").fill("2222");
  await expect.element(field("Enter PIN")).toHaveValue("");
  await expect.element(page.getByText("Wrong PIN, 1 try left")).toBeVisible();
  // The count is stored under PIN_TRIES_KEY, so 3333 is the third try and not the first after a
  // new start.
  await phone.reopen();
  await enterPin("Enter PIN", "3333");
  await phone.until("loggedOut");
  await expect.element(field("Email")).toBeVisible();
  await expect.element(page.getByText("Your PIN was wrong too often. Log in to choose a new one.")).toBeVisible();
});

test("what was tried in another tab counts as well", async () => {
  const phone = await logInWithPin("1379");
  await phone.reopen();
  await expect.element(field("Enter PIN")).toHaveFocus();
  // Written while the entry is already open, so a count that was read at its start would miss it.
  // The update works on the stored "2" and gets 3, which ends the session.
  await keyValueStore.setItem(PIN_TRIES_KEY, "2");
  await userEvent.keyboard("1111");
  await phone.until("loggedOut");
});

/** The app as it is when its owner comes back to it after a while. */
async function openLockedApp(whileInUse: () => unknown = () => {}) {
  const phone = await logInWithPin("1379");
  await phone.send({ type: "APP_LOADED" }, "loggedIn");
  // The lock needs a screen to lie over, and the tests look at what is beneath it afterwards.
  navigationRef.resetRoot({ index: 0, routes: [{ name: "tabs" }] });
  // Runs when the app is open and before the lock comes, so whatever it leaves open is what the
  // lock meets.
  await whileInUse();
  const closeDialog = vi.fn();
  onTestFinished(onCloseOverlays(closeDialog));
  await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
  expect(closeDialog).toHaveBeenCalledOnce();
  await expect.element(field("Enter PIN")).toHaveFocus();
  return phone;
}

test("nothing but the PIN leads past the lock, and what opened meanwhile waited under it", async () => {
  const phone = await openLockedApp();
  await userEvent.keyboard("{Escape}"); // as the phone's back key
  // The picker must neither cover the lock nor be taken away by `goBack`: the PIN entry is still
  // usable below, and the picker appears once the PIN is right.
  openScreen("CalendarPicker");
  navigationRef.goBack();
  await enterPin("Enter PIN", "1379");
  await phone.until("loggedIn");
  await shown("Select a date");
  await expect.element(field("Enter PIN")).not.toBeInTheDocument();
});

test("a new PIN that somebody was choosing ends with the lock", async () => {
  simulateBiometry({ type: "fingerprint", answer: () => undefined });
  onTestFinished(() => simulateBiometry());
  const phone = await openSignInScreens();
  await logIn();
  await page.getByText("Enable fingerprint").click();
  await phone.until("loadingApp");
  await phone.send({ type: "APP_LOADED" }, "loggedIn");
  navigationRef.resetRoot({ index: 0, routes: [{ name: "tabs" }] });
  phone.machine.send({ type: "SECONDARY_AUTH_CHANGE_REQUESTED" });
  await page.getByText("Create a PIN").click();
  await enterPin("Choose 4-digit PIN", "2468");
  await expect.element(field("Re-enter your PIN")).toHaveFocus();

  // The finger is refused from here on, since the lock asks for it by itself and would open before
  // its button could be looked at.
  simulateBiometry({ type: "fingerprint", answer: () => "User canceled the operation." });
  await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
  await expect.element(button("Unlock")).toBeVisible();
  openScreen("CalendarPicker"); // which puts the lock on top again
  // Order counts here: no screen of the PIN choice is left, and the login lies last, which is on
  // top.
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(["tabs", "CalendarPicker", "login"]);
});

test("an alert over the lock leaves it there, also when an older one lies under it", async () => {
  // One alert is open before the lock and another comes after it. `enterPin` then waits for the
  // focus, which shows that the entry is usable again after a single Ok.
  const phone = await openLockedApp(() => CorvenaAlert("The upload failed"));
  CorvenaAlert("The download failed");
  await button("Ok").click();
  await enterPin("Enter PIN", "1379");
  await phone.until("loggedIn");
});

test("a picture that somebody was cropping isn't shown above the lock", async () => {
  const canvas = new OffscreenCanvas(80, 40);
  // Browsers may refuse to turn a canvas without a context into a picture, even when nothing has
  // to be drawn.
  canvas.getContext("2d");
  const uri = await copyToCaches(await canvas.convertToBlob(), "receipt.png");
  const ended = vi.fn();
  const phone = await openLockedApp(async () => {
    FilePicker.openCropper({ uri, name: "receipt.png" }).catch(ended);
    // Waits for the cropper to be ready, so that the lock interrupts real work. Its promise then
    // ends as a cancellation, which the caller can tell from a failure.
    await expect.element(button("Done")).toBeEnabled();
  });
  expect(FilePicker.isCancel(ended.mock.lastCall?.[0])).toBe(true);
  await enterPin("Enter PIN", "1379");
  await phone.until("loggedIn");
});

test("a PIN that is typed before the phone has read the credential opens it all the same", async () => {
  const gate = closedGate();
  const phone = await openLockedApp(() => {
    // Taken before the spy replaces it, or the delayed version would call itself.
    const { read } = secureStore;
    vi.spyOn(secureStore, "read").mockImplementation(async (...request) => {
      await gate.opened;
      return read(...request);
    });
  });
  // The PIN is complete while the read still waits at the gate. This is the case `storedRecord`
  // covers: it settles on the first transition whose token starts with "{", if that comes within
  // ten seconds.
  await enterPin("Enter PIN", "1379");
  gate.open();
  await phone.until("loggedIn");
  expect(phone.alerts).toEqual([]);
});

test("the lock goes from under an alert that came while the PIN was checked", async () => {
  const phone = await openLockedApp();
  await enterPin("Enter PIN", "1379");
  // With the alert on top, the lock has to be taken out from beneath it, and must not come back
  // when the alert closes.
  CorvenaAlert("The upload failed");
  await phone.until("loggedIn");
  await button("Ok").click();
  await expect.element(field("Enter PIN")).not.toBeInTheDocument();
});

test("whoever forgot the PIN, or has nothing left that it opens, gets back to the login", async () => {
  const phone = await logInWithPin("1379");
  await phone.reopen();
  await button("Forgot PIN?").click();
  await button("Cancel").click();
  await expect.element(field("Enter PIN")).toHaveFocus();
  await button("Forgot PIN?").click();
  await button("Log out").click();
  await phone.until("loggedOut");

  await logIn();
  await page.getByText("Create a PIN").click();
  await enterPin("Choose 4-digit PIN", "1379");
  await enterPin("Re-enter your PIN", "1379");
  await phone.until("loadingApp");
  // The credential is gone while the phone still expects a PIN, so even the right one has nothing
  // to open. The screen tells that, and its Ok ends in a logout.
  await secureStore.remove("CORVENA_REFRESH_TOKEN_KEYCHAIN_SERVICE");
  await phone.reopen();
  await vi.waitFor(() => expect(phone.context.error).toBeDefined()); // which empties the entry
  await enterPin("Enter PIN", "1379");
  await shown("Security check");
  await button("Ok").click();
  await phone.until("loggedOut");
});

test("a refused face can be shown again, or left for another account", async () => {
  let refusal: BiometryFailure | undefined;
  // `refusal` is read at each asking, so assigning it changes the sensor in the middle of the
  // test.
  simulateBiometry({ type: "face", answer: () => refusal });
  setCodePushManager({ sync: async () => {}, getStoredBetaCodePushDeploymentKey: async () => undefined });
  onTestFinished(() => {
    simulateBiometry();
    setCodePushManager({});
  });
  const phone = await openSignInScreens();
  await logIn();
  await page.getByText("Enable face").click();
  await phone.until("loadingApp");

  await phone.send({ type: "APP_LOADED" }, "loggedIn");
  navigationRef.resetRoot({ index: 0, routes: [{ name: "tabs" }] });

  refusal = "User canceled the operation.";
  await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
  await button("Unlock").click();
  await expect.element(button("Unlock")).toBeVisible();
  // Here the key must leave the lock standing, while the next Escape closes the information that
  // was opened over it.
  await userEvent.keyboard("{Escape}"); // as the phone's back key
  await button("Information icon").click();
  await shown("App info");
  await userEvent.keyboard("{Escape}");
  await expect.element(page.getByText("App info")).not.toBeInTheDocument();
  refusal = undefined;
  await button("Unlock").click();
  await phone.until("loggedIn");
  await expect.element(button("Unlock")).not.toBeInTheDocument();

  refusal = "User canceled the operation.";
  await phone.reopen();
  await button("Log out").click();
  // Leaving for another account empties the address, whereas a cancelled login keeps it.
  await expect.element(field("Email")).toHaveValue("");
});
