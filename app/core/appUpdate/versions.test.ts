/*
 * Pins down how versions are compared and when the app counts as too old for a given minimum.
 */
import { expect, test } from "vitest";
import { setStrings } from "../../configuration/registries";
import { semVerCompare, shouldCheckForUpdate } from "./versions";

// Parts count as numbers, so 1.10 is above 1.9 and 01 equals 1. When one version merely continues
// the other, the longer is the higher: 1.0.0 is above 1.0.
test.each([
  ["1.10", ">", "1.9", true],
  ["01.2", "==", "1.2", true],
  ["1.2", ">=", "1.2", true],
  ["1.2", ">", "1.2", false],
  ["1.0.0", ">", "1.0", true],
  ["1.0", "<", "1.0.0", true],
  ["2", "<", "1.9.9", false],
])("%s %s %s is %s", (a, operator, b, expected) => expect(semVerCompare(a, operator, b)).toBe(expected));

test.each(["1.2-beta", "", "1..2", "-1", null])("%s is no version", (version) => {
  expect(() => semVerCompare("1.2", "<", version)).toThrow("Invalid Semver");
});

// The code version matters only when the client versions are equal: 4.2.0 is above 4.1.9, so a
// minimum code of 99 is ignored. It too is compared as a number, 7 below 10. A minimum that is
// absent or unreadable holds nobody back.
test.each([
  { client: "4.2.0", code: "7", minimum: { minClientVersion: "4.1.9", minCodeVersion: 99 }, isTooOld: false },
  { client: "4.2.0", code: "7", minimum: { minClientVersion: "4.2.0", minCodeVersion: "7" }, isTooOld: false },
  { client: "4.2.0", code: "7", minimum: { minClientVersion: "4.2.0", minCodeVersion: "10" }, isTooOld: true },
  { client: "4.2", code: "7", minimum: { minClientVersion: "4.2.0" }, isTooOld: true },
  { client: "4.2", code: "7", minimum: {}, isTooOld: false },
  { client: "4.2", code: "7", minimum: { minClientVersion: "9.0-beta" }, isTooOld: false },
])("$client ($code) is too old for $minimum: $isTooOld", ({ client, code, minimum, isTooOld }) => {
  setStrings({ CLIENT_VERSION: client, CODE_VERSION: code });
  expect(shouldCheckForUpdate(minimum)).toBe(isTooOld);
});
