/*
 * Runs the update code against a made-up service worker registration, whose list of outcomes
 * scripts what each look for a new version brings. The reported statuses gather in one shared
 * list, while `pendingUpdate` and the messages to the waiting worker show the rest. The watch over
 * the app's visibility outlives a test, so it has to be ended before the next one begins.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { installNewestVersion, pendingUpdate, syncUpdates, type UpdateStatus } from "./codeUpdates";

class Worker extends EventTarget {
  state = "installing";
  postMessage = vi.fn();
  become(state: string) {
    this.state = state;
    this.dispatchEvent(new Event("statechange"));
  }
}

/** The browser's side of an installation; each update finds the next of `outcomes`. */
class Installation extends EventTarget {
  active: Worker | null = new Worker();
  waiting: Worker | null = null;
  installing: Worker | null = null;
  constructor(readonly outcomes: ("new" | "broken" | "same" | "offline")[]) {
    super();
  }
  async update() {
    const outcome = this.outcomes.shift();
    if (outcome === "offline") throw new TypeError("Failed to fetch");
    if (outcome === "same") return;
    const worker = new Worker();
    // Set before the event and still there when `update` resolves, since the download reads
    // `installing` right after that.
    this.installing = worker;
    this.dispatchEvent(new Event("updatefound"));
    // The timer gives the code time to listen for the change of state. `waiting` is filled before
    // that change, because the final status is chosen by it once the worker is installed.
    setTimeout(() => {
      this.installing = null;
      if (outcome === "new") this.waiting = worker;
      worker.become(outcome === "new" ? "installed" : "redundant");
    });
  }
}

function install(...outcomes: Installation["outcomes"]) {
  const installation = new Installation(outcomes);
  vi.spyOn(navigator.serviceWorker, "getRegistration").mockResolvedValue(installation as never);
  return installation;
}

const statuses: UpdateStatus[] = [];
const sync = (retries: number) =>
  syncUpdates({ minimumBackgroundSeconds: 7_200, retries }, (status) => void statuses.push(status));

beforeEach(() => void statuses.splice(0));
afterEach(async () => {
  // Without a registration, `syncUpdates` stops the old watch and sets up no new one.
  vi.spyOn(navigator.serviceWorker, "getRegistration").mockResolvedValue(undefined);
  await sync(0); // ends the watch over the last installation
  vi.useRealTimers();
  vi.restoreAllMocks();
});

// Only a broken download is begun again: with `retries: 2`, "broken" and "new" make two downloads,
// while "offline" makes `update` reject, which ends the check after one look. `left` counts the
// outcomes that were never asked for.
test.each([
  { name: "a new version", outcomes: ["new"], retries: 0, last: "UPDATE_INSTALLED", downloads: 1, left: 0 },
  { name: "nothing new", outcomes: ["same"], retries: 0, last: "UP_TO_DATE", downloads: 0, left: 0 },
  { name: "no connection", outcomes: ["offline"], retries: 2, last: "UNKNOWN_ERROR", downloads: 0, left: 0 },
  {
    name: "a second attempt",
    outcomes: ["broken", "new"],
    retries: 2,
    last: "UPDATE_INSTALLED",
    downloads: 2,
    left: 0,
  },
  { name: "no attempt allowed", outcomes: ["broken", "new"], retries: 0, last: "UNKNOWN_ERROR", downloads: 1, left: 1 },
] as const)("$name", async ({ outcomes, retries, last, downloads, left }) => {
  const installation = install(...outcomes);
  await sync(retries);
  await vi.waitFor(() => expect(statuses.at(-1)).toBe(last));
  expect(statuses).toEqual(["CHECKING_FOR_UPDATE", ...Array(downloads).fill("DOWNLOADING_PACKAGE"), last]);
  expect(installation.outcomes).toHaveLength(left);
  expect(await pendingUpdate()).toEqual(last === "UPDATE_INSTALLED" ? { failedInstall: false } : undefined);
});

test("a downloaded version starts when the app comes back after two hours, and not before", async () => {
  const installation = install("new", "same");
  await sync(0);
  await vi.waitFor(() => expect(installation.waiting).toBeTruthy());
  // Comes only after the installation, whose own timer has to run for real.
  vi.useFakeTimers(); // the page's reload never comes
  const visibility = vi.spyOn(document, "visibilityState", "get");
  const leaveFor = async (seconds: number) => {
    visibility.mockReturnValue("hidden");
    document.dispatchEvent(new Event("visibilitychange"));
    vi.setSystemTime(Date.now() + seconds * 1000);
    visibility.mockReturnValue("visible");
    document.dispatchEvent(new Event("visibilitychange"));
    // `restart` gets as far as its message through promises alone, so a few turns of the queue are
    // enough.
    for (let turn = 0; turn < 10; turn++) await Promise.resolve();
  };
  // 7199 s falls short of the 7200 and leads to another check, which uses up "same". Each
  // departure sets the time anew, so absences don't add up.
  await leaveFor(7_199);
  expect(installation.waiting?.postMessage).not.toHaveBeenCalled();
  const field = document.createElement("textarea");
  document.body.append(field);
  field.value = "Half of a note";
  field.dispatchEvent(new Event("input", { bubbles: true }));
  await leaveFor(7_200);
  expect(installation.waiting?.postMessage).not.toHaveBeenCalled(); // which a restart would lose
  field.remove();
  await leaveFor(7_200);
  expect(installation.waiting?.postMessage).toHaveBeenCalledWith("skipWaiting");
});

test.each(["same", "offline"] as const)("a version that waits starts at once on demand: %s", async (outcome) => {
  const installation = install(outcome);
  // `install` has already put an active worker in place; without one, a waiting worker isn't
  // started.
  installation.waiting = new Worker();
  vi.useFakeTimers(); // the page's reload never comes
  // Not awaited, as it would hang: the worker never becomes "activated", and the 3 s timer beside
  // it is a fake one.
  void installNewestVersion();
  for (let turn = 0; turn < 10; turn++) await Promise.resolve();
  expect(installation.waiting.postMessage).toHaveBeenCalledWith("skipWaiting");
});
