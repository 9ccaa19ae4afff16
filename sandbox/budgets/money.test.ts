/*
 * Plays a long seeded run of random deeds against one sandbox and, after each, reads the budgets
 * back through the API to see that the sums still add up. `deedsIn` makes the inputs, `chanceFrom`
 * does the picking, `budgetsOf` takes the snapshots, and `expectWhole` and `shortage` judge them.
 * The test carries `before` from turn to turn: a refused deed must leave it equal, and most
 * accepted ones may not deepen a lack of money. All picks draw on one generator state, so adding,
 * dropping or reordering a draw changes the run from there on.
 */
import { afterEach, expect, test, vi } from "vitest";
import { change, read } from "../ask";
import { isVendorCard } from "../cards/cards";
import { now } from "../clock";
import { createSandbox, type Sandbox } from "../sandbox";
import { buy } from "../transactions/buy";

/**
 * Has to name the same fields as `sums` below. Nothing checks the answer against it, so a field
 * left out of the query would only show up as undefined.
 */
type Sums = {
  goal: number;
  buffer: number;
  limit: number;
  totalSpent: number;
  totalAssigned: number;
  availableLimitAmount: number;
};
type Member = { balance: number; totalSpendForPeriod: number; shareBudgetFunds: boolean };
type Budget = {
  id: string;
  name: string;
  parentBudgetId: string | null;
  isBudgetGroup: boolean;
  limitless: boolean;
  activeBudgetPeriod: Sums & { nextPeriod: Sums | null };
  userAllocations: { edges: { node: Member }[] };
};

const sums = "goal buffer limit totalSpent totalAssigned availableLimitAmount";
const budgetFields = `
  id name parentBudgetId isBudgetGroup limitless activeBudgetPeriod { ${sums} nextPeriod { ${sums} } }
  userAllocations { edges { node { balance totalSpendForPeriod shareBudgetFunds } } }`;

/**
 * Asks for open and retired budgets in one query. The aliases `list0` and `list1` are needed
 * because GraphQL refuses the same field twice with different arguments under one name. Retiring a
 * budget moves it to the second list, so snapshots are matched by id, not by position.
 */
async function budgetsOf(sandbox: Sandbox): Promise<Budget[]> {
  const lists = ["retired: false", "retired: true"].map(
    (which, index) => `list${index}: budgets(includeGroups: true, ${which}) { edges { node { ${budgetFields} } } }`,
  );
  const { company } = (await read(sandbox, "admin@corvena.test", `{ currentUser { company { ${lists} } } }`))
    .currentUser;
  return [company.list0, company.list1].flatMap(({ edges }) => edges.map(({ node }: { node: Budget }) => node));
}

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** What is spent, assigned and left makes the whole, for budgets and for the groups around them. */
function expectWhole(budgets: Budget[], deed: string) {
  for (const { id, name, isBudgetGroup, limitless, activeBudgetPeriod: period, userAllocations } of budgets) {
    const about = `${name} after ${deed}`;
    const members = userAllocations.edges.map(({ node }) => node);
    // A group counts only its direct children. A group inside it brings its own total along, so no
    // purchase is counted twice.
    const parts = isBudgetGroup
      ? budgets
          .filter(({ parentBudgetId }) => parentBudgetId === id)
          .map((inner) => inner.activeBudgetPeriod.totalSpent)
      : members.map(({ totalSpendForPeriod }) => totalSpendForPeriod);
    expect(period.totalSpent, about).toBe(sum(parts));
    expect(period.goal + period.buffer, about).toBe(period.limit);
    if (!limitless) {
      // With a limit of 50,000, 12,000 spent and 8,000 assigned must leave 30,000. An overdrawn
      // budget passes too, as long as what is left is negative by the right amount.
      expect(period.totalSpent + period.totalAssigned + period.availableLimitAmount, about).toBe(period.limit);
    }
  }
}

type Chance = ReturnType<typeof chanceFrom>;

/** Numbers that look like chance, yet are the same in each run. */
function chanceFrom(seed: number) {
  let state = seed;
  const below = (end: number) => {
    // The modulus is the prime 2^31 - 1, so a seed of 1 never leads to 0, where the state would
    // stay for good. Products stay below 2^53 and are therefore exact. From seed 1 the first state
    // is 48,271, and `below(30)` gives 1.
    state = (state * 48_271) % 2_147_483_647;
    return state % end;
  };
  // The list must not be empty: a remainder by 0 is NaN, and the pick would be undefined in spite
  // of its type.
  const oneOf = <T>(list: readonly T[]): T => list[below(list.length)]!;
  return { below, oneOf };
}

const admin = "admin@corvena.test";
const anyone = [admin, admin, admin, "manager@corvena.test", "member@corvena.test"];

/** What people can do with a budget's money: mutations with random inputs, many of which are refused. */
function deedsIn({ store }: Sandbox, { below, oneOf }: Chance) {
  const company = store.entity("Company", 1);
  // A function, like the other lists here, so that each turn sees what earlier deeds have changed.
  // Retired budgets stay in and can be picked.
  const budgets = () => store.all("Budget").filter((one) => one.company === company && !one.isBudgetGroup);
  const budgetId = () => oneOf(budgets()).id;
  const userId = () => oneOf(store.all("User").filter((one) => one.company === company)).id;
  const allocations = () =>
    store
      .all("UserAllocation")
      .filter(({ budget, budgetPeriod }) => budget?.company === company && budgetPeriod === budget.activeBudgetPeriod);
  const userAllocationId = () => oneOf(allocations()).id;
  const cards = () => store.all("Card").filter((one) => one.company === company && !one.deleted);
  // Takes deleted cards and those of any company too, unlike `cards`.
  const cardId = () => oneOf(store.all("Card").filter(isVendorCard)).id;
  const purchase = () => oneOf(store.all("Transaction").filter((one) => one.company === company && !one.isLocked));
  // From 0 to 29,000 in steps of 1,000; zero is a wanted case.
  const amount = () => below(30) * 1_000;

  const send = () => {
    // A vendor card's allocation is named by its own id, a member's by the user's id. The second
    // receiver is random and may be outside the budget, or the same person again.
    const { id, budget, user, isVendorCard } = oneOf(allocations());
    return { id: budget!.id, users: [isVendorCard ? id : user!.id, userId()], amount: amount() };
  };
  const transfer = (by: string) => {
    // The sender gives from an allocation of their own, and only from one that doesn't share the
    // budget's funds. The receiver is another allocation of the same budget.
    const from = oneOf(allocations().filter(({ user, shareBudgetFunds }) => user?.email === by && !shareBudgetFunds));
    const to = oneOf(allocations().filter((one) => one !== from && one.budget === from.budget));
    return { userAllocationId: from.id, recipientUserIds: [to.user!.id], amount: 100 * below(30) };
  };
  const funds = () => ({ amount: amount(), recurringAmount: amount(), shareBudgetFunds: !below(5) });
  /** What a form sends in which not everything was changed. */
  const someFunds = () =>
    oneOf<object>([
      funds(),
      { amount: amount() },
      { recurringAmount: amount(), funderAmount: amount() },
      { shareBudgetFunds: !below(2) },
      { expiresAt: now() },
    ]);
  const roleChange = () => ({ userId: userId(), role: oneOf(["DELETE", "NONE", "MANAGER"]) });
  const split = () => {
    const { id, amount: whole } = purchase();
    // The parts must add up to the whole: 10,000 becomes 1 and 9,999.
    return { id, transactions: [{ amount: 1 }, { amount: whole! - 1 }] };
  };
  // A pair holds a function for the input and the fields to select, under the mutation's name. A
  // bare function acts on the store directly.
  return {
    addUsersSendFunds: [send, "actingOnCompany"],
    transferFunds: [transfer, "actingOnCompany"],
    updateUserAllocations: [
      () => ({ userAllocationUpdates: [1, 2].map(() => ({ userAllocationId: userAllocationId(), ...someFunds() })) }),
      "budget { id }",
    ],
    zeroOutUserAllocation: [() => ({ userAllocationId: userAllocationId() }), "userAllocation { id }"],
    detailedUpdateUsers: [
      () => ({ id: budgetId(), users: Array.from({ length: 1 + below(3) }, roleChange) }),
      "budget { id }",
    ],
    updateBudgetUser: [
      () => ({ budgetId: budgetId(), userId: userId(), role: oneOf(["NONE", "MANAGER"]) }),
      "budget { id }",
    ],
    updateBudget: [
      () => ({
        id: budgetId(),
        ...oneOf<object>([
          { softGoal: 40 * amount() },
          { members: [userId()] },
          { usersToRemove: [userId()] },
          { setUserFundsRecurring: true },
          { periodInterval: oneOf(["WEEKLY", "MONTHLY", "YEARLY", "NONE"]), setUserFundsRecurring: !below(2) },
        ]),
      }),
      "budget { id }",
    ],
    deleteBudget: [() => ({ id: budgetId() }), "id"],
    unretireBudget: [
      () => ({ id: budgets().find(({ retired }) => retired)?.id ?? budgetId(), restoreFunds: !below(2) }),
      "budget { id }",
    ],
    createVirtualCardForBudget: [
      () => ({ budgetId: budgetId(), ownerId: userId(), name: "New", type: "RECURRING", ...funds() }),
      "newCardEdge { node { id } }",
    ],
    updateCard: [() => ({ cardId: cardId(), budgetId: budgetId(), ...funds() }), "card { id }"],
    deleteCard: [() => ({ cardId: cardId() }), "deletedCardId"],
    splitTransaction: [split, "transaction { id }"],
    assignUserAllocationToTransaction: [
      () => ({ transactionId: purchase().id, userAllocationId: oneOf([userAllocationId, budgetId])() }),
      "transaction { id }",
    ],
    approveReimbursement: [() => ({ id: oneOf(store.all("Reimbursement")).id }), "reimbursement { id }"],
    buy() {
      const card = oneOf(cards());
      // The added 1 keeps a purchase from being zero: it costs 1 to 29,001.
      store.change(() => buy(store, card, { amount: amount() + 1, clearedAt: oneOf([null, now()]) }));
    },
  } satisfies { [mutation: string]: [input: (by: string) => object, selection: string] | (() => void) };
}

afterEach(() => vi.useRealTimers());

/** By these a budget can come to lack money: a card has paid already. */
const canOverdraw = ["buy", "assignUserAllocationToTransaction"];

/**
 * Zero or below, never above: 3,000 too little now and 5,000 to spare in the next period make
 * -3,000, since a surplus in one doesn't cover the other.
 */
const shortage = ({ limitless, activeBudgetPeriod: { availableLimitAmount, nextPeriod } }: Budget) =>
  limitless ? 0 : Math.min(0, availableLimitAmount) + Math.min(0, nextPeriod?.availableLimitAmount ?? 0);

const refusals =
  /not_authorized|Insufficient funds|resets at other times|Validation Error|needs an owner|is over|is retired|not_found/;

test("whatever people do with their budgets' money, none is lost or made", async () => {
  // Only `Date` is faked, so promises and timers run as usual. It is set before the sandbox is
  // made, so that whatever reads the date meanwhile gets this day.
  vi.useFakeTimers({ now: new Date(2026, 4, 20, 12), toFake: ["Date"] });
  const sandbox = createSandbox();
  const chance = chanceFrom(1);
  const deeds = Object.entries(deedsIn(sandbox, chance));
  const untried = new Set(deeds.map(([name]) => name));
  let before = await budgetsOf(sandbox);
  // Runs at least 200 turns, and up to 2,000 while some deed has not yet succeeded once.
  for (let turn = 1; turn <= 200 || (untried.size && turn <= 2000); turn += 1) {
    if (turn % 10 === 0) {
      vi.setSystemTime(Date.now() + 18 * 24 * 60 * 60 * 1000);
      // Time alone may change the budgets, so the snapshot is taken anew. Otherwise the next deed
      // would be blamed for it.
      before = await budgetsOf(sandbox);
      expectWhole(before, `the days before turn ${turn}`);
    }
    const [name, deed] = chance.oneOf(deeds);
    const about = `${name}, turn ${turn}`;
    let refusal = "";
    if (typeof deed === "function") deed();
    else {
      const [input, selection] = deed;
      const by = chance.oneOf(anyone);
      // `input(by)` runs before the mutation is sent, so an error in building the input fails the
      // test and doesn't pass for a refusal.
      await change(sandbox, by, name, input(by), selection).catch(({ message }) => {
        refusal = message;
      });
    }
    const after = await budgetsOf(sandbox);
    expectWhole(after, about);
    if (refusal) {
      // An unexpected error, such as a TypeError in a resolver, matches none of these and fails
      // here.
      expect(refusal, about).toMatch(refusals);
      expect(after, `${about}: ${refusal}`).toEqual(before);
    } else untried.delete(name);
    for (const budget of canOverdraw.includes(name) ? [] : after) {
      // Relies on no deed making a budget: a new one would have no former state.
      const former = before.find(({ id }) => id === budget.id)!;
      // A lack that is already there may stay or shrink: -2,000 may become 0, but not -2,001.
      expect(shortage(budget), `${budget.name} after ${about}`).toBeGreaterThanOrEqual(shortage(former));
    }
    before = after;
  }
  // Compared as a list, so that a failure names the deeds that never succeeded.
  expect([...untried]).toEqual([]);
}, 60_000);
