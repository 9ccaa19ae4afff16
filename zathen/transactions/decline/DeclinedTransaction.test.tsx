/*
 * Tests the screen of a declined purchase against the sandbox: first the raising and restoring of
 * a card limit while others use the card, then what a member without such a remedy sees. The first
 * test opens DeclinedTransaction directly, the second goes through TransactionDetailsScreen.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { featureScreens } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { formatUsCurrency } from "~/lumbrel/src";
import { change } from "~/sandbox/ask";
import { amountsOf, balanceOf } from "~/sandbox/budgets/amounts";
import { allocationOf } from "~/sandbox/cards/cards";
import { buy } from "~/sandbox/transactions/buy";
import { button, field, shown } from "~/testing/screen";
import { TransactionDetailsScreen } from "../details/TransactionDetailsScreen";
import * as routes from "../routes";
import { DeclinedTransaction } from "./DeclinedTransaction";

/**
 * Raising the limit also opens the budget, so that screen must exist here. It draws nothing, as
 * only the call matters.
 */
const modals = featureScreens("transactions", { budgetManager: { Component: () => null } });

test("a limit that was raised for a declined purchase can be put back, and one that a colleague has just set stays", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const { store } = sandbox;
  const card = store.all("Card").find(({ name }) => name === "Cloud hosting")!;
  const left = () => balanceOf(store, allocationOf(store, card)!);
  // The card lacks 100 less than the budget period has available. With 500 on the card and 10,000
  // available, the amount is 10,400 and the card lacks 9,900: the budget can give that, but could
  // not pay the whole purchase, which calls for the remedy with both steps.
  const amount = left() + amountsOf(store, card.budget!.activeBudgetPeriod).availableLimitAmount - 100;
  const declined = store.all("Transaction").find(({ type }) => type === "DECLINE")!;
  Object.assign(declined, { card, budget: card.budget, user: card.user, amount });
  await openCoreApp(<DeclinedTransaction transactionId={declined.id} />, { modals });
  const raise = button("Update Card Limit & View Budget");
  await expect.element(raise).toBeVisible();
  // Happens after the screen has loaded, so it still shows the old limit. The first tap must
  // notice this and leave the 1,000 alone.
  await change(sandbox, "admin@corvena.test", "updateCard", { cardId: card.id, amount: 1_000 }, "card { id }");
  await raise.click();
  await shown("This card has changed");
  expect(left()).toBe(1_000);
  await button("Ok").click();
  // Paying lowers what is available to 900 but is no change of the limit, so the second tap goes
  // through, and UNDO returns to 900, not 1,000.
  buy(store, card, { amount: 100 }); // it pays on
  await raise.click();
  await shown(`Card limit updated to ${formatUsCurrency(amount)}.`);
  expect(left()).toBe(amount);
  await button("UNDO").click();
  await shown(`Card limit changed back to ${formatUsCurrency(900)}.`);
  expect(left()).toBe(900);
});

test("whoever looks at a declined purchase learns why, is back at it afterwards, and has nothing to fill in", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  const declined = sandbox.store
    .all("Transaction")
    .find(({ type, user }) => type === "DECLINE" && user?.email === "member@corvena.test")!;
  // With no reason from the backend, the sentence expected below can only come from the code.
  declined.declineDetails = { code: "card_expired", reason: null };
  await openCoreApp(<TransactionDetailsScreen transactionId={declined.id} />, routes);
  await button("Why was it declined?").click();
  await expect.element(field("Decline reason")).toHaveValue("Card has expired. Please order a new card.");
  await button("back button").click();
  await expect.element(button("Why was it declined?")).toBeVisible();
  // Seeing the section first makes sure that the details are drawn before a field is said to be
  // absent.
  await expect.element(page.getByText("Purchase info")).toBeVisible();
  await expect.element(page.getByText("Business purpose")).not.toBeInTheDocument();
});
