/*
 * Asks for the device's id three times at once and once more afterwards, expecting one value.
 */
import { expect, test } from "vitest";
import { uniqueId } from "./device";

test("the device has one id, also for callers that ask at once", async () => {
  const ids = await Promise.all([uniqueId(), uniqueId(), uniqueId()]);
  expect(new Set([...ids, await uniqueId()]).size).toBe(1);
});
