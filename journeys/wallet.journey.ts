/*
 * Creates a virtual card with a monthly limit of $120.00 and then edits it to have $150.50 left to
 * spend. The small helpers at the top of the test pick out visible elements, so that a hidden one
 * of the same name is passed over.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn } from "./signIn";

test("a manager makes a virtual card for a colleague, and gives it more money", async () => {
  const page = await openApp();
  await logIn(page, "manager@corvena.test");
  await choosePin(page, "1379");
  await page.getByRole("tab", { name: "Virtual cards" }).tap();
  await page.getByRole("button", { name: "+ Virtual card" }).tap();

  const row = (name: string) => page.getByRole("button", { name }).filter({ visible: true });
  const save = () => page.getByRole("button", { name: "Save" }).filter({ visible: true }).tap();
  // The explanation is awaited so that the amount isn't typed before the limit's own screen is
  // there. Exactly one text box may be visible by then, as `fill` refuses to choose among several.
  const enterLimit = async (dollars: string, name: string, explanation: string) => {
    await row(name).tap();
    await page.getByText(explanation).waitFor();
    await page.getByRole("textbox").filter({ visible: true }).fill(dollars);
    await save();
  };
  await page.getByLabel("Card name").fill("Printing");
  await row("Budget").tap();
  await page.getByTestId("budget").filter({ hasText: "Studio operations" }).tap();
  await row("What type of card").tap();
  await row("Vendor card -").tap();
  await enterLimit("120", "Limit this month", "- current limit");
  await row("Card owner").tap();
  await page.getByText("Mina Osei").tap();
  await save();
  await page.getByText("$120.00").first().waitFor();

  await page.getByLabel("more actions").filter({ visible: true }).tap();
  await page.getByText("Edit card").tap();
  await enterLimit("150.50", "Left to spend", "- left to spend");
  // `enterLimit` has already saved the amount by itself; this second save is the one for the
  // edited card.
  await save();
  await page.getByText("Card edited successfully.").waitFor();
  await page.getByText("$150.50").first().waitFor();
  expect(await page.getByText("Printing").filter({ visible: true }).count()).toBeGreaterThan(0);
});
