import { openScreen } from "~/app/core/navigation";

type NewCard = { id: string; userAllocation?: { id: string; isVendorCard: boolean | null } | null };

const onCardCreated = ({ id: cardId, userAllocation }: NewCard) => {
  if (userAllocation?.isVendorCard) openScreen("budgetPersonDetails", { allocationId: userAllocation.id, cardId });
};

/** Leads to a new card of the budget and, if that has money of its own, on to what can be done with it there. */
export const wayToNewCard = (initialBudgetId: string) => () =>
  openScreen("cardCreateFlow", { screen: "cardCreateScreen", params: { initialBudgetId, onCardCreated } });
