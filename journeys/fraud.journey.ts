/*
 * Pays from outside the app, as a shop would, and then signs in as the card's holder to confirm
 * one payment and dispute another. Both payments are made before the sign-in, so the question is
 * already waiting when the app opens.
 */
import { expect, test } from "vitest";
import { appAddress, openApp } from "./phone";
import { choosePin, logIn, seeHome } from "./signIn";

/** Pays with one of the demo company's cards, as a shop would. */
async function pay(merchant: string, way: "plain" | "question") {
  const body = new URLSearchParams({ card: btoa("Card:23"), merchant, dollars: "4.20", way });
  const answer = await fetch(new URL("/sandbox/shop", appAddress()), { method: "POST", body });
  // The answer is checked while nobody has signed in yet, so it can't depend on what the holder
  // says later.
  expect(answer.status).toBe(200);
}

test("a shop hears at once that it is the card's holder who pays, who then disputes the amount", async () => {
  const page = await openApp();
  await pay("fonts", "question");
  await pay("lights", "plain");
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await page.getByText("Yes, It's Me").tap();
  await page.getByText("Payment Recognized").waitFor();
  await page.getByText("Dismiss").tap();
  await seeHome(page, "Mina");

  await page.getByRole("tab", { name: "Transactions" }).tap();
  // The dispute is about the payment sent as "lights", which shows under the shop's full name; the
  // first match is taken, as there may be others.
  await page.getByText("Northbeam Rentals").filter({ visible: true }).first().tap();
  await page.getByLabel("more actions").filter({ visible: true }).tap();
  await page.getByText("Dispute Transaction").tap();
  await page.getByText("Discrepancy", { exact: true }).tap();
  await page.getByText("Overcharged / Partial dispute").tap();
  await page.getByText("Start", { exact: true }).tap();
  await page.getByRole("button", { name: "Yes", exact: true }).tap();
  await page.getByText("Next", { exact: true }).tap();
  await page.getByText("How much should it have been?").waitFor();
});
