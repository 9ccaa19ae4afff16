import { useSyncExternalStore } from "react";
import { request } from "./request";

let isConnected = true;
const listeners = new Set<() => void>();

function set(value: boolean) {
  if (value === isConnected) return;
  isConnected = value;
  for (const listener of [...listeners]) listener();
}

/** The browser knows of a lost network, but not whether one was there when the app started from its cache. */
async function ask() {
  await request("/version.json", { cache: "no-store" }).then(
    () => set(true),
    () => set(false),
  );
}

function subscribe(listener: () => void) {
  if (listeners.size === 0) {
    addEventListener("online", ask);
    addEventListener("offline", ask);
    void ask();
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    removeEventListener("online", ask);
    removeEventListener("offline", ask);
  };
}

/** Whether the app can reach the place that it was loaded from. */
export const useIsConnected = () => useSyncExternalStore(subscribe, () => isConnected);
