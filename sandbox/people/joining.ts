/*
 * Adds a colleague to several budgets at once, checking the caller's right for each budget and
 * never lowering a role that the person already has.
 */
import type { RoleType } from "~/generated/api";
import { activeAllocation } from "../budgets/allocations";
import { refuseFrozen } from "../budgets/money";
import { budgetPermissions } from "../budgets/rights";
import { changeRoles } from "../budgets/roles";
import type { Fields } from "../features";
import { colleague, refuse } from "./personRules";

const roles: RoleType[] = ["NONE", "OBSERVER", "MANAGER"];

export const fields: Fields = {
  Mutation: {
    addUserToBudgets(_, { input }, context) {
      refuseFrozen(context.user);
      const user = colleague(context, input.userId);
      for (const { budgetId, role } of input.budgets) {
        const budget = context.store.find("Budget", budgetId);
        if (budget.company !== context.user.company || !budgetPermissions(budget, context).addBudgetUser) refuse();
        const former = activeAllocation(context.store, budget, user);
        // The order of `roles` is the rank: an observer (1) becomes a manager (2), but a request
        // for "NONE" (0) changes nothing.
        const isHigher = !former || roles.indexOf(role) > roles.indexOf(former.budgetRole ?? "NONE");
        if (isHigher) changeRoles(context, budget, [{ userId: user.id, role }]);
      }
      return { user };
    },
  },
};
