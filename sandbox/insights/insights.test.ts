/*
 * Tests the spend reports by asking them through GraphQL, mostly by comparing figures that must
 * agree. Each test makes its own sandbox, so the changes of one don't reach another. The helper
 * reports puts the same filters to all three reports at once, while top asks for a single ranking.
 */
import { sumBy } from "es-toolkit";
import { expect, test } from "vitest";
import { change, read } from "../ask";
import { createSandbox } from "../sandbox";

const admin = "admin@corvena.test";
const company = btoa("Company:1");
/**
 * Whole seconds, taken once, so that every query written with ofYear covers the same span.
 */
const [now, yearAgo] = [Date.now() / 1000, Date.now() / 1000 - 365 * 86_400].map(Math.ceil);
/**
 * The zone is spelled with a space, and the test of where a day begins relies on it being
 * understood in that form.
 */
const zone = 'timeZone: "America/Los Angeles"';
const ofYear = `companyId: "${company}", dateStart: ${yearAgo}, dateEnd: ${now}`;

async function reports(sandbox: ReturnType<typeof createSandbox>, filters = "", email = admin) {
  const of = `${ofYear} ${filters}`;
  const { bars, sum, people } = await read(
    sandbox,
    email,
    `{
      bars: timeAggregatedSpendReport(${of}, ${zone}, timePeriod: MONTH) { date dailySpend }
      sum: spendSummaryReport(${of}) { totalSpend }
      people: topSpendReport(${of}, aggregateType: USER) { aggregateId total }
    }`,
  );
  // The summary comes as a list of one row, hence sum[0].
  return { bars: sumBy(bars, (bar: { dailySpend: number }) => bar.dailySpend), sum: sum[0].totalSpend, people };
}

const top = async (sandbox: ReturnType<typeof createSandbox>, asked: string) =>
  (await read(sandbox, admin, `{ topSpendReport(${asked}) { aggregateId aggregateName total } }`)).topSpendReport;

test("the bars, the total and the people's shares tell of the same money, with any filter", async () => {
  const sandbox = createSandbox();
  // Rows come largest first, so this is the value of that field with the most spent on it.
  const [travel] = await top(
    sandbox,
    `${ofYear}, aggregateType: CUSTOM_TAG, aggregateTagTypeId: "${btoa("TagType:3")}"`,
  );
  for (const filters of ["", `budgetIds: ["${btoa("Budget:4")}"]`, `tagValueIds: ["${travel.aggregateId}"]`]) {
    const { bars, sum, people } = await reports(sandbox, filters);
    // Without this, three reports that found nothing would agree as well.
    expect(sum).toBeGreaterThan(0);
    // The shares add up to the total because each purchase counts under exactly one user. Rows by
    // custom tag give no such promise, as a purchase may have several values or none.
    expect([bars, sumBy(people, ({ total }: { total: number }) => total)]).toEqual([sum, sum]);
    // Filtering by a value must find the same money as that value's own row in the ranking.
    if (filters.startsWith("tag")) expect(sum).toBe(travel.total);
  }
});

test("what this month's top budgets have spent is what their own pages say", async () => {
  const sandbox = createSandbox();
  // Midnight on the first of the month where the test runs, in seconds.
  const begin = new Date(new Date().getFullYear(), new Date().getMonth()).getTime() / 1000;
  const rows = await top(
    sandbox,
    `companyId: "${company}", dateStart: ${begin}, dateEnd: ${now}, aggregateType: BUDGET`,
  );
  // Only a budget whose period began at that moment covers the span asked for. The others would
  // rightly show different sums.
  const monthly = sandbox.store
    .all("Budget")
    .filter(({ activeBudgetPeriod }) => activeBudgetPeriod?.startDate === begin);
  let compared = 0;
  for (const { aggregateId, total } of rows) {
    if (!monthly.some(({ id }) => id === aggregateId)) continue;
    const query = `{ budget: node(id: "${aggregateId}") { ... on Budget { activeBudgetPeriod { totalSpent } } } }`;
    expect(total).toBe((await read(sandbox, admin, query)).budget.activeBudgetPeriod.totalSpent);
    compared += 1;
  }
  // Guards against a loop that skipped every row and so proved nothing.
  expect(compared).toBeGreaterThan(0);
});

test("a split purchase counts under the fields of its parts", async () => {
  const sandbox = createSandbox();
  const project = btoa("TagType:2");
  const [film, museum] = sandbox.store.all("TagValue").filter(({ tagType }) => tagType?.id === project);
  // An amount above 2 leaves something for both parts once 1 is split off.
  const purchase = sandbox.store
    .all("Transaction")
    .find(({ user, type, isLocked, amount }) => user?.email === admin && type === "CLEAR" && !isLocked && amount! > 2)!;
  const totals = async () => {
    const rows = await top(sandbox, `${ofYear}, aggregateType: CUSTOM_TAG, aggregateTagTypeId: "${project}"`);
    // A value without purchases has no row, so its total is undefined.
    return [film, museum].map(
      (value) => rows.find((row: { aggregateId: string }) => row.aggregateId === value!.id)?.total,
    );
  };
  const assign = (transactionId: string, value: string) =>
    change(
      sandbox,
      admin,
      "setValuesForTransaction",
      { transactionId, tagValueAssignments: [{ tagTypeId: project, tagValueIds: [value] }] },
      "transaction { id }",
    );
  // Assigned before the first totals are taken, so the film's figure already holds the whole
  // purchase.
  await assign(purchase.id, film!.id);
  const [ofFilm, ofMuseum = 0] = await totals();
  // A purchase of 5000 becomes parts of 1 and 4999.
  const transactions = [{ amount: 1 }, { amount: purchase.amount! - 1 }];
  const selection = "transaction { childTransactions { edges { node { id } } } }";
  const split = await change(sandbox, admin, "splitTransaction", { id: purchase.id, transactions }, selection);
  await assign(split.transaction.childTransactions.edges[0].node.id, museum!.id);
  // Only the part of 1 was moved. The rest must still count under the film, though nobody assigned
  // it anew after the split.
  expect(await totals()).toEqual([ofFilm - 1, ofMuseum + 1]);
});

test("a day begins when it does where the phone is", async () => {
  const sandbox = createSandbox();
  // Months count from 0, so this is March 1, 02:00 UTC, which is 18:00 the day before in Los
  // Angeles.
  const evening = Date.UTC(2024, 2, 1, 2) / 1000; // of February 29 in Los Angeles
  const span = `companyId: "${company}", dateStart: ${evening}, dateEnd: ${evening}, timePeriod: MONTH`;
  const query = `{ timeAggregatedSpendReport(${span}, ${zone}) { date dailySpend } }`;
  const { timeAggregatedSpendReport } = await read(sandbox, admin, query);
  // The bar belongs to February, and is there although nothing was spent.
  expect(timeAggregatedSpendReport).toEqual([{ date: "2024-02-01", dailySpend: 0 }]);
});

test("an unknown id finds nothing, and members see their own alone", async () => {
  const sandbox = createSandbox();
  // A filter that matches nothing must not be taken for no filter, which would report everything.
  for (const filters of ['budgetIds: ["gone"]', "merchants: [null]", 'tagValueIds: ["gone"]', 'tagTypeIds: ["gone"]']) {
    expect(await reports(sandbox, filters)).toEqual({ bars: 0, sum: 0, people: [] });
  }
  const { people } = await reports(sandbox, "", "member@corvena.test");
  expect(people).toMatchObject([{ aggregateId: btoa("User:3") }]);
  // Company:1 isn't this user's company, so the report is refused rather than left empty.
  await expect(reports(sandbox, "", "lena@fernhill.test")).rejects.toThrow("not_authorized");
});
