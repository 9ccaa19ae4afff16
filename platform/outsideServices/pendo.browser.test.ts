/*
 * Runs `connectToPendo` against a fake agent loaded from a data URL, then compares the recorded
 * calls, in order, with what a session should send.
 */
import { expect, test } from "vitest";
import { connectToPendo } from "./pendo";

/** Stands in for the vendor's script: it keeps what it is told in `told`. */
const script = `globalThis.told = [];
  const keep = (name) => (...values) => void told.push([name, ...values]);
  globalThis.pendo = { initialize: keep("initialize"), clearSession: keep("clearSession"), track: keep("track") };`;

test("a session names the visitor and the account, and takes no text from the screens", async () => {
  const pendo = await connectToPendo("key", `data:text/javascript,${encodeURIComponent(script)}`);
  pendo.startSession({ visitorId: "u", accountId: "c", visitorData: { role: "ADMIN" }, accountData: {} });
  pendo.track("card_frozen", { count: 1 });
  pendo.endSession();
  const { told } = globalThis as unknown as { told: unknown[][] };
  // `toMatchObject` overlooks further properties such as `sanitizeUrl`, but arrays must agree in
  // length, so one call too many fails the test.
  expect(told).toMatchObject([
    ["initialize", { apiKey: "key", visitor: { id: "u", role: "ADMIN" }, account: { id: "c" }, excludeAllText: true }],
    ["track", "card_frozen", { count: 1 }],
    ["clearSession"],
  ]);
});
