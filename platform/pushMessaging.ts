import { buildValue } from "./buildConfiguration";
import { uuid } from "./cryptography";
import { keyValueStore } from "./keyValueStore";
import { type PushData, type PushNews, takeTappedNotification } from "./serviceWorker/tappedNotification";

export { type PushData, takeTappedNotification };

const options = () => buildValue("FIREBASE_OPTIONS");

/** Asks the user with their first tap: before one, browsers refuse on their behalf or hide the question. */
export function requestPushPermission(): void {
  if (!options() || !("Notification" in window) || Notification.permission !== "default") return;
  document.addEventListener("click", () => void Notification.requestPermission().catch(() => {}), { once: true });
}

const localToken = "localPushToken";

async function getLocalToken(): Promise<string> {
  await keyValueStore.updateItem(localToken, (kept) => kept ?? `local-${uuid()}`);
  return (await keyValueStore.getItem(localToken)) ?? "";
}

/**
 * The name under which the push service knows this device. Rejects when the user refused or the service can't be
 * reached. A build without a push service has one too, so that everything else about devices works the same.
 */
export async function getPushToken(): Promise<string> {
  await ending;
  const given = options();
  if (!given) return getLocalToken();
  const { getFirebaseToken } = await import("./outsideServices/firebase");
  return getFirebaseToken(JSON.parse(given));
}

let ending: Promise<unknown> | undefined;

/**
 * What is still sent to this device's name arrives nowhere. It gets another name when it is asked for the next time. What
 * has arrived, shown or tapped, is gone too: it was for whoever leaves.
 */
export function endPushMessages(): void {
  ending = Promise.allSettled([endSubscription(), keyValueStore.removeItem(localToken)]);
  Promise.all([closeNotifications(), takeTappedNotification()]).catch(() => {});
}

async function closeNotifications() {
  const registration = await navigator.serviceWorker?.getRegistration();
  for (const notification of (await registration?.getNotifications()) ?? []) notification.close();
}

async function endSubscription() {
  const registration = await navigator.serviceWorker?.getRegistration();
  const subscription = await registration?.pushManager?.getSubscription();
  await subscription?.unsubscribe();
}

interface PushListener {
  /** A message has arrived. The phone shows it, also while the app is seen. */
  onReceived(data: PushData): void;
  /** A notification was tapped while the app ran; `takeTappedNotification` tells which. */
  onTapped(): void;
}

/** Returns the function that ends the subscription. */
export function listenToPushes({ onReceived, onTapped }: PushListener): () => void {
  const hear = ({ data: news }: MessageEvent<PushNews | undefined>) => {
    if (news?.type === "pushReceived") onReceived(news.data);
    if (news?.type === "notificationTapped") onTapped();
  };
  navigator.serviceWorker?.addEventListener("message", hear);
  return () => navigator.serviceWorker?.removeEventListener("message", hear);
}
