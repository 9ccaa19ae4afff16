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
  expect(await tabs.allTextContents()).toEqual(own);
});
