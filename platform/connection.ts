import { useSyncExternalStore } from "react";
import { request } from "./request";

let isConnected = true;
const listeners = new Set<() => void>();

function set(value: boolean) {
  if (value === isConnected) return;
  isConnected = value;
  for (const listener of [...listeners]) listener();
}

/** A way can be open again while the phone's own network, of which alone the browser tells, was there all along. */
const againAfter = 5000;
let again: ReturnType<typeof setTimeout> | undefined;

/** The browser knows of a lost network, but not whether one was there when the app started from its cache. */
async function ask() {
  await request("/version.json", { cache: "no-store" }).then(
    () => set(true),
    () => set(false),
  );
  clearTimeout(again);
  if (!isConnected && listeners.size > 0) again = setTimeout(ask, againAfter);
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
