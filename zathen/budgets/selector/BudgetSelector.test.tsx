/*
 * Drives both budget selectors through the real routes as people with different roles, against a
 * sandbox whose data can be changed beforehand. The tests follow what happens after a press: when
 * the selector closes, when it stays and what the caller receives. Others check which budgets are
 * offered, also when they lie behind a first page full of unsuitable ones. currentRoute() tells
 * where the app ended up; "screen" is the one beneath the selector.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import * as routes from "../routes";

/**
 * The props of the selector, read from the second argument of openScreen, so they follow the
 * route's own types.
 */
type Choice = Parameters<typeof openScreen<"budgetSelector">>[1];

/**
 * Signs in, lets `prepare` change the data, and only then opens the app, so that the first load
 * already sees the change. It returns once a budget is visible, and so suits only those whose
 * first list isn't empty.
 */
async function chooseAs(email: string, choice: Partial<Choice>, prepare = async (_: Phone) => {}) {
  const phone = await openSignedInPhone(email);
  await prepare(phone);
  await openCoreApp(null, routes);
  openScreen("budgetSelector", { onPress: async () => {}, ...choice });
  await expect.element(page.getByTestId("budget").first()).toBeVisible();
}
type Phone = Awaited<ReturnType<typeof openSignedInPhone>>;

/**
 * Builds ids as the API has them: base64 of the type and the number, as in "Budget:1".
 */
const id = (type: string, number: number) => btoa(`${type}:${number}`);
const studio = id("Budget", 1);
const greta = id("User", 13);

test("the selector stays until the choice has done its work, and also when that fails", async () => {
  const onPress = vi.fn(async () => {});
  // Only the first press is refused; the second falls back to the function that resolves.
  onPress.mockRejectedValueOnce(new Error("refused"));
  await chooseAs("member@corvena.test", { onPress });
  await page.getByText("Studio operations").click();
  await vi.waitFor(() => expect(onPress).toHaveBeenCalledOnce());
  // After the refusal the row must stop waiting, or it couldn't be pressed for the second try.
  await expect.element(page.getByRole("progressbar")).not.toBeInTheDocument();
  expect(currentRoute()).toBe("budgetSelector");
  await page.getByText("Studio operations").click();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  expect(onPress).toHaveBeenLastCalledWith(expect.objectContaining({ id: studio }));
});

test("whoever comes back from the next step without having done it finds no row waiting", async () => {
  const onPress = () => {
    openScreen("viewBudgetPolicyModal", { budgetId: studio });
    // Never settles, like a next step that was left undone. The selector therefore can't rely on
    // the promise to end the row's progress.
    return new Promise(() => {});
  };
  await chooseAs("member@corvena.test", { onPress });
  await page.getByText("Studio operations").click();
  // This Cancel belongs to the policy modal on top, and leads back to the selector.
  await page.getByRole("button", { name: "Cancel" }).click();
  await vi.waitFor(() => expect(currentRoute()).toBe("budgetSelector"));
  await expect.element(page.getByRole("progressbar")).not.toBeInTheDocument();
});

// The first selector has no selectedBudgetId and the second has one, so getId gives them different
// identities. The second is opened on top instead of replacing the props of the first.
test("a form that a selector has led to can open it once more, and stays", async () => {
  await chooseAs("member@corvena.test", { requestFunds: true });
  const onPress = vi.fn(async () => {});
  openScreen("budgetSelector", { requestFunds: true, selectedBudgetId: studio, onPress });
  // last() aims at the upper selector in case the one beneath shows the same budget.
  await page.getByText("Travel").last().click();
  await vi.waitFor(() => expect(onPress).toHaveBeenCalled());
  await vi.waitFor(() => expect(page.getByTestId("budget").elements().length).toBeGreaterThan(0));
  // Still "budgetSelector", because only the upper one has closed and the first is left. Had both
  // been one screen, the route would now be "screen".
  expect(currentRoute()).toBe("budgetSelector");
});

test("who sees all budgets, but has nothing in one, can ask for money from it", async () => {
  const onPress = vi.fn(async () => {});
  await chooseAs("bookkeeper@corvena.test", { onPress, requestFunds: true }, async ({ sandbox }) => {
    // The role NONE is given by an admin before the app opens, which sets up somebody who is in
    // the budget without holding anything there.
    const users = [{ userId: greta, role: "NONE" }];
    await change(sandbox, "admin@corvena.test", "detailedUpdateUsers", { id: studio, users }, "budget { id }");
  });
  // Asking for money skips the tabs even for those who see all budgets, so only the one budget
  // that they are in is listed.
  expect(page.getByTestId("budget").elements()).toHaveLength(1);
  await page.getByText("Studio operations").click();
  await vi.waitFor(() => expect(onPress).toHaveBeenCalled());
});

test("who sees all budgets, but owns none, can choose one wherever owners do", async () => {
  // chooseAs isn't used, as it waits for a budget and the first tab may have none for somebody who
  // owns nothing.
  await openSignedInPhone("bookkeeper@corvena.test");
  await openCoreApp(null, routes);
  openScreen("budgetSelector", { onPress: async () => {}, ownerBudgetsOnly: true });
  await page.getByRole("tab", { name: "All budgets" }).click();
  await expect.element(page.getByText("Lighthouse film")).toBeVisible();
});

/** Puts Marcus into 60 budgets whose names come first. */
async function joinMany({ sandbox: { store } }: Phone) {
  const marcus = store.entity("User", 2);
  // 60 budgets are more than the 50 that the query for all budgets takes per page, so suitable
  // ones lie beyond the first. Each gets an active period and an allocation in it, but nothing
  // here makes the person an owner.
  store.change(() => {
    for (let number = 0; number < 60; number += 1) {
      const budget = store.add("Budget", { company: marcus.company, name: `A ${number}` });
      budget.activeBudgetPeriod = store.add("BudgetPeriod", { budget });
      store.add("UserAllocation", { budget, budgetPeriod: budget.activeBudgetPeriod, user: marcus });
    }
  });
}

test("a budget that fits is found behind pages of others", async () => {
  await chooseAs("manager@corvena.test", { ownerBudgetsOnly: true }, joinMany);
  await expect.element(page.getByText("Studio operations")).toBeVisible();
  // "exact" keeps "A 1" from matching "A 10" as well. The check looks once, so it comes after the
  // wait for the budget that fits.
  expect(page.getByText("A 1", { exact: true }).elements()).toEqual([]);
});

test("somebody is added to budgets that they aren't in, also when the first pages hold none", async () => {
  // Here the admin does the choosing, while the person who is to be added is the one in the 60
  // budgets.
  await joinMany(await openSignedInPhone("admin@corvena.test"));
  await openCoreApp(null, routes);
  const onSelect = vi.fn();
  openScreen("allBudgetsSelector", { userId: id("User", 2), onSelect });
  const save = page.getByRole("button", { name: "Save" });
  await expect.element(page.getByText("Software")).toBeVisible();
  // Nothing is chosen yet, so there is nothing to save.
  await expect.element(save).toBeDisabled();
  await page.getByText("Software").click();
  // The new search replaces the list, but "Software" has to stay chosen.
  await page.getByRole("searchbox").fill("light");
  await page.getByText("Lighthouse film").click();
  await save.click();
  // Both ids arrive in one call: 2 from before the search and 7 from after it.
  expect(onSelect).toHaveBeenCalledWith([id("Budget", 2), id("Budget", 7)]);
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
});
