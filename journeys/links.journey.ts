/*
 * Opens a link before the sign-in and checks that its screen and company come up afterwards, with
 * the address back at the root.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn } from "./signIn";

/**
 * Nine bytes make base64 without padding, so the id fits into the query unescaped.
 */
const fernhill = Buffer.from("Company:2").toString("base64");

test("a link opens its screen after the sign-in, in its company, and once", async () => {
  const page = await openApp(`/Transactions?companyId=${fernhill}&filterChips=none`);
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await page.getByRole("heading", { name: "Transactions" }).waitFor();
  await page.getByRole("tab", { name: "Transactions", selected: true }).waitFor();
  expect(new URL(page.url()).pathname).toBe("/");
  await page.getByRole("tab", { name: "More" }).tap();
  await page.getByTestId("profile").getByText("Fernhill Coffee").waitFor();
});
