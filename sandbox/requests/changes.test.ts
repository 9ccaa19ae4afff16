/*
 * Runs the request mutations against a fresh sandbox in each test and reads the outcome back
 * through queries or, in the last table, straight from the store. The helpers wrap the mutations,
 * so that a test states only who acts and what differs from a default request of 5,000 out of the
 * studio budget. Refusals are compared by their message. Much rests on the seeded history: funds
 * request 1, which waits for an answer on budget 1, and limit request 1, which waits on budget 4.
 */
import { expect, test } from "vitest";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";

const [member, manager, admin] = ["member@corvena.test", "manager@corvena.test", "admin@corvena.test"];
/**
 * Ids are the base64 text of type and number: `idOf("Budget", 1)` encodes "Budget:1" and gives
 * "QnVkZ2V0OjE=".
 */
const idOf = (type: string, number: number) => btoa(`${type}:${number}`);
const [studio, software, entertainment, productions] = [1, 2, 4, 6].map((number) => idOf("Budget", number));

/**
 * Turns success into "done" and a refusal into its message, so that one `expect` can compare
 * several runs and an expected refusal doesn't fail the test.
 */
const reasonOf = (run: Promise<unknown>) =>
  run.then(
    () => "done",
    (error: Error) => error.message,
  );

/**
 * `input` is spread last, so a test can replace the amount or the budget, or add a `requesterId`.
 */
const ask = (sandbox: Sandbox, email: string, input: object) =>
  change(
    sandbox,
    email,
    "createUserAllocationRequest",
    { amount: 5_000, note: "Lamps", sendingAccountId: studio, ...input },
    "user { id }",
  );

const decide = (sandbox: Sandbox, email: string, id: string, resolution: string) =>
  change(sandbox, email, "resolveUserAllocationRequest", { id, resolution }, "userAllocationRequest { resolution }");

/**
 * Lists pending requests only: one that was decided or taken back drops out of `stateOf`.
 */
const pending = "sentUserAllocationRequests(resolution: [PENDING]) { edges { node { id amount } } }";
const funds = `allocations(budgetId: "${studio}") { edges { node { balance } } }`;

/**
 * Reads as the member, whoever made the change before. Balance and pending requests come back
 * together, so comparing two states also shows that nothing else in them moved.
 */
async function stateOf(sandbox: Sandbox) {
  const { currentUser } = await read(sandbox, member, `{ currentUser { ${pending} ${funds} } }`);
  return {
    balance: currentUser.allocations.edges[0].node.balance,
    requests: currentUser.sentUserAllocationRequests.edges.map(({ node }: { node: object }) => node),
  };
}

test("an approved request gives its amount once, and nobody asks for somebody else", async () => {
  const sandbox = createSandbox();
  const before = await stateOf(sandbox);
  // User 5 is somebody else than the member, who is user 3. Naming oneself, as the next call does,
  // is allowed.
  expect(await reasonOf(ask(sandbox, member, { requesterId: idOf("User", 5) }))).toMatch(/not_authorized/);
  await ask(sandbox, member, { requesterId: idOf("User", 3) });
  // The mutation gives back only the user, so the new request is found by its amount; the seeded
  // one asks for 15,000 and can't be mistaken for it.
  const { id } = (await stateOf(sandbox)).requests.find(({ amount }: { amount: number }) => amount === 5_000);
  await decide(sandbox, manager, id, "APPROVED");
  // The list of requests equals the one from before asking: the new request has left it by being
  // decided, and the seeded one still waits.
  expect(await stateOf(sandbox)).toEqual({ ...before, balance: before.balance + 5_000 });
  expect(await reasonOf(decide(sandbox, manager, id, "APPROVED"))).toMatch(/decided already/);
  // A second approval that got as far as moving money would show here as 10,000 more instead of
  // 5,000.
  expect((await stateOf(sandbox)).balance).toBe(before.balance + 5_000);
});

test("a request for more than the budget has is refused, and still waits", async () => {
  const sandbox = createSandbox();
  // Asking isn't checked against the budget's funds, so even this amount is accepted; only the
  // approval runs into the limit.
  await ask(sandbox, member, { amount: 90_000_000 });
  const before = await stateOf(sandbox);
  const { id } = before.requests.find(({ amount }: { amount: number }) => amount === 90_000_000);
  expect(await reasonOf(decide(sandbox, manager, id, "APPROVED"))).toMatch(/Insufficient funds/);
  // The money is moved before the request is marked, so the failed approval leaves both the
  // balance and the pending request as they were.
  expect(await stateOf(sandbox)).toEqual(before);
});

// Each row changes who asks or which budget is asked, and an empty input keeps the studio budget.
test.each([
  ["who shares the budget's funds", member, { sendingAccountId: software }],
  ["who isn't in the budget", member, { sendingAccountId: entertainment }],
  ["who could send themselves the money", manager, {}],
  ["of another company", "overdue@corvena.test", {}],
  ["who is frozen", "otis@harbourlane.test", {}],
])("nobody asks for funds %s", async (_, email, input) => {
  // The whole message is compared, so a validation error or a lack of funds wouldn't pass for a
  // refusal of rights.
  expect(await reasonOf(ask(createSandbox(), email, input))).toBe("not_authorized");
});

test.each([
  ["a colleague", "tomas@harbourlane.test"],
  ["whoever asked", member],
  ["a bookkeeper", "bookkeeper@corvena.test"],
])("%s doesn't decide a request", async (_, email) => {
  // Request 1 still waits in each new sandbox, so the refusal comes from who is calling and not
  // from an earlier decision.
  expect(await reasonOf(decide(createSandbox(), email, idOf("UserAllocationRequest", 1), "APPROVED"))).toBe(
    "not_authorized",
  );
});

test("one's own request can be taken back until it is decided", async () => {
  const sandbox = createSandbox();
  const withdraw = (email: string, number: number) =>
    reasonOf(
      change(
        sandbox,
        email,
        "deleteUserAllocationRequest",
        { id: idOf("UserAllocationRequest", number) },
        "user { id }",
      ),
    );
  // The calls run one after the other, and their order matters: request 4 is the member's own but
  // approved, request 1 isn't the manager's, and only the last call removes request 1. Were it
  // first, the manager would try to withdraw a request that is gone.
  expect([await withdraw(member, 4), await withdraw(manager, 1), await withdraw(member, 1)]).toEqual([
    "not_authorized",
    "not_authorized",
    "done",
  ]);
  expect((await stateOf(sandbox)).requests).toEqual([]);
});

const limitOf = async (sandbox: Sandbox, budget: string) =>
  (
    await read(
      sandbox,
      admin,
      `{ node(id: "${budget}") { ... on Budget { activeBudgetPeriod { availableLimitAmount goal } } } }`,
    )
  ).node.activeBudgetPeriod;

const increase = (sandbox: Sandbox, email: string, id: string) =>
  reasonOf(
    change(
      sandbox,
      email,
      "resolveBudgetLimitIncreaseRequest",
      { id, resolution: "APPROVED" },
      "budgetLimitIncreaseRequest { id }",
    ),
  );

test("an administrator raises a budget's limit, once", async () => {
  const sandbox = createSandbox();
  const id = idOf("BudgetLimitIncreaseRequest", 1);
  const before = await limitOf(sandbox, entertainment!);
  expect([await increase(sandbox, manager, id), await increase(sandbox, member, id)]).toEqual([
    "not_authorized",
    "not_authorized",
  ]);
  // The second approval has to fail, or the limit would rise by 60,000.
  expect([await increase(sandbox, admin, id), await increase(sandbox, admin, id)]).toEqual([
    "done",
    "This request was decided already",
  ]);
  expect(await limitOf(sandbox, entertainment!)).toEqual({
    availableLimitAmount: before.availableLimitAmount + 30_000,
    goal: before.goal + 30_000,
  });
  // Exactly one event is expected, with the new goal in it: neither the refused calls nor the
  // repeated approval may record one.
  const events =
    'events(filters: { eventNames: ["budget_updated"] }) { edges { node { ... on BudgetUpdated { softGoal } } } }';
  const { node } = await read(sandbox, admin, `{ node(id: "${entertainment}") { ... on Budget { ${events} } } }`);
  expect(node.events.edges).toEqual([{ node: { softGoal: before.goal + 30_000 } }]);
});

test("a budget's limit isn't raised by more than its group has", async () => {
  const sandbox = createSandbox();
  const { availableLimitAmount } = await limitOf(sandbox, productions!);
  const [budgetId, tomas] = [idOf("Budget", 7), idOf("User", 5)];
  // Makes user 5 an owner of budget 7 first, since a request by anybody else in it would have no
  // standing.
  await change(sandbox, admin, "updateBudgetUser", { budgetId, userId: tomas, role: "MANAGER" }, "budget { id }");
  // One more than the group has available, the smallest excess that must be refused.
  const input = { amount: availableLimitAmount + 1, note: "A bigger lighthouse", budgetId };
  await change(sandbox, "tomas@harbourlane.test", "createBudgetLimitIncreaseRequest", input, "user { id }");
  const list = "receivedBudgetLimitIncreaseRequests { edges { node { id requester { displayName } } } }";
  const { currentUser } = await read(sandbox, admin, `{ currentUser { ${list} } }`);
  // The received list runs from the oldest to the newest, so the request just made stands last,
  // after the seeded one. The name below confirms that the right one was picked.
  const { node } = currentUser.receivedBudgetLimitIncreaseRequests.edges.at(-1);
  expect(node.requester.displayName).toBe("Tomas Reyk");
  expect(await increase(sandbox, admin, node.id)).toMatch(/Insufficient funds in Productions/);
});

const [marcus, mina] = [2, 3].map((number) => idOf("User", number));

/** What becomes of Mina's request for funds and Marcus's for a higher limit, neither of which anybody has answered. */
test.each<[string, mutation: string, input: object, selection: string, notes: (string | null)[]]>([
  [
    "who asked has left the budget",
    "updateBudget",
    { id: studio, usersToRemove: [mina] },
    "budget { id }",
    ["No longer in this budget.", null],
  ],
  [
    "everybody can spend all of it",
    "updateBudget",
    { id: studio, shareFunds: "SHARE_WITH_ALL_MEMBERS" },
    "budget { id }",
    ["Has full access to the budget's funds now.", null],
  ],
  ["the budget is retired", "deleteBudget", { id: studio }, "id", ["The budget was retired.", null]],
  ["who asked was let go", "deleteUser", { userId: mina }, "id", ["No longer in this budget.", null]],
  ["the owner was let go", "deleteUser", { userId: marcus }, "id", [null, "No longer an owner of this budget."]],
  [
    "the limit is gone",
    "updateBudget",
    { id: entertainment, limitless: true },
    "budget { id }",
    [null, expect.any(String)],
  ],
])("nobody is asked any more once %s", async (_, mutation, input, selection, notes) => {
  // The test doesn't call `settle` itself: the mutation alone has to bring about the denials.
  const sandbox = createSandbox();
  await change(sandbox, admin, mutation, input, selection);
  const requests = [
    sandbox.store.entity("UserAllocationRequest", 1),
    sandbox.store.entity("BudgetLimitIncreaseRequest", 1),
  ];
  expect(requests.map(({ resolutionNote }) => resolutionNote ?? null)).toEqual(notes);
  // A note stands for a denial and null for a request that still waits: `["The budget was
  // retired.", null]` expects DENIED, then PENDING. The `expect.any(String)` of the last row is
  // truthy as well and so counts as a note.
  expect(requests.map(({ resolution }) => resolution)).toEqual(notes.map((note) => (note ? "DENIED" : "PENDING")));
});
