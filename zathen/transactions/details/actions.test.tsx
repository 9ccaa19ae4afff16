/*
 * Checks which entries the "more actions" menu of a purchase offers, depending on who looks and
 * what state the purchase is in, and what locking and unsplitting then do to the page. The tests
 * run the real details screen against a sandbox backend whose store they can read and change
 * directly. `openMenu` prepares the purchase, renders the screen and reads the menu. Changes to
 * the store have to come before the screen opens, so that its first query already sees them.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import type { Types } from "~/generated/api";
import { change } from "~/sandbox/ask";
import { now } from "~/sandbox/clock";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { TransactionDetailsScreen } from "./TransactionDetailsScreen";

/**
 * A locator is looked up anew at each use, so this one constant also serves for a menu that is
 * closed and opened again.
 */
const menu = page.getByRole("dialog").getByRole("button");

/** Opens the menu of a member's purchase. */
async function openMenu(email: string, { isSplit = false, ...changes }: Types["Transaction"] & { isSplit?: boolean }) {
  const phone = await openSignedInPhone(email);
  const purchase = phone.sandbox.store.all("Transaction").find(({ id }) => id === btoa("Transaction:32"))!;
  // The split goes through the backend's own mutation instead of a store edit, so the parts are
  // made the way the backend makes them. The two amounts must add up to the whole: 700 and `amount
  // - 700`.
  if (isSplit) {
    const input = { id: purchase.id, transactions: [{ amount: 700 }, { amount: purchase.amount! - 700 }] };
    await change(phone.sandbox, email, "splitTransaction", input, "transaction { id }");
  }
  // Applied after the split, so an `amount` given here doesn't alter the parts, and before
  // rendering, so the screen loads the changed record.
  Object.assign(purchase, changes);
  await openCoreApp(<TransactionDetailsScreen transactionId={purchase.id} />, routes);
  await button("more actions").click();
  await expect.element(button("Transaction Defaults")).toBeVisible();
  // `elements()` takes a snapshot and doesn't wait, hence the wait for "Transaction Defaults" just
  // above. Without it the list could be read before the menu has been drawn.
  const labels = () => menu.elements().map(({ textContent }) => textContent);
  return {
    ...phone,
    purchase,
    actions: labels().filter((label) => label && !["Transaction Defaults", "Cancel"].includes(label)),
  };
}

const admin = "admin@corvena.test";
const member = "member@corvena.test";

// The order of the labels counts too, since `toEqual` compares the arrays item by item. An empty
// list means that just "Transaction Defaults" and "Cancel" are there, because `openMenu` filters
// these out. A locked purchase loses its split entry, and so does one with an amount of 1.
test.each<[string, Types["Transaction"] & { isSplit?: boolean }, string[]]>([
  [admin, {}, ["Lock Fields", "Split Transaction", "Dispute Transaction"]],
  [admin, { isLocked: true }, ["Unlock Fields", "Dispute Transaction"]],
  [admin, { type: "AUTHORIZATION", occurredAt: now() }, []],
  [admin, { isSplit: true }, ["Lock Fields", "Edit Split Transaction", "Unsplit Transaction", "Dispute Transaction"]],
  [admin, { amount: 1 }, ["Lock Fields", "Dispute Transaction"]],
  [member, {}, ["Split Transaction", "Dispute Transaction"]],
])("%s can do with a purchase that is %o: %j", async (email, changes, expected) => {
  const { actions } = await openMenu(email, changes);
  expect(actions).toEqual(expected);
});

test("an auditor reads what a colleague has filled in, and can change nothing of it", async () => {
  const { sandbox } = await openSignedInPhone("bookkeeper@corvena.test");
  sandbox.store.entity("User", 13, { primaryRole: "AUDITOR" });
  await openCoreApp(<TransactionDetailsScreen transactionId={btoa("Transaction:32")} />, routes);
  await expect.element(page.getByText("Business purpose")).toBeVisible();
  // The fields are on the page as text but not as buttons. The wait for "Business purpose" comes
  // first, because an empty list would also be found on a page that is still loading.
  expect(
    page.getByRole("button", { name: /^(Business purpose|Category|Budget|Add receipt$|Missing)/ }).elements(),
  ).toEqual([]);
  await button("more actions").click();
  await expect.element(button("Transaction Defaults")).toBeVisible();
  // Read without the filter of `openMenu`, so the test covers the complete menu. Entries without
  // text are dropped by the empty array.
  const labels = menu.elements().flatMap(({ textContent }) => textContent || []);
  expect(labels).toEqual(["Transaction Defaults", "Cancel"]);
});

test("locked fields can't be changed any more; a failure says so", async () => {
  const { meet, purchase } = await openMenu(admin, {});
  // `meet` takes over the answer to the named operation. This one refuses without calling the
  // backend; the second one below passes the request through, so the same action then succeeds.
  meet("SetIsLockedForTransactionsMutation", async () => Response.json({ errors: [{ message: "not_authorized" }] }));
  await button("Lock Fields").click();
  await shown("Failed to lock the fields");
  await button("Ok").click();
  meet("SetIsLockedForTransactionsMutation", (lock) => lock());
  await button("more actions").click();
  await button("Lock Fields").click();
  // `first()` is needed because a locator that matches several elements makes the assertion fail.
  await expect.element(page.getByTestId("locked").first()).toBeVisible();
  expect(purchase.isLocked).toBe(true);
  await expect.element(page.getByRole("button", { name: /^Category/ })).not.toBeInTheDocument();
});

test("a split purchase becomes whole again", async () => {
  await openMenu(admin, { isSplit: true });
  await button("Unsplit Transaction").click();
  // Waits for the page of the whole purchase before looking for the absence of "Split #1", which
  // would prove little on a page still loading.
  await shown("Business purpose");
  await expect.element(page.getByText("Split #1")).not.toBeInTheDocument();
});
