/*
 * Tests the books through the GraphQL API. The first test adds one deed to a fresh sandbox and
 * compares its balances with those of a sandbox where the deed is empty. The second takes the demo
 * companies as they are and checks that what they owe, what is due and what they can still borrow
 * fit together.
 */
import { expect, test } from "vitest";
import { ask, read } from "../ask";
import { activeAllocation } from "../budgets/allocations";
import { now } from "../clock";
import { features } from "../features";
import { createSandbox } from "../sandbox";
import type { Store } from "../store";
import type { Deed } from "./books";

/**
 * Both tests ask for these fields, so they read the same figures.
 */
const credit = "companyPrograms { edges { node { creditInfo { creditLimit availableBalance } } } }";
const billing = "billingInfo { accruedBalance balanceDue balancePastDue }";

/** What Mina, her budget and the company have in a demo company in which this was done. */
async function balancesAfter(deed: (store: Store) => Partial<Deed>) {
  // The deed comes in as one more feature, which has to be in the list before the sandbox is
  // created. It is taken out again when the query has settled, even if it failed, so that later
  // sandboxes don't get it.
  features().push({ deeds: (store) => [{ at: now(), ...deed(store) }] });
  const { node, currentUser } = await read(
    createSandbox(),
    "admin@corvena.test",
    `{ node(id: "${btoa("Budget:1")}") { ... on Budget {
      totalSpent totalPending userAllocations(userId: "${btoa("User:3")}", first: 1) { edges { node { balance } } }
    } } currentUser { company { ${billing} ${credit} } } }`,
  ).finally(() => features().pop());
  // The nested answer is flattened into one record, whose keys are the names that the table of
  // expected changes uses.
  const { userAllocations, totalSpent, totalPending } = node;
  const { billingInfo, companyPrograms } = currentUser.company;
  const { creditLimit, availableBalance } = companyPrograms.edges[0].node.creditInfo;
  const { balance } = userAllocations.edges[0].node;
  const { accruedBalance, balanceDue } = billingInfo;
  return { totalSpent, totalPending, balance, accruedBalance, balanceDue, creditLimit, availableBalance };
}

/**
 * Budget 1 and user 3 are also the ones in the query above. A deed on another allocation wouldn't
 * show in `balance`.
 */
const minas = (store: Store) => activeAllocation(store, store.entity("Budget", 1), store.entity("User", 3));
const visa = (store: Store) => store.entity("CompanyProgram", 1);

// Only the differences are listed. A payment of 500 is `owed: -500`: it lowers what is owed and
// due by 500 and frees as much credit. With `reserved: 500` the freed credit is held back, so
// `availableBalance` stays and is left out of the row.
test.each<[string, (store: Store) => Partial<Deed>, { [balance: string]: number }]>([
  ["a reimbursement", (store) => ({ allocation: minas(store), spent: 500 }), { totalSpent: 500, balance: -500 }],
  [
    "a payment",
    (store) => ({ program: visa(store), owed: -500, isPending: true }),
    { accruedBalance: -500, balanceDue: -500, availableBalance: 500 },
  ],
  [
    "a payment that frees no credit yet",
    (store) => ({ program: visa(store), owed: -500, reserved: 500, isPending: true }),
    { accruedBalance: -500, balanceDue: -500 },
  ],
  [
    "a security deposit",
    (store) => ({ program: visa(store), deposited: 500 }),
    { creditLimit: 500, availableBalance: 500 },
  ],
])("%s changes the balances that it names, and no other", async (_, deed, expected) => {
  // The baseline goes through the same steps with an empty deed, so any difference comes from the
  // deed's own fields.
  const before = await balancesAfter(() => ({}));
  const after = Object.entries(await balancesAfter(deed));
  const changes = after.map(([name, amount]) => [name, amount - before[name as keyof typeof before]] as const);
  // Changes of zero are dropped first. The exact comparison then also fails when a balance moved
  // that the row doesn't name.
  expect(Object.fromEntries(changes.filter(([, change]) => change))).toEqual(expected);
});

type Program = { creditInfo: { creditLimit: number; availableBalance: number } };

// The last two columns say whether a payment is due and whether it is late. The same admin is
// asked about two companies, one that owes and one that doesn't.
test.each([
  ["admin@corvena.test", 1, true, false],
  ["admin@corvena.test", 2, false, false],
  ["overdue@corvena.test", 3, true, true],
])("what %s's company %i owes, should have paid and can still borrow adds up", async (email, number, isDue, isLate) => {
  // The header picks the company to act for, by its encoded id.
  const company = { "x-acting-on-company": btoa(`Company:${number}`) };
  const query = `{ currentUser { toDo(types: [PAYMENT_DUE]) { count } company { ${billing} ${credit} } } }`;
  const { data } = await (await ask(createSandbox(), email, query, company)).json();
  const { billingInfo, companyPrograms } = data.currentUser.company;
  const { accruedBalance, balanceDue, balancePastDue } = billingInfo;
  const sum = (amount: "creditLimit" | "availableBalance") =>
    companyPrograms.edges.reduce((total: number, { node }: { node: Program }) => total + node.creditInfo[amount], 0);
  // With a limit of 10,000 and 2,500 accrued, 7,500 must be available. The sum also holds for a
  // company in credit: accrued -500 makes 10,500.
  expect(sum("creditLimit") - accruedBalance).toBe(sum("availableBalance"));
  // No more can be due than has accrued. The floor of 0 lets a company with a negative balance
  // pass when nothing is due.
  expect(Math.max(accruedBalance, 0)).toBeGreaterThanOrEqual(balanceDue);
  // Lateness is all or nothing in these companies: either the whole balance due is past due, or
  // none of it.
  expect([balanceDue > 0, balancePastDue]).toEqual([isDue, isLate ? balanceDue : 0]);
  // The to-do entry is there even when nothing is due, with a count of 0.
  expect(data.currentUser.toDo).toEqual([{ count: Number(isDue) }]);
});
