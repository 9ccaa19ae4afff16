/*
 * Plays a bulk approval in a real browser against a sandboxed backend, from the list to the
 * confirmation and back. `selectTwo` brings the app to the open confirmation; a test then sets
 * through `meet` what becomes of the deciding request, presses confirm, and compares what was
 * sent, stored and listed. `decisions` takes its ids from the first recorded request, so one must
 * have gone out through `meet` before.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import type { TransactionFilters } from "~/generated/api";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { TransactionsTabViewScreen } from "../TransactionsTabViewScreen";

/** A manager who has selected the first two purchases that wait for them, and is asked to confirm their approval. */
async function selectTwo(filters: TransactionFilters) {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  await openCoreApp(<TransactionsTabViewScreen filters={filters} />, routes);
  await button("more actions").click();
  await button("Select Transactions...").click();
  // A locator is looked up anew on each use, so both places mean the same rows only as long as
  // ticking a box leaves this text in them.
  const ready = page.getByRole("checkbox").filter({ hasText: "Needs your approval" });
  for (const place of [0, 1]) await ready.nth(place).click();
  // Cuts each row's text at its status, to find the row again whatever the status has become.
  // "Cafe Needs your approval $5" leaves "Cafe " and " $5"; when the row reads "Cafe Approved $5",
  // the slice between them is "Approved".
  const texts = [0, 1].map((place) => ready.nth(place).element().textContent.split("Needs your approval"));
  await button("Approve or Deny...").click();
  await button("Approve").click();

  const sent: string[][] = [];
  const answer = (...request: Parameters<typeof fetch>) => sandbox.fetch(new Request(...request));
  return {
    sent,
    /** Lets something happen to the request that decides. */
    meet: (happening: (decide: () => Promise<Response>) => Promise<Response>) =>
      vi.mocked(fetch).mockImplementation(async (...request) => {
        // A request without a body parses to `{}`, names no operation and goes straight to the
        // sandbox, like any operation but the approval.
        const { operationName, variables } = JSON.parse(String(request[1]?.body ?? "{}"));
        if (operationName !== "ApproveTransactionsWithIds") return answer(...request);
        // Recorded before anything happens to the request, so refused and lost ones count too.
        sent.push(variables.input.transactionIds);
        return happening(() => answer(...request));
      }),
    /** How often the manager has decided on each of them. */
    decisions: () =>
      sent[0]!.map((id) => {
        // 0 means that the purchase was left alone, while 2 would betray a double approval.
        const { reviewers } = sandbox.store.all("Transaction").find((transaction) => transaction.id === id)!;
        return reviewers!.filter(({ reviewerId }) => reviewerId === btoa("User:1")).length;
      }),
    /** What the list says of each of them now. */
    statuses() {
      const rows = page
        .getByRole("button")
        .elements()
        .map(({ textContent }) => textContent);
      // Other purchases that still wait are the sign that the list is showing. Without this check,
      // rows not yet rendered would pass for "gone".
      if (!rows.some((text) => text.includes("Needs your approval"))) return "The list isn't back";
      return texts.map(([before = "", after = ""]) => {
        const row = rows.find((text) => text.startsWith(before) && text.endsWith(after));
        return row ? row.slice(before.length, -after.length) : "gone";
      });
    },
  };
}

const confirm = () => page.getByTestId("multi transaction review confirm");

test.each<[string, TransactionFilters, status: string]>([
  ["leaves the list of what waits", { reviewStatuses: ["NEEDS_MY_APPROVAL"] }, "gone"],
  ["changes in its place in any other list", { amountMin: 1 }, "Approved"],
])("what was approved by an impatient double press is approved once, and %s", async (_, filters, status) => {
  const { sent, meet, decisions, statuses } = await selectTwo(filters);
  meet((decide) => decide());
  await confirm().dblClick();
  await shown("Approved 2 transactions.");
  expect(sent).toHaveLength(1);
  expect(decisions()).toEqual([1, 1]);
  await expect.poll(statuses).toEqual([status, status]);
});

test("when the answer is lost, the list tells what was done, and nobody is asked to send it again", async () => {
  const { meet, decisions, statuses } = await selectTwo({ amountMin: 1 });
  // The sandbox stores the approval before the reply is thrown away, so the app sees a failure
  // although the work is done.
  meet(async (decide) => {
    await decide();
    throw new TypeError("Failed to fetch");
  });
  await confirm().click();
  await shown("Did that work?");
  await expect.element(confirm()).not.toBeInTheDocument();
  expect(decisions()).toEqual([1, 1]);
  await button("Ok").click();
  await expect.poll(statuses).toEqual(["Approved", "Approved"]);
});

test("what a reviewer has no right to is left as it was, until they have it again", async () => {
  const { sent, meet, decisions } = await selectTwo({ reviewStatuses: ["NEEDS_MY_APPROVAL"] });
  // The sandbox never hears of this approval. The lookup that `decide` makes next does reach it
  // and finds both still waiting, so the refusal itself is reported.
  meet(async () => Response.json({ data: null, errors: [{ message: "not_authorized" }] }));
  await confirm().click();
  await shown("You don't have permission to make this change.");
  expect(decisions()).toEqual([0, 0]);
  await button("Ok").click();
  meet((decide) => decide());
  await confirm().click();
  await shown("Approved 2 transactions.");
  expect(sent).toHaveLength(2);
  expect(decisions()).toEqual([1, 1]);
});
