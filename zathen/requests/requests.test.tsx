/*
 * Runs the request screens in a browser against a sandbox store, from asking for funds to deciding
 * on them. A test signs somebody in with `openAs`, opens a screen by its route name, acts through
 * visible labels and test ids, and then compares the store with what it held before. Some tests
 * step in between app and sandbox with `meet`, to lose an answer or to let somebody else decide
 * first. Amounts in the store are in cents.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setCustomerSupport, setProductAnalytics } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { preloadScreens } from "~/app/core/navigation/lazyScreen";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { activeAllocation } from "~/sandbox/budgets/allocations";
import { balanceOf } from "~/sandbox/budgets/amounts";
import { button, shown } from "~/testing/screen";
import * as routes from "./routes";

// Both registries get implementations that do nothing, so that the screens can report events
// without a real service.
setProductAnalytics({ track() {} });
setCustomerSupport({ logEvent: async () => {} });

// Their code takes a busy machine longer than a test waits for a screen.
beforeAll(() => preloadScreens(({ feature }) => feature === "requests"), 60_000);

/**
 * The phone comes first, then the app with the routes of this feature. The result adds the budget
 * and the allocation that the tests keep measuring.
 */
async function openAs(email: string) {
  const phone = await openSignedInPhone(email);
  await openCoreApp(null, routes);
  const { store } = phone.sandbox;
  const studio = store.entity("Budget", 1);
  const mina = activeAllocation(store, studio, store.entity("User", 3))!;
  // `minasFunds` is a function because the balance has to be read anew after an action; a stored
  // number would stay at the old value.
  return { ...phone, store, studio, mina, minasFunds: () => balanceOf(store, mina) };
}

/**
 * Screens close some time after the press, so the route is polled until it is back at the start.
 */
const atHome = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"));
const requests = (store: Awaited<ReturnType<typeof openAs>>["store"]) => store.all("UserAllocationRequest").length;

test("what a declined purchase lacked is filled in, and stays as it was changed", async () => {
  const { store, studio, minasFunds } = await openAs("member@corvena.test");
  // The purchase is 4_200 cents above the balance, whatever that is, so the form should propose
  // $42.00.
  const { id: declinedTransactionId } = store.add("Transaction", {
    user: store.entity("User", 3),
    company: studio.company,
    budget: studio,
    type: "DECLINE",
    amount: minasFunds() + 4_200,
  });
  const onFinish = vi.fn();
  openScreen("requestFunds", { declinedTransactionId, onFinish });
  const amount = page.getByTestId("allocation field").last();
  // The amount is filled in but the button stays disabled until there is a note.
  await expect.element(button("Request $42.00")).toBeDisabled();
  await page.getByTestId("note input").fill("Lamps");
  await amount.fill("50");
  await button("Request $50.00").click();
  await page.getByTestId("request button confirm").click();
  await shown("Requested funds.");
  await atHome();
  expect(onFinish).toHaveBeenCalledOnce();
  // The typed 50 is stored as 5_000 cents, in place of the proposed 4_200.
  expect(store.all("UserAllocationRequest").at(-1)).toMatchObject({ amount: 5_000, note: "Lamps" });
});

test("a request whose answer gets lost goes out once, and its form is closed", async () => {
  const { store, studio, meet } = await openAs("member@corvena.test");
  const before = requests(store);
  openScreen("requestFunds", { budgetId: studio.id });
  await page.getByTestId("allocation field").last().fill("50");
  await page.getByTestId("note input").fill("Lamps");
  // The sandbox carries out the mutation before the error is thrown, so the request exists
  // although the app sees a failed fetch.
  meet("CreateUserAllocationRequestMutation", async (answer) => {
    await answer();
    throw new TypeError("Failed to fetch");
  });
  await button("Request $50.00").click();
  await page.getByTestId("request button confirm").click();
  await shown("Did that work?");
  await button("Ok").click();
  await atHome();
  // One more than before shows both that the request arrived and that it was not sent twice.
  expect(requests(store)).toBe(before + 1);
});

test("an owner gives what was asked for, once, and reads what the budget has left for it", async () => {
  const { store, minasFunds } = await openAs("manager@corvena.test");
  const before = minasFunds();
  const { id: allocationRequestId } = store.entity("UserAllocationRequest", 1);
  openScreen("resolveAllocationRequest", { allocationRequestId });
  await shown("currently available to assign");
  await button("Approve").click();
  // The double click is the point: a decision sent twice would add the money twice.
  await page.getByTestId("fund reimbursement confirm").dblClick();
  await shown("Funds request approved.");
  await atHome();
  // The balance grows by 15_000 cents, or $150.00, a single time.
  expect(minasFunds()).toBe(before + 15_000);
  // Opened again, the request names who approved it and has no button left to decide with.
  openScreen("resolveAllocationRequest", { allocationRequestId });
  await shown("Approved by");
  expect(button("Approve").query()).toBeNull();
});

test("whoever comes too late to decide sees who has decided", async () => {
  const { store, minasFunds } = await openAs("manager@corvena.test");
  const before = minasFunds();
  const request = store.entity("UserAllocationRequest", 1);
  openScreen("resolveAllocationRequest", { allocationRequestId: request.id });
  await button("Approve").click();
  // Waiting for the enabled button makes sure that the sheet has loaded the request as pending
  // before the store changes beneath it.
  await expect.element(page.getByTestId("fund reimbursement confirm")).toBeEnabled();
  Object.assign(request, { resolution: "DENIED", resolver: store.entity("User", 1) });
  await page.getByTestId("fund reimbursement confirm").click();
  await shown("This request has changed");
  await button("Ok").click();
  await shown("Denied by");
  // The balance is unchanged, so the late approval has moved no money.
  expect(minasFunds()).toBe(before);
});

test("whoever is overtaken while their decision is on its way reads that, not that they should try again", async () => {
  const { store, meet } = await openAs("manager@corvena.test");
  const request = store.entity("UserAllocationRequest", 1);
  openScreen("resolveAllocationRequest", { allocationRequestId: request.id });
  await button("Approve").click();
  // Here the other decision lands when the mutation arrives, too late for any check made before
  // sending. The test above covers the earlier moment.
  meet("ResolveUserAllocationRequestMutation", (answer) => {
    Object.assign(request, { resolution: "DENIED", resolver: store.entity("User", 1) });
    return answer();
  });
  await page.getByTestId("fund reimbursement confirm").click();
  await shown("This request has changed");
  await button("Ok").click();
  await shown("Denied by");
});

test("more than the budget has can only be refused", async () => {
  const { store } = await openAs("manager@corvena.test");
  // 90_000_000 cents are $900,000.00, more than the budget has left.
  const request = store.entity("UserAllocationRequest", 1, { amount: 90_000_000 });
  openScreen("resolveAllocationRequest", { allocationRequestId: request.id });
  await shown("Budget limit exceeded by an additional");
  await expect.element(button("Approve")).toBeDisabled();
  await button("Deny").click();
  // The confirming button has the same test id for approving and denying.
  await page.getByTestId("fund reimbursement confirm").click();
  await atHome();
  expect(request.resolution).toBe("DENIED");
});

test("nothing is decided unseen", async () => {
  const { store, meet } = await openAs("admin@corvena.test");
  // The failed query leaves the sheet without the request, so it offers "Try again" and no button
  // to confirm.
  meet("ResolveBudgetLimitIncreaseRequestConfirmationQuery", async () => new Response("", { status: 502 }));
  openScreen("requests", { startingTab: "Received" });
  await page.getByText("Client entertainment").click();
  await button("Approve").click();
  await shown("Confirm");
  await shown("Try again");
  expect(page.getByTestId("fund reimbursement confirm").query()).toBeNull();
  meet("", (answer) => answer());
  await page.getByText("Try again").click();
  await page.getByTestId("fund reimbursement confirm").click();
  await shown("Budget limit increase request approved.");
  expect(store.entity("BudgetLimitIncreaseRequest", 1).resolution).toBe("APPROVED");
});

test("whoever asked for a higher limit reads that it was refused, and why", async () => {
  const { store } = await openAs("manager@corvena.test");
  const resolver = store.entity("User", 1);
  const reply = { resolution: "DENIED", resolutionNote: "Not this month", resolver } as const;
  const { id } = store.entity("BudgetLimitIncreaseRequest", 1, reply);
  openScreen("requests", { startingTab: "Sent" });
  // The tag comes from the sent list, where LimitIncreases marks the reader's own requests.
  await shown("Denied");
  openScreen("resolveBudgetLimitIncreaseRequest", { budgetLimitIncreaseRequestId: id });
  await expect.element(page.getByLabelText("Reply")).toHaveValue("Not this month");
});

test("nobody is offered to decide what they have asked for", async () => {
  const { store } = await openAs("manager@corvena.test");
  const { id } = store.entity("BudgetLimitIncreaseRequest", 1);
  openScreen("resolveBudgetLimitIncreaseRequest", { budgetLimitIncreaseRequestId: id });
  await shown("Awaiting approval");
  expect(button("Approve").query()).toBeNull();
});

// Somebody with a single list gets no tabs, hence the empty array for the member.
test.each([
  ["member@corvena.test", []],
  ["manager@corvena.test", ["Sent", "Received"]],
  ["admin@corvena.test", ["Received", "All"]],
])("%s finds the requests that concern them", async (email, tabs) => {
  await openAs(email);
  openScreen("requests", {});
  // `elements()` reads the page once without waiting, so a list has to be visible before the tabs
  // are collected.
  await expect.element(page.getByRole("searchbox").first()).toBeVisible();
  expect(
    page
      .getByRole("tab")
      .elements()
      .map((tab) => tab.textContent),
  ).toEqual(tabs);
});
