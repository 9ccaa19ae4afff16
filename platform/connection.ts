import { useSyncExternalStore } from "react";
import { reports } from "./reports";
import { onLoss, patienceMs, request } from "./request";

let isConnected = true;
const listeners = new Set<() => void>();

function set(value: boolean) {
  if (value === isConnected) return;
  isConnected = value;
  for (const listener of [...listeners]) listener();
}

const returns = reports<void>();

/** Calls back when what got no answer is worth another try. Returns what ends that. */
export function onNetworkReturn(listener: () => void): () => void {
  addEventListener("online", listener);
  const stopListening = returns.listen(listener);
  return () => {
    removeEventListener("online", listener);
    stopListening();
  };
}

/** The file is tiny: on a way that is open it doesn't take so long. */
const longMs = 10_000;

/** A way can be open again while the phone's own network, of which alone the browser tells, was there all along. */
const againAfter = 5000;
let again: ReturnType<typeof setTimeout> | undefined;
let isAsking = false;

function later(act: () => void, pause = againAfter) {
  clearTimeout(again);
  again = setTimeout(() => {
    again = undefined;
    act();
  }, pause);
}

/** The browser knows of a lost network, but not whether one was there when the app started from its cache. */
async function ask() {
  const isAwaited = !isConnected || again !== undefined;
  clearTimeout(again);
  again = undefined;
  isAsking = true;
  const isOpen = await request("/version.json", { cache: "no-store", signal: AbortSignal.timeout(longMs) }).then(
    () => true,
    () => false,
  );
  isAsking = false;
  set(isOpen);
  if (isOpen && isAwaited) returns.tell();
  if (!isOpen && listeners.size > 0) later(ask);
}

const longestPause = 60_000;
let lastCall = { at: 0, after: againAfter };

/** It was a moment's loss, or another server's. One that is down for long is left in peace for longer after each try. */
function callLater() {
  const wasInVain = Date.now() - lastCall.at < 2 * patienceMs;
  const pause = wasInVain ? Math.min(2 * lastCall.after, longestPause) : againAfter;
  later(() => {
    lastCall = { at: Date.now(), after: pause };
    returns.tell();
  }, pause);
}

let hasJustLost = false;

/** In a tunnel the phone keeps its network: only what gets no answer tells of it. */
onLoss(async () => {
  if (isAsking || again || listeners.size === 0) return;
  hasJustLost = true;
  await ask();
  hasJustLost = false;
  if (isConnected && listeners.size > 0) callLater();
});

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
    clearTimeout(again);
    again = undefined;
  };
}

/** The last that was heard is that nothing gets through. The way may have opened a moment ago. */
export const isConnectionInDoubt = () => !isConnected || hasJustLost;

/** Whether the app can reach the place that it was loaded from. */
export const useIsConnected = () => useSyncExternalStore(subscribe, () => isConnected);
