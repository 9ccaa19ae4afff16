import { useCallback } from "react";
import type { UserBudgetCellFragment } from "~/generated/api";
import { openScreen } from "../navigation/openScreen";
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
        return () => openScreen("budgetManager", { budgetId: budget.id });
      }
      const allocationId = myAllocationOf(budget)?.id;
      return allocationId ? () => openScreen("budgetPersonDetails", { allocationId }) : undefined;
    },
    [seesEveryBudget],
  );
}
