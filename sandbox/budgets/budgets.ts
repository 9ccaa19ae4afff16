import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { allocationsOf, memberSpending } from "./allocations";
import { amountsOf } from "./amounts";
import { addPeriods } from "./periods";

type Kind = Partial<Types["Budget"]> & { buffer?: number; group?: number };
type Seed = [number: number, company: number, name: string, goal: number, description: string, kind: Kind];

const shared: Kind = { shareFunds: "SHARE_WITH_ALL_MEMBERS" };

const budgets: Seed[] = [
  [1, 1, "Studio operations", 450_000, "Rent extras, supplies and everything that keeps the lights on", {}],
  [2, 1, "Software", 180_000, "Subscriptions that the whole studio works with", shared],
  [3, 1, "Travel", 1_200_000, "Trains, flights and nights away for shoots", { periodInterval: "QUARTERLY" }],
  [4, 1, "Client entertainment", 90_000, "Coffee and dinners with clients", { buffer: 10_000 }],
  [5, 1, "Team lunches", 15_000, "Friday lunch for whoever is in", shared],
  [6, 1, "Productions", 2_000_000, "All that is shot this year", { isBudgetGroup: true }],
  [7, 1, "Lighthouse film", 800_000, "Props, rentals and crew meals", { group: 6 }],
  [8, 1, "Camera equipment", 600_000, "Lenses, lights and repairs", { group: 6 }],
  [9, 1, "New website", 350_000, "Until the launch", { type: "ONE_TIME", periodInterval: "NONE" }],
  [
    10,
    1,
    "Emergencies",
    0,
    "When something breaks on a shoot",
    { ...shared, periodInterval: "YEARLY", limitless: true, limitlessGoal: 100_000 },
  ],
  [11, 1, "Office move", 500_000, "Boxes, vans and paint", { type: "ONE_TIME", periodInterval: "NONE", retired: true }],
  [12, 2, "Fernhill Coffee", 250_000, "The shop's whole budget", { isDefault: true }],
];

export function seed(store: Store) {
  for (const [number, company, name, goal, description, { buffer, group, ...kind }] of budgets) {
    const budget = store.entity("Budget", number, {
      company: store.entity("Company", company),
      name,
      description,
      type: "RECURRING",
      periodInterval: "MONTHLY",
      shareFunds: "DO_NOT_SHARE",
      transferFundsOptions: "SAME_BUDGET",
      parentBudgetId: group ? store.entity("Budget", group).id : null,
      ...kind,
    });
    budget.lineage = group ? [store.entity("Budget", group), budget] : [budget];
    addPeriods(store, number, budget, goal, buffer);
  }
  store.entity("Budget", 4).budgetMccControl = store.entity("BudgetMccControl", 1, {
    controlType: "WHITELIST",
    insertedAt: daysAgo(store, 200),
    mccGroups: ["Restaurants", "Coffee shops"].map((name, index) =>
      store.entity("MccGroup", index + 1, { name, uid: `group-${index + 1}` }),
    ),
  });
  store.entity("Company", 1, { creditLimit: 5_000_000, settings: { allowBudgetGroups: true } });
  store.entity("Company", 2, { creditLimit: 500_000, defaultBudget: store.entity("Budget", 12) });
}

const roleIn = ({ store, user }: Context, budget: Types["Budget"]) =>
  allocationsOf(store, { budget, user })[0]?.budgetRole ?? "NONE";

const isFound = (name: string | null | undefined, search: string | null | undefined) =>
  (name ?? "").toLowerCase().includes((search ?? "").trim().toLowerCase());

/** A field that is reckoned from the active period's transactions and members. */
const activeAmount =
  (field: keyof ReturnType<typeof amountsOf>) =>
  ({ activeBudgetPeriod }: Types["Budget"], _: unknown, { store }: Context) =>
    amountsOf(store, activeBudgetPeriod)[field];

export const fields: Fields = {
  Company: {
    budgets(company, { search, parentBudgetId, isBudgetGroup, includeGroups, retired, ...page }, context) {
      const canSee = visibilityFor(context);
      const found = context.store
        .all("Budget")
        .filter(
          (budget) =>
            budget.company === company &&
            canSee(budget) &&
            isFound(budget.name, search) &&
            (parentBudgetId === undefined || budget.parentBudgetId === parentBudgetId) &&
            (includeGroups || Boolean(budget.isBudgetGroup) === Boolean(isBudgetGroup)) &&
            Boolean(budget.retired) === Boolean(retired),
        );
      return connection(
        found.sort((one, other) => one.name!.localeCompare(other.name!)),
        page,
      );
    },
  },
  User: {
    budgets(user, { search, ...page }, context) {
      const canSee = visibilityFor(context);
      const joined = allocationsOf(context.store, { user }).map(({ budget }) => budget as Entity<"Budget">);
      return connection(
        joined.filter((budget) => canSee(budget) && !budget.retired && isFound(budget.name, search)),
        page,
      );
    },
    budgetCount: (user, _, { store }) => allocationsOf(store, { user }).length,
  },
  Budget: {
    hardLimit: ({ activeBudgetPeriod }) => activeBudgetPeriod?.limit,
    totalSpent: activeAmount("totalSpent"),
    totalCleared: activeAmount("totalCleared"),
    totalPending: activeAmount("totalPending"),
    totalCorvenaedForBudgetPeriod: activeAmount("totalAssigned"),
    amountOverGoal: activeAmount("amountOverGoal"),
    amountOverLimit: activeAmount("amountOverLimit"),
    amountOverGoalNotExceedingLimit({ activeBudgetPeriod }, _, { store }) {
      const { amountOverGoal, amountOverLimit } = amountsOf(store, activeBudgetPeriod);
      return amountOverGoal - amountOverLimit;
    },
    userSpentForBudgetPeriod: (budget, _, { store, user }) => memberSpending(store, { budget, user }),
    userRole: (budget, _, context) => roleIn(context, budget),
    permittedActions(budget, _, context) {
      const manages = Boolean(context.user.companyAdmin) || roleIn(context, budget) === "MANAGER";
      const isMember = allocationsOf(context.store, { budget, user: context.user }).length > 0;
      return {
        addBudgetUser: manages,
        budgetManager: manages,
        createCards: manages,
        createLimitIncreaseRequest: manages && !context.user.companyAdmin,
        requestFunds: isMember && !manages,
        sendFunds: manages,
        updateAllocations: manages,
        viewActions: manages,
        viewAll: manages,
        viewAllocations: manages,
        viewHistory: manages,
      };
    },
    budgetPeriods(budget, { activationState, ...page }, { store }) {
      const periods = store.all("BudgetPeriod").filter((period) => period.budget === budget);
      return connection(
        periods.filter((period) => !activationState || period.activationState === activationState),
        page,
      );
    },
    users(budget, { search, role, ...page }, { store }) {
      const people = allocationsOf(store, { budget, ...(role && { budgetRole: role }) }).map(({ user }) => user);
      return connection(
        people.filter((user) => isFound(user?.displayName, search)),
        page,
      );
    },
    userAllocations(budget, { userId, active, ...page }, context) {
      const allocations = allocationsOf(context.store, { budget }).filter(visibilityFor(context));
      return connection(
        allocations.filter(({ user, retired }) => (!userId || user?.id === userId) && !(active && retired)),
        page,
      );
    },
    myUserAllocations: (budget, { active, ...page }, { store, user }) =>
      connection(
        allocationsOf(store, { budget, user }).filter(({ retired }) => !(active && retired)),
        page,
      ),
  },
};
