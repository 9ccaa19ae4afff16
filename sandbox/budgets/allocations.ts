import type { Types } from "~/generated/api";
import type { Fields } from "../features";
import type { Store } from "../store";
import { amountsOf, sumOf, transactionsIn } from "./amounts";

/** Who is in which budget. Who has no amount shares what the budget has. */
const members: [budget: number, user: number, role: "MANAGER" | "NONE", limit?: number][] = [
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
  [4, 2, "MANAGER", 45_000],
  [4, 8, "NONE", 20_000],
  [5, 2, "MANAGER"],
  [5, 3, "NONE"],
  [5, 10, "NONE"],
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
];

export function seed(store: Store) {
  for (const [index, [budget, user, budgetRole, limit]] of members.entries()) {
    const allocation = store.entity("UserAllocation", index + 1, {
      budget: store.entity("Budget", budget),
      user: store.entity("User", user),
      budgetRole,
      isOwner: budgetRole === "MANAGER",
      shareBudgetFunds: limit === undefined,
      limit: limit ?? 0,
      recurringAmount: limit ?? 0,
    });
    store.entity("User", user).activeUserAllocation ??= allocation;
  }
}

export const allocationsOf = (store: Store, of: Partial<Types["UserAllocation"]>) =>
  store
    .all("UserAllocation")
    .filter((allocation) => Object.entries(of).every(([key, value]) => allocation[key as "user"] === value));

export const memberSpending = (store: Store, { user, budget }: Types["UserAllocation"]) =>
  sumOf(transactionsIn(store, budget?.activeBudgetPeriod).filter((purchase) => purchase.user === user));

const memberBalance = (store: Store, allocation: Types["UserAllocation"]) =>
  allocation.shareBudgetFunds ? 0 : (allocation.limit ?? 0) - memberSpending(store, allocation);

export const fields: Fields = {
  UserAllocation: {
    displayName: ({ user }) => user?.displayName,
    avatarUrl: ({ user }) => user?.avatarUrl,
    type: ({ budget }) => budget?.type,
    budgetPeriod: ({ budget }) => budget?.activeBudgetPeriod,
    totalSpendForPeriod: (allocation, _, { store }) => memberSpending(store, allocation),
    balance: (allocation, _, { store }) => memberBalance(store, allocation),
    availableFunds: (allocation, _, { store }) =>
      allocation.shareBudgetFunds
        ? amountsOf(store, allocation.budget?.activeBudgetPeriod).availableLimitAmount
        : memberBalance(store, allocation),
  },
};
