/*
 * Queries the lists of purchases as different users and checks who sees what, paging, filters and
 * the dates of the sample data. Most tests go through list, which sends one query and unwraps its
 * rows. Each test makes sandboxes of its own, so no store is shared between them; the clock is the
 * one thing that has to be put back.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { TransactionFilters } from "~/generated/api";
import { ask, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";

// Runs after a failed test too, so a faked date cannot leak into the next one.
afterEach(() => {
  vi.useRealTimers();
});

const [admin, manager, member] = ["admin@corvena.test", "manager@corvena.test", "member@corvena.test"];

/**
 * Has to match the fields queried below: the answer is cast to this type, so the compiler would
 * not notice a field that is not asked for.
 */
type Row = {
  id: string;
  amount: number;
  type: string;
  isLocked: boolean;
  receiptStatus: string;
  statusTag: string;
  occurredAt: number;
  clearedAt: number | null;
  user: { email: string };
  budget: { name: string; lineage: { id: string }[] };
};

const fields = `id amount type isLocked receiptStatus statusTag occurredAt clearedAt
  user { email } budget { name lineage { id } }`;

/**
 * The filters default to an empty object because the query declares them as required, while the
 * page variables may be left out.
 */
async function list(sandbox: Sandbox, email: string, filters: TransactionFilters = {}, page = {}) {
  const { currentUser } = await read(
    sandbox,
    email,
    `query ($filters: TransactionFilters!, $first: Int, $after: String) { currentUser { company {
      transactions(filters: $filters, first: $first, after: $after) {
        pageInfo { endCursor hasNextPage } edges { node { ${fields} } } } } } }`,
    { filters, ...page },
  );
  const { edges, pageInfo } = currentUser.company.transactions;
  return { rows: edges.map(({ node }: { node: Row }) => node) as Row[], pageInfo };
}

test("a member sees their own purchases, a manager those of their budgets too, others all of their company", async () => {
  const sandbox = createSandbox();
  const seenBy = async (email: string) => {
    const { rows } = await list(sandbox, email);
    const ofOthers = rows.filter(({ user }) => user.email !== email).map(({ budget }) => budget.name);
    // Made unique and sorted, so that the comparison depends neither on how many purchases a
    // budget has nor on their order.
    return { count: rows.length, ofOthers: [...new Set(ofOthers)].sort() };
  };
  expect((await seenBy(member)).ofOthers).toEqual([]);
  expect((await seenBy(manager)).ofOthers).toEqual(["Studio operations", "Team lunches"]);
  const all = await seenBy(admin);
  expect(all.count).toBeGreaterThan(150);
  // The bookkeeper is compared with the administrator by count, which holds however many purchases
  // the sample data has.
  expect(await seenBy("bookkeeper@corvena.test")).toMatchObject({ count: all.count });
});

test("what somebody may not see is refused by its id too", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const foreign = store.all("Transaction").find(({ user }) => user === store.entity("User", 1))!;
  // Covers several types, each asked for on its own, so that one refusal cannot hide another
  // entity that gets through.
  const refused = [
    foreign,
    foreign.tags![0] as { id: string },
    store.entity("Card", 1),
    store.all("UserAllocation")[0],
    store.entity("Budget", 8),
    store.entity("Budget", 8).activeBudgetPeriod as { id: string },
    store.entity("Budget", 12),
    store.entity("Company", 2),
    store.entity("TagType", 6),
    store.all("Receipt")[0],
  ];
  for (const entity of refused) {
    const answer = await ask(sandbox, member, `{ node(id: "${entity!.id}") { id } }`);
    // The decoded id, such as Budget:8, is the message of a failure and tells which entity was
    // answered.
    expect((await answer.json()).errors?.[0].message, atob(entity!.id)).toBe("not_authorized");
  }
});

test("pages hold every purchase once, under the day that its row shows, the newest first", async () => {
  const sandbox = createSandbox();
  const seen: Row[] = [];
  let after: string | null = null;
  // Asks at least once, then follows the end cursor until no page is left; 120 purchases would
  // take three rounds of 50, 50 and 20.
  do {
    const { rows, pageInfo } = await list(sandbox, admin, {}, { first: 50, after });
    seen.push(...rows);
    after = pageInfo.hasNextPage ? pageInfo.endCursor : null;
  } while (after);
  // A purchase repeated on two pages would make the set smaller than the list.
  expect(new Set(seen.map(({ id }) => id)).size).toBe(seen.length);
  // The same choice as dateOf makes: comparing the time of purchase alone would fail for settled
  // ones, which are ordered by their settling.
  const dates = seen.map(({ type, clearedAt, occurredAt }) => (type === "CLEAR" ? clearedAt! : occurredAt));
  // Sorting a copy matters: sorting in place would compare the list with itself and pass in any
  // order.
  expect(dates).toEqual(dates.toSorted((one, other) => other - one));
});

// Each filter is paired with a test on the rows that come back, which must not rely on the
// filter's own code. Approval is judged by the status tag; DENIED admits disputed rows too, since
// a dispute takes precedence over the review in that tag.
test.each<[TransactionFilters, (row: Row) => boolean]>([
  [{ userId: [btoa("User:3")] }, ({ user }) => user.email === member],
  [
    { budgetId: [btoa("Budget:2")], types: ["CLEAR"] },
    ({ budget, type }) => budget.name === "Software" && type === "CLEAR",
  ],
  [{ budgetGroupIds: [btoa("Budget:6")] }, ({ budget }) => budget.lineage.some(({ id }) => id === btoa("Budget:6"))],
  [{ amountMin: 10_000, amountMax: 20_000 }, ({ amount }) => amount >= 10_000 && amount <= 20_000],
  [{ isLocked: true }, ({ isLocked }) => isLocked],
  [{ receiptStatuses: ["MISSING", "NOT_REQUIRED"] }, ({ receiptStatus }) => receiptStatus !== "ATTACHED"],
  [{ reviewStatuses: ["NEEDS_MY_APPROVAL"] }, ({ statusTag }) => statusTag === "PTR_CURRENT_USER_APPROVAL_STATUS"],
  [{ reviewStatuses: ["DENIED"] }, ({ statusTag }) => /DENIED|DISPUTED/.test(statusTag)],
  [{ managedUsers: true }, ({ user }) => user.email.startsWith("yuki") || user.email.startsWith("assistant")],
])("the filter %j finds what its name says, and nothing else", async (filters, fits) => {
  // This filter depends on who asks, so it needs a caller whose reports have purchases.
  const email = filters.managedUsers ? "beatriz@harbourlane.test" : admin;
  const { rows } = await list(createSandbox(), email, filters);
  // Without this, a filter that finds nothing would pass the next check.
  expect(rows.length).toBeGreaterThan(0);
  expect(rows.filter((row) => !fits(row))).toEqual([]);
});

test("an empty filter restricts nothing, but an empty selection selects nothing", async () => {
  const sandbox = createSandbox();
  const all = (await list(sandbox, admin)).rows.length;
  // Unlike these lists, transactionIds is a selection: given but empty, it lets no purchase
  // through.
  const emptied = { userId: [], budgetId: [], cardId: [], types: [], reviewStatuses: [], receiptStatuses: [] };
  expect((await list(sandbox, admin, emptied)).rows.length).toBe(all);
  expect((await list(sandbox, admin, { transactionIds: [] })).rows).toEqual([]);
});

// Months count from 0, so these are 1 January, 29 February and 30 March, in local time.
test.each([
  ["the first day of a year", new Date(2025, 0, 1, 0, 5)],
  ["the last day of a month", new Date(2024, 1, 29, 23, 50)],
  ["a day on which the clocks change", new Date(2025, 2, 30, 12)],
])("on %s the current month has purchases, none of them ahead of now", async (_, now) => {
  // Set before the sandbox is made, because its purchases are dated back from now. Only Date is
  // faked, so real timers still run while the test awaits its answers.
  vi.useFakeTimers({ now, toFake: ["Date"] });
  // Dates in the store count seconds, those of JavaScript milliseconds.
  const seconds = now.getTime() / 1000;
  const sandbox = createSandbox();
  const { rows } = await list(sandbox, admin, {}, { first: 1 });
  expect(rows[0]!.occurredAt).toBeLessThanOrEqual(seconds);
  const { node } = await read(
    sandbox,
    admin,
    `{ node(id: "${btoa("Budget:1")}") { ... on Budget { activeBudgetPeriod { startDate endDate totalSpent } } } }`,
  );
  expect(node.activeBudgetPeriod.startDate).toBeLessThanOrEqual(seconds);
  expect(node.activeBudgetPeriod.endDate).toBeGreaterThan(seconds);
  // Hardest five minutes into the month: only a purchase dated at the midnight just past can count
  // by then.
  expect(node.activeBudgetPeriod.totalSpent).toBeGreaterThan(0);
});
