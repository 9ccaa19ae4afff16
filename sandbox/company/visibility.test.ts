import { expect, test } from "vitest";
import { ask, read } from "../ask";
import { createSandbox } from "../sandbox";

const allocations = "{ edges { node { id } } }";

/** All ways to what people have, to their cards and to what they asked for. */
const everything = `{ currentUser { company {
  users { edges { node {
    activeUserAllocation { id } allocations ${allocations}
    allCards { edges { node { id userAllocation { id } } } }
  } } }
  budgets(includeGroups: true) { edges { node {
    userAllocations ${allocations} spendLimitsList { allocations ${allocations} } allCards { edges { node { id } } }
  } } }
  transactions { edges { node { userAllocation { id } } } }
  userAllocationRequests { edges { node { id receivingAccount { id } } } }
} } }`;

const guarded = ["UserAllocation", "Card", "UserAllocationRequest"] as const;

test.each([
  ["admin@corvena.test", "everybody's"],
  ["bookkeeper@corvena.test", "everybody's"],
  ["manager@corvena.test", "those of their budgets"],
  ["member@corvena.test", "their own"],
  ["assistant@corvena.test", "their own"],
  ["overdue@corvena.test", "their own"], // an administrator, but elsewhere
])("%s finds money, cards and requests in lists as by their ids: %s", async (email, whose) => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const listed = new Set(JSON.stringify(await read(sandbox, email, everything)).match(/(?<="id":")[^"]+/g));
  const known = guarded.flatMap((type) => store.all(type).map(({ id }) => id));
  const query = `{ ${known.map((id, index) => `n${index}: node(id: "${id}") { id }`).join(" ")} }`;
  const { data } = await (await ask(sandbox, email, query)).json();
  const readable = new Set(known.filter((_, index) => data[`n${index}`]));
  expect(known.filter((id) => listed.has(id) && !readable.has(id))).toEqual([]);

  const own = store.all("User").find((user) => user.email === email);
  const people = new Set([
    ...store.all("UserAllocation").flatMap(({ id, user }) => (readable.has(id) ? user : [])),
    ...store.all("UserAllocationRequest").flatMap(({ id, requester }) => (readable.has(id) ? requester : [])),
  ]);
  expect(new Set([...people].map((user) => user?.company))).toEqual(new Set([own?.company]));
  if (whose === "their own") expect([...people]).toEqual([own]);
  else expect(people.size).toBeGreaterThan(5);
});

test("a budget tells nothing of another one's period", async () => {
  const sandbox = createSandbox();
  const foreign = sandbox.store.entity("Budget", 12).activeBudgetPeriod!.id;
  const list = `spendLimitsList(budgetPeriodId: "${foreign}") { totalAvailableForBudget }`;
  const { node } = await read(
    sandbox,
    "admin@corvena.test",
    `{ node(id: "${btoa("Budget:1")}") { ... on Budget { ${list} } } }`,
  );
  expect(node.spendLimitsList.totalAvailableForBudget).toBe(0);
});
