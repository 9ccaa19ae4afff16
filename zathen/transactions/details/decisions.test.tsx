/*
 * Follows the review of a purchase from the manager's approval or denial to the spender's new
 * submission, on the real details screen with a sandbox backend. `openPurchase` signs somebody in,
 * can bring the purchase into another state first, and returns a `review` function that reads the
 * backend's own history. The tests compare that history with what the page says, since after a
 * double press or a lost answer the two could differ.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { TransactionDetailsScreen } from "./TransactionDetailsScreen";

const spender = "member@corvena.test";
const manager = "manager@corvena.test";

/** The page of a member's purchase that waits for the manager. */
async function openPurchase(email: string, before?: (sandbox: Parameters<typeof change>[0], id: string) => unknown) {
  const phone = await openSignedInPhone(email);
  const { store } = phone.sandbox;
  const purchase = store.all("Transaction").find(({ id }) => id === btoa("Transaction:32"))!;
  // Awaited before the screen opens, so the page's first query sees the prepared state. The last
  // test uses it to have the manager deny the purchase while the spender is signed in.
  await before?.(phone.sandbox, purchase.id);
  await openCoreApp(<TransactionDetailsScreen transactionId={purchase.id} />, routes);
  return {
    ...phone,
    /** How often somebody has decided, and where that has led. */
    review: () => {
      // The newest step stands first in the history, so `steps[0]` is the present status. One
      // approval gives `[1, "APPROVED"]`; a purchase without history gives `[0, undefined]`.
      const steps = purchase.transactionReview?.statusHistory ?? [];
      return [steps.filter(({ user }) => user?.email === manager).length, steps[0]?.status];
    },
  };
}

/**
 * The button inside the confirmation, not the "Approve" or "Deny" on the page that opens it.
 */
const confirm = () => page.getByTestId("transaction review confirm");

test("an impatient double press approves once, and nothing is left to decide", async () => {
  const { review } = await openPurchase(manager);
  await button("+ Add Comment").click();
  await page.getByTestId("reply input").fill("Thank you");
  await button("Approve").click();
  await expect.element(page.getByRole("dialog").getByText("Thank you")).toBeVisible(); // it stands in the bar behind, too
  // Both presses come before the page can react to an answer. The count of 1 below proves that
  // just one decision reached the history.
  await confirm().dblClick();
  await shown("Transaction Approved.");
  expect(review()).toEqual([1, "APPROVED"]);
  await expect.element(button("Approve")).not.toBeInTheDocument();
});

test("when the answer is lost, the page tells what was done, and nobody is asked to send it again", async () => {
  const { meet, review } = await openPurchase(manager);
  // The denial is carried out before the answer fails. Sending it again would be wrong, which is
  // why the confirmation and the "Deny" button have to be gone at the end.
  meet("DenyTransactionsWithIds", async (decide) => {
    await decide();
    throw new TypeError("Failed to fetch");
  });
  await button("Deny").click();
  await confirm().click();
  await shown("Did that work?");
  await button("Ok").click();
  expect(review()).toEqual([1, "DENIED"]);
  await shown("Denied on");
  await expect.element(confirm()).not.toBeInTheDocument();
  await expect.element(button("Deny")).not.toBeInTheDocument();
});

test("a refused decision changes nothing, and can be sent again", async () => {
  const { meet, review } = await openPurchase(manager);
  // Refuses without calling `decide`, so the backend's history stays untouched and the count of
  // the manager's steps is 0.
  meet("ApproveTransactionsWithIds", async () => Response.json({ data: null, errors: [{ message: "busy" }] }));
  await button("Approve").click();
  await confirm().click();
  await shown("Could not update transaction at this time. Please try again later.");
  expect(review()[0]).toBe(0);
  await button("Ok").click();
  meet("ApproveTransactionsWithIds", (decide) => decide());
  // Pressed again without going through "Approve" first: the confirmation must have stayed open
  // after the refusal.
  await confirm().click();
  await shown("Transaction Approved.");
  expect(review()).toEqual([1, "APPROVED"]);
});

test("its spender mends a denied purchase and sends it back", async () => {
  const { review } = await openPurchase(spender, (sandbox, id) =>
    change(
      sandbox,
      manager,
      "denyTransactionsWithIds",
      { transactionIds: [id], note: "Which project?" },
      "transactions { id }",
    ),
  );
  const project = page.getByRole("button", { name: /^Project/ });
  await expect.element(button("Try Again")).toBeVisible();
  // On a denied purchase the fields are locked, so "Project" is no button. Waiting for "Try Again"
  // first makes sure that the page has loaded; only then does the absence mean something.
  await expect.element(project).not.toBeInTheDocument();
  await button("Try Again").click();
  await shown("Transaction unlocked.");
  await expect.element(project).toBeVisible();
  await button("Resubmit").click();
  await shown("Transaction resubmitted.");
  // The newest step is now the renewed wait for approval. The denial stays in the history below
  // it, so the count isn't checked here.
  expect(review()[1]).toBe("AWAITING_BUDGET_OWNER_APPROVAL");
  await expect.element(button("Resubmit")).not.toBeInTheDocument();
});
