/*
 * Drives the member's page in a browser against a sandbox and checks the texts on screen as well
 * as the balance in the store. openMember signs somebody in, finds the member's active allocation
 * and opens the page for it. Amounts are typed in dollars but compared in cents, so 210 in the
 * field is 21_000 in the store.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { activeAllocation } from "~/sandbox/budgets/allocations";
import { balanceOf } from "~/sandbox/budgets/amounts";
import { buy } from "~/sandbox/transactions/buy";
import { button, field, shown } from "~/testing/screen";
import * as routes from "../routes";
import { BudgetMemberDetails } from "./BudgetMemberDetails";

/** Noah, who has $200 of the clients' entertainment, before whoever manages it. */
async function openMember(email = "manager@corvena.test", userNumber = 8) {
  const phone = await openSignedInPhone(email);
  const { store } = phone.sandbox;
  const budget = store.entity("Budget", 4);
  const user = store.entity("User", userNumber);
  const allocation = activeAllocation(store, budget, user)!;
  await openCoreApp(<BudgetMemberDetails allocationId={allocation.id} budgetId={budget.id} userId={user.id} />, routes);
  // left is a function because the balance has to be read from the store anew at each check.
  return { ...phone, allocation, left: () => balanceOf(store, allocation) };
}

test("a save whose answer fails can be sent once more, and gives the amount once", async () => {
  const { meet, left } = await openMember();
  await field("Left to spend this month").fill("210");
  // Measured against the $200 the member has: 200 - 210 is -10. A negative caption alone doesn't
  // block Save, as the buffer covers these $10.
  await expect.element(page.getByTestId("limit caption").first()).toHaveTextContent("-$10.00");
  await shown("Budget goal exceeded by an additional $10.00"); // which takes from the buffer
  // Responds without calling for the real answer, so the store keeps its 20_000.
  meet("UpdateUserAllocationsMutation", async () => Response.json({ errors: [{ message: "Broken" }] }));
  await button("Save").click();
  await shown("There was an error saving your changes. Try again?");
  expect(left()).toBe(20_000);
  meet("", (answer) => answer());
  // Confirming sends the same update again, with nothing typed anew.
  await button("Ok").click();
  await shown("Saved successfully");
  expect(left()).toBe(21_000);
});

test("an amount doesn't take the place of what a colleague has just given, and isn't refused for a purchase", async () => {
  const { sandbox, allocation, left } = await openMember();
  await field("Left to spend this month").fill("210");
  // The colleague gives $50 while 210 is still unsaved in the form, which makes 20_000 + 5_000 =
  // 25_000.
  const theirs = { id: allocation.budget!.id!, users: [allocation.user!.id!], amount: 5_000 };
  await change(sandbox, "admin@corvena.test", "addUsersSendFunds", theirs, "actingOnCompany");
  await button("Save").click();
  await shown("Their funds have changed");
  // The colleague's amount stands, as the save was held back.
  expect(left()).toBe(25_000);
  await button("Ok").click();
  await shown("$250.00 available to spend");
  // A purchase isn't a change of what was given, so it must not bring the question up again. The
  // 210 typed before is still in the form and is now saved over the $250 the user has seen.
  buy(sandbox.store, sandbox.store.entity("Card", 1), { amount: 500, userAllocation: allocation });
  await button("Save").click();
  await shown("Saved successfully");
  expect(left()).toBe(21_000);
});

test("whoever comes back right after a change of their own saves the next one at the first press, too", async () => {
  const { meet, allocation, left } = await openMember();
  const { budget, user } = allocation;
  await field("Left to spend this month").fill("210");
  // Keeps the reopened page waiting for a second, so that the next amount is typed before the
  // current data is there. Save is disabled until then; a press on older data would end in "Their
  // funds have changed".
  meet("BudgetMemberDetailsQuery", async (answer) => {
    await new Promise((resolve) => setTimeout(resolve, 1_000));
    return answer();
  });
  await button("Save").click();
  await shown("Saved successfully");
  openScreen("budgetMemberDetails", { allocationId: allocation.id, budgetId: budget!.id!, userId: user!.id! });
  // Until this page is drawn, the last one is that of the page below, which nobody sees.
  await field("Left to spend this month").nth(1).fill("220");
  await button("Save").last().click();
  // The toast of the first save may still be on screen, so the balance is awaited instead of the
  // text.
  await vi.waitFor(() => expect(left()).toBe(22_000));
});

test("more than the budget has can't be given", async () => {
  await openMember();
  await field("Left to spend this month").fill("300.01");
  // 200 - 300.01 is -100.01, more than the buffer can cover, so Save is disabled here, unlike with
  // the $10 above.
  await expect.element(page.getByTestId("limit caption").first()).toHaveTextContent("-$100.01");
  await expect.element(button("Save")).toBeDisabled();
});

test("a member becomes an owner after a question, but the only owner stays one", async () => {
  const { allocation } = await openMember();
  await button("member settings").click();
  await button("Promote to owner").click();
  await button("Make owner").click();
  await shown("Noah Castellan is now a budget owner");
  expect(allocation.isOwner).toBe(true);
});

test("the only owner of a budget can't be taken out of it", async () => {
  await openMember("admin@corvena.test", 2);
  // Waits for the page's content first; on a page still loading, the missing button would prove
  // nothing.
  await shown("Recent Transactions");
  expect(button("member settings").query()).toBeNull();
});
