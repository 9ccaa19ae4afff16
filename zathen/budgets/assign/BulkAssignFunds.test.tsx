/*
 * Runs the bulk assignment of funds in a browser against a sandbox backend, and compares the
 * stored balances with what the screen says. The shared helpers select two members and fill in the
 * form, while the tests add what can go wrong around saving: a double click, a lost answer, or a
 * colleague's change in between. Balances are in cents, whereas the form takes dollars.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { activeAllocation } from "~/sandbox/budgets/allocations";
import { allocationsIn, balanceOf } from "~/sandbox/budgets/amounts";
import { buy } from "~/sandbox/transactions/buy";
import { button, field, shown } from "~/testing/screen";
import { BudgetManager } from "../manager/BudgetManager";
import * as routes from "../routes";
import { BulkAssignFunds } from "./BulkAssignFunds";

beforeEach(() => setProductAnalytics({ track() {} }));

/** An administrator at the form that gives money to Mina and Otis out of the studio's budget. */
async function openForTwo() {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const { store } = sandbox;
  const budget = store.entity("Budget", 1);
  // Reads the store again at every call, so a test can compare the balances before and after. Mina
  // is user 3 and Otis user 14, and the results keep that order.
  const amounts = () =>
    [3, 14].map((user) => balanceOf(store, activeAllocation(store, budget, store.entity("User", user))!));
  await openCoreApp(<BudgetManager budgetId={budget.id} />, routes);
  const person = (name: string) => page.getByTestId("person").filter({ hasText: name });
  // The first press is held for 700 ms to begin selecting; after that a plain click adds the next
  // person. The count of 2 on the button confirms both.
  await person("Mina Osei").click({ delay: 700 });
  await person("Otis Brandt").click();
  await button("Assign funds (2)").click();
  return { sandbox, budget, amounts };
}

/** Adds $10 to what each has, with an impatient finger. */
async function addToTwo(prepare = (_: (request: Request) => Promise<Response>) => {}) {
  // The balances are noted before anything is typed, and prepare runs just before saving, so a
  // replaced fetch doesn't disturb the loading of the form. The returned function works out the
  // difference when it is called, so call it once the screen has shown the outcome.
  const { sandbox, amounts } = await openForTwo();
  const before = amounts();
  await page.getByText("Add to this month's available amount").click();
  await field("Amount for each").fill("10");
  prepare(sandbox.fetch);
  await button("Save").dblClick();
  return { more: () => amounts().map((amount, index) => amount - before[index]!) };
}

test("an impatient finger adds money once", async () => {
  const { more } = await addToTwo();
  await shown("Funds have been updated.");
  // $10 is 1,000 cents; had both clicks gone through, each would have 2,000 more.
  expect(more()).toEqual([1_000, 1_000]);
});

test("without an answer one is led to where it can be seen whether money was added", async () => {
  const { more } = await addToTwo((answer) =>
    vi.mocked(fetch).mockImplementation(async (input, init) => {
      const request = new Request(input, init);
      // Reads a clone, because a body can be read once and the sandbox still needs the request's
      // own.
      const isLost = (await request.clone().text()).includes("AddUsersSendFunds");
      const response = await answer(request);
      // Thrown after the sandbox has answered, so the money has been added and just the answer is
      // lost. A TypeError is what fetch itself rejects with when the network fails.
      if (isLost) throw new TypeError("Failed to fetch");
      return response;
    }),
  );
  await shown("Did that work?");
  await button("Ok").click();
  await expect.element(button("Save")).not.toBeInTheDocument();
  await expect.element(page.getByTestId("person").filter({ hasText: "Otis Brandt" })).toHaveTextContent("$178.42");
  // Still one addition each: the lost answer has not led to a second request that adds money
  // again.
  expect(more()).toEqual([1_000, 1_000]);
});

test("nobody gets into a budget again by getting funds, whom a colleague has just taken out", async () => {
  const { sandbox, budget, amounts } = await openForTwo();
  const [ofMina] = amounts();
  await page.getByText("Add to this month's available amount").click();
  await field("Amount for each").fill("10");
  const theirs = { id: budget.id, users: [{ userId: btoa("User:14"), role: "DELETE" }] };
  // Happens while the form is already open with both people, so the first Save is based on a
  // selection that is out of date. It has to end in the notice, and the form then goes on with one
  // person.
  await change(sandbox, "manager@corvena.test", "detailedUpdateUsers", theirs, "budget { id }");
  await button("Save").click();
  await shown("Their funds have changed");
  await button("Ok").click();
  await shown("1 person");
  await button("Save").click();
  await shown("Funds have been updated.");
  const partOf = (user: number) => activeAllocation(sandbox.store, budget, sandbox.store.entity("User", user));
  expect(partOf(14)).toBeUndefined();
  // Exactly one addition, though Save was pressed twice: the first press must not have paid Mina
  // while it stopped for Otis.
  expect(balanceOf(sandbox.store, partOf(3)!)).toBe(ofMina! + 1_000);
});

test("a member and a vendor card get next month's amounts, also by rows that don't know yet of the last change", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const { store } = sandbox;
  const { nextPeriod } = store.entity("Budget", 1).activeBudgetPeriod!;
  const [mina, chairs] = [store.entity("User", 3), store.entity("Card", 32)];
  const parts = allocationsIn(store, nextPeriod).filter(({ user, card }) => user === mina || card === chairs);
  // Rows made by hand, with amounts of 1 cent that are deliberately out of date. The $600.00
  // expected below can't come from them, so the form must have loaded the current amounts. A
  // card's row carries the allocation's id as its userId, and the person behind it is in ownerId.
  const selected = parts.map(({ id, user, card }) => ({
    allocationId: id,
    userId: card ? id : user!.id!,
    ownerId: user!.id!,
    displayName: (card?.name ?? user!.displayName)!,
    avatarUrl: null,
    isCard: !!card,
    role: "NONE" as const,
    isSharingFunds: false,
    isFrozen: false,
    available: 1,
    given: 1,
    repeated: 1,
  }));
  await openCoreApp(<BulkAssignFunds periodId={nextPeriod!.id!} selected={selected} />, routes);
  await shown("Current funds: $600.00");
  await page.getByText("Set new assigned amount").click();
  await field("Available funds for next month").fill("100");
  await button("Save").click();
  await shown("Funds have been updated.");
  expect(parts.map((part) => balanceOf(store, part))).toEqual(parts.map(() => 10_000));
  // Guards the test itself: without a vendor card among the parts, the check above would pass
  // while covering members alone.
  expect(parts.map(({ isVendorCard }) => !!isVendorCard)).toContain(true);
});

test("new amounts don't take the place of what a colleague has just given, and who pays meanwhile gets theirs", async () => {
  const { sandbox, budget, amounts } = await openForTwo();
  await page.getByText("Set new assigned amount").click();
  await field("Available funds for this month").fill("200");
  const theirs = { id: budget.id, users: [sandbox.store.entity("User", 3).id], amount: 5_000 };
  // Gives Mina $50 after $200 was typed but before Save, so the amount on the form was chosen
  // against an older balance.
  await change(sandbox, "manager@corvena.test", "addUsersSendFunds", theirs, "actingOnCompany");
  const now = amounts();
  await button("Save").click();
  await shown("Their funds have changed");
  // The first Save must leave the balances as the colleague made them, and the form then shows the
  // new total before asking again.
  expect(amounts()).toEqual(now);
  await button("Ok").click();
  await shown("Current funds: $372.01");
  // A purchase between the notice and the second Save doesn't bring the notice back. Both still
  // end at exactly 20,000, as the typed amount is what they have left from then on, not something
  // added to or reduced by what was spent.
  buy(sandbox.store, sandbox.store.entity("Card", 3), { amount: 500 });
  await button("Save").click();
  await shown("Funds have been updated.");
  expect(amounts()).toEqual([20_000, 20_000]);
});
