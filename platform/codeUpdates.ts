import { onAppStateChange } from "./appState";
import { request } from "./request";
import { holdsWorkAnywhere } from "./unsavedText";

export type UpdateStatus =
  | "CHECKING_FOR_UPDATE"
  | "UP_TO_DATE"
  | "DOWNLOADING_PACKAGE"
  /** The new version waits for the next start. */
  | "UPDATE_INSTALLED"
  | "UNKNOWN_ERROR";

interface UpdatePolicy {
  /** A new version starts by itself when the app comes back after at least this time, and nobody has left a text in it. */
  minimumBackgroundSeconds: number;
  /** How often a download that failed is begun again. */
  retries: number;
}

const installation = async () => navigator.serviceWorker?.getRegistration().catch(() => undefined); // if cookies are blocked

/** Resolves to whether the worker reached the state; it ends as "redundant" when something of it couldn't be had. */
function reaches(worker: ServiceWorker, state: ServiceWorkerState): Promise<boolean> {
  return new Promise((resolve) => {
    const look = () => {
      if (worker.state !== state && worker.state !== "redundant") return;
      worker.removeEventListener("statechange", look);
      resolve(worker.state === state);
    };
    worker.addEventListener("statechange", look);
    look();
  });
}

async function download(registration: ServiceWorkerRegistration, retries: number): Promise<boolean> {
  await registration.update();
  if (!registration.installing || (await reaches(registration.installing, "installed"))) return true;
  return retries > 0 && download(registration, retries - 1);
}

async function check(registration: ServiceWorkerRegistration, retries: number, onStatus: (s: UpdateStatus) => void) {
  const isDownloading = () => onStatus("DOWNLOADING_PACKAGE");
  onStatus("CHECKING_FOR_UPDATE");
  registration.addEventListener("updatefound", isDownloading);
  try {
    const isComplete = await download(registration, retries);
    const isNew = registration.active && registration.waiting;
    onStatus(isComplete ? (isNew ? "UPDATE_INSTALLED" : "UP_TO_DATE") : "UNKNOWN_ERROR");
  } catch {
    onStatus("UNKNOWN_ERROR"); // there is no connection
  } finally {
    registration.removeEventListener("updatefound", isDownloading);
  }
}

let stopWatching: (() => void) | undefined;

/** Looks for a new version now and whenever the app comes to the front. Failures show as a status alone. */
export async function syncUpdates(policy: UpdatePolicy, onStatus: (status: UpdateStatus) => void): Promise<void> {
  const registration = await installation();
  stopWatching?.();
  if (!registration) return onStatus("UP_TO_DATE"); // the server's version is the one that runs
  let leftAt = Date.now();
  const wasLongAway = () => Date.now() - leftAt >= policy.minimumBackgroundSeconds * 1000;
  stopWatching = onAppStateChange((state) => {
    if (state === "background") {
      leftAt = Date.now();
    } else if (registration.waiting && wasLongAway() && !holdsWorkAnywhere()) {
      void restart();
    } else {
      void check(registration, policy.retries, onStatus);
    }
  });
  void check(registration, policy.retries, onStatus);
}

/** The version that has been downloaded and waits for the next start. */
export async function pendingUpdate(): Promise<{ failedInstall: boolean } | undefined> {
  const registration = await installation();
  // One whose installation failed is thrown away by the browser, so it never waits.
  return registration?.active && registration.waiting ? { failedInstall: false } : undefined;
}

/** Starts the app anew, with the new version if there is one. */
export async function restart(): Promise<void> {
  const waiting = (await installation())?.waiting;
  if (waiting) {
    waiting.postMessage("skipWaiting");
    await Promise.race([reaches(waiting, "activated"), new Promise((resolve) => setTimeout(resolve, 3_000))]);
  }
  location.reload();
}

let isInstalled = Boolean(navigator.serviceWorker?.controller);
let hasOtherVersionStarted = false;
navigator.serviceWorker?.addEventListener("controllerchange", () => {
  hasOtherVersionStarted = isInstalled; // the first one is this page's own
  isInstalled = true;
});

/** Another tab may have started a new version, with which this one's files went: then only a restart helps. */
export const isOutdated = () => hasOtherVersionStarted;

/**
 * Whether a new start could bring a file that fails again and again: Firefox and WebKit never ask a second time for one
 * that was lost on its way, and a release takes files away from a page without a worker. A new start needs a connection.
 */
export const mayRestartHelp = (): Promise<boolean> =>
  request("/version.json", { cache: "no-store" }).then(
    ({ ok }) => ok,
    () => false,
  );

/** Starts the app with the newest version that can be had, at once. When that one runs already, nothing happens. */
export async function installNewestVersion(): Promise<void> {
  const registration = await installation();
  if (!registration) return;
  await download(registration, 0).catch(() => {}); // without a connection, one that waits is the newest
  if (registration.active && registration.waiting) await restart();
}
