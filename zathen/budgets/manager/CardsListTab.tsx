/*
 * Shows a budget's vendor cards through the shared people list, giving it the line under each
 * name, the way to a card and what to show for an empty list.
 */
import { openScreen } from "~/app/core/navigation";
import { formatUsCurrency, ZeroState } from "~/lumbrel/src";
import { BudgetManagerPeople, type BudgetManagerPeopleProps, type ListedMember } from "./BudgetManagerPeople";

/**
 * A missing limit reads as zero, and " Shared" is added for a card that draws on the budget's
 * funds.
 */
const describe = ({ limit, shareBudgetFunds }: ListedMember) =>
  `Assigned - ${formatUsCurrency(limit ?? 0)}${shareBudgetFunds ? " Shared" : ""}`;

/**
 * A row without a card leads nowhere.
 */
const open = ({ card }: ListedMember) => card && openScreen("cardDetailsScreen", { cardId: card.id });

/** The vendor cards of a budget with what each was given. They lead to the cards themselves. */
export const CardsListTab = (props: Omit<BudgetManagerPeopleProps, "spendLimitType">) => (
  <BudgetManagerPeople
    {...props}
    spendLimitType="BUDGET_CARD"
    describe={describe}
    onOpen={open}
    nothingYet={
      <ZeroState.Custom
        title="Create a virtual card"
        subText="Assign a virtual card to any budget member with a spend limit that can be capped at available credit line funds or a set amount during creation."
      />
    }
  />
);
