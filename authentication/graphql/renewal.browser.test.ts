/*
 * Runs renewIdToken against a signed-in machine, and checks when a refused operation may be sent
 * again and when it must be dropped.
 */
import { expect, test } from "vitest";
import { openSignedInPhone } from "../testing/openPhone";
import { renewIdToken } from "./renewal";

test("operations that were refused together go on after one renewal, and so does one that was still on its way", async () => {
  const phone = await openSignedInPhone();
  const refused = phone.context.idToken;
  const waiting = [renewIdToken(phone.machine, refused), renewIdToken(phone.machine, refused)];
  await phone.enterPin("1379");
  expect(await Promise.all(waiting)).toEqual([true, true]);
  await phone.until("loggedIn");
  // The machine holds a newer token than the refused one by now, so this resolves at once and asks
  // for no second PIN.
  expect(await renewIdToken(phone.machine, refused)).toBe(true);
  expect(phone.machine.state.value).toBe("loggedIn");
});

test("an operation never waits for the next person's token", async () => {
  const phone = await openSignedInPhone();
  const waiting = renewIdToken(phone.machine, phone.context.idToken);
  // Leaves the renewal by another event than its success, which ends the waiting with false.
  await phone.send({ type: "LOG_OUT" }, "loggedOut");
  expect(await waiting).toBe(false);
  expect(await renewIdToken(phone.machine, "")).toBe(false);
});
