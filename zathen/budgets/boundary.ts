import type { ComponentType } from "react";
import { holderBoundary } from "~/app/core/navigation";

type BudgetsBoundary = {
  /** How much of a period's money is asked back, by where that stands. */
  ReimbursementsStatusList: ComponentType<{ budgetPeriodId: string; forIndividualUser?: boolean }>;
  /** What somebody asks back from a budget, one by one. */
  ReimbursementsSelectedUserList: ComponentType<{ allocationId: string }>;
  /** A card's purchases in a budget's period. */
  CardTransactions: ComponentType<{
    cardId: string;
    dateStart?: number;
    dateEnd?: number;
    futurePeriod?: boolean;
    disableMultiSelect?: boolean;
    standAlone?: boolean;
  }>;
  /** The button for what can be done with a card. */
  CardActionMoreButton: ComponentType<{ cardId: string }>;
  /** Begins a reimbursement for somebody; without a budget, that is chosen on the way. */
  createReimbursement(budgetId: string | null, userId: string): void;
};

const nothing = () => null;

/** What the budgets' screens show of other features. Tests and stories see nothing there. */
export const { set: setBudgetsBoundary, useBoundary: useBudgetsBoundary } = holderBoundary<BudgetsBoundary>(() => ({
  ReimbursementsStatusList: nothing,
  ReimbursementsSelectedUserList: nothing,
  CardTransactions: nothing,
  CardActionMoreButton: nothing,
  createReimbursement() {},
}));
