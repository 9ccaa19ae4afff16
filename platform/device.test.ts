/*
 * Feeds sample user agents to the two functions that read them.
 */
import { expect, test } from "vitest";
import { systemVersion, variantOf } from "./device";

test.each([
  ["iPhone", "Mozilla/5.0 (iPhone; CPU iPhone OS 17_4_1 like Mac OS X) Version/17.4 Safari/604.1", 5, "ios", "17.4.1"],
  ["iPad", "Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Version/18.1 Safari/605.1.15", 5, "ios", "18.1"],
  ["Android phone", "Mozilla/5.0 (Linux; Android 14; Pixel 8) Chrome/130.0.0.0 Mobile", 5, "android", "14"],
  ["computer", "Mozilla/5.0 (X11; Linux x86_64) Chrome/130.0.0.0", 0, "android", "unknown"],
])("%s", (_, userAgent, maxTouchPoints, variant, version) => {
  // Only the touch points tell the iPad from a Macintosh.
  expect(variantOf({ userAgent, maxTouchPoints })).toBe(variant);
  // The iPad's version is taken from "Version/18.1", not from "10_15_7"; the iPhone's underscores
  // become dots.
  expect(systemVersion(userAgent)).toBe(version);
});
