/*
 * Makes a budget rule through the app's own screens, then buys something with a card from outside
 * the app and looks at the purchase. The category set in the rule has to turn up on that
 * transaction, so the rule must be saved before the payment is sent.
 */
import { expect, test } from "vitest";
import { appAddress, openApp } from "./phone";
import { choosePin, logIn, seeHome } from "./signIn";

test("an administrator's rule fills in what is bought next", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await seeHome(page, "Ada");
  await page.getByRole("tab", { name: "More" }).tap();
  await page.getByText("Automation Rules").tap();
  await page.getByText("+ New").tap();
  await page.getByText("Budget rule", { exact: true }).tap();
  await page.getByText("(Make a selection)").tap();
  await page.getByText("Studio operations", { exact: true }).filter({ visible: true }).tap();
  await page.getByRole("button", { name: /^Category/ }).tap();
  await page.getByText("Meals", { exact: true }).tap();
  await page.getByText("Save", { exact: true }).tap();
  await page.getByText("Budget rule created.").waitFor();

  // The sandbox takes a form post from the test itself, not from the page; the card goes in as the
  // base64 of "Card:1".
  const body = new URLSearchParams({ card: btoa("Card:1"), merchant: "lunch", dollars: "12", way: "plain" });
  await fetch(new URL("/sandbox/shop", appAddress()), { method: "POST", body });
  await page.getByRole("tab", { name: "Transactions" }).tap();
  await page.getByText("Saltbox Kitchen").filter({ visible: true }).first().tap();
  await page
    .getByRole("button", { name: /^Category/ })
    .last()
    .waitFor();
  // This reads the text once and doesn't retry, hence the wait for the button just before it.
  expect(
    await page
      .getByRole("button", { name: /^Category/ })
      .last()
      .textContent(),
  ).toContain("Meals");
});
