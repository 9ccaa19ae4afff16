/*
 * Fills the store with events that tell a past for the demo budgets. First each budget gets its
 * creation and the beginnings of its later periods, then a few chosen deeds follow, and last the
 * cards that spend from budgets. It reads budgets, periods, people and cards from the store, so
 * they have to be there before `history` runs.
 */
import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import type { Store } from "../store";
import { activeAllocation } from "./allocations";
import { balanceOf } from "./amounts";
import { record, recordBeginning } from "./events";
import { periodsOf } from "./periods";

/** What people did in their budgets before today. */
export function history(store: Store) {
  const budget = (number: number) => store.entity("Budget", number);
  const person = (number: number) => store.entity("User", number);
  const [ada, marcus, mina, ingrid, tomas, yuki] = [1, 2, 3, 4, 5, 6].map(person);
  const studio = budget(1);
  // Fits the budget `studio`; for another one, the caller spreads the result and overrides
  // `budget`.
  const deed = (by: Types["User"] | undefined, days: number, about?: unknown) => ({
    budget: studio,
    by,
    at: daysAgo(store, days, 14, 5),
    about: [about],
  });

  for (const created of store.all("Budget")) {
    const by = store.all("User").find(({ company, companyAdmin }) => company === created.company && companyAdmin);
    const { name, activeBudgetPeriod } = created;
    const softGoal = activeBudgetPeriod?.goal;
    record(store, "BudgetCreated", { budget: created, by, at: created.startsAt! }, { name, softGoal });
    // The first period begins with the budget itself, which `BudgetCreated` tells already. Seven
    // monthly periods, five past, one current and one to come, thus give five beginnings.
    for (const period of periodsOf(store, created).slice(1)) {
      if (period.activationState !== "budget_activation_future") recordBeginning(store, period);
    }
  }
  record(store, "BudgetUserAdded", deed(ada, 390, mina), { budgetUser: mina, role: "member" });
  record(store, "BudgetUserAdded", deed(ada, 390, marcus), { budgetUser: marcus, role: "member" });
  const promotion = { budgetUser: marcus, role: "manager", priorRole: "member" };
  record(store, "BudgetUserRoleChange", deed(ada, 200, marcus), promotion);
  record(store, "BudgetUserRemoved", deed(marcus, 60, yuki), { budgetUser: yuki, priorRole: "member" });
  const goals = { updatedFields: ["soft_goal"], softGoal: studio.activeBudgetPeriod!.goal };
  record(store, "BudgetUpdated", deed(ada, 33), goals);
  record(store, "FundsSentToUser", deed(marcus, 3, mina), {
    allocationUser: mina,
    amount: 15_000,
    resultingBalance: balanceOf(store, activeAllocation(store, studio, mina)!),
    note: "For the new shelves",
  });
  const deposit = { amount: 10_000, resultingBalance: 40_000 };
  const updates = [ingrid, tomas].map((user) => ({ ...deposit, user }));
  // `budget` and `about` must come after the spread, or the values from `deed` would win.
  record(store, "FundsSentToUsers", { ...deed(ingrid, 2), budget: budget(3), about: [ingrid, tomas] }, { updates });
  for (const card of store.all("Card")) {
    if (card.fundType !== "BUDGET" || !card.budget) continue;
    const about = [card, card.user];
    const by = card.user;
    record(store, "BudgetCardAdded", { budget: card.budget, by, at: daysAgo(store, 150), about }, { new: true, card });
  }
}
