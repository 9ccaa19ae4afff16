/*
 * Checks the start-up query that is sent while somebody still chooses a PIN: its answer is used
 * later, and its refusal stays quiet until then. The listener is added once for both tests, before
 * a phone is opened, so the phone's clean-up doesn't remove it.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { catchOpenedScreens } from "../core/testing/catchOpenedScreens";
import { askForUserAhead } from "./initUser";
import { loggedInUser } from "./loggedInUser";
import { openStartedPhone } from "./testing/openStartedPhone";

beforeAll(askForUserAhead);

test("who has logged in is known when they have chosen a PIN", async () => {
  const phone = await openStartedPhone();
  await vi.waitFor(() => expect(phone.startUpRequests()).toBe(1));
  await phone.choosePin("1379");
  await vi.waitFor(() => expect(loggedInUser.get()?.email).toBe("member@corvena.test"));
  // Still one: the fetch after the PIN is answered from the cache.
  expect(phone.startUpRequests()).toBe(1);
});

test("what the backend demands in place of an answer waits until the PIN is chosen", async () => {
  const phone = await openStartedPhone();
  await phone.choosePin("1379");
  await phone.until("loggedIn");
  await phone.send({ type: "LOG_OUT" }, "loggedOut");
  const screens = catchOpenedScreens();
  const errors = [{ message: "not_authorized", extensions: { ofacStatus: "PENDING_INFO" } }];
  phone.answerStartUp(async () => Response.json({ data: null, errors }));
  const known = phone.startUpRequests();
  await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
  await vi.waitFor(() => expect(phone.startUpRequests()).toBe(known + 1));
  // That no screen opens can't be waited for, so a hasty one gets 100 ms to show itself.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(screens).toEqual([]);

  phone.machine.send({ type: "SECONDARY_AUTH_CHOSEN", credsType: "PIN" });
  await phone.choosePin("1379");
  await vi.waitFor(() => expect(screens).toHaveLength(1));
});
