import { openScreen, wayTo } from "~/app/core/navigation";
import type { UserBudgetCellFragment } from "~/generated/api";

/** Shows the whole budget to whoever may see it, and the others what they have of it themselves. */
export function openBudget({ id, permittedActions, myUserAllocations }: UserBudgetCellFragment, seesAll: boolean) {
  const allocationId = myUserAllocations?.edges[0]?.node?.id;
  if (seesAll || permittedActions?.updateAllocations || permittedActions?.viewAllocations) {
    openScreen("budgetManager", { budgetId: id });
  } else if (allocationId) {
    wayTo("budgetPersonDetails")?.({ allocationId });
  }
}
