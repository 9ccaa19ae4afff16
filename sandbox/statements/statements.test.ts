/*
 * Checks statements through GraphQL as their readers see them. The main test follows each
 * statement of a program, compares its sums with the one before it and with the company's own
 * lists for the same days, and repeats this after the clock has jumped. The others cover the days
 * shown for payments and purchases, filters and access, and a change of the billing cycle. Each
 * test makes its own sandbox, so what one changes in the store doesn't reach the next.
 */
import { afterEach, expect, test, vi } from "vitest";
import { read } from "../ask";
import { now, startOfDayIn } from "../clock";
import { reviewFraud } from "../fraud/fraud";
import { createSandbox } from "../sandbox";
import { buy } from "../transactions/buy";

type Sums = { [amount: string]: number };
type Line = { amount: number; companyProgram: { uuid: string } };
type Posted = { node: { postedAt: string } };
type Settled = { node: { clearedAt: number } };
type Statement = Sums & { id: string; beginDate: string; endDate: string; companyProgram: { uuid: string } };

/**
 * Together these make up the balance, which the query asks for beside them.
 */
const sums = ["previousBalance", "paymentsSum", "adjustmentsSum", "feesSum", "transactionsSum"];
const statements = `allStatements { edges { node {
  id beginDate endDate companyProgram { uuid } balance ${sums.join(" ")}
} } }`;

// This runs after a failed test too, so a faked date can't leak into the next one.
afterEach(() => void vi.useRealTimers());

/** The day that a statement names, or one after it, written with dashes. */
const dayFrom = (day: string, later = 0) =>
  new Date(Date.UTC(+day.slice(0, 4), +day.slice(4, 6) - 1, +day.slice(6) + later)).toISOString().slice(0, 10);

test.each([
  ["admin@corvena.test", "program-1", 0],
  ["admin@corvena.test", "program-1", 365],
  ["admin@corvena.test", "program-4", 40],
  ["overdue@corvena.test", "program-3", 0],
])("statements of %s's %s go on from one another and sum up their lines, %s days later", async (email, uuid, days) => {
  const sandbox = createSandbox();
  const card = sandbox.store.entity("Card", 23);
  // A purchase that is judged a fraud goes in before the clock jumps, so the sums have to hold
  // with it as well.
  reviewFraud(sandbox.store, buy(sandbox.store, card, { amount: 4_900, clearedAt: now() }), { isFraud: true });
  // Only Date is faked, so timers still run as usual. The sandbox already exists, so it has to
  // catch up with the days that are skipped.
  vi.useFakeTimers({ now: Date.now() + days * 86_400_000, toFake: ["Date"] });
  const { company } = (await read(sandbox, email, `{ currentUser { company { timezone ${statements} } } }`))
    .currentUser;
  const own: Statement[] = company.allStatements.edges
    .map(({ node }: { node: Statement }) => node)
    .filter(({ companyProgram }: Statement) => companyProgram.uuid === uuid);
  // Without this, an empty list would pass, as the loop below would check nothing.
  expect(own.length).toBeGreaterThan(3);
  for (const [index, statement] of own.entries()) {
    // Payments count as negative: 10,000 owed before, 10,000 paid, 2,500 in fees and 4,900 in
    // purchases give -10,000 for payments and a balance of 7,400.
    expect(sums.reduce((sum, name) => sum + statement[name]!, 0)).toBe(statement.balance);
    // The newest statement comes first, so the next index holds the older one.
    const before = own[index + 1];
    if (before) expect(statement.previousBalance).toBe(before.balance);
    if (!days && index < 5) expect(-statement.paymentsSum!).toBe(statement.previousBalance); // each bill was paid in full
    const start = startOfDayIn(company.timezone, dayFrom(statement.beginDate));
    // The lists include the last second of their range, so it ends one second before the day after
    // the statement's end. Both limits are midnights in the company's time zone, in seconds.
    const end = startOfDayIn(company.timezone, dayFrom(statement.endDate, 1)) - 1;
    // The newest statement must have ended within about a month, which shows that the cycles of
    // the skipped days were closed too.
    if (!index) expect(end).toBeGreaterThan(now() - 32 * 86_400);
    const line = "amount companyProgram { uuid }";
    const lists = (
      await read(
        sandbox,
        email,
        `{ currentUser { company {
          payments: statementPaymentsByRange(startDate: ${start}, endDate: ${end}) { ${line} }
          fees: feesInRange(dateStart: ${start}, dateEnd: ${end}) { ${line} }
          adjustments(dateStart: ${start}, dateEnd: ${end}) { edges { node { ${line} } } }
          transactions(dateStart: ${start}, dateEnd: ${end}, types: CLEAR) { edges { node { ${line} } } }
        } } }`,
      )
    ).currentUser.company;
    // The lists span all programs of the company, while a statement covers one, so other programs
    // are left out before adding up.
    const sum = (list: Line[] | { edges: { node: Line }[] }) =>
      (Array.isArray(list) ? list : list.edges.map(({ node }) => node))
        .filter(({ companyProgram }) => companyProgram.uuid === uuid)
        .reduce((total, { amount }) => total + amount, 0);
    const { paymentsSum, feesSum, adjustmentsSum, transactionsSum } = statement;
    expect([sum(lists.payments), sum(lists.fees)]).toEqual([paymentsSum, feesSum]);
    expect([sum(lists.adjustments), sum(lists.transactions)]).toEqual([adjustmentsSum, transactionsSum]);
  }
});

test("what a statement lists has the day there that it has everywhere else", async () => {
  const sandbox = createSandbox();
  const { company } = (
    await read(
      sandbox,
      "admin@corvena.test",
      `{ currentUser { company {
        timezone
        payments(status: POSTED) { edges { node { postedAt } } }
        statementPaymentsByRange(startDate: 0, endDate: ${now()}) { executedDatetime readableType }
        transactions(types: CLEAR) { edges { node { clearedAt } } }
      } } }`,
    )
  ).currentUser;
  // The Swedish locale writes a date as 2026-01-31, like postedAt. Without a time zone, the day is
  // that of the machine.
  const dayIn = (seconds: number, timeZone?: string) => new Date(seconds * 1000).toLocaleDateString("sv", { timeZone });
  // The list also holds credits, which have no counterpart among the company's payments.
  const paid = company.statementPaymentsByRange
    .filter(({ readableType }: { readableType: string }) => /payment|transfer/.test(readableType))
    .map(({ executedDatetime }: { executedDatetime: number }) => dayIn(executedDatetime, company.timezone));
  expect(paid.sort()).toEqual(company.payments.edges.map(({ node }: Posted) => node.postedAt).sort());
  const settled = company.transactions.edges.map(({ node }: Settled) => node.clearedAt);
  expect(settled.length).toBeGreaterThan(50);
  // No purchase may settle at an hour when the machine and the company have different dates, or
  // its day would depend on where it is shown.
  expect(settled.filter((at: number) => dayIn(at) !== dayIn(at, company.timezone))).toEqual([]);
});

test("statements are found by kind, and read by their id and as a PDF only by who may see them", async () => {
  const sandbox = createSandbox();
  const query = `{ currentUser { company {
    statementInformation { statementFilters }
    allStatements(first: 1, filter: SEMIMONTHLY) { totalCount edges { node { id statementDownloadUrl } } }
  } } }`;
  const { company } = (await read(sandbox, "bookkeeper@corvena.test", query)).currentUser;
  expect(company.statementInformation.statementFilters).toEqual(["MONTHLY", "SEMIMONTHLY"]);
  // The page size limits the edges to one but not the total, which counts everything that the
  // filter finds.
  expect(company.allStatements.totalCount).toBeGreaterThan(12);
  const [{ node }] = company.allStatements.edges;
  // No authorization header goes along: the address alone has to open the file.
  const pdf = await sandbox.fetch(node.statementDownloadUrl);
  expect(pdf.headers.get("content-type")).toBe("application/pdf");
  expect(await pdf.text()).toContain("Statement balance");
  await expect(read(sandbox, "member@corvena.test", `{ node(id: "${node.id}") { id } }`)).rejects.toThrow(
    "not_authorized",
  );
});

test("a new billing cycle leaves the former statements as they are", async () => {
  const sandbox = createSandbox();
  const list = async () =>
    (await read(sandbox, "admin@corvena.test", `{ currentUser { company { ${statements} } } }`)).currentUser;
  const before = await list();
  // The days and kind of a statement were stored when its cycle closed, so a new frequency must
  // not touch them.
  sandbox.store.entity("Company", 1).billingSettings!.billingFrequency = "weekly";
  expect(await list()).toEqual(before);
});
