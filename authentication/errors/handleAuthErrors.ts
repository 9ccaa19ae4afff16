/*
 * Turns a failed sign-in step into what the person sees and the event the state machine receives.
 * Whatever was thrown is first made a `TypedError` and reported, then matched to a reaction by its
 * type, the state of the phone's storage and the kind of stored credential. If an alert can be
 * shown, its button sends the event; otherwise the event is sent immediately.
 */
import type { ReactElement } from "react";
import { customText } from "~/app/configuration/registries";
import { APM } from "~/app/core/APM";
import { platformVariant } from "~/platform/device";
import { isForLackOfRoom, isStorageAllowed } from "~/platform/keyValueStore";
import type { AuthContext } from "../machine/context";
import type { AuthEvent } from "../machine/events";
import { showAlert } from "./alerts";
import { checkForNetworkError } from "./errorText";
import { type ErrorType, TypedError } from "./TypedError";
import { UnknownErrorMessage } from "./UnknownErrorMessage";

export type ShowToast = (toast: { text: string }) => void;

/** An error without a title shows nothing: the machine, and through it the screen, is told at once. */
type Reaction = {
  title?: string;
  message?: string | (() => ReactElement);
  /** What the machine is told; `ERROR` otherwise. */
  event?: "LOG_OUT" | "RETRY" | "UNSECURE_DEVICE";
};

/**
 * The component itself is the message, not an element made from it: `buttonFor` recognises it by
 * identity.
 */
const unknown: Reaction = { title: "Sorry, something went wrong.", message: UnknownErrorMessage };

/**
 * A type without an entry, such as `BIOMETRIC_CANCELED`, shows nothing and reaches the machine as
 * `ERROR`, which carries the error along.
 */
const reactions: { [type in ErrorType]?: Reaction } = {
  INVALID_TOKEN: {
    title: "Your session expired.",
    message: "Please log in with your username and password",
    event: "LOG_OUT",
  },
  NETWORK_ERROR: { title: "No Network.", message: "Please check your connection and try again." },
  PIN_ERROR: { title: "Login Error.", event: "RETRY" },
  TOO_MANY_SMS: {
    title: "Could not send SMS.",
    message: "Cannot send more than 10 SMS per hour. Please wait and try again later.",
  },
  INVALID_PHONE_NUMBER: {
    title: "Invalid phone number.",
    message: "Your phone number is not valid. Please check and try again.",
  },
  MFA_DEVICE_ENROLLED: {
    title: "Login Error.",
    message: "Already enrolled. Please try logging in again. If the error persists, please contact support.",
  },
  TOO_MANY_LOGIN_ATTEMPTS: {
    title: "Account blocked.",
    message: "Your account has been blocked after too many failed login attempts. Please try again later.",
  },
  TOO_MANY_MFA_CODE_ATTEMPTS: {
    title: "Too many attempts.",
    message: "Too many failed codes. Please wait and try again later.",
  },
  UNABLE_TO_RETRIEVE_CREDS: {
    title: "Biometric Unavailable.",
    message: "Unable to access biometrics. Please log in with your username and password to reenable access.",
  },
  UNABLE_TO_STORE_CREDS: {
    title: "Biometric Error.",
    message: "Please try again. If the problem persists, please try restarting your device.",
  },
  RATE_LIMITED: {
    title: "Too many attempts.",
    message: "Too many failed attempts. This action has been temporarily blocked. Please try again later.",
  },
  UNKNOWN_ERROR: unknown,
  NO_REFRESH_TOKEN: { ...unknown, event: "LOG_OUT" },
  INVALID_LINK: {
    title: "Link no longer active.",
    message: "Your link has expired or has been redeemed. Please log in again.",
    event: "LOG_OUT",
  },
  UNSECURE_DEVICE: { title: "Device not supported.", event: "UNSECURE_DEVICE" },
  ACCESS_FORBIDDEN: { title: "Access forbidden", message: "You don't have access to this app." },
};

/** Trying again is of no use before the person has changed that. */
const storageRefused = () => ({
  title: "Cookies are blocked.",
  message: `Your browser doesn't let ${customText.appName} keep your sign-in on this phone. Allow cookies in its settings, then open this page again.`,
});

/**
 * It names no event, so spreading it over a reaction changes the texts and keeps that reaction's
 * event.
 */
const storageFull = {
  title: "Your phone is full.",
  message: "There is no room left to keep your sign-in. Free some space, then try again.",
};

function reactionTo({ type, message, cause }: TypedError, credsType: AuthContext["credsType"]): Reaction {
  // Storage trouble comes before the error type, because it explains the failure better. Only the
  // texts change: a `PIN_ERROR` caused by a full phone shows "Your phone is full." and still sends
  // `RETRY`.
  if (isForLackOfRoom(cause)) return { ...reactions[type], ...storageFull };
  // Only these two types are reworded where storage is blocked. Others keep their own explanation,
  // so a `NETWORK_ERROR` still speaks of the connection.
  if (!isStorageAllowed() && (type === "PIN_ERROR" || type === "UNKNOWN_ERROR")) {
    return { ...reactions[type], ...storageRefused() };
  }
  const sensor = credsType === "FACE" && platformVariant() === "android" ? "Face unlock" : "Fingerprint";
  switch (type) {
    case "PIN_ERROR":
      // The table has no message for this type; the text comes from whoever threw the error.
      return { ...reactions.PIN_ERROR, message };
    case "TOO_MANY_BIOMETRIC_AUTH_ATTEMPTS":
      return {
        title: `${sensor} unavailable.`,
        message:
          "Too many failed attempts. Please wait a minute before retrying or log in using your email and password.",
      };
    case "BIOMETRIC_SENSOR_DISABLED":
      return {
        title: `${sensor} unavailable.`,
        message: `${sensor} is currently unavailable for your device. Please restart your device to re-enable it. You may also log in using your email and password.`,
      };
    case "UNABLE_TO_RETRIEVE_CREDS":
      // The table's text blames biometrics, which would mislead somebody who uses a PIN. The empty
      // reaction sends `ERROR` without an alert.
      return credsType === "PIN" ? {} : reactions.UNABLE_TO_RETRIEVE_CREDS!;
    default:
      return reactions[type] ?? {};
  }
}

/**
 * Existing types are kept. A plain `Error` with "Network request failed" becomes `NETWORK_ERROR`;
 * anything else, even a thrown null, becomes `UNKNOWN_ERROR`.
 */
function typed(error: unknown): TypedError {
  if (error instanceof TypedError) return error;
  const message = (error as Partial<Error> | undefined)?.message;
  return new TypedError(checkForNetworkError(error) ? "NETWORK_ERROR" : "UNKNOWN_ERROR", message);
}

function report(error: unknown, { type, message }: TypedError) {
  const monitoring = APM.forFeature("core");
  // Spreading an `Error` leaves out its built-in message, which isn't enumerable, so the message
  // is added by name.
  monitoring.log.error(`Authentication Error: ${type} - ${message}`, { ...(error as object), message });
  if (type === "UNABLE_TO_RETRIEVE_CREDS") {
    const stack = (error instanceof Error && error.stack) || "no stack trace";
    monitoring.recordErrorEvent("UNABLE_TO_RETRIEVE_CREDS-UPDATED", stack);
  }
}

/**
 * Compares with the component itself, so a wrapper around `UnknownErrorMessage` would get "OK"
 * instead of "Dismiss".
 */
const buttonFor = (message: Reaction["message"]) =>
  message === UnknownErrorMessage
    ? ({ text: "Dismiss", style: "cancel" } as const)
    : ({ text: "OK", style: "default" } as const);

/** Tells the person what went wrong while signing in, and then the machine, so that both can go on. */
export function handleAuthErrors(
  failure: unknown,
  { credsType }: Pick<AuthContext, "credsType">,
  send: (event: AuthEvent) => void,
  showToast?: ShowToast,
): void {
  const error = typed(failure);
  report(failure, error);
  const { title, message = "", event } = reactionTo(error, credsType);
  // Events named by a reaction go out bare; only `ERROR` takes the typed error with it.
  const goOn = () => send(event ? { type: event } : { type: "ERROR", error });

  // The toast branch doesn't return, since nothing would send the event later. The alert branch
  // returns only if the dialog was really shown: when `showAlert` gives false, no button will ever
  // be pressed, and the machine would wait forever without the call below.
  if (error.type === "UNSECURE_DEVICE" && title) showToast?.({ text: title });
  else if (title && showAlert(title, message, [{ ...buttonFor(message), onPress: goOn }])) return;
  goOn();
}
