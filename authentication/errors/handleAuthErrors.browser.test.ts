/*
 * Checks what `handleAuthErrors` shows for a failure and which event it sends, with mocks in place
 * of the alert, the toast and the machine. The main concern is order: an alert holds the event
 * back until its button is pressed.
 */
import { afterEach, expect, test, vi } from "vitest";
import { setPlatformVariant } from "~/platform/device";
import { setShowAlert } from "./alerts";
import { handleAuthErrors } from "./handleAuthErrors";
import { type ErrorType, TypedError } from "./TypedError";

afterEach(() => {
  // The alert function lives in a module variable and would outlast the test that set it.
  setShowAlert(() => false);
  setPlatformVariant();
  vi.restoreAllMocks();
});

// An undefined title means that no alert is expected and the event is sent at once.
test.each<[ErrorType, "PIN" | "FACE" | "FINGERPRINT", string | undefined, string]>([
  ["TOO_MANY_BIOMETRIC_AUTH_ATTEMPTS", "FACE", "Face unlock unavailable.", "ERROR"],
  ["BIOMETRIC_SENSOR_DISABLED", "FINGERPRINT", "Fingerprint unavailable.", "ERROR"],
  ["UNABLE_TO_RETRIEVE_CREDS", "FINGERPRINT", "Biometric Unavailable.", "ERROR"],
  ["UNABLE_TO_RETRIEVE_CREDS", "PIN", undefined, "ERROR"],
  ["PIN_ERROR", "PIN", "Login Error.", "RETRY"],
  ["INVALID_LINK", "PIN", "Link no longer active.", "LOG_OUT"],
  ["BIOMETRIC_CANCELED", "FACE", undefined, "ERROR"],
])("%s with a %s", (type, credsType, title, event) => {
  // The first row's "Face unlock" depends on this variant.
  setPlatformVariant("android");
  const showAlert = vi.fn(() => true);
  setShowAlert(showAlert);
  const send = vi.fn();
  handleAuthErrors(new TypedError(type, "Why"), { credsType }, send);

  if (title) {
    expect(showAlert).toHaveBeenCalledWith(title, expect.any(String), [expect.objectContaining({ text: "OK" })]);
    expect(send).not.toHaveBeenCalled(); // the machine waits until the alert was read
    const [[, , [button]]] = showAlert.mock.calls as unknown as [[string, string, [{ onPress(): void }]]];
    button.onPress();
  }
  // One check for both paths: sent directly without a title, or by the button with one.
  expect(send).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ type: event }));
});

test.each([
  ["PIN_ERROR", "RETRY"],
  ["UNKNOWN_ERROR", "ERROR"],
] as const)("where cookies are blocked, %s says what to do about it", (type, event) => {
  // The getter itself throws, as in browsers that block storage, so merely touching `localStorage`
  // fails.
  vi.spyOn(window, "localStorage", "get").mockImplementation(() => {
    throw new DOMException("Access is denied for this document.", "SecurityError");
  });
  const showAlert = vi.fn<Parameters<typeof setShowAlert>[0]>(() => true);
  setShowAlert(showAlert);
  const send = vi.fn();
  handleAuthErrors(new TypedError(type, "Please try again."), { credsType: "PIN" }, send);
  const [title, message, [button]] = showAlert.mock.lastCall!;
  // The storage text replaces the error's own, while the event still follows the error type.
  expect([title, message]).toEqual(["Cookies are blocked.", expect.stringContaining("Allow cookies")]);
  button!.onPress();
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ type: event }));
});

test("an unsafe phone is told by a toast", () => {
  const [send, showToast] = [vi.fn(), vi.fn()];
  // A toast has no button to wait for, so the event follows without a press.
  handleAuthErrors(new TypedError("UNSECURE_DEVICE"), { credsType: "NONE" }, send, showToast);
  expect(showToast).toHaveBeenCalledWith({ text: "Device not supported." });
  expect(send).toHaveBeenCalledWith({ type: "UNSECURE_DEVICE" });
});
