import { buildValue } from "./buildConfiguration";
import { outsideService, recorder } from "./outsideService";
import type { Attributes } from "./reportable";

export interface CrashReporting {
  /** Reports name this user until the next call; without values they name nobody. */
  setUser(id?: string, email?: string, name?: string): void;
  /** Goes with every later report. */
  addMetadata(section: string, key: string, value: unknown): void;
  /** `unhandled` are errors that nothing in the app caught. */
  notify(error: unknown, unhandled?: boolean): void;
  /** Tells in later reports what happened before them. */
  breadcrumb(message: string, metadata: Attributes): void;
}

const { service, connect } = outsideService<CrashReporting>();

export const crashReporting = service;

/** Reports what goes wrong from now on, also what nothing catches. Card numbers never leave the device. */
export function startCrashReporting(versions: { appVersion: string; codeBundleId: string }): void {
  const apiKey = buildValue("BUGSNAG_API_KEY");
  connect(
    apiKey
      ? import("./outsideServices/bugsnag").then(({ connectToBugsnag }) => connectToBugsnag({ apiKey, ...versions }))
      : recorder<CrashReporting>("crashReporting"),
  );
  window.addEventListener("error", ({ error }) => error && crashReporting.notify(error, true));
  window.addEventListener("unhandledrejection", ({ reason }) => crashReporting.notify(reason, true));
}
