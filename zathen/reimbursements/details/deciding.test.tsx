/*
 * Drives the screens in a browser against a sandbox and checks both what a decision says and what
 * it leaves in the store. A test signs in a phone, opens the app with the feature's routes,
 * presses buttons and waits for texts. The store's records are live, so a test can change one
 * behind an open sheet and read the outcome from the same object. Where an answer has to fail,
 * meet replaces that of one named operation.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { ReimbursementsScreen } from "../lists/ReimbursementsScreen";
import * as routes from "../routes";
import "./ReimbursementDetailsScreen"; // loaded on demand, that would take the first test its time

// Gives the screens an analytics object that does nothing.
beforeEach(() => setProductAnalytics({ track() {} }));

/** An administrator at a reimbursement of the demo company. */
async function openDetails(number: number) {
  const phone = await openSignedInPhone("admin@corvena.test");
  const reimbursement = phone.sandbox.store.entity("Reimbursement", number);
  await openCoreApp(null, routes);
  openScreen("ReimbursementDetailFlow", {
    screen: "ReimbursementDetailsScreen",
    params: { reimbursementId: reimbursement.id },
  });
  // The record itself is returned, not a copy, so that tests can alter it and look at it
  // afterwards.
  return { ...phone, reimbursement };
}

const confirm = () => page.getByTestId("fund reimbursement confirm");

// The amount changes in the store while the sheet is open, so the sheet still holds the old one
// when confirm is pressed.
test("what was changed since it was seen isn't paid before it is seen again", async () => {
  const { reimbursement } = await openDetails(1);
  await button("Approve & Pay").click();
  await shown("Payment method: ACH");
  reimbursement.amount = 90_000;
  await confirm().click();
  await shown("This request has changed");
  await button("Ok").click();
  // The status proves that the press had no effect; the new amount, 90,000 cents, must then show
  // as $900.00.
  expect(reimbursement.status).toBe("AWAITING_APPROVAL");
  await shown("$900.00");
});

test("whoever approves is told that the budget is retired, not that it lacks funds", async () => {
  const { reimbursement, sandbox } = await openDetails(1);
  // A budget's id is base64 of its type and number, joined by a colon. The store wants just the
  // number.
  sandbox.store.entity("Budget", Number(atob(reimbursement.budget!.id!).split(":")[1]), { retired: true });
  await button("Approve & Pay").click();
  await shown("This budget is retired.");
  await confirm().click();
  await shown("Error updating request");
  // Comes after the error is shown. Checked earlier, it would pass simply because no message had
  // appeared yet.
  await expect.element(page.getByText("insufficient amount")).not.toBeInTheDocument();
});

// Two things in one run, since a payment must be pending before it can be cancelled.
test("an impatient double press pays once, and a payment that can't be stopped is told", async () => {
  const { reimbursement, meet } = await openDetails(1);
  await button("Approve & Pay").click();
  await confirm().dblClick();
  await shown("Reimbursement was approved & payment is pending for $24.50.");
  // Counts the entries in the history, because the status alone would look the same after two
  // approvals.
  expect(reimbursement.statusHistory?.edges?.filter(({ node }) => node?.status === "APPROVED")).toHaveLength(1);
  // The request itself succeeds and the refusal is in its data, so the app has to read success and
  // not just wait for errors.
  meet("CancelReimbursementsAchMutation", async () =>
    Response.json({ data: { cancelReimbursementsAch: { success: false } } }),
  );
  await button("more actions").last().click();
  await button("Cancel Payment").click();
  await page.getByTestId("cancel reimbursement").click();
  await shown("Could not update request. Please try again.");
});

// The account is removed after the page was opened, so the page learns of it only when the retry
// is pressed.
test("a payment that has come back is paid by hand once its submitter has no account anymore", async () => {
  const { reimbursement, sandbox } = await openDetails(10);
  sandbox.store.entity("User", 3, { activeReimbursementBankAccount: null });
  await button("Try Again").click();
  await shown("has no linked bank account anymore");
  await button("Pay Manually").click();
  await shown("Reimbursement is ready to pay.");
  expect(reimbursement).toMatchObject({ status: "APPROVED", fulfillmentType: "PAYROLL" });
});

test("all that wait are approved together, and those that can't be keep waiting", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  // Filters the store anew on each call. The first call gives the count before the approval, the
  // last one what is left after it.
  const waiting = () =>
    sandbox.store
      .all("Reimbursement")
      .filter(({ user, status }) => user?.company?.id === btoa("Company:1") && status?.startsWith("AWAITING"));
  await openCoreApp(<ReimbursementsScreen />, routes);
  await page.getByRole("tab", { name: "Received" }).click();
  await button("more actions").click();
  await button("Select Reimbursements...").click();
  await page.getByText("Hopalong Cabs").click();
  await button("Select all").click();
  const count = waiting().length;
  await shown(`${count} selected`);
  await button("Approve or deny...").click();
  await shown(`${count} reimbursements`);
  await button("Approve").click();
  // The double press also covers the bulk sheet: a second round of approvals must not change the
  // count in the message.
  await page.getByTestId("fund reimbursement multi select confirm").dblClick();
  // The budget can't pay the dinner.
  await shown(`Approved ${count - 1} reimbursements.`);
  expect(waiting()).toMatchObject([{ merchantName: "Saltbox Kitchen" }]);
});

test("what two requests lack together is asked for again where the first answer was lost", async () => {
  const { sandbox, meet } = await openSignedInPhone("admin@corvena.test");
  const one = sandbox.store.entity("Reimbursement", 1, { amount: 100 });
  // The copy must not carry the first one's id, or the two couldn't be told apart in the
  // selection.
  const other = sandbox.store.add("Reimbursement", { ...one, id: undefined });
  const lost = vi.fn(async () => new Response("", { status: 500 }));
  meet("MultiReimbursementRequestUserAllocationQuery", lost);
  await openCoreApp(null, routes);
  openScreen("ReimbursementDetailFlow", {
    screen: "MultiReimbursementDetailsScreen",
    params: { selectedReimbursementIds: [one.id, other.id] },
  });
  await shown("2 reimbursements");
  // The good answer may be put in place only after the failed one was used, or nothing would have
  // been lost.
  await vi.waitFor(() => expect(lost).toHaveBeenCalled());
  meet("MultiReimbursementRequestUserAllocationQuery", (answer) => answer());
  // The test presses nothing in between, so the screen has to ask again by itself.
  await expect.element(button("Approve")).toBeVisible();
});
