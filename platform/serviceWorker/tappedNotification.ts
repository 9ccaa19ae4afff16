/** What a push message is about, as the backend tells the app. */
export type PushData = { [field: string]: string | undefined };

/** What the service worker tells the open app. */
export type PushNews = { type: "pushReceived"; data: PushData } | { type: "notificationTapped" };

const inbox = "tapped-notification";
const entry = `/${inbox}`;

/** Keeps what the newest tapped notification is about until the app asks for it, which may be after a sign-in. */
export async function keepTappedNotification(data: PushData): Promise<void> {
  const cache = await caches.open(inbox);
  await cache.put(entry, Response.json(data));
}

/** What the notification that was tapped is about, told once. */
export async function takeTappedNotification(): Promise<PushData | undefined> {
  const kept = await caches.match(entry, { cacheName: inbox });
  const data: PushData | undefined = await kept?.json();
  return data && (await caches.delete(inbox)) ? data : undefined; // or another tab was faster
}
