/*
 * Gets the token under which this browser receives push messages, bound to the page's service
 * worker registration.
 */
import { type FirebaseOptions, initializeApp } from "@firebase/app";
import { getMessaging, getToken, type Messaging } from "@firebase/messaging";

let messaging: Messaging | undefined;

export async function getFirebaseToken({ vapidKey, ...options }: FirebaseOptions & { vapidKey: string }) {
  const serviceWorkerRegistration = await navigator.serviceWorker.getRegistration();
  if (!serviceWorkerRegistration) throw new Error("The app isn't installed, so that nothing could receive messages");
  // Set up by the first call only; later calls reuse that instance, even if they pass other
  // options.
  messaging ??= getMessaging(initializeApp(options));
  return getToken(messaging, { vapidKey, serviceWorkerRegistration });
}
