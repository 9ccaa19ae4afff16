/*
 * Pays the whole amount due on one credit line and follows it to the line's balance and its list
 * of payments. The $285.00 runs through each step, from the button that offers it to the payment's
 * details, while the balance falls to $0.00.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn, seeHome } from "./signIn";

test("an administrator pays what is due for one line, and sees it gone on the home page too", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1357");
  await seeHome(page, "Ada");
  await page.getByRole("button", { name: "Make a payment" }).tap();
  await page.getByRole("button", { name: "Mastercard" }).tap();
  await page.getByRole("button", { name: "Pay $285.00" }).tap();
  await page.getByRole("button", { name: "Submit payment of $285.00" }).tap();
  await page.getByText("Payment submitted!").waitFor();
  await page.getByText("Mastercard", { exact: true }).tap();
  await page.getByText("$0.00", { exact: true }).waitFor();

  await page.getByRole("button", { name: "Credit line options" }).tap();
  await page.getByRole("button", { name: "Payments", exact: true }).tap();
  // The tap needs a single pending payment: with two, Playwright would throw instead of choosing
  // one.
  const newest = page.getByRole("button", { name: /Pending/ });
  await newest.tap();
  await page.getByText("Payment details").waitFor();
  expect(await page.getByText("$285.00").count()).toBeGreaterThan(0);
});
