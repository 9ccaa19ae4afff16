/*
 * Checks that logging out depends neither on the network nor on storage, by making both fail
 * before the menu is drawn.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { keyValueStore } from "~/platform/keyValueStore";
import { button, shown } from "~/testing/screen";
import { signedInUser } from "~/testing/signedInUser";
import { Strings } from "../configuration/registries";
import { openCoreApp } from "../core/testing/openCoreApp";
import { loggedInUser } from "../user/loggedInUser";
import { MoreScreen } from "./MoreScreen";

test("whoever is offline, or has no room left on the phone, can log out all the same", async () => {
  const phone = await openSignedInPhone();
  loggedInUser.set(signedInUser);
  onTestFinished(() => loggedInUser.set(null));
  // Taken before the spy replaces it, so that keys other than the share sheet's are still stored.
  const { setItem } = keyValueStore;
  vi.spyOn(keyValueStore, "setItem").mockImplementation((key, value) =>
    key === Strings.SKIP_SHARESHEET_KEY ? Promise.reject(new Error("The disk is full")) : setItem(key, value),
  );
  // The menu's query fails with this, which is why the row about the missing part appears below.
  vi.mocked(fetch).mockRejectedValue(new TypeError("Failed to fetch"));
  await openCoreApp(<MoreScreen />);
  await shown("Edit Nav Bar");
  await shown("Part of this menu could not be loaded.");
  // Starts listening before the click, so that the event can't pass unnoticed.
  const loggingOut = phone.next("LOG_OUT");
  await button("Logout").click();
  // By this id the backend forgets to which phone it sends the person's notifications.
  expect(await loggingOut).toMatchObject({ userId: signedInUser.id });
});
