import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { activeAllocation } from "~/sandbox/budgets/allocations";
import { balanceOf } from "~/sandbox/budgets/amounts";
import { button, field, shown } from "~/testing/screen";
import { BudgetManager } from "../manager/BudgetManager";
import * as routes from "../routes";

beforeEach(() => setProductAnalytics({ track() {} }));

/** Adds $10 to what Mina and Otis have of the studio's budget, with an impatient finger. */
async function addToTwo(prepare = (_: (request: Request) => Promise<Response>) => {}) {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const { store } = sandbox;
  const budget = store.entity("Budget", 1);
  const amounts = () =>
    [3, 14].map((user) => balanceOf(store, activeAllocation(store, budget, store.entity("User", user))!));
  const before = amounts();
  await openCoreApp(<BudgetManager budgetId={budget.id} />, routes);
  const person = (name: string) => page.getByTestId("person").filter({ hasText: name });
  await person("Mina Osei").click({ delay: 700 });
  await person("Otis Brandt").click();
  await button("Assign funds (2)").click();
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
