import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import type { Store } from "../store";
import { addAllocations } from "./allocations";
import { addPeriods, type Limits, periodsOf } from "./periods";

type Kind = Partial<Types["Budget"]> & { buffer?: number; group?: number };
type BudgetSeed = [number: number, company: number, name: string, goal: number, description: string, kind: Kind];

const shared: Kind = { shareFunds: "SHARE_WITH_ALL_MEMBERS" };
const oneTime: Kind = { type: "ONE_TIME", periodInterval: "NONE" };

/** Groups stand before what lies in them. */
const budgets: BudgetSeed[] = [
  [1, 1, "Studio operations", 450_000, "Rent extras, supplies and everything that keeps the lights on", {}],
  [2, 1, "Software", 180_000, "Subscriptions that the whole studio works with", shared],
  [3, 1, "Travel", 1_200_000, "Trains, flights and nights away for shoots", { periodInterval: "QUARTERLY" }],
  [
    4,
    1,
    "Client entertainment",
    90_000,
    "Coffee and dinners with clients",
    { buffer: 10_000, shareFunds: "SHARE_MANUALLY" },
  ],
  [
    5,
    1,
    "Team lunches",
    30_000,
    "Friday lunch for whoever is in",
    { ...shared, type: "ONE_TIME", periodInterval: "WEEKLY", funderAmount: 30_000 },
  ],
  [6, 1, "Productions", 2_000_000, "All that is shot this year", { isBudgetGroup: true }],
  [7, 1, "Lighthouse film", 800_000, "Props, rentals and crew meals", { group: 6 }],
  [8, 1, "Camera equipment", 600_000, "Lenses, lights and repairs", { group: 6 }],
  [9, 1, "New website", 350_000, "Until the launch", oneTime],
  [
    10,
    1,
    "Emergencies",
    0,
    "When something breaks on a shoot",
    { ...shared, periodInterval: "YEARLY", limitless: true, limitlessGoal: 100_000 },
  ],
  [11, 1, "Office move", 500_000, "Boxes, vans and paint", { ...oneTime, retired: true }],
  [12, 2, "Fernhill Coffee", 250_000, "The shop's whole budget", { isDefault: true }],
  [13, 3, "Saltmarsh Prints", 200_000, "The workshop's whole budget", { isDefault: true }],
  // It has cost more than it was meant to.
  [14, 1, "Launch posters", 4_000, "Printed and pasted", { ...oneTime, ...shared, buffer: 1_000 }],
];

/** Who is in which budget. Who has no amount shares what the budget has. */
const members: [budget: number, user: number, role: Types["UserAllocation"]["budgetRole"], limit?: number][] = [
  [1, 1, "MANAGER", 150_000],
  [1, 2, "MANAGER", 120_000],
  [1, 3, "NONE", 60_000],
  [1, 5, "NONE", 40_000],
  [1, 14, "NONE", 20_000],
  [2, 1, "MANAGER"],
  [2, 3, "NONE"],
  [2, 6, "NONE"],
  [3, 4, "MANAGER", 300_000],
  [3, 2, "NONE", 250_000],
  [3, 3, "NONE", 120_000],
  [3, 7, "NONE", 150_000],
  [4, 2, "MANAGER", 70_000],
  [4, 8, "NONE", 20_000],
  [5, 2, "MANAGER"],
  [5, 3, "NONE"],
  [5, 10, "NONE"],
  [5, 16, "NONE"],
  [6, 4, "MANAGER"],
  [7, 4, "MANAGER", 250_000],
  [7, 5, "NONE", 120_000],
  [7, 7, "NONE", 120_000],
  [8, 9, "MANAGER", 200_000],
  [8, 6, "NONE", 150_000],
  [9, 9, "MANAGER", 100_000],
  [9, 6, "NONE", 150_000],
  [10, 1, "MANAGER"],
  [10, 4, "NONE"],
  [11, 9, "MANAGER", 200_000],
  [12, 11, "MANAGER", 100_000],
  [12, 12, "NONE", 80_000],
  [13, 15, "MANAGER", 150_000],
  [14, 9, "MANAGER"],
  [14, 2, "NONE"],
  [14, 6, "NONE"],
];

function addBudget(store: Store, [number, company, name, goal, description, kind]: BudgetSeed) {
  const { buffer, group: groupNumber, ...rest } = kind;
  const group = groupNumber ? store.entity("Budget", groupNumber) : null;
  const limits: Limits = { goal, buffer };
  const budget = store.entity("Budget", number, {
    company: store.entity("Company", company),
    name,
    description,
    type: "RECURRING",
    periodInterval: "MONTHLY",
    startsAt: daysAgo(store, 400),
    shareFunds: "DO_NOT_SHARE",
    transferFundsOptions: "SAME_BUDGET",
    allowMissingReceipts: true,
    recurringGoal: rest.type === "ONE_TIME" ? 0 : goal,
    recurringLimit: rest.type === "ONE_TIME" ? 0 : goal + (buffer ?? 0),
    parentBudgetId: group?.id ?? null,
    parentBudget: group,
    lineage: group ? [...(group.lineage ?? []), group] : [],
    ...rest,
  });
  addPeriods(store, budget, limits);
}

export function seed(store: Store) {
  for (const budget of budgets) addBudget(store, budget);
  for (const [budgetNumber, userNumber, budgetRole, limit] of members) {
    const budget = store.entity("Budget", budgetNumber);
    const user = store.entity("User", userNumber);
    const allocation = addAllocations(
      store,
      budget,
      {
        user,
        budgetRole,
        shareBudgetFunds: limit === undefined,
        limit,
        recurringAmount: budget.type === "RECURRING" ? limit : 0,
      },
      periodsOf(store, budget),
    );
    user.activeUserAllocation ??= allocation;
  }
  store.entity("Company", 1, {
    settings: { allowBudgetGroups: true, canReassignVirtualCards: true },
  });
  store.entity("Company", 2, {
    defaultBudget: store.entity("Budget", 12),
    settings: { allowBudgetGroups: false },
  });
  store.entity("Company", 3, {
    defaultBudget: store.entity("Budget", 13),
    settings: { allowBudgetGroups: false },
  });
}
