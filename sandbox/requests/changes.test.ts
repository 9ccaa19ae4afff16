import { expect, test } from "vitest";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";

const [member, manager, admin] = ["member@corvena.test", "manager@corvena.test", "admin@corvena.test"];
const idOf = (type: string, number: number) => btoa(`${type}:${number}`);
const [studio, software, entertainment, productions] = [1, 2, 4, 6].map((number) => idOf("Budget", number));

const reasonOf = (run: Promise<unknown>) =>
  run.then(
    () => "done",
    (error: Error) => error.message,
  );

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

const pending = "sentUserAllocationRequests(resolution: [PENDING]) { edges { node { id amount } } }";
const funds = `allocations(budgetId: "${studio}") { edges { node { balance } } }`;

async function stateOf(sandbox: Sandbox) {
  const { currentUser } = await read(sandbox, member, `{ currentUser { ${pending} ${funds} } }`);
  return {
    balance: currentUser.allocations.edges[0].node.balance,
    requests: currentUser.sentUserAllocationRequests.edges.map(({ node }: { node: object }) => node),
  };
}

test("an approved request gives its amount once, and to whoever asked", async () => {
  const sandbox = createSandbox();
  const before = await stateOf(sandbox);
  await ask(sandbox, member, { requesterId: idOf("User", 5) });
  const { id } = (await stateOf(sandbox)).requests.find(({ amount }: { amount: number }) => amount === 5_000);
  await decide(sandbox, manager, id, "APPROVED");
  expect(await stateOf(sandbox)).toEqual({ ...before, balance: before.balance + 5_000 });
  expect(await reasonOf(decide(sandbox, manager, id, "APPROVED"))).toMatch(/decided already/);
  expect((await stateOf(sandbox)).balance).toBe(before.balance + 5_000);
});

test("a request for more than the budget has is refused, and still waits", async () => {
  const sandbox = createSandbox();
  await ask(sandbox, member, { amount: 90_000_000 });
  const before = await stateOf(sandbox);
  const { id } = before.requests.find(({ amount }: { amount: number }) => amount === 90_000_000);
  expect(await reasonOf(decide(sandbox, manager, id, "APPROVED"))).toMatch(/Insufficient funds/);
  expect(await stateOf(sandbox)).toEqual(before);
});

test.each([
  ["who shares the budget's funds", member, { sendingAccountId: software }],
  ["who isn't in the budget", member, { sendingAccountId: entertainment }],
  ["who could send themselves the money", manager, {}],
  ["of another company", "overdue@corvena.test", {}],
  ["who is frozen", "otis@harbourlane.test", {}],
])("nobody asks for funds %s", async (_, email, input) => {
  expect(await reasonOf(ask(createSandbox(), email, input))).toBe("not_authorized");
});

test.each([
  ["a colleague", "tomas@harbourlane.test"],
  ["whoever asked", member],
  ["a bookkeeper", "bookkeeper@corvena.test"],
])("%s doesn't decide a request", async (_, email) => {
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
      `{ node(id: "${budget}") { ... on Budget { activeBudgetPeriod { availableLimitAmount buffer } } } }`,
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
  expect([await increase(sandbox, admin, id), await increase(sandbox, admin, id)]).toEqual([
    "done",
    "This request was decided already",
  ]);
  expect(await limitOf(sandbox, entertainment!)).toEqual({
    availableLimitAmount: before.availableLimitAmount + 30_000,
    buffer: before.buffer + 30_000,
  });
});

test("a budget's limit isn't raised by more than its group has", async () => {
  const sandbox = createSandbox();
  const { availableLimitAmount } = await limitOf(sandbox, productions!);
  const input = { amount: availableLimitAmount + 1, note: "A bigger lighthouse", budgetId: idOf("Budget", 7) };
  await change(sandbox, "ingrid@harbourlane.test", "createBudgetLimitIncreaseRequest", input, "user { id }");
  const list = "receivedBudgetLimitIncreaseRequests { edges { node { id requester { displayName } } } }";
  const { currentUser } = await read(sandbox, admin, `{ currentUser { ${list} } }`);
  const { node } = currentUser.receivedBudgetLimitIncreaseRequests.edges.at(-1);
  expect(node.requester.displayName).toBe("Ingrid Vale");
  expect(await increase(sandbox, admin, node.id)).toMatch(/Insufficient funds in Productions/);
});
