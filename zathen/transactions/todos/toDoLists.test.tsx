/*
 * Runs both to-do screens in a browser against a sandbox backend. Tests change the sandbox's store
 * directly to play what happens elsewhere, and use `meet` to watch or replace the answer to an
 * operation. What the screen shows is then compared with what the sandbox says still waits.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { read } from "~/sandbox/ask";
import type { Sandbox } from "~/sandbox/sandbox";
import { beginReview, decide } from "~/sandbox/transactions/review";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";

const manager = "manager@corvena.test";

/**
 * Asks the sandbox itself, not the app, so the result doesn't depend on what the screen has loaded
 * or hidden.
 */
async function waitingFor(sandbox: Sandbox, email: string): Promise<string[]> {
  const items = "items { edges { node { ... on Transaction { id } } } }";
  const { currentUser } = await read(
    sandbox,
    email,
    `{ currentUser { toDo(types: [POST_TRANSACTION_REVIEW]) { ${items} } } }`,
  );
  return currentUser.toDo[0].items.edges.map(({ node }: { node: { id: string } }) => node.id);
}

/** A manager at the list of `count` purchases that wait for their review. */
async function openReviews(count: number) {
  const phone = await openSignedInPhone(manager);
  const { store } = phone.sandbox;
  // At least one purchase must wait already, since it serves as the pattern for the others.
  const [first, ...others] = await waitingFor(phone.sandbox, manager);
  const { id: _, ...purchase } = store.find("Transaction", first);
  // Tops up to `count`: with 3 wanted and 1 there, 2 copies are added. If more than `count` wait
  // already, none is added and none removed.
  for (let more = count - others.length - 1; more > 0; more--) {
    // The copy goes without the pattern's id and review, then gets a review of its own.
    beginReview(store, store.add("Transaction", { ...purchase, transactionReview: null }), null);
  }
  // Opened only after the store is filled, so the first load already has all the purchases.
  await openCoreApp(null, routes);
  const removeItem = vi.fn();
  openScreen("transactionTodosApproveDeny", { removeItem });
  return { ...phone, removeItem, waiting: async () => (await waitingFor(phone.sandbox, manager)).length };
}

async function selectAll() {
  await button("Select").click();
  await button("Select all").click();
}

const rows = () => page.getByRole("button").filter({ hasText: "Needs your approval" });

test("whoever approves all that is loaded gets the rest, until nothing is left", async () => {
  const { meet, waiting, removeItem } = await openReviews(150);
  const sent: number[] = [];
  meet("ApproveTransactionsWithIds", (answer, { input }) => {
    sent.push(input.transactionIds.length);
    return answer();
  });
  // Each round takes off what its request held, so the test needn't know the page size: 25 sent
  // would turn 150 into 125. The step runs after the body, when `sent` has an entry.
  for (let left = 150; left > 0; left -= sent.at(-1)!) {
    const before = sent.length;
    await selectAll();
    // The second click must not send again; the length check below allows one more request per
    // round.
    await button("Approve").dblClick();
    await expect.poll(waiting).toBeLessThan(left);
    expect(sent).toHaveLength(before + 1);
    await shown(`Approved ${sent.at(-1)} transactions.`);
  }
  // Were everything sent in one request, the refilling of the list would go untested.
  expect(sent.length).toBeGreaterThan(1);
  await shown("All's well here");
  expect(removeItem).not.toHaveBeenCalled(); // they see what they have done
});

test("what a colleague has decided meanwhile is told, and the rest is approved", async () => {
  const { sandbox, waiting } = await openReviews(3);
  await selectAll();
  const [first, ...others] = await waitingFor(sandbox, manager);
  const { store } = sandbox;
  // Goes straight into the store after the selection was made, so the app still sends all 3 ids
  // and learns of it from the answer.
  decide(store, store.find("Transaction", first), store.entity("User", 1), { isApproved: false });
  await button("Approve").click();
  await shown(`Approved ${others.length} transactions. One no longer waits for your decision.`);
  expect(await waiting()).toBe(0);
});

test("a purchase that has changed since somebody has read it isn't approved unseen", async () => {
  const { sandbox, waiting } = await openReviews(2);
  await selectAll();
  const [first, ...others] = await waitingFor(sandbox, manager);
  sandbox.store.find("Transaction", first).amount = 99_900; // the shop has settled it for more
  await button("Approve").click();
  await shown("Some of these transactions have changed");
  // Still 2: one changed purchase holds back the whole batch, the unchanged one too.
  expect(await waiting()).toBe(1 + others.length);
});

test("a comment goes with the purchases that it was written for, and no others", async () => {
  const { meet } = await openReviews(2);
  const sent: string[] = [];
  // Notes the comment and lets the request through; it serves both operations.
  const note: Parameters<typeof meet>[1] = (answer, { input }) => {
    sent.push(input.note);
    return answer();
  };
  meet("DenyTransactionsWithIds", note);
  await button("Select").click();
  // Just one of the two, so that one is left for the approval.
  await page.getByRole("checkbox").first().click();
  await button("+ Add comment").click();
  await page.getByRole("textbox", { name: "Add comment" }).fill("Which project?");
  await button("Deny").click();
  await shown("Denied 1 transaction.");
  meet("ApproveTransactionsWithIds", note);
  await selectAll();
  await button("Approve").click();
  // The empty second entry shows that the comment was cleared after the denial.
  await expect.poll(() => sent).toEqual(["Which project?", ""]);
});

test("what could not be denied comes back", async () => {
  const { meet, waiting } = await openReviews(3);
  const before = await waiting();
  // Never calls the sandbox's own answer, so the store stays as it was and all 3 rows must return.
  meet("DenyTransactionsWithIds", async () => Response.json({ data: null, errors: [{ message: "not_authorized" }] }));
  await selectAll();
  await button("Deny").click();
  await shown("Could not submit request");
  await shown("You don't have permission to make this change.");
  await button("Ok").click();
  await expect.poll(() => rows().elements().length).toBe(before);
});

test("when the answer is lost, the list shows what still waits", async () => {
  const { meet, waiting } = await openReviews(3);
  meet("ApproveTransactionsWithIds", async (answer) => {
    // The approval takes effect before the error is thrown, so the app sees a failure although
    // nothing waits any more.
    await answer();
    throw new TypeError("Failed to fetch");
  });
  await selectAll();
  await button("Approve").click();
  await shown("Did that work?");
  await button("Ok").click();
  await shown("All's well here");
  expect(await waiting()).toBe(0);
});

test("an employee who has completed the last purchase is led back from the list", async () => {
  const { sandbox } = await openSignedInPhone();
  await openCoreApp(null, routes);
  const removeItem = vi.fn();
  openScreen("transactionTodosIncomplete", { removeItem });
  await page.getByRole("button", { name: /^Attic Props/ }).click();
  await shown("(1 Required*)");
  // Stands in for filling in the form: with everything locked, the list has nothing left to
  // complete.
  for (const transaction of sandbox.store.all("Transaction")) transaction.isLocked = true;
  await button("back button").last().click();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  expect(removeItem).toHaveBeenCalledOnce();
});
