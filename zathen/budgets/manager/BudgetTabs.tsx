import { useState } from "react";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { wayTo } from "~/app/core/navigation";
import { useTheme } from "~/lumbrel/src";
import { useBudgetsBoundary } from "../boundary";
import { TransactionStatusList } from "../transactions/TransactionStatusList";
import { BudgetManagerPeople } from "./BudgetManagerPeople";
import type { BudgetManagerData, ManagedBudget } from "./useBudgetManagerData";
import type { MemberSelection } from "./useMemberSelection";

type BudgetTabsProps = Pick<BudgetManagerData, "hasReimbursements"> & {
  budget: ManagedBudget;
  period?: BudgetManagerData["periods"][number];
  /** Nothing in it can be changed any more. */
  isOver: boolean;
  selection: MemberSelection;
};

/** What belongs to a budget in one of its periods. */
export function BudgetTabs({ budget, period, isOver, selection, hasReimbursements }: BudgetTabsProps) {
  const { colors } = useTheme();
  const [index, setIndex] = useState(0);
  const { ReimbursementsStatusList } = useBudgetsBoundary();
  const reimbursedPeriodId = period?.id ?? budget.activeBudgetPeriod?.id;
  const list = {
    budgetId: budget.id,
    // Of a retired budget nobody can spend any more, though its period may run.
    period: period && { id: period.id, activationState: isOver ? "budget_activation_past" : period.activationState },
    selection,
  };
  return (
    <CorvenaTabView
      alternateBackgroundColor={colors.background}
      hideTabs={selection.isSelecting}
      selectedIndex={index}
      onIndexChange={setIndex}
    >
      <CorvenaTab tabLabel="Budget members" testID="budget members">
        <BudgetManagerPeople {...list} spendLimitType="PERSON" tabLabel="Budget members" />
      </CorvenaTab>
      <CorvenaTab tabLabel="Vendor cards" testID="vendor cards">
        <BudgetManagerPeople
          {...list}
          spendLimitType="BUDGET_CARD"
          tabLabel="Vendor cards"
          onAddPressed={wayToNewCard(budget)}
        />
      </CorvenaTab>
      {period && (
        <CorvenaTab tabLabel="Transactions">
          <TransactionStatusList budgetPeriodId={period.id} />
        </CorvenaTab>
      )}
      {hasReimbursements && ReimbursementsStatusList && reimbursedPeriodId && (
        <CorvenaTab tabLabel="Reimbursements">
          <ReimbursementsStatusList budgetPeriodId={reimbursedPeriodId} />
        </CorvenaTab>
      )}
    </CorvenaTabView>
  );
}

type NewCard = { id: string; userAllocation?: { id: string; isVendorCard: boolean | null } | null };

/** Leads to a new card of the budget and, if that has money of its own, on to what can be done with it there. */
function wayToNewCard({ id: initialBudgetId, retired, permittedActions }: ManagedBudget) {
  const createCard = wayTo("cardCreateFlow");
  if (!createCard || retired || !permittedActions?.createCards) return;
  const onCardCreated = ({ id: cardId, userAllocation }: NewCard) => {
    if (userAllocation?.isVendorCard) wayTo("budgetPersonDetails")?.({ allocationId: userAllocation.id, cardId });
  };
  return () => createCard({ screen: "cardCreateScreen", params: { initialBudgetId, onCardCreated } });
}
