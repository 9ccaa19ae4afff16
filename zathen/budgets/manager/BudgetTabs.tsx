import { useState } from "react";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { useTheme } from "~/lumbrel/src";
import { TransactionStatusList } from "../transactions/TransactionStatusList";
import { BudgetManagerPeople } from "./BudgetManagerPeople";
import type { BudgetManagerData, ManagedBudget } from "./useBudgetManagerData";
import type { MemberSelection } from "./useMemberSelection";

type BudgetTabsProps = {
  budget: ManagedBudget;
  period?: BudgetManagerData["periods"][number];
  /** Nothing in it can be changed any more. */
  isOver: boolean;
  selection: MemberSelection;
};

/** What belongs to a budget in one of its periods. */
export function BudgetTabs({ budget, period, isOver, selection }: BudgetTabsProps) {
  const { colors } = useTheme();
  const [index, setIndex] = useState(0);
  const list = {
    budgetId: budget.id,
    period,
    selection,
    canSelect: !isOver,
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
        <BudgetManagerPeople {...list} spendLimitType="BUDGET_CARD" tabLabel="Vendor cards" />
      </CorvenaTab>
      {period && (
        <CorvenaTab tabLabel="Transactions">
          <TransactionStatusList budgetPeriodId={period.id} />
        </CorvenaTab>
      )}
    </CorvenaTabView>
  );
}
