/*
 * Walks through budgets as an administrator, an owner and an employee: looking into them,
 * selecting members, switching the active one, giving money, retiring and creating. Each test
 * opens the app and signs in for itself, then waits after a step for the text that proves its
 * outcome before it goes on. Pages and sheets lie on top of each other here, so many locators are
 * narrowed to what is visible, or to the last match, which is the one in front.
 */
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn } from "./signIn";

async function openBudgets(page: Page) {
  await page.getByRole("tab", { name: "More" }).tap();
  await page.getByText("Budgets", { exact: true }).filter({ visible: true }).tap();
}

/** Of the page in front: those below may have one, too. */
const openMenu = (page: Page) => page.getByLabel("more actions").filter({ visible: true }).last().tap();

test("an administrator looks into a budget inside a group, at what is over there and at what was bought", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await openBudgets(page);
  await page.getByText("Active budgets").tap();
  await page.getByText("Productions").tap();
  await page.getByText("Lighthouse film").tap();
  await page.getByText("Ingrid Vale").waitFor();

  await page
    .getByText(/^Current period • /)
    .last()
    .waitFor();
  // The wait above makes sure that the periods are drawn before they are scrolled. Going to the
  // start of the list is what brings the period before the current one up for the next wait.
  await page
    .getByTestId("periods")
    .last()
    .evaluate((periods) => periods.scrollTo(0, 0));
  await page.getByText(/^Last period • /).waitFor();
  await page.getByRole("tablist").filter({ hasText: "Vendor cards" }).getByText("Transactions").tap();
  await page.getByText("Denied").waitFor();
  await page.getByText("View all").last().tap();
  await page.getByText("Budget: Lighthouse film").waitFor();

  // Three steps back lead from the transactions to the budget, its group and the list. Waiting for
  // each heading keeps a step from being taken before the one before it has arrived.
  for (const title of ["Lighthouse film", "Productions", "Budgets"]) {
    await page.goBack();
    await page.getByRole("heading", { name: title }).waitFor();
  }
  // isVisible answers at once without waiting, which is enough only because the list's heading has
  // been seen by now.
  expect(await page.getByText("Retired budgets").isVisible()).toBe(true);
});

/** A finger that stays. */
async function hold(page: Page, text: string) {
  // The box is that of the first visible match; the finger goes down 8 pixels right of and below
  // its corner, so that it lands on the text and not on its edge.
  const { x, y } = (await page.getByText(text).filter({ visible: true }).first().boundingBox())!;
  // A tap by Playwright lifts the finger right away, so the touch is sent in two halves through
  // the browser's own tools.
  const devTools = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchEnd", touchPoints: { x: number; y: number }[]) =>
    devTools.send("Input.dispatchTouchEvent", { type, touchPoints });
  await touch("touchStart", [{ x: x + 8, y: y + 8 }]);
  // The finger is lifted only after the count shows, which proves that the hold selects, and not
  // the release.
  await page.getByText("1 Selected").waitFor();
  await touch("touchEnd", []);
}

test("an owner selects whom they hold a finger on, and nobody who moves under it", async () => {
  const page = await openApp();
  await logIn(page, "manager@corvena.test");
  await choosePin(page, "1379");
  await page.getByText("Studio operations", { exact: true }).last().tap();
  await hold(page, "Otis Brandt");
  await page.getByText("Mina Osei").filter({ visible: true }).tap();
  // The count has to go from 1 to 2. Had the release selected Mina Osei as well, this tap would
  // have taken her out again and left 1.
  await page.getByText("2 Selected").waitFor();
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

test("an owner gives money to somebody, adds a colleague, retires the budget and takes it back", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await openBudgets(page);
  await page.getByText("Active budgets").tap();
  await page.getByText("New website").tap();

  await page.getByText("Yuki Arden").tap();
  // The amount is typed as 160 and comes back as $160.00, which shows that it was saved and not
  // just entered.
  await page.getByLabel("Left to spend:").fill("160");
  await page.getByRole("button", { name: "Save", exact: true }).tap();
  await page.getByText("$160.00 available to spend").waitFor();

  await page.getByLabel("add Budget members").tap();
  await page.getByText("Add Member").tap();
  await page.getByRole("checkbox", { name: "Mina Osei" }).tap();
  await page.getByRole("button", { name: "Save", exact: true }).tap();
  await page.getByText("1 person added to budget.").waitFor();
  await page.getByTestId("person").filter({ hasText: "Mina Osei" }).waitFor();

  await openMenu(page);
  // Only a capital tells the menu's "Retire budget" from the "Retire Budget" that confirms it.
  // Without exact, getByText ignores case and could match both.
  await page.getByText("Retire budget", { exact: true }).tap();
  await page.getByText("Members (2)").waitFor();
  await page.getByText("Retire Budget", { exact: true }).tap();
  // A locator is looked up anew at each use: the same one first counts down to 0 among the active
  // budgets and then finds the budget among the retired ones.
  const listed = page.getByText("New website").filter({ visible: true });
  await expect.poll(() => listed.count()).toBe(0);
  await page.getByText("Retired budgets").tap();
  await listed.tap();
  await openMenu(page);
  await page.getByText("Unretire budget", { exact: true }).tap();
  await page.getByLabel("Restore budget member spend ability").tap();
  await page.getByText("Unretire Budget", { exact: true }).last().tap();
  await page.getByText("New website was un-retired.").waitFor();
});

test("an administrator makes a budget, gives from it to a colleague, and finds both in its history", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await openBudgets(page);
  await openMenu(page);
  await page.getByText("Create Budget", { exact: true }).tap();
  await page.getByTestId("budget name").fill("Harbour film");
  await page.getByRole("textbox", { name: "Limit" }).fill("500");
  await page.getByText("Select owners").tap();
  await page.getByRole("checkbox", { name: "Ada Quillen" }).tap();
  const save = page.getByRole("button", { name: "Save", exact: true });
  // While owners are being chosen there may be two Save buttons, and the last belongs to the
  // choice. The later tap without last() needs exactly one, since Playwright throws when several
  // match.
  await save.last().tap();
  await page.getByTestId("owners").getByText("Ada Quillen").waitFor();
  await save.tap();

  await page.getByRole("heading", { name: "Harbour film" }).waitFor();
  await openMenu(page);
  await page.getByText("Send funds", { exact: true }).last().tap();
  await page.getByRole("checkbox", { name: "Mina Osei" }).tap();
  await page.getByText("Continue").tap();
  await page.getByRole("textbox", { name: "Amount" }).fill("120");
  await page.getByTestId("send button").tap();
  await page.getByText("New balance").waitFor();
  // The button repeats the amount, so this tap also checks that the 120 typed before arrived as
  // $120.00.
  await page.getByText("Send $120.00").last().tap();
  await page.getByText("$120.00 available to spend").waitFor();

  await openMenu(page);
  await page.getByText("View budget history").tap();
  // The history has to hold both the gift and the creation, and it is opened from the new budget,
  // so nothing older can satisfy these waits.
  await page.getByText(/^Mina Osei was sent \$120\.00 by Ada Quillen/).waitFor();
  await page.getByText("Harbour film was created by Ada Quillen").waitFor();
});
