import type { Types } from "~/generated/api";
import { permittedActions } from "../company/permissions";
import type { Context, Feature, Fields } from "../features";
import type { Store } from "../store";
import { activeAllocation } from "./allocations";

type Budget = Types["Budget"];

/** Somebody's own role in a budget, or the one that they have by way of a group around it. */
export function roleIn(store: Store, user: Types["User"], budget: Budget): Types["Budget"]["userRole"] {
  const own = activeAllocation(store, budget, user);
  const isOwner = [budget, ...(budget.lineage ?? [])].some(
    (around) => activeAllocation(store, around, user)?.budgetRole === "MANAGER",
  );
  return isOwner ? "MANAGER" : (own?.budgetRole ?? null);
}

/** Its company's administrators and a budget's owners change it and its people's money. */
export const mayManage = ({ store, user }: Context, budget: Budget): boolean =>
  Boolean(user.companyAdmin && user.company === budget.company) || roleIn(store, user, budget) === "MANAGER";

/**
 * An owner asks for a higher limit. Administrators set it themselves, and so do the owners of a group around the budget,
 * whose money it is.
 */
export const asksForHigherLimit = (store: Store, user: Types["User"], budget: Budget): boolean =>
  roleIn(store, user, budget) === "MANAGER" &&
  !user.companyAdmin &&
  !budget.limitless &&
  !budget.retired &&
  !budget.lineage?.some((group) => roleIn(store, user, group) === "MANAGER");

export function budgetPermissions(budget: Budget, context: Context): Types["BudgetPermittedActions"] {
  const { store, user } = context;
  const role = roleIn(store, user, budget);
  const own = activeAllocation(store, budget, user);
  const company = permittedActions(user);
  const manages = mayManage(context, budget);
  const edits = manages && !budget.retired;
  const views = manages || role === "OBSERVER" || Boolean(company.budgetViewAll);
  const isGroup = Boolean(budget.isBudgetGroup);
  // Whoever shares the funds has nothing to which an amount could be added.
  const asks = Boolean(own && !own.shareBudgetFunds) && !manages && !budget.retired;
  return {
    addBudgetUser: edits,
    budgetManager: manages,
    changeRoles: edits,
    copy: manages && Boolean(company.budgetCreate),
    createBudgetGroupWithinBudgetGroup: edits && isGroup && !budget.lineage?.length,
    createBudgetWithinBudgetGroup: edits && isGroup,
    createCards: edits && !isGroup,
    createLimitIncreaseRequest: asksForHigherLimit(store, user, budget),
    delete: edits && !budget.isDefault,
    removeBudgetUser: edits && !budget.isDefault,
    requestFunds: asks,
    requestFundsQuickActions: asks,
    sendFunds: edits && !isGroup,
    unretire: manages && Boolean(budget.retired),
    update: edits,
    updateAllocations: edits && !isGroup,
    useSharedFunds: edits || Boolean(own?.shareBudgetFunds),
    viewActions: views,
    viewAll: views,
    viewAllocations: views,
    viewHistory: views,
  };
}

export const fields: Fields = {
  Budget: {
    userRole: (budget, _, { store, user }) => roleIn(store, user, budget) ?? "NONE",
    permittedActions: (budget, _, context) => budgetPermissions(budget, context),
  },
};

/** Where it lies, how it is called, and whether it ends: what is left of one without a limit is the company's credit. */
export const plain: Feature["plain"] = {
  Budget: [
    "id",
    "name",
    "company",
    "isBudgetGroup",
    "parentBudget",
    "parentBudgetId",
    "lineage",
    "retired",
    "limitless",
  ],
};

export const visible: Feature["visible"] = {
  Budget: (budget, viewer) => viewer.seesAll || viewer.isMember(budget),
};
