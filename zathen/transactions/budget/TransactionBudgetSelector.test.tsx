/*
 * Drives the budget selector in a browser against a sandbox whose store the tests read and change
 * directly. A test signs somebody in, picks a purchase from the store, opens the screen through
 * the routes and then presses rows as a person would. What the screen says and what the store
 * holds are checked separately, since a refused or withheld move must leave the store alone.
 */
import { beforeAll, expect, test } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";

// Events go to a tracker that does nothing, so that a successful move needs no real one.
beforeAll(() => setProductAnalytics({ track() {} }));

/** The list of budgets for the newest purchase of this person that isn't decided on yet. */
async function openSelector(email: string, amount: number) {
  // Signing in comes first because it creates the sandbox that the purchase is taken from.
  const { sandbox, meet } = await openSignedInPhone(email);
  const purchase = sandbox.store
    .all("Transaction")
    .find(({ user, type, isLocked, budget }) => user?.email === email && type === "CLEAR" && !isLocked && budget)!;
  // Set before the screen opens, so that its first answer already carries this amount.
  purchase.amount = amount;
  await openCoreApp(null, routes);
  openScreen("transactionBudgetSelector", { transactionId: purchase.id });
  await shown("Select budget");
  return { purchase, meet, store: sandbox.store };
}

/**
 * Budgets are found by their accessible role and name, which also lets a test ask whether one is
 * enabled.
 */
const row = (name: string) => page.getByRole("button", { name });

test("a refused move leaves the list open, and a successful one closes it", async () => {
  const { purchase, meet } = await openSelector("member@corvena.test", 500);
  // A member may not disregard funds, so there is one list and no tabs around it.
  expect(page.getByRole("tab").elements()).toEqual([]);
  await expect.element(row("Software")).toBeVisible();
  const move = "AssignUserAllocationToTransactionMutation";
  // The response itself succeeds and carries a GraphQL error, so the failure has to be read from
  // its body.
  meet(move, async () => Response.json({ data: null, errors: [{ message: "Insufficient funds" }] }));
  await row("Software").click();
  await shown("Could not update budget. Please try again.");
  await button("Ok").click();
  // From here the sandbox answers for itself again, and the same press goes through.
  meet(move, (answer) => answer());
  await row("Software").click();
  await expect.element(page.getByText("Select budget")).not.toBeInTheDocument();
  expect(purchase.budget?.name).toBe("Software");
});

test("a purchase that a colleague has just moved stays there, until somebody has seen it", async () => {
  const { purchase, store } = await openSelector("member@corvena.test", 500);
  await expect.element(row("Software")).toBeVisible();
  // Changed behind the screen's back: the list still believes in the budget it loaded.
  purchase.budget = store.entity("Budget", 3);
  await row("Software").click();
  await shown("This transaction has changed");
  // The press has sent nothing, or this would be "Software" by now.
  expect(purchase.budget.name).toBe("Travel");
  await button("Ok").click();
  // The second press is compared with the budget that has been seen since, and so it moves the
  // purchase.
  await row("Software").click();
  await expect.element(page.getByText("Select budget")).not.toBeInTheDocument();
  expect(purchase.budget.name).toBe("Software");
});

test("who moves somebody else's purchase is told of the spender's money, not of their own", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const purchase = sandbox.store
    .all("Transaction")
    .find(
      ({ user, type, budget }) =>
        user?.email === "member@corvena.test" && type === "CLEAR" && budget?.name === "Travel",
    )!;
  await openCoreApp(null, routes);
  openScreen("transactionBudgetSelector", { transactionId: purchase.id });
  // Waits for the row first. The next line looks only once, and would pass on an empty screen.
  await expect.element(row("Studio operations")).toHaveTextContent("available to spend");
  expect(page.getByText("available to you").elements()).toEqual([]);
});

test("an assistant finds the budgets that can pay, and nothing of what is left in them", async () => {
  const { sandbox } = await openSignedInPhone("assistant@corvena.test");
  const purchase = sandbox.store
    .all("Transaction")
    .find(({ user, budget }) => user?.email === "admin@corvena.test" && budget?.name === "Studio operations")!;
  await openCoreApp(null, routes);
  openScreen("transactionBudgetSelector", { transactionId: purchase.id });
  await expect.element(row("Studio operations")).toBeVisible();
  // Funds that aren't told count as enough, so a row can be enabled without naming a sum.
  await expect.element(row("Emergencies")).toBeEnabled();
  await expect.element(row("Software")).toBeEnabled();
  expect(page.getByText(/available/).elements()).toEqual([]);
});

test("a member can't take a budget that lacks the funds", async () => {
  // The amount is 9,000,000, far above the 500 of the other member tests, to exceed what
  // "Software" has.
  await openSelector("member@corvena.test", 90_000_00);
  await expect.element(row("Software")).toBeDisabled();
});

test("an administrator finds the budgets outside the spender's own on a tab, and any will do", async () => {
  // The same amount that stops a member. Here the permission to disregard funds outweighs it.
  await openSelector("admin@corvena.test", 90_000_00);
  await page.getByRole("tab", { name: "Out of Budget" }).click();
  await expect.element(row("Team lunches")).toBeEnabled();
});
