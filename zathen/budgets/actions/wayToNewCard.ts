import { wayTo } from "~/app/core/navigation";

type NewCard = { id: string; userAllocation?: { id: string; isVendorCard: boolean | null } | null };

/** Leads to a new card of the budget and, if that has money of its own, on to what can be done with it there. */
export function wayToNewCard(initialBudgetId: string) {
  const createCard = wayTo("cardCreateFlow");
  const onCardCreated = ({ id: cardId, userAllocation }: NewCard, isStillThere: boolean) => {
    if (isStillThere && userAllocation?.isVendorCard)
      wayTo("budgetPersonDetails")?.({ allocationId: userAllocation.id, cardId });
  };
  return createCard && (() => createCard({ screen: "cardCreateScreen", params: { initialBudgetId, onCardCreated } }));
}
