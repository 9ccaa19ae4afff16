/*
 * Checks the text made from extracted dates, for noon with an offset and for local times on
 * Android.
 */
import { afterEach, expect, test } from "vitest";
import { setPlatformVariant } from "~/platform/device";
import { convertToISOString, removeTZOffsetIfNeeded } from "./extractedDate";

// The variant is shared state and would carry over into the next test.
afterEach(() => setPlatformVariant());

test("noon stays noon of the merchant's day", () => {
  expect(removeTZOffsetIfNeeded("2024-03-15T12:00:00-0500")).toBe("2024-03-15T12:00:00-0000");
  setPlatformVariant("ios");
  expect(removeTZOffsetIfNeeded("2024-03-15T12:00:00+0100")).toBe("2024-03-15T12:00:00+0100");
});

test.each([
  ["01:30 PM", 13],
  ["09:30 AM", 9],
  ["12:30 PM", 12],
  ["12:30 AM", 0],
])("%s is a local time", (time, hours) => {
  setPlatformVariant("android");
  const text = removeTZOffsetIfNeeded(`2024-03-15 ${time}`);
  expect(text).toBe(convertToISOString(`2024-03-15 ${time}`));
  expect(text).toMatch(/^2024-03-1\dT\d\d:30:00$/);
  // The UTC text depends on the machine's time zone, so the hour is compared after turning it back
  // into local time.
  expect(new Date(`${text}Z`).getHours()).toBe(hours);
});
