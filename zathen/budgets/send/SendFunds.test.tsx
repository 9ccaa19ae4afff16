/*
 * Plays the sending of funds through the app's screens in a browser, against a sandbox that stands
 * in for the backend. A test opens the flow with openSending, picks people with choose, and types
 * and confirms an amount with send; fundsOf then reads the sandbox store, so what counts is the
 * money moved and not what a screen claims. Disturbances come in through meet, which steps in on a
 * named request, and through change, which acts as another user while the confirmation is open.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setFeatureFlagsService, setProductAnalytics } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { activeAllocation } from "~/sandbox/budgets/allocations";
import { amountsOf, balanceOf } from "~/sandbox/budgets/amounts";
import { setFunds } from "~/sandbox/budgets/money";
import type { Sandbox } from "~/sandbox/sandbox";
import { buy } from "~/sandbox/transactions/buy";
import { button, field, shown } from "~/testing/screen";
import { FundsButton } from "../periods/fundsButtons";
import * as routes from "../routes";

/**
 * The opening route is "screen", so being there again means that the whole flow has closed. The
 * check is repeated for up to ten seconds.
 */
const back = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"), 10_000);

async function openSending(budgetNumber: number) {
  setProductAnalytics({ track() {} });
  const phone = await openSignedInPhone("admin@corvena.test");
  const { store } = phone.sandbox;
  const budget = store.entity("Budget", budgetNumber);
  await openCoreApp(<FundsButton.Send budgetId={budget.id} />, routes);
  await button("Send funds").click();
  /** What somebody has of it, if they are in it. */
  const fundsOf = (user: number) => {
    // Undefined means that the user has no active part in the budget, which the tests tell apart
    // from a part with a balance of 0.
    const part = activeAllocation(store, budget, store.entity("User", user));
    return part && balanceOf(store, part);
  };
  return { ...phone, budget, fundsOf };
}

const choose = async (...names: string[]) => {
  for (const name of names) {
    // fill replaces the previous search, so somebody picked earlier may no longer be listed and
    // has to stay selected all the same.
    await page.getByPlaceholder("Search").fill(name);
    await page.getByText(name).last().click();
  }
  await button("Continue").click();
};

/** Answers the question twice, as an impatient finger does. Meanwhile a colleague may do something. */
async function send(dollars: string, meanwhile?: () => Promise<unknown>) {
  await field("Amount").fill(dollars);
  await button("Send").click();
  await shown("Confirm send");
  // Runs with the confirmation already open, so the form was filled in against the budget as it
  // was before the colleague acted.
  await meanwhile?.();
  // The pattern needs an amount after "Send", which the sheet's answer has and the form's button,
  // labelled plain "Send", hasn't.
  await page
    .getByRole("button", { name: /^Send \$/ })
    .last()
    .dblClick();
}

test("people get the amount once each, a new member too, and the whole flow closes", async () => {
  const { fundsOf } = await openSending(1);
  const before = fundsOf(14)!;
  await choose("Otis Brandt", "Yuki Arden");
  await send("10");
  await back();
  // Balances are in cents: $10 is 1_000. User 6 had no part before, so the whole balance is
  // compared; a send counted twice would show 2_000.
  expect([fundsOf(14)! - before, fundsOf(6)]).toEqual([1_000, 1_000]);
});

test("without a connection there is another try to find somebody", async () => {
  const { meet } = await openSending(1);
  await shown("Otis Brandt");
  // Set after the first list has loaded, so that it is the search for Mina that fails.
  meet("SelectAllPeopleQuery", async () => Response.error());
  await page.getByPlaceholder("Search").fill("Mina");
  await shown("We can't reach our servers");
  meet("", (answer) => answer());
  await button("Try again").click();
  await shown("Mina Osei");
});

test("no more is sent than the budget has", async () => {
  await openSending(1);
  await choose("Otis Brandt", "Mina Osei");
  // The total counts: twice $100.01 is $200.02 and refused, while twice $100 is $200 and allowed.
  await field("Amount").fill("100.01");
  await shown("Total send amount cannot exceed available amount in budget");
  await expect.element(button("Send")).toBeDisabled();
  await field("Amount").fill("100");
  await expect.element(button("Send")).toBeEnabled();
});

test("somebody sends what they have themselves, also more than the budget has left", async () => {
  setFeatureFlagsService({ fetchFlags: async (defaults) => ({ ...defaults, transferFundsInBudget: true }) });
  // Takes the flag away again, since the service would otherwise stay set for the tests that
  // follow.
  onTestFinished(() => setFeatureFlagsService({}));
  const { fundsOf } = await openSending(1);
  const [ada, otis] = [fundsOf(1)!, fundsOf(14)!];
  await choose("Otis Brandt");
  await page.getByTestId("funds source").click();
  await button("Your Funds").click();
  await send("300");
  await back();
  expect([fundsOf(1)! - ada, fundsOf(14)! - otis]).toEqual([-30_000, 30_000]);
});

test("who joins a budget that all its members share is sent nothing, and nobody in it changes", async () => {
  const { sandbox, budget } = await openSending(2);
  await choose("Otis Brandt");
  await shown("Selected members are now budget members with shared funds.");
  const { store } = sandbox;
  expect(activeAllocation(store, budget, store.entity("User", 14))).toMatchObject({ shareBudgetFunds: true });
  // This user isn't among the ids sent, so a join that replaced the member list would lose the
  // role.
  expect(activeAllocation(store, budget, store.entity("User", 1))).toMatchObject({ budgetRole: "MANAGER" });
});

test("a lost answer leads out of the form, and nothing is sent twice", async () => {
  const { fundsOf, meet } = await openSending(1);
  const before = fundsOf(14)!;
  // The backend carries out the send before the error is thrown, so the app can't know that it
  // worked.
  meet("AddUsersSendFundsMutation", async (answer) => {
    await answer();
    throw new TypeError("Failed to fetch");
  });
  await choose("Otis Brandt");
  await send("10");
  await shown("Did that work?");
  await button("Ok").click();
  await back();
  expect(fundsOf(14)! - before).toBe(1_000);
});

test("what another owner has sent meanwhile is seen before any more is sent", async () => {
  const { sandbox, budget, fundsOf } = await openSending(1);
  const before = fundsOf(14)!;
  const theirs = { id: budget.id, users: [sandbox.store.entity("User", 14).id], amount: 1_000, note: "" };
  await choose("Otis Brandt");
  await send("10", () => change(sandbox, "manager@corvena.test", "addUsersSendFunds", theirs, "actingOnCompany"));
  await shown("This budget has changed");
  // Just the colleague's 1_000 arrived. Had the stopped send gone out as well, it would be 2_000.
  expect(fundsOf(14)! - before).toBe(theirs.amount);
});

test("whoever pays out of the shared funds meanwhile stops no send, as long as there is enough", async () => {
  const { sandbox, budget, fundsOf } = await openSending(4);
  const { store } = sandbox;
  const pay = async (amount: number) => buy(store, store.entity("Card", 26), { amount });
  setFunds(store, activeAllocation(store, budget, store.entity("User", 2))!, { shareBudgetFunds: true });
  const before = fundsOf(8)!;
  await choose("Noah Castellan");
  await send("10", () => pay(500));
  await back();
  expect(fundsOf(8)! - before).toBe(1_000);

  await button("Send funds").click();
  await choose("Noah Castellan");
  // The amount is read when the callback runs, after the first send, so this purchase uses up what
  // is left by then and the second $10 has no cover.
  await send("10", () => pay(amountsOf(store, budget.activeBudgetPeriod).availableLimitAmount));
  await shown("This budget has changed");
  expect(fundsOf(8)! - before).toBe(1_000);
});

/**
 * NONE has somebody in the budget as a plain member; DELETE takes them out.
 */
const giveRole = (sandbox: Sandbox, id: string, userId: string, role: "NONE" | "DELETE") =>
  change(sandbox, "admin@corvena.test", "detailedUpdateUsers", { id, users: [{ userId, role }] }, "budget { id }");

test.each([
  {
    who: "the company",
    letGo: (sandbox: Sandbox, userId: string) => change(sandbox, "admin@corvena.test", "deleteUser", { userId }, "id"),
    says: "No longer in your company: Yuki Arden",
  },
  {
    who: "the budget",
    letGo: (sandbox: Sandbox, userId: string, budgetId: string) => giveRole(sandbox, budgetId, userId, "DELETE"),
    says: "No longer in this budget, and added again when funds are sent: Yuki Arden",
  },
])("nothing is sent unseen to somebody whom $who has let go meanwhile", async ({ letGo, says }) => {
  const { sandbox, budget, fundsOf } = await openSending(1);
  const { id } = sandbox.store.entity("User", 6);
  // Without funds of hers nothing else in the budget tells that she has left.
  await giveRole(sandbox, budget.id, id, "NONE");
  const before = fundsOf(14);
  await choose("Otis Brandt", "Yuki Arden");
  await send("10", () => letGo(sandbox, id, budget.id));
  await shown("This budget has changed");
  await button("Ok").click();
  await shown(says);
  // One departure stops the send for everybody: Otis gets nothing either, until the sender has
  // seen the message.
  expect([fundsOf(14), fundsOf(6)]).toEqual([before, undefined]);
});

test("somebody who shares a budget's funds is told so before an amount is typed", async () => {
  const phone = await openSignedInPhone("admin@corvena.test");
  await openCoreApp(null, routes);
  const { id: budgetId } = phone.sandbox.store.entity("Budget", 2);
  // No inBudget is given, as from a card's menu, so the form has to look up Mina's part of the
  // budget itself.
  const mina = { id: phone.sandbox.store.entity("User", 3).id, displayName: "Mina Osei" };
  openScreen("sendFundsFlow", { screen: "sendFunds", params: { budgetId, selectedPeople: [mina], onComplete() {} } });
  await shown("Mina Osei shares this budget's funds");
});
