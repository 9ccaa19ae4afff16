/*
 * Asks the sandbox's GraphQL API as different people and compares the answers with what its store
 * holds. Requests go through `ask`, whose email says who is asking. Where data is expected, `read`
 * first checks that there are no errors; the tests on refusals call `ask` themselves, since there
 * the error is the result. Each test creates its own sandbox, so that none sees what another
 * changed.
 */
import { afterEach, expect, test, vi } from "vitest";
import { ask } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";

// Runs after a failed test too, so that a faked date can't reach the next one.
afterEach(() => {
  vi.useRealTimers();
});

async function read(sandbox: Sandbox, email: string, query: string) {
  const { data, errors } = await (await ask(sandbox, email, query)).json();
  expect(errors).toBeUndefined();
  return data.currentUser;
}

const nodes = <T>({ edges }: { edges: { node: T }[] }) => edges.map(({ node }) => node);

test("a member sees their own purchases, a manager those of their budgets too, others all of their company", async () => {
  const sandbox = createSandbox();
  const seenBy = async (email: string) => {
    const query = "{ currentUser { company { transactions { edges { node { user { email } budget { name } } } } } } }";
    const { company } = await read(sandbox, email, query);
    const seen = nodes<{ user: { email: string }; budget: { name: string } }>(company.transactions);
    // Budget names are reduced to one of each and sorted, so that the comparison depends neither
    // on the order of the purchases nor on how many there are.
    const ofOthers = seen.filter(({ user }) => user.email !== email).map(({ budget }) => budget.name);
    return { count: seen.length, ofOthers: [...new Set(ofOthers)].sort() };
  };
  // Comparing with `===` relies on the store giving the same object for the same type and number.
  const ofCompany = sandbox.store
    .all("Transaction")
    .filter(({ company }) => company === sandbox.store.entity("Company", 1));
  expect((await seenBy("member@corvena.test")).ofOthers).toEqual([]);
  expect((await seenBy("manager@corvena.test")).ofOthers).toEqual(["Studio operations", "Team lunches"]);
  expect((await seenBy("admin@corvena.test")).count).toBe(ofCompany.length);
  expect((await seenBy("greta@harbourlane.test")).count).toBe(ofCompany.length);
});

test("what somebody may not see is refused by its id too", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const refused = [
    store.all("Transaction").find(({ user }) => user === store.entity("User", 1)),
    store.entity("Card", 1),
    store.entity("UserAllocation", 1),
    store.entity("Budget", 8),
    store.entity("Budget", 8).activeBudgetPeriod as { id: string },
    store.entity("Budget", 12),
    store.entity("Company", 2),
    store.all("Receipt")[0],
  ];
  for (const entity of refused) {
    const answer = await ask(sandbox, "member@corvena.test", `{ node(id: "${entity!.id}") { id } }`);
    // `atob` turns the base64 id into readable text, so that a failure says which entity it was
    // about.
    expect((await answer.json()).errors?.[0].message, atob(entity!.id)).toBe("not_authorized");
  }
});

test("pages hold every purchase once, the newest first", async () => {
  const sandbox = createSandbox();
  const seen: { id: string; occurredAt: number }[] = [];
  let page = { endCursor: "0", hasNextPage: true };
  // The first cursor, "0", lets the first request look like the later ones; each page then gives
  // the cursor for the next.
  while (page.hasNextPage) {
    const { company } = await read(
      sandbox,
      "admin@corvena.test",
      `{ currentUser { company { transactions(first: 50, after: "${page.endCursor}") {
        pageInfo { endCursor hasNextPage } edges { node { id occurredAt } } } } } }`,
    );
    seen.push(...nodes<(typeof seen)[number]>(company.transactions));
    page = company.transactions.pageInfo;
  }
  // At 50 a page, more than 100 purchases take at least three pages.
  expect(seen.length).toBeGreaterThan(100);
  expect(new Set(seen.map(({ id }) => id)).size).toBe(seen.length);
  // `toSorted` leaves equal times in their order, so that times of 9, 5, 5 pass and 5, 9 fail.
  expect(seen).toEqual(seen.toSorted((one, other) => other.occurredAt - one.occurredAt));
});

test.each([
  ["the first day of a year", new Date(2025, 0, 1, 0, 5)],
  ["the last day of a month", new Date(2024, 1, 29, 23, 50)],
  ["a day on which the clocks change", new Date(2025, 2, 30, 12)],
])("on %s the current month has purchases, none of them ahead of now", async (_, now) => {
  // The date has to be set before the sandbox is created, as its purchases are dated back from
  // now. Only `Date` is faked, so that real timers keep running during the request.
  vi.useFakeTimers({ now, toFake: ["Date"] });
  const seconds = now.getTime() / 1000;
  const { company } = await read(
    createSandbox(),
    "admin@corvena.test",
    `{ currentUser { company {
      transactions(first: 1) { edges { node { occurredAt } } }
      budgets(search: "studio operations") { edges { node { activeBudgetPeriod { startDate endDate totalSpent } } } }
    } } }`,
  );
  // Purchases come newest first, so that if this one isn't ahead of now, none is.
  const [newest] = nodes<{ occurredAt: number }>(company.transactions);
  const [budget] = nodes<{ activeBudgetPeriod: { startDate: number; endDate: number; totalSpent: number } }>(
    company.budgets,
  );
  const { startDate, endDate, totalSpent } = budget!.activeBudgetPeriod;
  expect(newest!.occurredAt).toBeLessThanOrEqual(seconds);
  expect(startDate).toBeLessThanOrEqual(seconds);
  expect(endDate).toBeGreaterThan(seconds);
  expect(totalSpent).toBeGreaterThan(0);
});

test("nobody deletes another purchase's receipt by way of their own", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  // Purchases without a receipt are passed over, so that both ids below exist and only their
  // pairing is wrong.
  const [own, foreign] = [store.entity("User", 3), store.entity("User", 1)].map((user) =>
    store.all("Transaction").find((purchase) => purchase.user === user && purchase.receipts?.length),
  );
  const input = `{ transactionId: "${own!.id}", receiptId: "${foreign!.receipts![0]!.id}" }`;
  const mutation = `mutation { deleteReceipt(input: ${input}) { transaction { id } } }`;
  const answer = await ask(sandbox, "member@corvena.test", mutation);
  expect((await answer.json()).errors?.[0].message).toBe("not_authorized");
});
