import { buildValue } from "./buildConfiguration";
import { uniqueId } from "./device";

const options = () => buildValue("FIREBASE_OPTIONS");

/** Asks the user with their first tap: before one, browsers refuse on their behalf or hide the question. */
export function requestPushPermission(): void {
  if (!options() || !("Notification" in window) || Notification.permission !== "default") return;
  document.addEventListener("click", () => void Notification.requestPermission().catch(() => {}), { once: true });
}

/**
 * The name under which the push service knows this device. Rejects when the user refused or the service can't be
 * reached. A build without a push service has one too, so that everything else about devices works the same.
 */
export async function getPushToken(): Promise<string> {
  const given = options();
  if (!given) return `local-${await uniqueId()}`;
  const { getFirebaseToken } = await import("./outsideServices/firebase");
  return getFirebaseToken(JSON.parse(given));
}
