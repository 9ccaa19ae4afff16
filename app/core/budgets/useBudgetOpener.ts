import { useCallback } from "react";
import type { UserBudgetCellFragment } from "~/generated/api";
import { wayTo } from "../navigation/openScreen";
import { usePermittedActions } from "../permissions/usePermittedActions";
import { myAllocationOf } from "./whatIsLeft";

type Budget = Pick<UserBudgetCellFragment, "id" | "permittedActions" | "myUserAllocations">;

/**
 * Whoever sees what others get of a budget is led to all of it, everybody else to what they have there themselves. Undefined
 * for who has nothing there.
 */
export function useBudgetOpener() {
  const seesEveryBudget = usePermittedActions().permittedActions?.budgetViewAll;
  return useCallback(
    (budget: Budget) => {
      const { updateAllocations, viewAllocations } = budget.permittedActions ?? {};
      if (seesEveryBudget || updateAllocations || viewAllocations) {
        const openManager = wayTo("budgetManager");
        return openManager && (() => openManager({ budgetId: budget.id }));
      }
      const openOwnFunds = wayTo("budgetPersonDetails");
      const allocationId = myAllocationOf(budget)?.id;
      return allocationId && openOwnFunds ? () => openOwnFunds({ allocationId }) : undefined;
    },
    [seesEveryBudget],
  );
}
