/*
 * Checks that people reach only the money, cards, requests and purchases that their role allows.
 * The first test compares two routes to the same records, the lists under the current user's
 * company and the lookup by id. The others follow one rule each, some by changing a role or a
 * budget's users and asking again. Expected values come from the store, which is read directly and
 * so isn't narrowed by anybody's permissions.
 */
import { expect, test } from "vitest";
import { ask, change, read } from "../ask";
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

/**
 * The types that are looked up by id; other ids found in the lists are not compared.
 */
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
  // Collects ids at any depth by matching the text of the answer, so a new branch in the query
  // needs no change here.
  const listed = new Set(JSON.stringify(await read(sandbox, email, everything)).match(/(?<="id":")[^"]+/g));
  const known = guarded.flatMap((type) => store.all(type).map(({ id }) => id));
  // The same field is asked for once per id, so each needs an alias: the first id becomes n0, the
  // second n1. The index leads back from the answer to the id.
  const query = `{ ${known.map((id, index) => `n${index}: node(id: "${id}") { id }`).join(" ")} }`;
  const { data } = await (await ask(sandbox, email, query)).json();
  // A refused node has no value under its alias, which is how readable ids are told from the rest.
  const readable = new Set(known.filter((_, index) => data[`n${index}`]));
  // Works in one direction: whatever is listed must be readable by its id, while an id that is
  // readable but not listed isn't reported.
  expect(known.filter((id) => listed.has(id) && !readable.has(id))).toEqual([]);

  const own = store.all("User").find((user) => user.email === email);
  const people = new Set([
    ...store.all("UserAllocation").flatMap(({ id, user }) => (readable.has(id) ? user : [])),
    ...store.all("UserAllocationRequest").flatMap(({ id, requester }) => (readable.has(id) ? requester : [])),
  ]);
  // Exactly one company is expected, so this fails for a record from elsewhere and also when
  // nothing is readable at all.
  expect(new Set([...people].map((user) => user?.company))).toEqual(new Set([own?.company]));
  if (whose === "their own") expect([...people]).toEqual([own]);
  else expect(people.size).toBeGreaterThan(5);
});

test("whoever completes somebody's purchases learns nothing of their money", async () => {
  const sandbox = createSandbox();
  // User 10 is seeded as an assistant of user 1, so a purchase by user 1 is one that they may
  // complete.
  const { budget, card } = sandbox.store
    .all("Transaction")
    .find(({ user, budget }) => user?.id === btoa("User:1") && budget?.id === btoa("Budget:1"))!;
  const funds =
    "budget { name balance activeBudgetPeriod { limit } } card { lastFour limit userAllocation { balance } }";
  const query = `{ currentUser { company { transactions(filters: { assistingWith: true, cardId: ["${card!.id}"] }) { edges { node { ${funds} } } } } } }`;
  const { edges } = (await read(sandbox, "assistant@corvena.test", query)).currentUser.company.transactions;
  // The names and the last four digits are enough to recognise a purchase. Balances, limits, the
  // period and the allocation have to be null.
  expect(edges[0].node).toEqual({
    budget: { name: budget!.name, balance: null, activeBudgetPeriod: null },
    card: { lastFour: card!.lastFour, limit: null, userAllocation: null },
  });
});

test("a budget tells nothing of another one's period", async () => {
  const sandbox = createSandbox();
  // The period belongs to budget 12 but is asked for through budget 1, so the total has to be 0
  // rather than the other budget's money.
  const foreign = sandbox.store.entity("Budget", 12).activeBudgetPeriod!.id;
  const list = `spendLimitsList(budgetPeriodId: "${foreign}") { totalAvailableForBudget }`;
  const { node } = await read(
    sandbox,
    "admin@corvena.test",
    `{ node(id: "${btoa("Budget:1")}") { ... on Budget { ${list} } } }`,
  );
  expect(node.spendLimitsList.totalAvailableForBudget).toBe(0);
});

test("whoever owned a budget sees no colleague's purchases there any more", async () => {
  const sandbox = createSandbox();
  const [budgetId, userId] = [btoa("Budget:1"), btoa("User:2")];
  const buyers = async () => {
    const query = `{ node(id: "${budgetId}") { ... on Budget { transactions { edges { node { user { id } } } } } } }`;
    const { edges } = (await read(sandbox, "manager@corvena.test", query)).node.transactions;
    return new Set(edges.map(({ node }: { node: { user: { id: string } } }) => node.user.id));
  };
  // Several buyers must be visible at first, or the single one left at the end would prove
  // nothing.
  expect((await buyers()).size).toBeGreaterThan(2);
  await change(sandbox, "admin@corvena.test", "updateBudgetUser", { budgetId, userId, role: "NONE" }, "budget { id }");
  // The former owner can still open the budget, but finds only their own purchases in it.
  expect([...(await buyers())]).toEqual([userId]);
});

const [admin, member] = ["admin@corvena.test", "member@corvena.test"];
const mina = btoa("User:3");

test("an auditor looks at all that the company does with its money, and changes what is theirs alone", async () => {
  const sandbox = createSandbox();
  const list = "edges { node { id user { id } permittedActions { update } } }";
  const books = `{ currentUser { company {
    transactions(filters: { types: [CLEAR], isLocked: false }) { ${list} }
    allStatements { totalCount } payments { totalCount } reimbursements { totalCount } budgets { totalCount }
  } } }`;
  await change(sandbox, admin, "updateUser", { userId: mina, role: "AUDITOR" }, "user { id }");
  const booksOf = async (email: string) => (await read(sandbox, email, books)).currentUser.company;
  // Transactions are compared apart from the counts, because their permitted actions differ
  // between an auditor and an administrator.
  const { transactions, ...counts } = await booksOf(member);
  const { transactions: all, ...others } = await booksOf(admin);
  expect(counts).toEqual(others);
  type Row = { node: { id: string; user: { id: string }; permittedActions: { update: boolean } } };
  const rows = transactions.edges.map(({ node }: Row) => node) as Row["node"][];
  expect(rows.length).toBe(all.edges.length);
  // Seeing a row gives no right to change it: update is true only where the auditor is the buyer.
  for (const { user, permittedActions } of rows) expect(permittedActions.update).toBe(user.id === mina);
  const foreign = rows.find(({ user }) => user.id !== mina)!;
  const input = { transactionId: foreign.id, isBillable: true };
  // The flag alone could be ignored by a caller, so the mutation itself has to refuse a
  // colleague's purchase.
  await expect(change(sandbox, member, "updateBillableStatus", input, "transaction { id }")).rejects.toThrow(
    "not_authorized",
  );
});

test("whoever gets a budget of their own may look people up, as long as it is theirs", async () => {
  const sandbox = createSandbox();
  const mayLook = async () =>
    (await read(sandbox, member, "{ currentUser { company { permittedActions { userList } } } }")).currentUser.company
      .permittedActions.userList;
  // User 3 is seeded as a plain member, who lacks userList, so the right can come only from owning
  // this budget. User 1 is a second owner and remains one when user 3 is taken off.
  const input = { companyId: btoa("Company:1"), name: "Posters", softGoal: 1_000, owners: [mina, btoa("User:1")] };
  const { newBudgetEdge } = await change(sandbox, admin, "createBudget", input, "newBudgetEdge { node { id } }");
  expect(await mayLook()).toBe(true);
  const budgetId = newBudgetEdge.node.id;
  await change(sandbox, admin, "updateBudgetUser", { budgetId, userId: mina, role: "NONE" }, "budget { id }");
  // The right has to go with the budget, not stay once it was gained.
  expect(await mayLook()).toBe(false);
});
