/*
 * Answers the fields about budgets: which of them a company or a person has, and what each has
 * spent, promised and left. Lists start from the stored budgets or from a person's allocations,
 * are filtered by visibility and arguments, and go to connection in the order of byGroup. Most
 * amounts come from amountsOf for the active period, through activeAmount; those for later periods
 * come from the budget's recurring settings and the helpers in money.
 */
import type { Types } from "~/generated/api";
import { spentBy } from "../books/books";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { activeAllocation, activeAllocationsOf, isFound } from "./allocations";
import { allocationsIn, amountsOf, budgetsIn, childPeriodOf } from "./amounts";
import { byGroup } from "./byGroup";
import { leftForLater, promisedForNext } from "./money";
import { periodsOf } from "./periods";
import { budgetPermissions } from "./rights";

type Budget = Types["Budget"];

/** A field that is reckoned from the active period's purchases and members. */
const activeAmount =
  (field: keyof ReturnType<typeof amountsOf>) =>
  ({ activeBudgetPeriod }: Budget, _: unknown, { store }: Context) =>
    amountsOf(store, activeBudgetPeriod)[field];

/**
 * With a recurringLimit of 400,000 and a recurringGoal of 350,000 the buffer is 50,000. A missing
 * amount counts as 0, and nothing keeps the result from going below 0.
 */
const bufferForNext = ({ recurringLimit, recurringGoal }: Budget) => (recurringLimit ?? 0) - (recurringGoal ?? 0);

const isActive = ({ retired }: Budget) => !retired;

/** The budgets of a person, retired ones too, and those inside the groups that they own. */
function budgetsOf(store: Store, user: Types["User"], includeIndirectlyOwned = true): Entity<"Budget">[] {
  // Whoever has left a budget keeps a retired allocation in it, which mustn't count as membership.
  // Whether the budget itself is retired is left to the callers.
  const own = activeAllocationsOf(store, user).filter(({ retired }) => !retired);
  const joined = new Set(own.map(({ budget }) => budget as Entity<"Budget">));
  const owned = own.filter(({ isOwner }) => isOwner).map(({ budget }) => budget);
  // The lineage is searched as a whole, so a budget several groups deep is found by its outermost
  // owner too.
  const inside = store.all("Budget").filter(({ lineage }) => lineage?.some((group) => owned.includes(group)));
  // The set drops the second copy of a budget that someone has joined and that also lies in a
  // group of theirs.
  return [...new Set([...joined, ...(includeIndirectlyOwned ? inside : [])])];
}

export const fields: Fields = {
  Company: {
    // Groups count here, unlike in the budgetCount of a user.
    budgetCount: (company, _, { store }) =>
      store.all("Budget").filter((budget) => budget.company === company && isActive(budget)).length,
    // A parentBudgetId of null asks for the budgets outside of groups, while leaving it out asks
    // for all. Groups appear only with includeGroups or isBudgetGroup; the first brings both
    // kinds, the second groups alone. Without retired, the retired ones are left out.
    budgets(company, { search, budgetIds, parentBudgetId, isBudgetGroup, includeGroups, retired, ...args }, context) {
      // What remains in page goes on to connection, so the filter is taken out of it here.
      const { withoutMember, ...page } = args;
      const canSee = visibilityFor(context);
      const member = withoutMember ? context.store.find("User", withoutMember) : undefined;
      const found = context.store
        .all("Budget")
        .filter(
          (budget) =>
            budget.company === company &&
            canSee(budget) &&
            isFound(budget.name, search) &&
            (!budgetIds?.length || budgetIds.includes(budget.id)) &&
            (parentBudgetId === undefined || (budget.parentBudgetId ?? null) === parentBudgetId) &&
            (includeGroups || Boolean(budget.isBudgetGroup) === Boolean(isBudgetGroup)) &&
            Boolean(budget.retired) === Boolean(retired) &&
            !(member && activeAllocation(context.store, budget, member)),
        );
      return connection(found, page, byGroup);
    },
  },
  User: {
    // Retired budgets need both includeRetired and a viewer who may bring them back. A role is
    // looked up in the user's own allocation, so budgets that they reach only through a group drop
    // out once a role is asked for.
    budgets(user, { search, role, includeGroups, includeIndirectlyOwned, includeRetired, ...page }, context) {
      const canSee = visibilityFor(context);
      const found = budgetsOf(context.store, user, includeIndirectlyOwned ?? true).filter(
        (budget) =>
          canSee(budget) &&
          (isActive(budget) || (includeRetired && budgetPermissions(budget, context).unretire)) &&
          isFound(budget.name, search) &&
          (includeGroups || !budget.isBudgetGroup) &&
          (!role || activeAllocation(context.store, budget, user)?.budgetRole === role),
      );
      return connection(found, page, byGroup);
    },
    budgetCount: (user, _, { store }) =>
      budgetsOf(store, user).filter((budget) => isActive(budget) && !budget.isBudgetGroup).length,
  },
  Budget: {
    // Budgets deeper inside, within an inner group, aren't counted.
    budgetChildrenCount: (budget, _, { store }) => budgetsIn(store, budget).filter(isActive).length,
    childBudgetPeriods(group, { search, startDate, endDate, ...page }, { store }) {
      // Takes the first period that overlaps the asked range. Both ends count as inside, and a
      // missing one leaves that side open.
      const [running] = periodsOf(store, group).filter(
        (period) => period.startDate! <= (endDate ?? Infinity) && period.endDate! >= (startDate ?? 0),
      );
      const inside = budgetsIn(store, group).filter((budget) => isFound(budget.name, search));
      // A budget without a matching period gives an empty list here and so vanishes from the
      // result.
      const periods = inside.flatMap(
        (budget) => childPeriodOf(store, budget, running ?? group.activeBudgetPeriod!) ?? [],
      );
      return connection(periods, page, ({ budget }) => [budget?.name ?? "", budget!.id!]);
    },
    softGoal: ({ activeBudgetPeriod }) => activeBudgetPeriod?.goal,
    hardLimit: ({ activeBudgetPeriod }) => activeBudgetPeriod?.limit,
    recurringAmount: ({ recurringLimit }) => recurringLimit,
    // Retired allocations of the period are part of this sum as well.
    totalFunderAmount: (budget, _, { store }) =>
      allocationsIn(store, budget.activeBudgetPeriod).reduce((sum, { funderAmount }) => sum + (funderAmount ?? 0), 0),
    totalAllocatedForNextMonth: (budget, _, { store }) => promisedForNext(store, budget),
    // The buffer is part of this amount although nobody can be promised it: with a buffer of
    // 10,000 and nothing else left for later, the answer is 10,000.
    minimumFutureUnassigned: (budget, _, { store }) => leftForLater(store, budget) + bufferForNext(budget),
    bufferForNextBudgetPeriod: bufferForNext,
    balance: activeAmount("availableLimitAmount"),
    availableAmountForBudgetPeriod: activeAmount("availableLimitAmount"),
    totalSpent: activeAmount("totalSpent"),
    totalCleared: activeAmount("totalCleared"),
    totalClearedForBudgetPeriod: activeAmount("totalCleared"),
    totalPending: activeAmount("totalPending"),
    totalPendingForBudgetPeriod: activeAmount("totalPending"),
    totalCorvenaedForBudgetPeriod: activeAmount("totalAssigned"),
    amountOverGoal: activeAmount("amountOverGoal"),
    amountOverLimit: activeAmount("amountOverLimit"),
    // With a goal of 100, a limit of 150 and 180 used up, 80 is over the goal and 30 over the
    // limit, which leaves 50.
    amountOverGoalNotExceedingLimit({ activeBudgetPeriod }, _, { store }) {
      const { amountOverGoal, amountOverLimit } = amountsOf(store, activeBudgetPeriod);
      return amountOverGoal - amountOverLimit;
    },
    // Counts the viewer's own part without their vendor cards, and gives 0 to a viewer who has
    // none.
    userSpentForBudgetPeriod(budget, _, { store, user }) {
      const own = activeAllocation(store, budget, user);
      return own ? spentBy(store, own) : 0;
    },
  },
};
