/*
 * Takes a new user through the terms, the missing details and the offer of first steps, then
 * reloads to see which of these come back. The reload keeps the chosen PIN, so that entering it is
 * enough to get in again.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, enterPin, logIn } from "./signIn";

test("a newcomer accepts the terms, gives what is missing, and is led to their first steps, once", async () => {
  const page = await openApp();
  await logIn(page, "new@corvena.test");
  await choosePin(page, "1379");
  await page.getByRole("button", { name: "Accept and continue" }).tap();
  await page.getByLabel("Date of birth").fill("02/03/1998");
  await page.getByRole("button", { name: "Submit" }).tap();
  await page.getByRole("button", { name: "Confirm" }).tap();
  await page.getByRole("button", { name: "Not now" }).tap();
  await page.getByText("First Virtual Card", { exact: true }).waitFor();
  await page.getByRole("button", { name: "Dismiss", exact: true }).last().tap();
  await page.getByRole("button", { name: "Show me" }).tap();
  await page.getByText("1 of 3 done").waitFor();

  await page.reload();
  await enterPin(page, "Enter PIN", "1379");
  await page.getByText("Where should your mail go?").waitFor(); // what was left open is asked for again, and nothing else
  await page.getByRole("button", { name: "Not now" }).tap();
  await page.getByRole("tab", { name: "More" }).tap();
  // One step of three is done, and 1 / 3 shows as 33%.
  await page.getByRole("button", { name: /^Help.*33%/ }).waitFor();
  // count() doesn't wait: the wait above gives the app time to show a welcome that it shouldn't.
  expect(await page.getByRole("heading", { name: "Welcome!" }).count()).toBe(0);
});
