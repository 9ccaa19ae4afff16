/*
 * Tries the sign-in and the lock, with wrong entries as well as right ones. Both tests reload the
 * page to bring up the lock, which then asks for the PIN chosen earlier in the same test.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, enterPin, logIn, seeHome } from "./signIn";

test("somebody signs in, unlocks the app with a PIN, and leaves the phone to a colleague", async () => {
  const page = await openApp();
  await logIn(page, "member@corvena.test", "a wrong one");
  await page.getByText("Incorrect username or password").waitFor();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await seeHome(page, "Mina");

  await page.reload();
  await enterPin(page, "Enter PIN", "9731");
  // The wrong digits have to be cleared first, or the right ones would be typed in behind them.
  await page.getByLabel("0 of 4 digits").waitFor();
  await enterPin(page, "Enter PIN", "1379");
  await seeHome(page, "Mina");

  await page.getByRole("tab", { name: "More" }).tap();
  await page.getByText("Logout").tap();
  await logIn(page, "manager@corvena.test");
  await choosePin(page, "2468");
  await seeHome(page, "Marcus");
});

test("the lock is the first thing to be seen, and no way back leads past it", async () => {
  const page = await openApp();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await seeHome(page, "Mina");
  await page.reload();
  await page.locator("#splash").waitFor({ state: "detached" });
  // `isVisible` answers at once, without waiting, so this tests the moment at which the splash has
  // gone. A `waitFor` would also pass if something else had been shown before the lock.
  expect(await page.getByRole("heading", { name: "Enter PIN" }).isVisible()).toBe(true);
  await page.goBack();
  await enterPin(page, "Enter PIN", "1379");
  await seeHome(page, "Mina");
});
