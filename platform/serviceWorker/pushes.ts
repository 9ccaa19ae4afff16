/// <reference lib="webworker" />
import { keepTappedNotification, type PushData, type PushNews } from "./tappedNotification";

declare const self: ServiceWorkerGlobalScope;

interface Push {
  notification?: { title?: string; body?: string };
  data?: PushData;
}

/** The app's pages, the one that was used last before the others. */
const pages = () => self.clients.matchAll({ type: "window", includeUncontrolled: true });

const tell = (page: Client, news: PushNews) => page.postMessage(news);

/** Shows it even while the app is open: a browser takes the permission back from apps that receive messages in silence. */
export async function receivePush({ notification = {}, data = {} }: Push): Promise<void> {
  const { title = "Corvena", body } = notification;
  for (const page of await pages()) tell(page, { type: "pushReceived", data });
  await self.registration.showNotification(title, { body, data, icon: "/icon-192.png" });
}

/** Brings the app to the front, or starts it. It then asks what the notification was about. */
export async function openTapped(notification: Notification): Promise<void> {
  notification.close();
  await keepTappedNotification(notification.data ?? {});
  const [shown] = await pages();
  if (!shown) return void (await self.clients.openWindow("/"));
  tell(shown, { type: "notificationTapped" });
  await shown.focus();
}
