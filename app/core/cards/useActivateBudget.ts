import { useShowAlerts } from "../alerts";
import { useActivateUserAllocation } from "./cardMutations";

/** As the lists of budgets hand it over. Without an allocation somebody only sees the budget. */
type PickedBudget = { myUserAllocations?: { edges: readonly { node: { id: string } | null }[] } | null };

/**
 * Makes a budget the one from which somebody's own physical card spends. Rejects when that can't be, once it has said so:
 * the list from which the budget was picked stays open then.
 */
export function useActivateBudget(userId: string): (budget: PickedBudget) => Promise<void> {
  const [activate] = useActivateUserAllocation();
  const { showCriticalAlert } = useShowAlerts();
  return ({ myUserAllocations }) =>
    new Promise((resolve, reject) => {
      const onFailure = (error?: unknown) => {
        showCriticalAlert({ title: "We're sorry", message: "We could not activate your budget at this time." });
        reject(error);
      };
      const userAllocationId = myUserAllocations?.edges[0]?.node?.id;
      if (userAllocationId) activate({ userAllocationId, userId }, { onSuccess: () => resolve(), onFailure });
      else onFailure();
    });
}
