/*
 * Links a bank through the widget that the app shows in a frame, then authorizes one of the
 * accounts it brought. The second half needs the first, since the account that is tapped there
 * comes from the link.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn, seeHome } from "./signIn";

test("an administrator lets a bank share its accounts, and agrees to payments from one", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await seeHome(page, "Ada");
  await page.getByRole("tab", { name: "More" }).tap();
  await page.getByText("Bank Accounts", { exact: true }).tap();
  await page.getByText("Operating").waitFor();
  await page.getByLabel("more actions").last().tap();
  await page.getByText("Link Bank").tap();
  await page.getByText("Continue", { exact: true }).tap();

  // The widget is a document of its own, which the page's locators don't reach into.
  const widget = page.frameLocator("iframe");
  await widget.getByText("Tidewell Bank").tap();
  await widget.getByText("Sign in", { exact: true }).tap();
  await widget.getByText("Done").tap();
  await page.getByText("Bank account successfully linked.").waitFor();

  await page.getByText("Checking ••••2218").tap();
  await page.getByText("Authorize account").tap();
  await page.getByText("Agree & finish").tap();
  await page.getByText("Account authorized.").waitFor();
  await page.getByText("Terms and Conditions").waitFor();
  // count() doesn't wait, so the screen has to have settled on the line before, or an old label
  // could still be counted.
  expect(await page.getByText("Needs authorization").filter({ visible: true }).count()).toBe(0);
});
