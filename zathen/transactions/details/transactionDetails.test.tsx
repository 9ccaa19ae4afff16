/*
 * Checks that the details page and the approval page show no made-up purchase when the real one
 * can't be had. One test opens a purchase which the signed-in person may not see, the other lets
 * the query fail and then recover. Both first wait for the error text and then look for what must
 * be absent.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { TransactionReviewConfirmation } from "../review/TransactionReviewConfirmation";
import * as routes from "../routes";
import { TransactionDetailsScreen } from "./TransactionDetailsScreen";

test("a purchase that somebody may not see is none of $0.00", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  // The store holds the purchases of everybody, so the test can pick one that the backend will not
  // hand to this member.
  const { id } = sandbox.store.all("Transaction").find(({ user }) => user?.email === "admin@corvena.test")!;
  await openCoreApp(<TransactionDetailsScreen transactionId={id} />, routes);
  await shown("Oops, something went wrong");
  expect(page.getByText("$0.00").elements()).toEqual([]);
});

test("nobody approves a purchase that they haven't seen", async () => {
  const { sandbox, meet } = await openSignedInPhone("admin@corvena.test");
  // Rejecting, instead of answering with errors, stands for a network failure, and the page names
  // it as such.
  meet("TransactionReviewConfirmationQuery", () => Promise.reject(new TypeError("Failed to fetch")));
  await openCoreApp(<TransactionReviewConfirmation transactionId={sandbox.store.all("Transaction")[0]!.id} />, routes);
  await shown("We can't reach our servers");
  // Without the purchase there is nothing to judge, so the button must be absent, not merely
  // disabled.
  expect(button("Approve Transaction").elements()).toEqual([]);
  meet("", (answer) => answer());
  await button("Try again").click();
  await expect.element(button("Approve Transaction")).toBeVisible();
});
