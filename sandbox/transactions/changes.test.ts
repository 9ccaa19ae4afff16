/*
 * Tests what can happen to a purchase once it is made: filling in fields, locking, splitting, bulk
 * edits, receipt status, moves between budgets and reminders. beforeEach gives each test a new
 * sandbox with one settled purchase of 10_000. Most steps go through change and read with a
 * caller's email, so permissions are tested along with the results. Where a test needs a special
 * situation, it writes to the store directly.
 */
import { beforeEach, expect, test } from "vitest";
import { change, read } from "../ask";
import { daysAgo, now } from "../clock";
import { nodesOf } from "../connection";
import { createSandbox, type Sandbox } from "../sandbox";
import type { Entity } from "../store";
import { buy } from "./buy";

const [admin, manager, member] = ["admin@corvena.test", "manager@corvena.test", "member@corvena.test"];

/**
 * Replaced before each test. Helpers such as setValues read these when called, so they work only
 * inside a test.
 */
let sandbox: Sandbox;
let purchase: Entity<"Transaction">;
// The clearedAt makes buy record a CLEAR purchase, the only type that setIsLockedForTransactions
// accepts.
beforeEach(() => {
  sandbox = createSandbox();
  // Mina's, for the travel budget.
  purchase = buy(sandbox.store, sandbox.store.entity("Card", 23), { amount: 10_000, clearedAt: now() });
});

/**
 * The operations take ids that are the base64 form of a type and a number, so entities can be
 * named here without looking them up.
 */
const tagType = (number: number) => btoa(`TagType:${number}`);
const tagValue = (number: number) => btoa(`TagValue:${number}`);

const filledIn = `transaction { hasAllRequiredFieldsCompleted tags { tagType { name } note isCompleted
  selectedTagValues { edges { node { value } } } } }`;

/**
 * Acts on the current test's purchase, as the member unless another email is given.
 */
const setValues = (tagValueAssignments: object[], email = member) =>
  change(sandbox, email, "setValuesForTransaction", { transactionId: purchase.id, tagValueAssignments }, filledIn);

type Tag = {
  tagType: { name: string };
  note: string | null;
  selectedTagValues: { edges: { node: { value: string } }[] };
};

test("fields are filled in, changed and cleared by themselves", async () => {
  const contents = async (assignments: object[]) => {
    const tags: Tag[] = (await setValues(assignments)).transaction.tags;
    // Shows a field by its note, or else by its list of values, so a cleared list appears as []
    // and not as null.
    return Object.fromEntries(
      tags.map(({ tagType, note, selectedTagValues }) => [
        tagType.name,
        note ?? selectedTagValues.edges.map(({ node }) => node.value),
      ]),
    );
  };
  // The spaces around the note are there to show that it is trimmed: "Scouting" is expected back.
  const purpose = { tagTypeId: tagType(1), note: "  Scouting  " };
  expect(await contents([purpose, { tagTypeId: tagType(2), tagValueIds: [tagValue(1)] }])).toMatchObject({
    "Business purpose": "Scouting",
    Project: ["Lighthouse film"],
  });
  // Only the project is sent this time. Its empty list clears it, and the purpose, which isn't
  // mentioned, has to stay.
  expect(await contents([{ tagTypeId: tagType(2), tagValueIds: [] }])).toMatchObject({
    "Business purpose": "Scouting",
    Project: [],
  });
});

test.each([
  ["a value of another field", [{ tagTypeId: tagType(3), tagValueIds: [tagValue(1)] }]],
  ["two values where one is allowed", [{ tagTypeId: tagType(2), tagValueIds: [tagValue(1), tagValue(2)] }]],
  ["a field that the purchase lacks", [{ tagTypeId: tagType(4), selectedUserIds: [btoa("User:5")] }]],
  ["a note for a list", [{ tagTypeId: tagType(2), note: "Studio" }]],
])("%s is refused, and nothing beside it is saved", async (_, wrong) => {
  // The valid note goes first. If assignments were saved one by one, it would already be stored
  // when the wrong one fails, and the check below would find it.
  await expect(setValues([{ tagTypeId: tagType(1), note: "Scouting" }, ...wrong])).rejects.toThrow("Validation");
  const { node } = await read(
    sandbox,
    member,
    `{ node(id: "${purchase.id}") { ... on Transaction { tags { note } } } }`,
  );
  expect(node.tags.every(({ note }: { note: string | null }) => !note)).toBe(true);
});

test("nobody but its people changes a purchase, and nobody while it is locked", async () => {
  const note = [{ tagTypeId: tagType(1), note: "Scouting" }];
  await expect(setValues(note, "tomas@harbourlane.test")).rejects.toThrow("not_authorized");
  const lock = { transactionIds: [purchase.id], isLocked: true };
  // No message is given, so any refusal of the member's attempt to lock passes.
  await expect(change(sandbox, member, "setIsLockedForTransactions", lock, "transactions { id }")).rejects.toThrow();
  await change(sandbox, "bookkeeper@corvena.test", "setIsLockedForTransactions", lock, "transactions { id }");
  // This is the spender, who may normally fill in the purchase, so the error is about the lock and
  // not about rights.
  await expect(setValues(note)).rejects.toThrow("locked");
  // The parts add up to 10_000, so that the lock is the only ground for refusing the split. The
  // same input succeeds once the purchase is unlocked.
  const parts = { id: purchase.id, transactions: [{ amount: 4_000 }, { amount: 6_000 }] };
  await expect(change(sandbox, member, "splitTransaction", parts, "transaction { id }")).rejects.toThrow("locked");
  await change(sandbox, admin, "setIsLockedForTransactions", { ...lock, isLocked: false }, "transactions { id }");
  const selection = "transaction { childTransactions { edges { node { id } } } }";
  const { transaction } = await change(sandbox, member, "splitTransaction", parts, selection);
  // Only the whole purchase is locked here, not its parts. The change to a part below must still
  // be refused, because of its parent's lock.
  await change(sandbox, admin, "setIsLockedForTransactions", lock, "transactions { id }");
  const part = { transactionId: transaction.childTransactions.edges[0].node.id, tagValueAssignments: note };
  await expect(change(sandbox, member, "setValuesForTransaction", part, "transaction { id }")).rejects.toThrow(
    "locked",
  );
});

test("a purchase is split into what makes it up, and its parts keep what was filled in", async () => {
  // Each call passes the complete list of parts, which takes the place of the split before it. The
  // calls below therefore build on one another, and their order matters.
  const split = async (...amounts: number[]) => {
    const transactions = amounts.map((amount) => ({ amount }));
    const selection = "transaction { isParent childTransactions { edges { node { id amount tags { note } } } } }";
    const { transaction } = await change(
      sandbox,
      member,
      "splitTransaction",
      { id: purchase.id, transactions },
      selection,
    );
    return transaction;
  };
  const rows = ({
    childTransactions,
  }: {
    childTransactions: { edges: { node: { id: string; amount: number; tags: { note: string }[] } }[] };
  }) => childTransactions.edges.map(({ node }) => node);
  // 9_000 falls short of the purchase's 10_000.
  await expect(split(4_000, 5_000)).rejects.toThrow("make up");
  // These do add up to 10_000, so it is the negative part that gets refused.
  await expect(split(15_000, -5_000)).rejects.toThrow("give back");
  const fill = (transactionId: string, note: string) => {
    const assignment = { transactionId, tagValueAssignments: [{ tagTypeId: tagType(1), note }] };
    return change(sandbox, member, "setValuesForTransaction", assignment, "transaction { id }");
  };
  // Splits again and gives each part as its amount and its note, in the order returned.
  const notes = async (...amounts: number[]) =>
    rows(await split(...amounts)).map(({ amount, tags }) => [amount, tags[0]!.note]);
  const [first] = rows(await split(4_000, 6_000));
  await fill(first!.id, "Bed");
  // The first part is skipped because it should still hold "Bed" from the split before, though its
  // amount went from 4_000 to 3_000.
  const [, second, third] = rows(await split(3_000, 5_000, 2_000));
  await fill(second!.id, "Desk");
  await fill(third!.id, "Lamp");
  const [bed, desk, lamp] = [
    [3_000, "Bed"],
    [5_000, "Desk"],
    [2_000, "Lamp"],
  ];
  // Repeating the same split must change nothing.
  expect(await notes(3_000, 5_000, 2_000)).toEqual([bed, desk, lamp]);
  // An amount that moves to its neighbour takes nothing along.
  expect(await notes(5_000, 3_000, 2_000)).toEqual([[5_000, "Bed"], [3_000, "Desk"], lamp]);
  // Of a part that has grown by another nobody can tell which one it was: its purpose is asked for again.
  expect(await notes(8_000, 2_000)).toEqual([lamp, [8_000, null]]);
  // The part with "Lamp" shrinks from 2_000 to 1_000 and keeps its note. The second 1_000 is new
  // and must not get a copy of it.
  expect(await notes(1_000, 8_000, 1_000)).toEqual([
    [1_000, "Lamp"],
    [8_000, null],
    [1_000, null],
  ]);
  // Two parts of 1_000 existed before this, only one of them with a note. The amount can't tell
  // which of them is left, so no note is expected.
  expect(await notes(1_000, 9_000)).toEqual([
    [1_000, null],
    [9_000, null],
  ]);
  // A split into no parts undoes the split.
  expect(await split()).toMatchObject({ isParent: false, childTransactions: { edges: [] } });
});

test("a bulk edit reaches the parts of a split purchase, leaves out locked ones, and is open to the spender's assistant", async () => {
  const { store } = sandbox;
  // Both purchases are made with the same card and so have the same spender. What sets them apart
  // is that one is split and the other locked.
  const [whole, locked] = [purchase, buy(store, store.entity("Card", 23), { amount: 700, clearedAt: now() })];
  // The bulk edit accepts callers whom the spender has as assistants, and this sets up that
  // relation.
  store.entity("User", 3, { assistants: [store.entity("User", 6)] });
  const parts = { id: whole.id, transactions: [{ amount: 4_000 }, { amount: 6_000 }] };
  await change(sandbox, member, "splitTransaction", parts, "transaction { id }");
  // Written straight to the entity, since the right to lock isn't what is tested here.
  locked.isLocked = true;
  const input = {
    filters: { transactionIds: [whole.id, locked.id] },
    tagValueAssignments: [{ tagTypeId: tagType(2), tagValueIds: [tagValue(1)] }],
  };
  const edit = (email: string) => change(sandbox, email, "bulkTransactionUpdateTagValues", input, "updatedCount");
  // Two ids go in. The locked purchase is left out, and the split one counts once although both
  // its parts change.
  expect(await edit("yuki@harbourlane.test")).toEqual({ updatedCount: 1 });
  const projectOf = ({ tags }: Entity<"Transaction">) =>
    nodesOf(tags!.find((tag) => tag.tagType?.id === tagType(2))!.selectedTagValues).map(({ value }) => value);
  const found = store.all("Transaction").filter((one) => one.parentTransaction === whole);
  // The parts come first and the locked purchase last, which is why the last list is empty.
  expect([...found, locked].map(projectOf)).toEqual([["Lighthouse film"], ["Lighthouse film"], []]);
  const rights = `{ node(id: "${locked.id}") { ... on Transaction { permittedActions { update canUpdateCustomFields } } } }`;
  const { node } = await read(sandbox, "yuki@harbourlane.test", rights);
  // The lock takes away the filling in of fields, but not the assistant's general right to update.
  expect(node.permittedActions).toEqual({ update: true, canUpdateCustomFields: false });
});

test("a receipt that somebody has done without isn't required", async () => {
  const ask = async (status: string) =>
    (await change(sandbox, admin, "receiptStatus", { id: purchase.id, status }, "transaction { receiptRequired }"))
      .transaction.receiptRequired;
  // The three calls are awaited one after another. The last shows that the receipt is asked for
  // again once the status goes back.
  expect([await ask("NOT_ATTACHED"), await ask("NOT_REQUIRED"), await ask("NOT_ATTACHED")]).toEqual([
    true,
    false,
    true,
  ]);
});

test("a purchase that moves to another budget takes its money along", async () => {
  const spent = async () => {
    const { currentUser } = await read(
      sandbox,
      admin,
      "{ currentUser { company { budgets { edges { node { name totalSpent balance } } } } } }",
    );
    const budgets = currentUser.company.budgets.edges as { node: { name: string; totalSpent: number } }[];
    return Object.fromEntries(budgets.map(({ node }) => [node.name, node.totalSpent])) as { [name: string]: number };
  };
  // Totals are compared with this snapshot, so the test doesn't depend on what the sandbox had
  // already spent.
  const before = await spent();
  const { node } = await read(
    sandbox,
    member,
    `{ node(id: "${purchase.id}") { ... on Transaction { transferAllocationOptions(search: "software") {
      edges { node { id inBudget } } } } } }`,
  );
  const [option] = node.transferAllocationOptions.edges;
  // The id of the first option found for "software" serves as the target of the move.
  const move = { transactionId: purchase.id, userAllocationId: option.node.id };
  const selection = "transaction { budget { name } }";
  expect(await change(sandbox, member, "assignUserAllocationToTransaction", move, selection)).toEqual({
    transaction: { budget: { name: "Software" } },
  });
  // Spreading the snapshot also checks that no other budget's total has changed.
  expect(await spent()).toEqual({
    ...before,
    Travel: before.Travel! - 10_000,
    Software: before.Software! + 10_000,
  });
});

test.each([
  ["of today", "has amounts of its own", 8, 0, false],
  ["of two months ago", "has amounts of its own", 8, 60, false],
  ["of today", "is shared by all", 10, 0, true],
])("a purchase %s that moves to a budget which %s makes its spender a member without debts", async (...example) => {
  // The first two entries only fill in the test's title.
  const [, , budget, days, shareBudgetFunds] = example;
  const { store } = sandbox;
  const moved = buy(store, store.entity("Card", 23), { amount: 10_000, clearedAt: daysAgo(store, days) });
  // The id passed is that of a budget. The move itself has to give the spender an allocation
  // there, which is then read from the purchase.
  const to = { transactionId: moved.id, userAllocationId: btoa(`Budget:${budget}`) };
  await change(sandbox, admin, "assignUserAllocationToTransaction", to, "transaction { id }");
  const { node } = await read(
    sandbox,
    admin,
    `{ node(id: "${moved.userAllocation!.id}") { ... on UserAllocation { totalSpendForPeriod balance shareBudgetFunds
      budget { users(search: "Mina") { totalCount } } } } }`,
  );
  const members = { users: { totalCount: 1 } };
  // The new allocation carries the full 10_000 as spent, yet its balance is 0 and not -10_000.
  // This holds for the older purchase as well.
  expect(node).toEqual({ totalSpendForPeriod: 10_000, balance: 0, shareBudgetFunds, budget: members });
});

test("a reminder reaches each spender twice a day at most, and nobody for what is complete", async () => {
  const selection = "numTransactionsNotNudgeableStatus numTransactionsNotNudgeableLimit uniqueUsers { displayName }";
  const summary = async (filters: object) => {
    const { currentUser } = await read(
      sandbox,
      admin,
      `query ($filters: TransactionFilters) { currentUser { company { transactionBulk { nudgeSummary(filters: $filters) {
        ${selection} } } } } }`,
      { filters },
    );
    return currentUser.company.transactionBulk.nudgeSummary;
  };
  const filters = { transactionIds: [purchase.id] };
  const remind = (email = admin) =>
    change(sandbox, email, "bulkTransactionNudge", { filters, message: "Where is the receipt?" }, "success");
  expect(await summary(filters)).toMatchObject({ uniqueUsers: [{ displayName: "Mina Osei" }] });
  // Awaited in order, so the third reminder is the one over the limit. It reports success as false
  // and throws no error.
  expect([await remind(), await remind(), await remind()]).toEqual([
    { success: true },
    { success: true },
    { success: false },
  ]);
  // The spender was listed before the reminders. Now the purchase is counted under the limit and
  // nobody is left to remind.
  expect(await summary(filters)).toMatchObject({ numTransactionsNotNudgeableLimit: 1, uniqueUsers: [] });
  await expect(remind(member)).rejects.toThrow("not_authorized");
  // The manager gets an answer and not "not_authorized", so the false comes from the empty
  // selection.
  expect(
    await change(
      sandbox,
      manager,
      "bulkTransactionNudge",
      { filters: { transactionIds: [] }, message: "Hello" },
      "success",
    ),
  ).toEqual({ success: false });
});
