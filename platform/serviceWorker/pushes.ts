/// <reference lib="webworker" />
declare const self: ServiceWorkerGlobalScope;

interface Push {
  notification?: { title?: string; body?: string };
  data?: Record<string, string>;
}

/** A browser takes the permission back from an app that receives messages and shows nothing. */
export function show(push: Push): Promise<void> {
  const { title = "Corvena", body } = push.notification ?? {};
  return self.registration.showNotification(title, { body, data: push.data, icon: "/icon-192.png" });
}

/** Brings the app to the front, or starts it. */
export async function openApp(): Promise<void> {
  const [shown] = await self.clients.matchAll({ type: "window" });
  await (shown ? shown.focus() : self.clients.openWindow("/"));
}
