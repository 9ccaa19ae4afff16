/*
 * Checks the tab bar in two ways: an order set by dragging has to survive a reload, and a swipe to
 * the right on a tab's first page must not leave the app.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, enterPin, logIn, seeHome } from "./signIn";

test("somebody sorts the tabs of their bar with a finger, and finds them so the next time", async () => {
  const page = await openApp();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await seeHome(page, "Mina");
  const tabs = page.getByRole("tab");
  const usual = await tabs.allTextContents();
  // The third tab may have any name here; what counts is that Transactions starts out second, so
  // that the drag below visibly moves it.
  expect(usual.slice(0, 3)).toEqual(["Home", "Transactions", expect.any(String)]);

  await tabs.filter({ hasText: "More" }).tap();
  await page.getByText("Edit Nav Bar").tap();
  await page.getByLabel("Place of Budgets").dragTo(page.getByLabel("Place of Transactions"));
  await page.getByRole("button", { name: "Save" }).tap();
  await seeHome(page, "Mina");
  const own = await tabs.allTextContents();
  expect(own.slice(0, 3)).toEqual(["Home", "Budgets", "Transactions"]);

  await page.reload();
  await enterPin(page, "Enter PIN", "1379");
  await seeHome(page, "Mina");
  // The whole bar is compared, not just the three tabs checked above, so a change further along
  // would show too.
  expect(await tabs.allTextContents()).toEqual(own);
});

test("a swipe beyond a tab's first page stays in the app", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await page.getByRole("tab", { name: "Transactions" }).tap();
  await page.getByRole("tab", { name: "Mine", selected: true }).waitFor();
  const fingers = await page.context().newCDPSession(page);
  // A positive distance moves the finger to the right, here from 40 to 360, which is nearly the
  // full 390 pixels of the phone's width.
  await fingers.send("Input.synthesizeScrollGesture", { x: 40, y: 500, xDistance: 320, gestureSourceType: "touch" });
  await page.getByRole("tab", { name: "All", exact: true }).tap(); // gone, if the browser went back in its history
  await page.getByRole("tab", { name: "All", selected: true }).waitFor();
});
