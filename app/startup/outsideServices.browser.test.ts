/*
 * Checks what crash reporting and product analytics hand to their services when users come and go.
 * Both are started once, global events drive them, and the calls they make are read back from
 * recordings. Each test compares the full list of calls, so an extra one fails it as well.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { takeRecorded } from "~/testing/recorded";
import { signedInUser } from "~/testing/signedInUser";
import { ProductAnalytics } from "../configuration/registries";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { initCrashReporting } from "./crashReporting";
import { initProductAnalytics } from "./productAnalytics";

beforeAll(async () => {
  initCrashReporting();
  vi.spyOn(console, "warn").mockReturnValueOnce(undefined); // tests have no key for the service
  initProductAnalytics();
  // The device's id arrives asynchronously and is the last call of the start. Without this wait it
  // could land among the calls of the first test.
  await vi.waitFor(() => expect(takeRecorded("crashReporting").at(-1)?.[0]).toBe("addMetadata"));
});

// Both services listen to the same events, so a test about one also leaves calls with the other.
// Taking the recordings here throws those away.
beforeEach(() => {
  takeRecorded("crashReporting");
  takeRecorded("productAnalytics");
});

/**
 * A timeout runs after the promise callbacks that are already queued, so calls made in those are
 * recorded by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

test("crash reports name whoever is signed in", async () => {
  // The null address has to arrive as an empty string; the logout then calls `setUser` with no
  // arguments.
  GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, { ...signedInUser, email: null });
  GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress);
  await settled();
  expect(takeRecorded("crashReporting")).toEqual([["setUser", "user", "", "Ada"], ["setUser"]]);
});

test("what nothing catches is reported", async () => {
  const error = new Error("nobody caught this");
  vi.spyOn(console, "error").mockReturnValueOnce(undefined); // where the test runner tells it too
  // Dispatched by hand, the event reaches the global error handlers without a real exception that
  // would fail the run.
  window.dispatchEvent(new ErrorEvent("error", { error }));
  await settled();
  expect(takeRecorded("crashReporting")).toEqual([["notify", error, true]]);
});

test("analytics follow one session for each user; a user without a company has an empty account", async () => {
  // With no company the account's id is an empty string, while its name stays undefined.
  GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, { ...signedInUser, company: null });
  ProductAnalytics.track("card_frozen", { count: 1 });
  GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress);
  await settled();
  expect(takeRecorded("productAnalytics")).toEqual([
    [
      "startSession",
      {
        visitorId: "user",
        accountId: "",
        visitorData: { email: "ada@corvena.test", name: "Ada", role: "ADMIN", budgetowner: false },
        accountData: { companyname: undefined },
      },
    ],
    ["track", "card_frozen", { count: 1 }],
    ["endSession"],
  ]);
});
