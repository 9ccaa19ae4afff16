/*
 * Checks how budgets pass from one period to the next, by moving a faked date and reading the
 * budget again. Each test gets its own sandbox, set on 10 December 2026, and acts on it mostly
 * through the same queries and mutations as a client. Between moving the date and reading, the
 * tests trigger no turn themselves, so a turn has to have happened by the time the answer comes.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";
import { buy } from "../transactions/buy";

const admin = "admin@corvena.test";
/**
 * An id is the base64 form of type and number, so user 2 is the encoded text "User:2".
 */
const id = (type: string, number: number) => btoa(`${type}:${number}`);
const [marcus, mina] = [2, 3].map((number) => id("User", number));

/**
 * A time without a zone is read as local, and noon keeps the day clear of midnight.
 */
const day = (text: string) => vi.setSystemTime(new Date(`${text}T12:00`));

let sandbox: Sandbox;
beforeEach(() => {
  // Faking Date alone leaves real timers running, so asynchronous calls still finish. The date is
  // set before the sandbox is built, so that anything built from today's date agrees with the
  // tests.
  vi.useFakeTimers({ now: new Date("2026-12-10T12:00"), toFake: ["Date"] });
  sandbox = createSandbox();
});
afterEach(() => vi.useRealTimers());

async function create(settings: object) {
  const people = { companyId: id("Company", 1), owners: [marcus], members: [mina] };
  // The settings come last and so replace the defaults, which leave a buffer of 10,000.
  const input = { ...people, name: "Harbour film", softGoal: 50_000, hardLimit: 60_000, ...settings };
  const { newBudgetEdge } = await change(sandbox, admin, "createBudget", input, "newBudgetEdge { node { id } }");
  return newBudgetEdge.node.id as string;
}

async function readPeriods(budget: string) {
  const period = "displayStartDate displayEndDate goal limit totalAssigned";
  const { node } = await read(
    sandbox,
    admin,
    `{ node(id: "${budget}") { ... on Budget { retired activeBudgetPeriod { ${period} nextPeriod { ${period} } } } } }`,
  );
  // Taking nextPeriod out leaves both periods with the same fields, so one can be compared with
  // the other after a turn.
  const { nextPeriod, ...current } = node.activeBudgetPeriod;
  return { retired: node.retired, current, next: nextPeriod };
}

const span = ({ displayStartDate, displayEndDate }: Record<string, string>) => `${displayStartDate} ${displayEndDate}`;

const later = { recurringGoal: 50_000, recurringLimit: 60_000, type: "RECURRING" };

// The current period stretches to the day before the next one starts. From December, month 3 is
// two months past January, so the quarterly budget runs on to 28 February; month 12 means December
// 2027, not the month under way. The tenth is a Thursday, hence the week from the 7th to the 13th.
test.each([
  ["MONTHLY", { ...later, nextPeriodStartMonth: 1 }, ["2026-12-01 2026-12-31", "2027-01-01 2027-01-31"]],
  ["QUARTERLY", { ...later, nextPeriodStartMonth: 3 }, ["2026-12-01 2027-02-28", "2027-03-01 2027-05-31"]],
  ["YEARLY", { ...later, nextPeriodStartMonth: 12 }, ["2026-12-01 2027-11-30", "2027-12-01 2028-11-30"]],
  ["WEEKLY", { funderAmount: 50_000, type: "ONE_TIME" }, ["2026-12-07 2026-12-13", "2026-12-14 2026-12-20"]],
  ["DAILY", { funderAmount: 50_000, type: "ONE_TIME" }, ["2026-12-10 2026-12-10", "2026-12-11 2026-12-11"]],
])("a new %s budget has its length and its money in each period", async (periodInterval, settings, spans) => {
  const budget = await create({ periodInterval, ...settings });
  const { current, next } = await readPeriods(budget);
  expect([current, next].map(span)).toEqual(spans);
  // A funderAmount sets goal and limit alike, so the next period loses the buffer while the
  // current one keeps its 60,000.
  const limit = "funderAmount" in settings ? 50_000 : 60_000;
  expect([current.limit, next.limit]).toEqual([60_000, limit]);
  // The last day still belongs to the period, so one turn has happened, not two.
  day(next.displayEndDate);
  const turned = await readPeriods(budget);
  expect(turned.current).toEqual(next);
  expect(turned.next).toMatchObject({ goal: 50_000, limit });
  const [days, daysAfter] = [turned.current, turned.next].map(
    ({ displayStartDate, displayEndDate }) => (Date.parse(displayEndDate) - Date.parse(displayStartDate)) / 86_400_000,
  );
  // Months differ by up to three days: January spans 30 and February 27. A period of the wrong
  // kind, such as a month after a quarter, would be far outside that.
  expect(Math.abs(days! - daysAfter!)).toBeLessThan(4);
});

test("people get their amounts anew with each month, and what one month alone has ends with it", async () => {
  const studio = id("Budget", 1);
  const { current, next } = await readPeriods(studio);
  // A softGoal without recurring amounts changes the current period alone, so the values read
  // before it are what February should show.
  await change(sandbox, admin, "updateBudget", { id: studio, softGoal: 900_000 }, "budget { id }");
  await change(sandbox, admin, "addUsersSendFunds", { id: studio, users: [mina], amount: 900 }, "actingOnCompany");
  day("2027-02-03");
  const turned = await readPeriods(studio);
  expect(turned.current).toMatchObject({ displayStartDate: "2027-02-01", limit: current.limit });
  expect(turned.current.totalAssigned).toBe(next.totalAssigned);
});

test("a budget retires by itself after its last day", async () => {
  // The time is local and counted in seconds, the last one of 20 December.
  const expiresAt = Math.floor(new Date("2026-12-20T23:59:59").getTime() / 1000);
  const budget = await create({ periodInterval: "NONE", type: "ONE_TIME", expiresAt });
  day("2026-12-20");
  expect((await readPeriods(budget)).retired).toBeFalsy();
  day("2026-12-21");
  expect((await readPeriods(budget)).retired).toBe(true);
});

test("who may keep their funds has what is left of them in each new period", async () => {
  const website = id("Budget", 9);
  const assigned = async () => (await readPeriods(website)).current.totalAssigned;
  const before = await assigned();
  const often = { type: "RECURRING", periodInterval: "MONTHLY", recurringGoal: 350_000 };
  await change(
    sandbox,
    admin,
    "updateBudget",
    { id: website, ...often, setUserFundsRecurring: false },
    "budget { id }",
  );
  day("2027-03-05");
  // Three turns lie between, and nothing is spent. The check that the amount was above zero keeps
  // the test from passing on 0 equal to 0.
  expect([before > 0, await assigned()]).toEqual([true, before]);
});

test("after its last day a budget that doesn't reset goes on paying out of the same period", async () => {
  const { store } = sandbox;
  const studio = store.entity("Budget", 1);
  await change(sandbox, admin, "updateBudget", { id: studio.id, periodInterval: "NONE" }, "budget { id }");
  // Without an interval the period was given an end at the close of February 2027, so this day
  // lies well past it.
  day("2027-12-05");
  const purchase = buy(store, store.entity("Card", 3), { amount: 1_000 });
  expect(purchase.userAllocation?.budgetPeriod).toBe(studio.activeBudgetPeriod);
  day("2027-12-09");
  // Dates written year first compare correctly as text.
  expect((await readPeriods(studio.id)).current.displayEndDate >= "2027-12-09").toBe(true);
  // The purchase is looked at again four days on, by when it has to have cleared, later than it
  // occurred.
  expect([purchase.type, purchase.clearedAt! > purchase.occurredAt!]).toEqual(["CLEAR", true]);
});
