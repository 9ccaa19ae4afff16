import type { Types } from "~/generated/api";
import type { Store } from "../store";

type Transaction = Types["Transaction"];

/** What these purchases cost: settled ones, and pending ones for which the money is held. */
export function sumOf(transactions: Transaction[], type?: "CLEAR" | "AUTHORIZATION"): number {
  const counted = transactions.filter((purchase) => purchase.type !== "DECLINE" && (!type || purchase.type === type));
  return counted.reduce((sum, { amount }) => sum + (amount ?? 0), 0);
}

/** A group holds what belongs to the budgets inside it. */
const isWithin = (budget: Types["Budget"] | null | undefined, group: Types["Budget"] | null | undefined) =>
  Boolean(budget?.lineage?.some((around) => around === group));

/** Everything that was bought from a budget in one of its periods. */
export function transactionsIn(store: Store, period: Types["BudgetPeriod"] | null | undefined) {
  if (!period) return [];
  const { budget, startDate, endDate } = period;
  return store
    .all("Transaction")
    .filter(
      ({ budget: paidFrom, occurredAt }) =>
        occurredAt! >= startDate! && occurredAt! <= endDate! && isWithin(paidFrom, budget),
    );
}

/** What members hold and have not spent yet; it goes back to the budget when a period ends. */
function leftWithMembers(store: Store, period: Types["BudgetPeriod"], transactions: Transaction[]) {
  if (period.activationState === "budget_activation_past") return 0;
  return store
    .all("UserAllocation")
    .filter(({ budget, shareBudgetFunds }) => !shareBudgetFunds && isWithin(budget, period.budget))
    .map(({ user, budget, limit }) => {
      const own = transactions.filter((purchase) => purchase.user === user && purchase.budget === budget);
      return Math.max(0, (limit ?? 0) - sumOf(own));
    })
    .reduce((sum, left) => sum + left, 0);
}

/** What a budget's period has used up and has left. */
export function amountsOf(store: Store, period: Types["BudgetPeriod"] | null | undefined) {
  const transactions = transactionsIn(store, period);
  const totalSpent = sumOf(transactions);
  const totalAssigned = period ? leftWithMembers(store, period, transactions) : 0;
  const goalLeft = (period?.goal ?? 0) - totalSpent - totalAssigned;
  const limitLeft = (period?.limit ?? 0) - totalSpent - totalAssigned;
  return {
    totalSpent,
    totalCleared: sumOf(transactions, "CLEAR"),
    totalPending: sumOf(transactions, "AUTHORIZATION"),
    totalAssigned,
    totalUnassigned: limitLeft,
    availableGoalAmount: goalLeft,
    availableLimitAmount: limitLeft,
    amountOverGoal: Math.max(0, -goalLeft),
    amountOverLimit: Math.max(0, -limitLeft),
  };
}
