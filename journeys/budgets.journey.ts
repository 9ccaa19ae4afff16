import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn } from "./signIn";

test("an administrator looks into a budget inside a group, at what is over there and at what was bought", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await page.getByLabel("navigation settings").tap();
  await page.getByText("Budgets", { exact: true }).filter({ visible: true }).tap();
  await page.getByText("Active budgets").tap();
  await page.getByText("Productions").tap();
  await page.getByText("Lighthouse film").tap();
  await page.getByText("Ingrid Vale").waitFor();

  await page
    .getByText(/^Current period • /)
    .last()
    .waitFor();
  await page
    .getByTestId("periods")
    .last()
    .evaluate((periods) => periods.scrollTo(0, 0));
  await page.getByText(/^Last period • /).waitFor();
  await page.getByRole("tablist").filter({ hasText: "Vendor cards" }).getByText("Transactions").tap();
  await page.getByText("View all").filter({ visible: true }).tap();
  await page.getByText("Budget: Lighthouse film").waitFor();

  for (const title of ["Lighthouse film", "Productions", "Budgets"]) {
    await page.goBack();
    await page.getByRole("heading", { name: title }).waitFor();
  }
  expect(await page.getByText("Retired budgets").isVisible()).toBe(true);
});

test("an employee changes the budget that their card spends from", async () => {
  const page = await openApp();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await page.getByText("Budget: Studio operations").waitFor();
  await page.getByText("Switch active").tap();
  await page.getByTestId("budget").filter({ hasText: "Travel" }).tap();
  await page.getByText("Budget: Travel").waitFor();
});
