/*
 * Puts made-up values in place of the browser's onLine and connection and compares what
 * networkState makes of them, one table row at a time.
 */
import { afterEach, expect, test, vi } from "vitest";
import { networkState } from "./networkState";

afterEach(() => vi.restoreAllMocks());

test.each([
  ["a mobile network", true, { type: "cellular", effectiveType: "3g" }, ["cellular", true, true, "3g"]],
  [
    "Wi-Fi, whose speed is no generation",
    true,
    { type: "wifi", effectiveType: "4g" },
    ["wifi", true, false, undefined],
  ],
  ["a browser that tells little", true, undefined, ["unknown", true, undefined, undefined]],
  ["no network", false, { type: "wifi" }, ["none", false, false, undefined]],
])("%s", (_, onLine, connection, expected) => {
  const browser = navigator as Navigator & { connection?: object };
  vi.spyOn(browser, "onLine", "get").mockReturnValue(onLine);
  vi.spyOn(browser, "connection", "get").mockReturnValue(connection);
  const state = networkState();
  // Without a connection object the cost is undefined, not false: nobody knows it. Wi-Fi's "4g" is
  // dropped, as only a cellular connection gets a generation.
  expect([state.type, state.isInternetReachable, state.isConnectionExpensive, state.cellularGeneration]).toEqual(
    expected,
  );
});
