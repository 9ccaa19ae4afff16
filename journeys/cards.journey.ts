/*
 * Copies the number of one virtual card, moves on to the next and freezes and unfreezes that one.
 * Cards are told apart by the last four digits of their number.
 */
import { test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn } from "./signIn";

test("an employee copies a card's number, swipes to the next card, freezes it and lets it pay again", async () => {
  const page = await openApp();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await page.getByRole("tab").filter({ hasText: "Virtual cards" }).tap();
  await page.getByText("Prop auction").tap();
  await page.getByText(/^\d{4} \d{4} \d{4} 9688$/).tap();
  await page.getByText("Card number copied to clipboard.").waitFor();

  // A smooth scroll stands in for the swipe; the wait for 7214 makes sure that the menu opened
  // below belongs to the second card.
  await page.getByTestId("cards").evaluate((cards) => cards.scrollBy({ left: 300, behavior: "smooth" }));
  await page.getByText(/^\d{4} \d{4} \d{4} 7214$/).waitFor();
  for (const [action, outcome] of [
    ["Freeze card", "Card frozen."],
    ["Unfreeze card", "Card unfrozen. You can begin spending!"],
  ] as const) {
    // The menu is opened anew in each round, as its entry changes with the card's state.
    await page.getByRole("button", { name: "more actions" }).filter({ visible: true }).tap();
    await page.getByRole("button", { name: action, exact: true }).tap();
    await page.getByText(outcome).waitFor();
  }
});
