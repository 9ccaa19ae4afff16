/*
 * Plays through giving, changing and taking back the reason for a missing receipt, on the page of
 * a real purchase in the sandbox. Each test signs somebody in, works through the screen as they
 * would, and then looks in the sandbox's store at what was kept. The last one lets an
 * administrator act while an employee's form is open.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { isReceiptRequired, waivedOf } from "~/sandbox/receipts/status";
import { button, field, shown } from "~/testing/screen";
import { TransactionDetailsScreen } from "../details/TransactionDetailsScreen";
import * as routes from "../routes";

/** The page of a purchase without a receipt, whose budget allows that. */
async function openPurchase(email: string) {
  const { sandbox } = await openSignedInPhone(email);
  // Takes the first purchase of the member that is unlocked, needs a receipt and has neither
  // receipt nor reason. It is the member's whoever signs in, so the administrator works on
  // somebody else's purchase. The sandbox has to hold at least one such purchase.
  const purchase = sandbox.store.all("Transaction").find((transaction) => {
    const { user, isLocked, receipts, missingReceiptInfo } = transaction;
    const isOpen = !isLocked && !receipts?.length && !missingReceiptInfo?.length;
    return isOpen && isReceiptRequired(sandbox.store, transaction) && user?.email === "member@corvena.test";
  })!;
  await openCoreApp(<TransactionDetailsScreen transactionId={purchase.id} />, routes);
  return {
    sandbox,
    purchase,
    // Both are functions so that they read the store when called. Before the first reason is saved
    // there is no record to read.
    isWaived: () => waivedOf(sandbox.store).has(purchase),
    record: () => purchase.missingReceiptInfo![0]!,
  };
}

/**
 * Reasons are radio buttons in the form, while a reason already given is a button on the
 * purchase's page. The same label can therefore be found in either place without confusion.
 */
const reason = (name: string) => page.getByRole("radio", { name });
const row = (name: string) => page.getByRole("button", { name });

// Waiving and giving another reason touch two things, the record and the receipt's status, so both
// are checked after each step.
test("an administrator does without a receipt, and asks for it again by another reason", async () => {
  const { isWaived, record } = await openPurchase("admin@corvena.test");
  await button("Missing receipt?").click();
  await reason("Receipt not required").click();
  await field("Explanation").fill("A gift");
  await button("Save").click();
  await expect.element(row("Receipt not required")).toBeVisible();
  expect(isWaived()).toBe(true);

  // The explanation isn't typed again: the form opens with the stored one, and "A gift" has to
  // survive the change of reason. The button now says Update because a reason is known.
  await row("Receipt not required").click();
  await reason("Receipt lost/missing").click();
  await button("Update").click();
  await expect.element(row("Receipt lost/missing")).toBeVisible();
  // Choosing an ordinary reason must also put the status back, or the purchase would still pass as
  // needing no receipt.
  expect(isWaived()).toBe(false);
  expect(record()).toMatchObject({ type: "LOST", reason: "A gift" });
});

test("an employee gives a reason in words, and takes it back", async () => {
  const { record } = await openPurchase("member@corvena.test");
  await button("Missing receipt?").click();
  // Only administrators are offered this choice.
  expect(reason("Receipt not required").elements()).toEqual([]);
  await reason("Receipt not available").click();
  // Spaces alone are no explanation, so Save stays disabled although a reason is selected.
  await field("Explanation").fill("  ");
  await expect.element(button("Save")).toBeDisabled();
  // The space at the end is typed on purpose; it is trimmed before saving.
  await field("Explanation").fill("The machine was broken ");
  await button("Save").click();
  await shown("The machine was broken");
  await shown("This receipt is marked as missing. If it turns up, add it here.");
  expect(page.getByText("Required*").elements()).toEqual([]);

  await row("Receipt not available").click();
  await button("Delete").click();
  await expect.element(button("Missing receipt?")).toBeVisible();
  // Deleting empties the record and doesn't remove it, so there is still one to read.
  expect(record()).toMatchObject({ type: null, reason: null });
});

test("a reason doesn't take the place of the one that an administrator has just given", async () => {
  const { sandbox, purchase, isWaived, record } = await openPurchase("member@corvena.test");
  await button("Missing receipt?").click();
  await reason("Receipt lost/missing").click();
  await field("Explanation").fill("Left in the taxi");
  // Written straight to the sandbox while the form is open, so the form still believes that no
  // reason has been given.
  const theirs = { transactionId: purchase.id, reason: "A gift", type: "NOT_AVAILABLE" };
  await change(sandbox, "admin@corvena.test", "missingReceipt", theirs, "actingOnCompany");
  const waiving = { id: purchase.id, status: "NOT_REQUIRED" };
  await change(sandbox, "admin@corvena.test", "receiptStatus", waiving, "transaction { id }");
  // The form asks again before it writes, finds another reason than the one it opened with, and
  // gives up its own.
  await button("Save").click();
  await shown("This reason has changed");
  expect(isWaived()).toBe(true);
  expect(record().reason).toBe("A gift");
  // Confirming leaves the form, and the page behind it shows the administrator's words.
  await button("Ok").click();
  await shown("A gift");
});
