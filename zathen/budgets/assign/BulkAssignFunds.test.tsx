import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { activeAllocation } from "~/sandbox/budgets/allocations";
import { balanceOf } from "~/sandbox/budgets/amounts";
import { buy } from "~/sandbox/transactions/buy";
import { button, field, shown } from "~/testing/screen";
import { BudgetManager } from "../manager/BudgetManager";
import * as routes from "../routes";

beforeEach(() => setProductAnalytics({ track() {} }));

/** An administrator at the form that gives money to Mina and Otis out of the studio's budget. */
async function openForTwo() {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const { store } = sandbox;
  const budget = store.entity("Budget", 1);
  const amounts = () =>
    [3, 14].map((user) => balanceOf(store, activeAllocation(store, budget, store.entity("User", user))!));
  await openCoreApp(<BudgetManager budgetId={budget.id} />, routes);
  const person = (name: string) => page.getByTestId("person").filter({ hasText: name });
  await person("Mina Osei").click({ delay: 700 });
  await person("Otis Brandt").click();
  await button("Assign funds (2)").click();
  return { sandbox, budget, amounts };
}

/** Adds $10 to what each has, with an impatient finger. */
async function addToTwo(prepare = (_: (request: Request) => Promise<Response>) => {}) {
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
  expect(more()).toEqual([1_000, 1_000]);
});

test("without an answer one is led to where it can be seen whether money was added", async () => {
  const { more } = await addToTwo((answer) =>
    vi.mocked(fetch).mockImplementation(async (input, init) => {
      const request = new Request(input, init);
      const isLost = (await request.clone().text()).includes("AddUsersSendFunds");
      const response = await answer(request);
      if (isLost) throw new TypeError("Failed to fetch");
      return response;
    }),
  );
  await shown("Did that work?");
  await button("Ok").click();
  await expect.element(button("Save")).not.toBeInTheDocument();
  await expect.element(page.getByTestId("person").filter({ hasText: "Otis Brandt" })).toHaveTextContent("$178.42");
  expect(more()).toEqual([1_000, 1_000]);
});

test("new amounts don't take the place of what a colleague has just given, and who pays meanwhile gets theirs", async () => {
  const { sandbox, budget, amounts } = await openForTwo();
  await page.getByText("Set new assigned amount").click();
  await field("Available funds for this month").fill("200");
  const theirs = { id: budget.id, users: [sandbox.store.entity("User", 3).id], amount: 5_000 };
  await change(sandbox, "manager@corvena.test", "addUsersSendFunds", theirs, "actingOnCompany");
  const now = amounts();
  await button("Save").click();
  await shown("Their funds have changed");
  expect(amounts()).toEqual(now);
  await button("Ok").click();
  await shown("Current funds: $372.01");
  buy(sandbox.store, sandbox.store.entity("Card", 3), { amount: 500 });
  await button("Save").click();
  await shown("Funds have been updated.");
  expect(amounts()).toEqual([20_000, 20_000]);
});
