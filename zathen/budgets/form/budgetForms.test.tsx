/*
 * Drives the budget forms in a browser against a sandbox backend, from opening a screen to what
 * the store holds afterwards. Each test signs in through openForms, opens a form by its route,
 * fills it in as a user would and then checks the store, the route or the message shown. Changes
 * by a colleague are made by writing to the store while the form is open.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { preloadScreens } from "~/app/core/navigation/lazyScreen";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { membersOf } from "~/sandbox/budgets/members";
import { button, field, shown } from "~/testing/screen";
import * as routes from "../routes";

// Their code takes a busy machine longer than a test waits for a screen.
beforeAll(() => preloadScreens(({ feature }) => feature === "budgets"), 60_000);

/**
 * Polls, because the route changes some time after the press that causes it.
 */
const arrived = (route: string) => vi.waitFor(() => expect(currentRoute()).toBe(route));

/**
 * Each test calls this first. It silences analytics before the app opens, signs in an
 * administrator and returns the phone's tools, with budgetsNamed to look up budgets in the store
 * by their exact name.
 */
async function openForms() {
  setProductAnalytics({ track() {} });
  const phone = await openSignedInPhone("admin@corvena.test");
  await openCoreApp(null, routes);
  const budgetsNamed = (name: string) => phone.sandbox.store.all("Budget").filter((budget) => budget.name === name);
  return { ...phone, budgetsNamed };
}

/**
 * Fills in what a new budget needs. While the owners are being chosen there is more than one Save
 * button, and the last one belongs to that choice. Waiting for the owner's name in the form makes
 * sure that the choice has arrived before a test goes on.
 */
async function fillIn(name: string, limit: string) {
  await field("Budget name").fill(name);
  await field("Limit").fill(limit);
  await page.getByText("Select owners").click();
  await page.getByText("Ingrid Vale").click();
  await button("Save").last().click();
  await expect.element(page.getByTestId("owners")).toHaveTextContent("Ingrid Vale");
}

test("an impatient finger makes one budget, which has what was filled in", async () => {
  const { budgetsNamed } = await openForms();
  openScreen("budgetCreateEditFlow", { screen: "budgetCreate" });
  await fillIn("Harbour film", "500");
  // The second click comes before the first has led anywhere, so a form that sent twice would
  // leave two budgets in the store.
  await button("Save").dblClick();
  await arrived("budgetManager");
  // The 500 typed is in dollars and the store counts cents, hence 50_000.
  const [made, ...others] = budgetsNamed("Harbour film");
  expect(others).toEqual([]);
  expect(made).toMatchObject({ periodInterval: "MONTHLY", recurringGoal: 50_000, type: "RECURRING" });
});

test("a group takes no budget that it can't pay, and what the backend refuses stays in the form", async () => {
  const { meet, sandbox } = await openForms();
  const productions = sandbox.store.entity("Budget", 6);
  const refusal = { errors: [{ message: "Validation Error: the group resets at other times" }] };
  // Answers this one mutation with a refusal, so the test sees how the form treats an error from
  // the backend.
  meet("CreateBudgetMutation", async () => Response.json(refusal));
  const params = { parentBudgetId: productions.id, parentBudgetName: productions.name };
  openScreen("budgetCreateEditFlow", { screen: "budgetCreate", params });
  // One cent more than the 6000 dollars the group has left: the form shows -$0.01 and can't be
  // saved. Exactly 6000 may be sent, and then the refusal comes.
  await fillIn("Harbour film", "6000.01");
  await expect.element(page.getByText("-$0.01")).toBeVisible();
  await expect.element(button("Save")).toBeDisabled();
  await field("Limit").fill("6000");
  await button("Save").click();
  await shown("the group resets at other times");
  await button("Ok").click();
  await expect.element(field("Budget name")).toHaveValue("Harbour film");
});

test("a new name moves nothing that a colleague has changed meanwhile", async () => {
  const { sandbox } = await openForms();
  const studio = sandbox.store.entity("Budget", 1);
  openScreen("budgetCreateEditFlow", { screen: "budgetEdit", params: { budgetId: studio.activeBudgetPeriod!.id! } });
  await field("Budget name").fill("The studio");
  // Written after the form has loaded, so the form still holds the old amounts. Had it sent all of
  // its settings, these would be overwritten; updatedFields shows that the name alone was sent.
  Object.assign(studio, { recurringGoal: 910_000, expiresAt: 2_000_000_000 });
  studio.activeBudgetPeriod!.goal = 900_000;
  await button("Save").click();
  await arrived("screen");
  expect(studio).toMatchObject({ name: "The studio", recurringGoal: 910_000, expiresAt: 2_000_000_000 });
  expect(studio.activeBudgetPeriod!.goal).toBe(900_000);
  expect(sandbox.store.all("BudgetUpdated").at(-1)!.updatedFields).toEqual(["name"]);
});

test("a new target takes back no buffer that a colleague has just given, and one for later has none to take", async () => {
  const { sandbox } = await openForms();
  const studio = sandbox.store.entity("Budget", 1);
  const period = studio.activeBudgetPeriod!;
  const open = () => openScreen("budgetCreateEditFlow", { screen: "budgetEdit", params: { budgetId: period.id! } });
  open();
  await field("Target amount").fill("9500");
  // This period's limit is sent as target plus buffer, so saving with the old buffer would undo
  // the 70_000 given meanwhile. The form has to stop and say that the budget has changed.
  period.buffer = 70_000;
  await button("Save").click();
  await shown("This budget has changed");
  expect(period.buffer).toBe(70_000);
  await button("Ok").click();
  await arrived("screen");

  open();
  // An amount for later months touches nothing of the running period, so the same kind of change
  // by a colleague is no conflict here: the save goes through and both values stand.
  await field("Target amount for all future months").fill("9500");
  period.buffer = 80_000;
  await button("Save").click();
  await arrived("screen");
  expect([period.buffer, studio.recurringGoal]).toEqual([80_000, 950_000]);
});

test("nobody stops sharing a budget's funds without having been asked", async () => {
  const { sandbox } = await openForms();
  const budgetId = sandbox.store.entity("Budget", 2).activeBudgetPeriod!.id!;
  openScreen("budgetCreateEditFlow", { screen: "budgetEdit", params: { budgetId } });
  // Must match exactly, or "Allow overspend, to an extent" would be found as well.
  const overspend = page.getByText("Allow overspend", { exact: true });
  await overspend.click();
  // Cancelling must not count as consent: the page below is still there, and the second press has
  // to bring the question up again, or there would be no "Stop sharing" to click.
  await button("Cancel").last().click();
  const access = page.getByRole("heading", { name: "Access to funds" });
  await expect.element(access).toBeVisible();
  await overspend.click();
  await button("Stop sharing").click();
  await expect.element(access).not.toBeInTheDocument();
});

test("a copy has the same people, each in their place", async () => {
  const { sandbox, budgetsNamed } = await openForms();
  const travel = sandbox.store.entity("Budget", 3);
  openScreen("budgetCreateEditFlow", { screen: "budgetEdit", params: { budgetId: travel.id, isCopy: true } });
  await expect.element(field("Budget name")).toHaveValue("Travel Copy");
  await button("Save").click();
  await vi.waitFor(() => expect(budgetsNamed("Travel Copy")).toHaveLength(1));
  // Name and role in one string, so that a person copied with the wrong role is noticed. Both
  // lists are sorted, as the order of people doesn't matter.
  const rolesIn = (budget: typeof travel) =>
    membersOf(sandbox.store, budget).map(({ user, role }) => `${user.firstName} ${role}`);
  expect(rolesIn(budgetsNamed("Travel Copy")[0]!).sort()).toEqual(rolesIn(travel).sort());
});

test("without a connection there is a way back, and no empty form", async () => {
  const { meet, sandbox } = await openForms();
  // Response.error() stands for a failed connection, not for an answer with an error in it. The
  // form must then offer another try, keep Save disabled and still let the user leave.
  meet("BudgetEditQuery", async () => Response.error());
  openScreen("budgetCreateEditFlow", {
    screen: "budgetEdit",
    params: { budgetId: sandbox.store.entity("Budget", 1).id },
  });
  await shown("Try again");
  await expect.element(button("Save")).toBeDisabled();
  await button("Cancel").click();
  await arrived("screen");
});
