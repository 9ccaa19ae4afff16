/*
 * Checks that the registries return to their defaults for whatever a setter isn't given, and that
 * the records stay the same objects meanwhile.
 */
import { expect, test, vi } from "vitest";

vi.resetModules(); // other tests have installed services
/**
 * Imported dynamically to run after the reset; a static import would be hoisted above it.
 */
const { ProductAnalytics, Strings, setProductAnalytics, setStrings, Urls } = await import("./registries");

test("new strings empty whatever they don't hold, addresses included", () => {
  // This takes the function out of the record, so the copy keeps answering with the default after
  // the member is replaced.
  const { PAN_URL } = Urls;
  setStrings({ CODE_VERSION: "1", userEmail: "Email" }, { PAN_URL: () => "https://pan" });
  expect([Strings.userEmail, Urls.PAN_URL(), PAN_URL()]).toEqual(["Email", "https://pan", ""]);
  setStrings({ CODE_VERSION: "2" });
  expect([Strings.CODE_VERSION, Strings.userEmail, Urls.PAN_URL()]).toEqual(["2", "", ""]);
});

test("a service fails at once until it is installed, also for who took hold of it before", () => {
  const analytics = ProductAnalytics;
  expect(() => analytics.track("x")).toThrow("Pendo is not configured");
  const tracked: string[] = [];
  setProductAnalytics({ track: (name) => tracked.push(name) });
  analytics.track("x");
  expect(tracked).toEqual(["x"]);
  setProductAnalytics({});
  expect(() => analytics.track("x")).toThrow("Pendo is not configured");
});
