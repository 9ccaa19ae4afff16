/*
 * Runs reimbursements through a sandbox as its users would: filing, approval, denial, payment, and
 * who may see what. Each test creates its own sandbox, so nothing carries over between them. Most
 * steps go through the API with `change` and `read` under somebody's email, while the store is
 * used directly to set up a state or to look at the outcome. `studio` supplies a valid purchase
 * and the submitter's figures, and `file` sends such a purchase and hands back its record. Tests
 * that move the clock put it back when they finish.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { change, read } from "../ask";
import { spentBy } from "../books/books";
import { activeAllocation, availableFunds } from "../budgets/allocations";
import { createSandbox, type Sandbox } from "../sandbox";
import { uploadAddress } from "../storage/storage";
import type { Entity } from "../store";
import { worthOf } from "./mileage";
import { failPayment, settlePayment } from "./payouts";

const [employee, manager, admin] = ["member@corvena.test", "manager@corvena.test", "admin@corvena.test"];
const fields = "reimbursement { id }";

/** Uploads a receipt as this person. */
async function upload({ store, fetch }: Sandbox, email: string): Promise<string> {
  const login = store.all("AuthenticatedUser").find((one) => one.email === email)!;
  const address = uploadAddress({ store, login, origin: "http://corvena.test" } as Parameters<typeof uploadAddress>[0]);
  await fetch(address, { method: "PUT", body: "receipt" });
  // The query part serves the upload alone; a purchase names its receipt by the plain address.
  return address.split("?")[0]!;
}

/** Mina in the studio's budget, where Marcus approves for the budget, and Ada finally. */
function studio(sandbox: Sandbox) {
  const { store } = sandbox;
  // A function and not a value, so that each use looks up the allocation that is active by then.
  const allocation = () => activeAllocation(store, store.entity("Budget", 1), store.entity("User", 3))!;
  const category = store.all("TagType").find(({ name }) => name === "Category")!;
  const value = store.all("TagValue").find(({ tagType }) => tagType === category)!;
  return {
    allocation,
    left: () => availableFunds(store, allocation()),
    spent: () => spentBy(store, allocation()),
    // A purchase that passes every check, so that a test can spoil one field through `others` and
    // know what was refused. Each call uploads a fresh receipt, even where `others` replaces the
    // images.
    purchase: async (amount: number, others = {}) => ({
      userAllocationId: allocation().id,
      amount,
      merchantName: "Hopalong Cabs",
      note: "To the shoot",
      occurredAt: 1_700_000_000,
      images: [{ url: await upload(sandbox, employee!), filename: "taxi.jpg" }],
      tagValueAssignments: [{ tagTypeId: category.id, tagValueIds: [value.id] }],
      ...others,
    }),
  };
}

async function file(sandbox: Sandbox, amount = 2_000): Promise<Entity<"Reimbursement">> {
  const input = await studio(sandbox).purchase(amount);
  const { reimbursement } = await change(sandbox, employee!, "createReimbursementForPurchase", input, fields);
  // This is the store's own record and not a copy: tests read its status and amount after later
  // mutations without fetching it again.
  return sandbox.store.find("Reimbursement", reimbursement.id);
}

const rightsTo = async (sandbox: Sandbox, email: string, id: string) => {
  // The answer keeps the order of this selection, and so do the lists that tests compare with:
  // "edit" before "delete", "canApprove" before "canApproveTierTwo".
  const rights = "canApprove canApproveTierTwo edit delete undoApproval undoDenial cancelPayment markPaid";
  const { node } = await read(
    sandbox,
    email,
    `{ node(id: "${id}") { ... on Reimbursement { permittedActions { ${rights} } } } }`,
  );
  return Object.keys(node.permittedActions).filter((right) => node.permittedActions[right]);
};

test("a reimbursement takes its way through both approvals and its payment, and its money moves once", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const { spent } = studio(sandbox);
  const before = spent();
  const reimbursement = await file(sandbox);
  const { id } = reimbursement;
  // The mutations whose names end in "Ach" call the same id `reimbursementId`.
  const act = (email: string, mutation: string, selection = fields) =>
    change(sandbox, email, mutation, mutation.endsWith("Ach") ? { reimbursementId: id } : { id }, selection);

  // The submitter can't approve their own request, but may change or delete it as long as nobody
  // has decided.
  await expect(act(employee!, "approveReimbursement")).rejects.toThrow("not_authorized");
  expect(await rightsTo(sandbox, employee!, id)).toEqual(["edit", "delete"]);
  await act(manager!, "approveReimbursement");
  // The first approval only passes it on. No money has moved, as `approvedAt` is set by the final
  // one.
  expect([reimbursement.status, spent() - before]).toEqual(["AWAITING_TIER2_APPROVAL", 0]);
  await expect(act(manager!, "approveReimbursement")).rejects.toThrow("not_authorized");
  // Once the first approver has agreed, the submitter can no longer change what was agreed to.
  expect(await rightsTo(sandbox, employee!, id)).toEqual([]);

  await act(admin!, "approveReimbursement");
  // The money counts as spent from the final approval, before the bank has paid: `deeds` goes by
  // `approvedAt` and not by the status.
  expect([reimbursement.status, reimbursement.fulfillmentType, spent() - before]).toEqual(["APPROVED", "ACH", 2_000]);
  // While a bank transfer is under way it can't also be marked as paid by hand, nor is undoing the
  // approval among the admin's rights.
  await expect(act(admin!, "markReimbursementPaid")).rejects.toThrow("not_authorized");
  expect(await rightsTo(sandbox, admin!, id)).toEqual(["canApprove", "canApproveTierTwo", "cancelPayment"]);

  // Plays the bank's part. A failed payment leaves `approvedAt` alone, so the 2,000 remain spent.
  failPayment(store, reimbursement, { pushReturnCode: "R03" });
  await act(admin!, "resubmitReimbursementsAch", "success");
  // The first resubmission has started a new transfer, so there is no failed one left to send
  // again.
  await expect(act(admin!, "resubmitReimbursementsAch", "success")).rejects.toThrow("not_authorized");
  await act(admin!, "cancelReimbursementsAch", "success");
  // Cancelling keeps the status and changes only the way of payment. The approval stands, and so
  // does the spending.
  expect([reimbursement.status, reimbursement.fulfillmentType, spent() - before]).toEqual([
    "APPROVED",
    "PAYROLL",
    2_000,
  ]);
  expect(await rightsTo(sandbox, manager!, id)).toEqual(["canApprove"]);
  await act(admin!, "markReimbursementPaid");
  // Once it is paid, the approval is final.
  await expect(act(admin!, "undoReimbursementApproval")).rejects.toThrow("not_authorized");
  // Still 2,000 after a failure, a second transfer, a cancellation and a payment by hand: none of
  // them has counted the money again.
  expect([reimbursement.status, spent() - before]).toEqual(["PAID", 2_000]);

  const history = "statusHistory { edges { node { status actorRole } } } reviewers { approverType status }";
  const { node } = await read(sandbox, employee!, `{ node(id: "${id}") { ... on Reimbursement { ${history} } } }`);
  // Newest first. The upper of the two lines "APPROVED ADMIN" that surround the failure comes from
  // the resubmission, the lower from the approval. The failure was recorded without an actor and
  // reads as SYSTEM.
  expect(node.statusHistory.edges.map((edge: { node: object }) => Object.values(edge.node).join(" "))).toEqual([
    "PAID ADMIN",
    "CANCEL_PAYMENT ADMIN",
    "APPROVED ADMIN",
    "PAYMENT_FAILED SYSTEM",
    "APPROVED ADMIN",
    "AWAITING_TIER2_APPROVAL BUDGET_OWNER",
    "AWAITING_APPROVAL SUBMITTER",
  ]);
  expect(node.reviewers.map(({ status }: { status: string }) => status)).toEqual(["APPROVED", "APPROVED"]);
});

// Both cases order the same transfer. They differ only in whether the submitter still has an
// account when it is due, which `passTime` checks again on arrival.
test.each([
  ["arrives", "PAID", null],
  ["comes back once the account is closed", "PAYMENT_FAILED", "R02"],
])("a bank transfer %s", async (_, status, pushReturnCode) => {
  const sandbox = createSandbox();
  // Registered before the clock is touched, so that a failing test can't leave a false date to the
  // next one.
  onTestFinished(() => void vi.useRealTimers());
  const { id } = await file(sandbox);
  await change(sandbox, admin!, "approveReimbursement", { id }, fields);
  // This has to come after the approval: without an account at that moment the payment would be by
  // PAYROLL, and no transfer could come back.
  if (pushReturnCode)
    await change(
      sandbox,
      employee!,
      "softDeleteBankAccount",
      { userId: btoa("User:3"), actingOnCompany: btoa("Company:1") },
      "success",
    );
  // Eight days on, one more than a transfer takes. Only `Date` is replaced, so real timers keep
  // running for whatever awaits them.
  vi.useFakeTimers({ now: Date.now() + 8 * 86_400_000, toFake: ["Date"] });
  const query = `{ node(id: "${id}") { ... on Reimbursement { status returnCodes { pushReturnCode } } } }`;
  // Nothing but this read follows the change of the clock, so the transfer has to be settled by
  // the time it answers.
  const { node } = await read(sandbox, employee!, query);
  expect([node.status, node.returnCodes?.pushReturnCode ?? null]).toEqual([status, pushReturnCode]);
});

test("what the submitter lacks is given with the approval, and taken back with it", async () => {
  const sandbox = createSandbox();
  const { allocation, left } = studio(sandbox);
  // Taken before anything is filed, as both figures move with the approval.
  const [limit, available] = [allocation().limit!, left()];
  const { id } = await file(sandbox, available + 5_000);
  const lack = () => read(sandbox, admin!, `{ node(id: "${id}") { ... on Reimbursement { fundRequestAmount } } }`);
  // The request exceeds the balance by 5,000, and `lackOf` gives just that difference while there
  // is no approval.
  expect((await lack()).node.fundRequestAmount).toBe(5_000);
  // The second round would show a remainder that the first had left in the limit or in the
  // reimbursement.
  for (const _ of ["once", "and again"]) {
    await change(sandbox, admin!, "approveReimbursement", { id }, fields);
    // The limit grows by the 5,000 that were lacking, and the whole amount is spent at once:
    // available + 5,000 - (available + 5,000) = 0.
    expect([allocation().limit! - limit, left()]).toEqual([5_000, 0]);
    // The transfer has to be stopped first, since an approval can't be undone while one is under
    // way.
    await change(sandbox, admin!, "cancelReimbursementsAch", { reimbursementId: id }, "success");
    await change(sandbox, admin!, "undoReimbursementApproval", { id }, fields);
    expect([allocation().limit! - limit, left()]).toEqual([0, available]);
  }
  const names = 'eventNames: ["funds_sent_to_user", "user_allocation_updated"]';
  const event = "eventName ... on FundsSentToUser { amount resultingBalance }";
  const history = `{ node(id: "${btoa("Budget:1")}") { ... on Budget { events(first: 4, filters: { ${names} }) { edges { node { ${event} } } } } } }`;
  const { edges } = (await read(sandbox, admin!, history)).node.events;
  const events = edges.map(({ node }: { node: { eventName: string } }) => node);
  const [sent, updated] = ["funds_sent_to_user", "user_allocation_updated"];
  // Two rounds leave two events of each kind. Sorting the names keeps the check free of the order
  // in which they are listed.
  expect(events.map((one: { eventName: string }) => one.eventName).sort()).toEqual([sent, sent, updated, updated]);
  // The balance is the one between gift and spending: `takeFunds` raises the limit and tells of it
  // before it sets `approvedAt`, which is what makes the amount count as spent.
  expect(events).toContainEqual({ eventName: sent, amount: 5_000, resultingBalance: available + 5_000 });
});

test("a budget that can't pay refuses, and nothing of a bulk approval is lost by that", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const small = await file(sandbox);
  const large = await file(sandbox, 200_000);
  // Empties the budget but not the submitter's own allocation. The small request is covered by
  // that and asks nothing of the budget; the large one would need more from it.
  store.entity("Budget", 1).activeBudgetPeriod!.limit = 0;
  await expect(change(sandbox, admin!, "approveReimbursement", { id: large.id }, fields)).rejects.toThrow(
    "Insufficient funds in budget to approve",
  );
  // The large one comes first, to show that its refusal doesn't stop those after it. The small one
  // is named twice and must be approved and reported once.
  const { successReimbursements } = await change(
    sandbox,
    admin!,
    "bulkApproveReimbursements",
    { ids: [large.id, small.id, small.id] },
    "successReimbursements { id status }",
  );
  expect(successReimbursements).toEqual([{ id: small.id, status: "APPROVED" }]);
  // `takeFunds` refuses before it writes anything, so the large one can still be approved later.
  expect([large.status, large.approvedAt ?? null]).toEqual(["AWAITING_APPROVAL", null]);
});

// Two ways of being gone: the person is removed from the company, or from the budget with time
// passing since.
test.each<[string, leave: (sandbox: Sandbox) => Promise<unknown>]>([
  ["was let go", (sandbox) => change(sandbox, admin!, "deleteUser", { userId: btoa("User:3") }, "id")],
  [
    "has left the budget a month ago",
    async (sandbox) => {
      const input = { id: btoa("Budget:1"), usersToRemove: [btoa("User:3")] };
      await change(sandbox, admin!, "updateBudget", input, "budget { id }");
      // Thirty-five days are longer than any month, so the approval falls into a later month than
      // the removal. `emptyPart` exists for a submitter who has no part in the period that is
      // running by then.
      vi.setSystemTime(new Date(Date.now() + 35 * 24 * 60 * 60 * 1000));
    },
  ],
])("who %s still gets what they have spent, as far as the budget has it", async (_, leave) => {
  // The clock is replaced before the sandbox is created, so that its records and the later jump
  // share one time.
  vi.useFakeTimers({ toFake: ["Date"] });
  onTestFinished(() => void vi.useRealTimers());
  const sandbox = createSandbox();
  const left = async () => {
    const period = "activeBudgetPeriod { totalSpent totalAssigned availableLimitAmount }";
    const { node } = await read(sandbox, admin!, `{ node(id: "${btoa("Budget:1")}") { ... on Budget { ${period} } } }`);
    return node.activeBudgetPeriod;
  };
  // Both are filed while the person still belongs to the budget, as only the approval is to happen
  // afterwards.
  const [small, large] = [await file(sandbox), await file(sandbox, 240_000)];
  await leave(sandbox);
  // Read after the departure, since that may itself change what is assigned and available.
  const before = await left();
  await change(sandbox, admin!, "approveReimbursement", { id: small.id }, fields);
  // The 2,000 come out of what the budget has available and show up as spent, while the total
  // assigned to people stays as it was.
  expect(await left()).toEqual({
    totalSpent: before.totalSpent + 2_000,
    totalAssigned: before.totalAssigned,
    availableLimitAmount: before.availableLimitAmount - 2_000,
  });
  const period = sandbox.store.entity("Budget", 1).activeBudgetPeriod!;
  // Leaves exactly 239,999 available: if it were 300,000, the limit would drop by 60,001. The
  // large request needs 240,000 and so fails by a single cent.
  period.limit! -= (await left()).availableLimitAmount - 239_999;
  await expect(change(sandbox, admin!, "approveReimbursement", { id: large.id }, fields)).rejects.toThrow(
    "Insufficient funds",
  );
});

test("a denied request that is short of funds says so, and can be sent again", async () => {
  const sandbox = createSandbox();
  const { left, purchase } = studio(sandbox);
  // Asks for 500 more than there is. The denial spends nothing, so the same 500 are still lacking
  // afterwards.
  const [{ id }, lack] = [await file(sandbox, left() + 500), 500];
  await change(sandbox, admin!, "denyReimbursement", { id }, fields);
  const { node } = await read(
    sandbox,
    employee!,
    `{ node(id: "${id}") { ... on Reimbursement { fundRequestAmount } } }`,
  );
  expect(node.fundRequestAmount).toBe(lack);
  const input = { ...(await purchase(left() + 500)), id, fundsTransferRequest: true };
  await change(sandbox, employee!, "updateReimbursementForPurchase", input, fields);
  // There is nothing to compare here: the test passes if neither the change nor the resubmission
  // is refused.
  await change(sandbox, employee!, "resubmitReimbursement", { id }, fields);
});

test("a request that was sent twice is filed once", async () => {
  const sandbox = createSandbox();
  // Built once, so that both sends carry the same receipt. A second call of `purchase` would
  // upload another and make it a different request.
  const input = await studio(sandbox).purchase(2_000);
  const send = () => change(sandbox, employee!, "createReimbursementForPurchase", input, fields);
  await send();
  await expect(send()).rejects.toThrow("on another reimbursement");
});

// Each row spoils one thing in a purchase that would otherwise be accepted. The amount is one
// above 250,000, and the date lies 200,000 seconds ahead, about 55 hours and thus more than two
// days.
test.each([
  ["without a receipt", { images: [] }],
  ["without a purpose", { note: "  " }],
  ["without a merchant", { merchantName: "" }],
  ["for nothing", { amount: 0 }],
  ["for less than nothing", { amount: -500 }],
  ["above the limit", { amount: 250_001 }],
  ["without a required field", { tagValueAssignments: [] }],
  ["from the day after tomorrow", { occurredAt: Math.floor(Date.now() / 1000) + 200_000 }],
  ["with a file of somebody else", { images: [{ url: "http://corvena.test/storage/reimbursement-1.pdf" }] }],
  ["out of somebody else's funds", { userAllocationId: "other" }],
])("nobody files a purchase %s", async (_, wrong) => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const input = await studio(sandbox).purchase(2_000, wrong);
  const other = activeAllocation(store, store.entity("Budget", 1), store.entity("User", 5))!;
  // The table is written before there is a sandbox, so "other" holds the place of an id that can
  // only be looked up here.
  if (input.userAllocationId === "other") input.userAllocationId = other.id;
  // Counted just before the attempt, to show that a refused purchase leaves no record behind.
  const count = store.all("Reimbursement").length;
  await expect(change(sandbox, employee!, "createReimbursementForPurchase", input, fields)).rejects.toThrow();
  expect(store.all("Reimbursement")).toHaveLength(count);
});

test("nobody files where the company has stopped it, or while they are frozen", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  // Prepared while everything is still allowed, so that only the sending can be refused.
  const input = await studio(sandbox).purchase(2_000);
  const send = () => change(sandbox, employee!, "createReimbursementForPurchase", input, fields);
  store.entity("ReimbursementsInfo", 1, { active: false });
  await expect(send()).rejects.toThrow("not_authorized");
  // Switched on again, so that the second refusal can come from nothing but the frozen user.
  store.entity("ReimbursementsInfo", 1, { active: true });
  store.entity("User", 3, { frozen: true });
  await expect(send()).rejects.toThrow("not_authorized");
});

test("a denied reimbursement is mended and submitted again, and then waits for everybody anew", async () => {
  const sandbox = createSandbox();
  const reimbursement = await file(sandbox);
  const { id } = reimbursement;
  await change(sandbox, manager!, "denyReimbursement", { id, note: "Which shoot?" }, fields);
  // The allocation is left out, as the reimbursement being changed is named by its `id`.
  const { userAllocationId: _, ...input } = await studio(sandbox).purchase(1_500, { note: "To the lighthouse" });
  await change(sandbox, employee!, "updateReimbursementForPurchase", { ...input, id }, fields);
  // Changing it doesn't submit it: it stays denied until the next step. The new receipt replaces
  // the old one, so there is one image and not two.
  expect([reimbursement.status, reimbursement.amount, reimbursement.images!.length]).toEqual(["DENIED", 1_500, 1]);
  await change(sandbox, employee!, "resubmitReimbursement", { id }, fields);
  // It is waiting for a decision again, and what waits can't be submitted a second time.
  await expect(change(sandbox, employee!, "resubmitReimbursement", { id }, fields)).rejects.toThrow("waits");
  const { node } = await read(
    sandbox,
    employee!,
    `{ node(id: "${id}") { ... on Reimbursement { reviewers { status eligibleReviewers { displayName } } } } }`,
  );
  // The denial no longer shows on the first review, which is open to everyone who may decide on
  // it.
  expect(node.reviewers[0]).toEqual({
    status: "WAITING",
    eligibleReviewers: [{ displayName: "Ada Quillen" }, { displayName: "Marcus Feld" }],
  });
  await change(sandbox, employee!, "deleteReimbursement", { id }, fields);
  // A deleted reimbursement is out of the approver's reach, though it was waiting for them a
  // moment ago.
  await expect(change(sandbox, manager!, "approveReimbursement", { id }, fields)).rejects.toThrow("not_authorized");
});

// The trip is on day 100. 12.5 miles are 1,250 hundredths, times 655 is 818,750, and a thousandth
// of that, 818.75, rounds to 819. A range that ends at 99 is over, so the default of 700 applies;
// one that ends at 100 still includes the day and gives 500.
test.each([
  [12.5, { mileageRate: 655 }, 819],
  [15, { mileageRate: 585 }, 878], // 877.5, which is less in fractions
  [10, { mileageRateByRange: [{ start: 0, end: 99, rate: 500 }], mileageRateDefault: 700 }, 700],
  [10, { mileageRateByRange: [{ start: 0, end: 100, rate: 500 }], mileageRateDefault: 700 }, 500],
])("%s miles at %o are worth %i cents", (miles, info, cents) => expect(worthOf(miles, info, 100)).toBe(cents));

test.each([
  [employee, ["Mina Osei"]],
  [manager, ["Marcus Feld", "Mina Osei", "Noah Castellan", "Tomas Reyk"]],
  ["bookkeeper@corvena.test", ["Marcus Feld", "Mina Osei", "Noah Castellan", "Priya Lund", "Tomas Reyk", "Yuki Arden"]],
  ["assistant@corvena.test", []],
  ["overdue@corvena.test", []],
])("%s sees the reimbursements of %o, in the list as by their ids", async (email, people) => {
  const sandbox = createSandbox();
  const { currentUser } = await read(
    sandbox,
    email!,
    "{ currentUser { company { reimbursements { edges { node { id user { displayName } } } } } } }",
  );
  type Edge = { node: { id: string; user: { displayName: string } } };
  const edges: Edge[] = currentUser.company.reimbursements.edges;
  // People with several reimbursements count once, and sorting makes the order of the list
  // irrelevant.
  expect([...new Set(edges.map(({ node }) => node.user.displayName))].sort()).toEqual(people);
  const listed = new Set(edges.map(({ node }) => node.id));
  // Goes through all that the store holds and not just the listed ones, so that it also finds one
  // that can be read by its id but is missing from the list. A refused read rejects and becomes
  // null.
  for (const { id } of sandbox.store.all("Reimbursement")) {
    const isRead = await read(sandbox, email!, `{ node(id: "${id}") { id } }`).catch(() => null);
    expect(isRead !== null).toBe(listed.has(id));
  }
});

test("a person's account is theirs alone, and its number stays nowhere", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const bankAccount = { accountType: "checking", bankAccountNumber: "7700112233", bankRoutingNumber: "011000015" };
  const link = (wrong = {}) => {
    const input = { actingOnCompany: btoa("Company:1"), bankAccount: { ...bankAccount, ...wrong } };
    return change(sandbox, manager!, "addBankAccount", input, "actingOnCompany");
  };
  // Nine zeros have the right length and a sum that 10 divides; they are refused only because the
  // sum must be above 0. The account number after it is one digit short of the least, four.
  await expect(link({ bankRoutingNumber: "000000000" })).rejects.toThrow("no bank account");
  await expect(link({ bankAccountNumber: "123" })).rejects.toThrow("no bank account");
  await link();
  const account = `{ node(id: "${btoa("User:2")}") { ... on User {
    activeReimbursementBankAccount { isActive lastFour routingNumber }
  } } }`;
  const seenBy = async (email: string) => (await read(sandbox, email, account)).node.activeReimbursementBankAccount;
  expect(await seenBy(manager!)).toEqual({ isActive: true, lastFour: "2233", routingNumber: "011000015" });
  // The admin gets only the id and `isActive` from the resolver, so the other two fields come out
  // as null.
  expect(await seenBy(admin!)).toEqual({ isActive: true, lastFour: null, routingNumber: null });
  // Looks through whole records, so the number would be found under any field name.
  expect(JSON.stringify(store.all("ReimbursementBankAccount"))).not.toContain("7700112233");
  const unlink = (userId: string) =>
    change(sandbox, manager!, "softDeleteBankAccount", { userId, actingOnCompany: btoa("Company:1") }, "success");
  await expect(unlink(btoa("User:3"))).rejects.toThrow("not_authorized");
  await unlink(btoa("User:2"));
  expect(await seenBy(manager!)).toBeNull();
  // The refused attempt has left the other person's account in place.
  expect(store.entity("User", 3).activeReimbursementBankAccount?.isActive).toBe(true);
});

test("a paid transfer stays paid", async () => {
  const sandbox = createSandbox();
  const reimbursement = await file(sandbox);
  await change(sandbox, admin!, "approveReimbursement", { id: reimbursement.id }, fields);
  settlePayment(sandbox.store, reimbursement);
  // Compared with a transfer under way, `cancelPayment` is gone: what has arrived can't be called
  // back.
  expect(await rightsTo(sandbox, admin!, reimbursement.id)).toEqual(["canApprove", "canApproveTierTwo"]);
});

// Both outcomes add a step without an actor after the admin's approval. The alert must still name
// the admin, so it can't simply take whoever comes last in the history.
test.each<[string, pay: (sandbox: Sandbox, reimbursement: Entity<"Reimbursement">) => void]>([
  ["has arrived", ({ store }, reimbursement) => settlePayment(store, reimbursement)],
  ["has failed", ({ store }, reimbursement) => failPayment(store, reimbursement, { pushReturnCode: "R02" })],
])("the submitter still reads who approved it once the payment %s", async (_, pay) => {
  const sandbox = createSandbox();
  const reimbursement = await file(sandbox);
  await change(sandbox, admin!, "approveReimbursement", { id: reimbursement.id }, fields);
  pay(sandbox, reimbursement);
  const query = "{ currentUser { actionableAlerts(first: 1) { edges { node { type initiator { email } } } } } }";
  expect((await read(sandbox, employee!, query)).currentUser.actionableAlerts.edges).toEqual([
    { node: { type: "REIMBURSEMENT_APPROVED", initiator: { email: admin } } },
  ]);
});
