/*
 * Tries out the changes that can be made to budgets: sending funds, editing limits and periods,
 * moving people, retiring and restoring. A test mostly reads a budget, makes a change as the
 * admin, the manager or a member, and reads again to compare. Both go through queries and
 * mutations, and the sandbox's store is used directly just to look up records or sums. Amounts are
 * taken from the sandbox and shifted by one cent where a bound is tested, so that both sides of it
 * are covered.
 */
import { beforeEach, expect, test } from "vitest";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";

const admin = "admin@corvena.test";
const manager = "manager@corvena.test";
const member = "member@corvena.test";
/**
 * Ids are the type and number in base64, the form that both the queries and store.find take.
 */
const id = (type: string, number: number) => btoa(`${type}:${number}`);
const studio = id("Budget", 1);
const software = id("Budget", 2);
const [ada, marcus, mina, yuki] = [1, 2, 3, 6].map((number) => id("User", number));

let sandbox: Sandbox;
// Changes stay in the sandbox, so each test gets a new one and none depends on what ran before it.
beforeEach(() => {
  sandbox = createSandbox();
});

type Sums = { displayStartDate: string; displayEndDate: string; limit: number; totalAssigned: number };
type Period = Sums & { availableLimitAmount: number };
type Allocation = {
  id: string;
  balance: number;
  shareBudgetFunds: boolean;
  isVendorCard: boolean;
  user: { id: string };
  card: { frozen: boolean } | null;
  subsequentBudgetPeriodAllocations: { edges: { node: { limit: number } }[] };
};

const sums = "displayStartDate displayEndDate limit totalAssigned availableLimitAmount";

/**
 * Reads as the admin whoever made the change, so that what a member or manager can't see doesn't
 * alter the comparison. Retired allocations are left out by active: true, which is why partOf
 * finds nobody who has left.
 */
async function readBudget(budget = studio) {
  const { node } = await read(
    sandbox,
    admin,
    `{ node(id: "${budget}") { ... on Budget {
      name retired activeBudgetPeriod { ${sums} nextPeriod { ${sums} } }
      userAllocations(active: true) { edges { node {
        id balance shareBudgetFunds isVendorCard user { id } card { frozen }
        subsequentBudgetPeriodAllocations { edges { node { limit } } }
      } } }
    } } }`,
  );
  const { name, retired, activeBudgetPeriod, userAllocations } = node;
  const parts: Allocation[] = userAllocations.edges.map((edge: { node: Allocation }) => edge.node);
  return {
    name,
    retired,
    now: activeBudgetPeriod as Period,
    next: activeBudgetPeriod.nextPeriod as Period | null,
    parts,
    // Vendor cards have a user too, so without the first condition a card could be taken for its
    // holder's own part. Each call makes a new function, and comparisons of whole results
    // therefore accept any function in its place.
    partOf: (user: string | undefined) => parts.find((part) => !part.isVendorCard && part.user.id === user),
  };
}

test("what is sent leaves the budget and reaches each person, a new member too", async () => {
  const before = await readBudget();
  const input = { id: studio, users: [mina, yuki], amount: 500 };
  await change(sandbox, manager, "addUsersSendFunds", input, "actingOnCompany");
  const after = await readBudget();
  expect(after.partOf(mina)!.balance).toBe(before.partOf(mina)!.balance + 500);
  // This person had no part before, so the balance is exactly what was sent.
  expect(after.partOf(yuki)!.balance).toBe(500);
  // Two people get 500 each. The 1,000 moves from available to assigned, and the limit stays.
  expect(after.now.totalAssigned).toBe(before.now.totalAssigned + 1_000);
  expect(after.now.availableLimitAmount).toBe(before.now.availableLimitAmount - 1_000);
});

test("a member's amount for each period comes from the next one on, and their amount now stays", async () => {
  const { partOf } = await readBudget();
  const { id: userAllocationId, balance } = partOf(mina)!;
  const input = { userAllocationUpdates: [{ userAllocationId, recurringAmount: 12_300 }] };
  await change(sandbox, manager, "updateUserAllocations", input, "budget { id }");
  const after = (await readBudget()).partOf(mina)!;
  expect(after.balance).toBe(balance);
  // There is just one later period, and its limit is the new amount.
  expect(after.subsequentBudgetPeriodAllocations.edges).toEqual([{ node: { limit: 12_300 } }]);
});

test("what the next month gives to somebody isn't there to be given each month", async () => {
  const { store } = sandbox;
  const { activeBudgetPeriod } = store.find("Budget", studio);
  // The same person has a record in the current period as well, so the period has to be compared
  // too.
  const future = store
    .all("UserAllocation")
    .find(({ user, budgetPeriod }) => user?.id === mina && budgetPeriod === activeBudgetPeriod!.nextPeriod)!;
  // Saves the amount for the next period and returns what is then left to be given each month.
  const left = async (amount: number) => {
    const input = { userAllocationUpdates: [{ userAllocationId: future.id, amount }] };
    const { budget } = await change(
      sandbox,
      manager,
      "updateUserAllocations",
      input,
      "budget { minimumFutureUnassigned }",
    );
    return budget.minimumFutureUnassigned;
  };
  // Saving the amount that is already there changes nothing and so gives the starting point.
  const before = await left(future.limit!);
  expect(await left(future.limit! + 10_000)).toBe(before - 10_000);
});

test("what a budget keeps as its buffer can't be promised to anybody", async () => {
  const { partOf } = await readBudget(id("Budget", 4));
  const userAllocationId = partOf(id("User", 8))!.id;
  const promise = (recurringAmount: number) => {
    const input = { userAllocationUpdates: [{ userAllocationId, recurringAmount }] };
    const left = "budget { minimumFutureUnassigned bufferForNextBudgetPeriod }";
    return change(sandbox, manager, "updateUserAllocations", input, left);
  };
  const { budget } = await promise(20_000);
  // At 20,000 what is left equals the buffer, so this is the most that can be promised.
  expect(budget).toEqual({ minimumFutureUnassigned: 10_000, bufferForNextBudgetPeriod: 10_000 });
  // One cent more would have to come out of the buffer.
  await expect(promise(20_001)).rejects.toThrow("Insufficient funds");
});

test("funds that are to reset come back whole with each period", async () => {
  const website = id("Budget", 9);
  // Added up before the change, because afterwards the records of the next period would be in the
  // sum as well.
  const given = sandbox.store
    .all("UserAllocation")
    .filter(({ budget }) => budget?.id === website)
    .reduce((sum, { limit }) => sum + limit!, 0);
  const often = { type: "RECURRING", periodInterval: "MONTHLY", recurringGoal: 350_000 };
  await change(sandbox, admin, "updateBudget", { id: website, ...often, setUserFundsRecurring: true }, "budget { id }");
  // No limit is given, so the next period takes the goal as its limit. Its members are assigned
  // the full amounts they were first given, not what they have left.
  expect((await readBudget(website)).next).toMatchObject({ limit: 350_000, totalAssigned: given });
});

test("a budget can't have less than its people, and then nothing of the change is saved", async () => {
  const before = await readBudget();
  // The limit less what is available is what has been spent or assigned. With a limit of 1,000 and
  // 200 available that is 800, so a goal of 799 is refused and 800 accepted.
  const input = { id: studio, name: "Smaller", softGoal: before.now.limit - before.now.availableLimitAmount - 1 };
  await expect(change(sandbox, admin, "updateBudget", input, "budget { id }")).rejects.toThrow("Insufficient funds");
  // The name came in the same input as the refused goal, so the old one shows that no part of the
  // change was kept.
  expect((await readBudget()).name).toBe(before.name);
  await change(sandbox, admin, "updateBudget", { ...input, softGoal: input.softGoal + 1 }, "budget { id }");
  // At the lowest goal that is accepted, nothing is left to give out.
  expect((await readBudget()).now.availableLimitAmount).toBe(0);
});

test("who leaves a budget gives back what they had, and its last owner can't leave", async () => {
  const before = await readBudget();
  const leave = (budget: string, userId: string | undefined) =>
    change(sandbox, admin, "detailedUpdateUsers", { id: budget, users: [{ userId, role: "DELETE" }] }, "budget { id }");
  await leave(studio, mina);
  const after = await readBudget();
  expect(after.partOf(mina)).toBeUndefined();
  // Only the unspent balance comes back, since what the member has paid remains spent by the
  // budget.
  expect(after.now.availableLimitAmount).toBe(before.now.availableLimitAmount + before.partOf(mina)!.balance);
  await expect(leave(software, ada)).rejects.toThrow("owner");
  // The refusal must leave the owner's part in place as well.
  expect((await readBudget(software)).partOf(ada)).toBeDefined();
});

test("whoever comes back into a budget gets nothing by what was refunded meanwhile", async () => {
  const part = (await readBudget()).partOf(mina)!;
  // It has to be a purchase from this very allocation, and not a declined one, as that would have
  // nothing to refund.
  const purchase = sandbox.store
    .all("Transaction")
    .find(({ userAllocation, type }) => userAllocation?.id === part.id && type !== "DECLINE")!;
  const move = (role: string) =>
    change(sandbox, admin, "detailedUpdateUsers", { id: studio, users: [{ userId: mina, role }] }, "budget { id }");
  await move("DELETE");
  // The member reports the purchase while out of the budget, so the refund reaches an allocation
  // that is retired at that time.
  await change(sandbox, member, "markAsFraud", { transactionId: purchase.id }, "fraudReview { isFraud }");
  // NONE is the role of a plain member, and setting it brings the person back in.
  await move("NONE");
  // The balance starts at 0, without the earlier funds and without the refund.
  expect((await readBudget()).partOf(mina)!.balance).toBe(0);
});

test("nobody spends a group's money by putting their budget into it", async () => {
  const input = { id: studio, parentBudgetId: id("Budget", 6) };
  const enter = (email: string) => change(sandbox, email, "updateBudget", input, "budget { parentBudgetId }");
  // Managing the budget isn't enough to draw on the group that it would enter.
  await expect(enter(manager)).rejects.toThrow("not_authorized");
  await change(sandbox, admin, "deleteBudget", { id: input.parentBudgetId }, "id");
  // A retired group takes in no budget, not even from an admin.
  await expect(enter(admin)).rejects.toThrow("not_authorized");
});

test("a budget can't leave the group whose owners alone own it", async () => {
  const [film, ingrid] = [id("Budget", 7), id("User", 4)];
  // Takes the role of manager from a user of the inner budget, so that the owners of the group are
  // the only ones left.
  await change(sandbox, admin, "updateBudgetUser", { budgetId: film, userId: ingrid, role: "NONE" }, "budget { id }");
  const leave = (owners: string[]) =>
    change(sandbox, admin, "updateBudget", { id: film, parentBudgetId: null, owners }, "budget { parentBudgetId }");
  // Outside the group those owners no longer count, so the budget would have none. Naming one in
  // the same change is enough.
  await expect(leave([])).rejects.toThrow("needs an owner");
  expect(await leave([marcus!])).toEqual({ budget: { parentBudgetId: null } });
});

test("a retired budget stops its vendor cards, and comes back as it was", async () => {
  const before = await readBudget();
  await change(sandbox, admin, "deleteBudget", { id: studio }, "id");
  const retired = await readBudget();
  expect(retired.retired).toBe(true);
  // Members of a retired budget hold nothing, as what they had goes back to it.
  expect(retired.now.totalAssigned).toBe(0);
  expect(retired.parts.filter(({ card }) => card).every(({ card }) => card!.frozen)).toBe(true);
  const input = { id: studio, restoreFunds: true, unfreezeCards: true };
  await change(sandbox, admin, "unretireBudget", input, "budget { id }");
  // The whole result is compared, so balances, cards and the next period have to return as well as
  // the name.
  expect(await readBudget()).toEqual({ ...before, retired: false, partOf: expect.any(Function) });
});

test("a retired group comes back with the budgets that were retired with it, and what was in them", async () => {
  const [productions, lighthouse, equipment] = [6, 7, 8].map((number) => id("Budget", number));
  const card = { budgetId: lighthouse, ownerId: mina, name: "Props", amount: 5_000 };
  // Gives the inner budget a vendor card, so that there is a card to be stopped and brought back.
  await change(sandbox, admin, "createVirtualCardForBudget", card, "newCardEdge { cursor }");
  // This budget is retired on its own before its group is, and must therefore stay retired when
  // the group returns.
  await change(sandbox, admin, "deleteBudget", { id: equipment }, "id");
  const before = await readBudget(lighthouse);
  const inside = "budgetMembersCount allCards(first: 1) { totalCount }";
  const { node } = await read(sandbox, admin, `{ node(id: "${productions}") { ... on Budget { ${inside} } } }`);
  // The totalCount is 2 although a page of one card was asked for.
  expect(node).toEqual({ budgetMembersCount: 2, allCards: { totalCount: 2 } });
  await change(sandbox, admin, "deleteBudget", { id: productions }, "id");
  const input = { id: productions, restoreFunds: true, unfreezeCards: true };
  await change(sandbox, admin, "unretireBudget", input, "budget { id }");
  expect(await readBudget(lighthouse)).toEqual({ ...before, retired: false, partOf: expect.any(Function) });
  expect((await readBudget(equipment)).retired).toBe(true);
});

test("a budget that comes back without its members' money leaves its vendor cards theirs, now and later", async () => {
  const card = { budgetId: studio, ownerId: mina, name: "Domain names", amount: 3_000, recurringAmount: 3_000 };
  await change(sandbox, admin, "createVirtualCardForBudget", card, "newCardEdge { cursor }");
  // Gives a pair for each part: what it has now and its limit in the next period. That way a loss
  // in either shows.
  const amounts = async (ofCards: boolean) =>
    (await readBudget()).parts
      .filter(({ isVendorCard }) => !!isVendorCard === ofCards)
      .map(({ balance, subsequentBudgetPeriodAllocations: { edges } }) => [balance, edges[0]!.node.limit]);
  const before = await amounts(true);
  // Makes sure that the new card is among those compared, with 3,000 now and 3,000 later.
  expect(before).toContainEqual([3_000, 3_000]);
  await change(sandbox, admin, "deleteBudget", { id: studio }, "id");
  await change(sandbox, admin, "unretireBudget", { id: studio, restoreFunds: false }, "budget { id }");
  expect(await amounts(true)).toEqual(before);
  // Flattened into a set, the members' amounts must come down to a single 0. Without members the
  // set would be empty and the test would fail.
  expect([...new Set((await amounts(false)).flat())]).toEqual([0]);
});

test("a group and what lies in it reset on the same days, whichever of them is changed", async () => {
  const [productions, lighthouse] = [6, 7].map((number) => id("Budget", number));
  const set = (budget: string | undefined, settings: object) =>
    change(sandbox, admin, "updateBudget", { id: budget, ...settings }, "budget { id }");
  // The end of this period and both ends of the next are enough to tell whether two budgets reset
  // together.
  const days = async (budget: string | undefined) => {
    const { now, next } = await readBudget(budget);
    return [now.displayEndDate, next?.displayStartDate, next?.displayEndDate];
  };
  // A budget inside a group can't take an interval that differs from the group's.
  await expect(set(lighthouse, { periodInterval: "YEARLY" })).rejects.toThrow("resets at other times");
  const monthly = await days(productions);
  // Picks the month five months after this one: June in January, and January in August, where the
  // remainder starts again at 0. A budget that resets monthly keeps its days whatever month is
  // set.
  await set(lighthouse, { nextPeriodStartMonth: 1 + ((new Date().getMonth() + 5) % 12) });
  expect(await days(lighthouse)).toEqual(monthly);
  await set(productions, { periodInterval: "YEARLY" });
  // Checks first that the group itself has moved, or the next line could pass with nothing
  // changed.
  expect(await days(productions)).not.toEqual(monthly);
  expect(await days(lighthouse)).toEqual(await days(productions));
});

test("who has to ask for a higher limit can't set it, neither now nor for later", async () => {
  const set = (email: string, change_: object) =>
    change(sandbox, email, "updateBudget", { id: studio, ...change_ }, "budget { id }");
  const { limit } = (await readBudget()).now;
  // Each entry raises the allowance in another way: the goal now, the limit now, the goal of later
  // periods, no limit at all, and more periods in a year. In allowanceOf, WEEKLY counts later
  // amounts 52 times.
  for (const more of [
    { softGoal: limit + 1 },
    { softGoal: limit, hardLimit: limit + 1 },
    { recurringGoal: limit + 1 },
    { limitless: true },
    { periodInterval: "WEEKLY", funderAmount: limit },
  ]) {
    await expect(set(manager, more), JSON.stringify(more)).rejects.toThrow("not_authorized");
  }
  // The manager may still go lower: one cent less now, and a reset that comes just 4 times a year.
  await set(manager, { softGoal: limit - 1, periodInterval: "QUARTERLY" });
  await set(admin, { softGoal: limit + 1 });
});

test("who was let go gets no money and no budget", async () => {
  await change(sandbox, admin, "deleteUser", { userId: mina }, "id");
  const send = { id: studio, users: [mina], amount: 500 };
  // The admin is the one who asks, so the refusal is due to the person who was let go and not to
  // missing rights.
  await expect(change(sandbox, admin, "addUsersSendFunds", send, "actingOnCompany")).rejects.toThrow("not_authorized");
  const own = { budgetId: studio, userId: mina, role: "MANAGER" };
  await expect(change(sandbox, admin, "updateBudgetUser", own, "budget { id }")).rejects.toThrow("not_authorized");
});

test("who shares a budget's funds has none of their own", async () => {
  await change(sandbox, admin, "updateBudget", { id: studio, shareFunds: "SHARE_WITH_ALL_MEMBERS" }, "budget { id }");
  const people = (await readBudget()).parts.filter(({ isVendorCard }) => !isVendorCard);
  // Guards the next check, which an empty list would pass.
  expect(people.length).toBeGreaterThan(2);
  // Keeps those who don't share or who still have a balance, and there must be none.
  expect(people.filter(({ shareBudgetFunds, balance }) => !shareBudgetFunds || balance)).toEqual([]);
});

// The columns are the interval, the month in which the next period is to start, if one is given,
// and the rough length of that period in months.
test.each([
  ["MONTHLY", 3, 1],
  ["QUARTERLY", undefined, 3],
  ["YEARLY", 3, 12],
  ["WEEKLY", undefined, 0],
])("a budget that resets %s from now on leaves no day between its periods", async (periodInterval, month, months) => {
  const input = { id: studio, periodInterval, nextPeriodStartMonth: month };
  await change(sandbox, admin, "updateBudget", input, "budget { id }");
  const { now, next } = await readBudget();
  // Read and moved in UTC, so that the time zone of the machine can't shift the day. Day 32 of a
  // month rolls over into the next one.
  const dayAfter = new Date(`${now.displayEndDate}T00:00Z`);
  dayAfter.setUTCDate(dayAfter.getUTCDate() + 1);
  expect(next!.displayStartDate).toBe(dayAfter.toISOString().slice(0, 10));
  if (month) expect(Number(next!.displayStartDate.slice(5, 7))).toBe(month);
  const days = (Date.parse(next!.displayEndDate) - Date.parse(next!.displayStartDate)) / 86_400_000;
  // Counted from the first day to the last, a month has 27 to 30 days and rounds to 1, a quarter
  // has 89 to 91 and rounds to 3, a year has 364 or 365 and rounds to 12, and a week has 6 and
  // rounds to 0.
  expect(Math.round(days / 30)).toBe(months);
});

test("a new budget takes its money out of the group around it", async () => {
  const productions = id("Budget", 6);
  const before = await readBudget(productions);
  const create = (softGoal: number, periodInterval = "MONTHLY") =>
    change(
      sandbox,
      admin,
      "createBudget",
      {
        companyId: id("Company", 1),
        name: "Harbour film",
        parentBudgetId: productions,
        periodInterval,
        softGoal,
        funderAmount: 0,
        owners: [marcus],
        members: [mina],
      },
      `newBudgetEdge { node { id userRole activeBudgetPeriod { limit nextPeriod { limit } }
        budgetUsersCount(excludeImplied: true) policy { receiptRequired } } }`,
    );
  // One cent more than the group has available is refused.
  await expect(create(before.now.availableLimitAmount + 1)).rejects.toThrow("Insufficient funds");
  // The amount would fit, so it is the weekly reset that the group doesn't allow.
  await expect(create(1_000, "WEEKLY")).rejects.toThrow("resets");
  const { node } = (await create(40_000)).newBudgetEdge;
  // With neither a hard limit nor a recurring goal given, the softGoal sets the limit of both
  // periods.
  const activeBudgetPeriod = { limit: 40_000, nextPeriod: { limit: 40_000 } };
  // The two users are the owner and the member named in the input; those who belong to the budget
  // by way of its group are excluded from the count.
  expect(node).toMatchObject({ activeBudgetPeriod, budgetUsersCount: 2, policy: { receiptRequired: true } });
  expect((await readBudget(productions)).now.availableLimitAmount).toBe(before.now.availableLimitAmount - 40_000);
});

test("members change nothing in a budget, and nobody changes one of another company", async () => {
  // One input for each kind of change, valid in itself, so that the refusal comes from the
  // member's lack of rights.
  const inputs: [mutation: string, input: object, selection: string][] = [
    ["addUsersSendFunds", { id: studio, users: [mina], amount: 1 }, "actingOnCompany"],
    ["updateBudget", { id: studio, name: "Mine" }, "budget { id }"],
    ["deleteBudget", { id: studio }, "id"],
    ["updateBudgetUser", { budgetId: studio, userId: mina, role: "MANAGER" }, "budget { id }"],
    ["createVirtualCardForBudget", { budgetId: studio, ownerId: mina, name: "Mine" }, "newCardEdge { cursor }"],
  ];
  for (const [mutation, input, selection] of inputs) {
    await expect(change(sandbox, member, mutation, input, selection), mutation).rejects.toThrow("not_authorized");
  }
  // An admin's rights end at their own company, and this budget belongs to another.
  const foreign = { id: id("Budget", 12), name: "Ours" };
  await expect(change(sandbox, admin, "updateBudget", foreign, "budget { id }")).rejects.toThrow("not_authorized");
});

test("a budget's history tells its owner all, and a member what they got themselves", async () => {
  const input = { id: studio, users: [mina, ada], amount: 700 };
  await change(sandbox, manager, "addUsersSendFunds", input, "actingOnCompany");
  // Asks for one event alone, which is the latest, so the sending must be the last change before
  // it.
  const latest = async (email: string) => {
    const { node } = await read(
      sandbox,
      email,
      `{ node(id: "${studio}") { ... on Budget { events(first: 1) { edges { node {
        eventName user { id } ... on FundsSentToUsers { updates { amount user { id } } }
      } } } } } }`,
    );
    return node.events.edges[0].node;
  };
  const sent = (userId: string | undefined) => ({ amount: 700, user: { id: userId } });
  const event = { eventName: "funds_sent_to_users", user: { id: marcus } };
  // The updates keep the order in which the users were named.
  expect(await latest(manager)).toEqual({ ...event, updates: [sent(mina), sent(ada)] });
  // The member sees the same event and who caused it, but not the amount that went to the other
  // person.
  expect(await latest(member)).toEqual({ ...event, updates: [sent(mina)] });
});
