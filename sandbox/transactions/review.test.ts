/*
 * Checks the approval of purchases through the API, as different signed-in people see it: the
 * order of approvers, decisions on several purchases at once, and the way back from a denial.
 * Every test gets a new sandbox, so decisions made in one don't reach another. The helpers make a
 * purchase, read its state for one person and send a decision.
 */
import { beforeEach, expect, test } from "vitest";
import { change, read } from "../ask";
import { now } from "../clock";
import { createSandbox, type Sandbox } from "../sandbox";
import type { Entity } from "../store";
import { buy } from "./buy";

const [admin, manager, owner] = ["admin@corvena.test", "manager@corvena.test", "beatriz@harbourlane.test"];

let sandbox: Sandbox;
beforeEach(() => {
  sandbox = createSandbox();
});

/** A settled purchase of Yuki's for the camera equipment, which Beatriz owns. It lacks nothing. */
function bought(amount: number): Entity<"Transaction"> {
  const { store } = sandbox;
  const card = Object.assign(store.entity("Card", 30), { frozen: false });
  const purchase = buy(store, card, { amount, clearedAt: now() });
  // Required tags and the receipt are settled by hand, since reviewRights lets nobody decide on a
  // purchase that isn't complete.
  for (const tag of purchase.tags!) tag.isRequired = false;
  purchase.receipts = [store.all("Receipt")[0]!];
  return purchase;
}

const stateFor = async (email: string, { id }: { id: string }) =>
  (
    await read(
      sandbox,
      email,
      `{ node(id: "${id}") { ... on Transaction { isLocked statusTag reviewers { status user { displayName } }
        permittedActions { approveDeny finalApprover futureApprover } } } }`,
    )
  ).node;

const decide = (email: string, decision: "approve" | "deny", ...purchases: { id: string }[]) =>
  change(
    sandbox,
    email,
    `${decision}TransactionsWithIds`,
    { transactionIds: purchases.map(({ id }) => id), note: "Well" },
    "transactions { statusTag }",
  );

test("a large purchase is approved by its budget's owner, then by an administrator, each once", async () => {
  // The amount is large enough to need two approvers; the 500 used further down is decided by the
  // owner.
  const purchase = bought(90_000);
  expect(await stateFor(admin, purchase)).toMatchObject({
    statusTag: "SEQUENCE_PTR_UPCOMING_APPROVAL_STATUS",
    permittedActions: { approveDeny: false, futureApprover: true },
  });
  // The refusal comes from decideAll, whose message speaks of purchases that wait for the caller's
  // decision: the first open slot is still the owner's.
  await expect(decide(admin, "approve", purchase)).rejects.toThrow("wait");
  await decide(owner, "approve", purchase);
  expect(await stateFor(admin, purchase)).toMatchObject({
    reviewers: [
      { status: "APPROVED", user: { displayName: "Beatriz Holm" } },
      { status: "WAITING", user: null },
    ],
    permittedActions: { approveDeny: true, finalApprover: true },
  });
  expect(await decide(admin, "approve", purchase)).toEqual({ transactions: [{ statusTag: "APPROVED_STATUS" }] });
  // Once approved, a purchase is no longer open to a decision, so even its last approver is
  // refused.
  await expect(decide(admin, "deny", purchase)).rejects.toThrow("wait");
});

test("several purchases are decided together or not at all, and leave the to-do list", async () => {
  const waiting = async (): Promise<{ id: string }[]> => {
    const items = "items { edges { node { ... on Transaction { id } } } }";
    const { currentUser } = await read(
      sandbox,
      manager,
      `{ currentUser { toDo(types: [POST_TRANSACTION_REVIEW]) { count ${items} } } }`,
    );
    const [{ count, items: list }] = currentUser.toDo;
    expect(list.edges.length).toBe(count);
    return list.edges.map(({ node }: { node: { id: string } }) => node);
  };
  const purchases = await waiting();
  // With a single purchase the test couldn't tell deciding together from deciding one by one.
  expect(purchases.length).toBeGreaterThan(1);
  // The added purchase is one the manager may not see, so the call fails while the purchases are
  // looked up, before any is decided. The unchanged list afterwards proves it.
  await expect(decide(manager, "approve", ...purchases, bought(500))).rejects.toThrow("not_authorized");
  expect(await waiting()).toEqual(purchases);
  await decide(manager, "approve", ...purchases);
  expect(await waiting()).toEqual([]);
});

test("a denied purchase is opened again and sent back by its spender alone", async () => {
  const purchase = bought(500);
  const spender = "yuki@harbourlane.test";
  await decide(owner, "deny", purchase);
  expect(await stateFor(spender, purchase)).toMatchObject({ isLocked: true, statusTag: "CURRENT_USER_DENIED_STATUS" });
  const send = (email: string, mutation: string) =>
    change(sandbox, email, mutation, { transactionId: purchase.id }, "transaction { id }");
  // The denial has locked the purchase, and unlocking is a step of its own that must come before
  // sending it back.
  await expect(send(spender, "resubmitTransactionForApproval")).rejects.toThrow("locked");
  await send(spender, "unlockTransactionForResubmission");
  await expect(send(owner, "resubmitTransactionForApproval")).rejects.toThrow("not_authorized");
  await send(spender, "resubmitTransactionForApproval");
  // Sending it back starts the review afresh, so the owner who denied it is asked again.
  expect((await stateFor(owner, purchase)).permittedActions.approveDeny).toBe(true);
});
