import { version } from "../package.json";
import { buildValue } from "./buildConfiguration";
import { uuid } from "./cryptography";
import { keptOnDevice } from "./deviceValues";

export type PlatformVariant = "ios" | "android";

let chosenVariant: PlatformVariant | undefined;

/** Which of the two looks and behaviours this device gets. `Platform.OS` is "web" on both. */
export function platformVariant(): PlatformVariant {
  chosenVariant ??= variantOf(navigator); // each row of a list asks
  return chosenVariant;
}

/** For tests and the gallery; without a variant the device decides again. */
export function setPlatformVariant(variant?: PlatformVariant) {
  chosenVariant = variant;
}

/** An iPad calls itself a Macintosh; no Macintosh has a touch screen. */
export function variantOf(browser: Pick<Navigator, "userAgent" | "maxTouchPoints">): PlatformVariant {
  const isTouchMac = browser.userAgent.includes("Macintosh") && browser.maxTouchPoints > 1;
  return /iPhone|iPad|iPod/.test(browser.userAgent) || isTouchMac ? "ios" : "android";
}

/** The operating system's version, such as "17.4", or "unknown" on a device that is no phone. */
export function systemVersion(userAgent = navigator.userAgent): string {
  const found = /(?:iPhone OS|CPU OS|Android|Macintosh.* Version)[ /]([\d_.]+)/.exec(userAgent)?.[1];
  return found?.replaceAll("_", ".") ?? "unknown";
}

/** Names the build: its environment is chosen by it. */
export const applicationId = () => buildValue("APPLICATION_ID") ?? "com.corvena.mobile";

export const applicationName = "Corvena";

export const versionName = version;

/** Tells this device from all others until its browser's data is cleared. Rejects when nothing can be stored. */
export const uniqueId = (): Promise<string> => keptOnDevice("unique id", async () => uuid());

export const manufacturer = () => (platformVariant() === "ios" ? "Apple" : "unknown");

/** Such as "Pixel 8"; browsers other than Android's keep it to themselves. */
export async function model(): Promise<string | undefined> {
  const family = /iPhone|iPad|iPod/.exec(navigator.userAgent)?.[0];
  if (family) return family;
  const details = await userAgentData()?.getHighEntropyValues(["model"]);
  return details?.model || undefined;
}

/** Whether the screen has a cut-out above the app: its safe area is then higher than a plain status bar. */
export function hasNotch(): boolean {
  const probe = document.createElement("div");
  probe.style.cssText = "position: fixed; height: env(safe-area-inset-top); visibility: hidden";
  document.body.append(probe);
  const inset = probe.offsetHeight;
  probe.remove();
  return inset > 24;
}

interface UserAgentData {
  getHighEntropyValues(hints: string[]): Promise<{ model?: string }>;
}

const userAgentData = () => (navigator as Navigator & { userAgentData?: UserAgentData }).userAgentData;
