import { openScreen } from "~/app/core/navigation";
import type { AllocationPeriodFragment } from "~/generated/api";
import { fundsOf, type SelectedMember } from "../manager/memberRow";
import type { ShownAllocation } from "./personDetails";

const selectedCard = (
  { card, user, budget, recurringAmount, funderAmount }: ShownAllocation,
  { id, shareBudgetFunds, availableFunds, limit }: AllocationPeriodFragment,
): SelectedMember => ({
  allocationId: id,
  userId: id,
  ownerId: user?.id ?? "",
  displayName: card?.name ?? "",
  avatarUrl: null,
  isCard: true,
  role: "NONE",
  isFrozen: !!card?.frozen,
  ...fundsOf({ shareBudgetFunds, availableFunds, limit, recurringAmount, funderAmount }, budget),
});

/** Leads to where an amount is changed: a person's on their page, a vendor card's where those of several are. */
export function wayToEditFunds(allocation: ShownAllocation, part: AllocationPeriodFragment, isCard: boolean) {
  const { budget, user } = allocation;
  const { id: allocationId, budgetPeriod: period } = part;
  if (!budget?.permittedActions?.updateAllocations || allocation.retired || !period) return;
  if (isCard && period.activationState !== "budget_activation_past") {
    return () => openScreen("bulkAssignFunds", { periodId: period.id, selected: [selectedCard(allocation, part)] });
  }
  // A person's page changes what they have now, and with it what each new period gives them.
  if (!isCard && user && period.activationState === "budget_activation_current") {
    return () => openScreen("budgetMemberDetails", { allocationId, budgetId: budget.id, userId: user.id });
  }
}
