/*
 * Lays out the tabs of one budget: its members, its vendor cards, its policy and, where there is a
 * period for them, its transactions and reimbursements. The first two tabs are the same list with
 * a different spend limit type, fed from one shared set of props. That set carries the selection,
 * so what is picked in one list is known to the other, and the tab bar is hidden while selecting.
 * What the reader may add comes from the budget's permitted actions, which a retired budget
 * overrides.
 */
import { useState } from "react";
import { ScrollView } from "react-native";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { useTheme } from "~/lumbrel/src";
import { useAddingPeople } from "../actions/useAddingPeople";
import { wayToNewCard } from "../actions/wayToNewCard";
import { useBudgetsBoundary } from "../boundary";
import { BudgetPolicy } from "../policy/BudgetPolicy";
import { TransactionStatusList } from "../transactions/TransactionStatusList";
import { BudgetManagerPeople } from "./BudgetManagerPeople";
import type { BudgetManagerData, ManagedBudget } from "./useBudgetManagerData";
import type { MemberSelection } from "./useMemberSelection";

type BudgetTabsProps = Pick<BudgetManagerData, "hasReimbursements" | "currentUser"> & {
  budget: ManagedBudget;
  period?: BudgetManagerData["periods"][number];
  /** Nothing in it can be changed any more. */
  isOver: boolean;
  selection: MemberSelection;
  /** Below the lists, by what lies above them. */
  coveredHeight: number;
};

/** What belongs to a budget in one of its periods. */
export function BudgetTabs({
  budget,
  period,
  isOver,
  selection,
  coveredHeight,
  hasReimbursements,
  currentUser,
}: BudgetTabsProps) {
  const { colors } = useTheme();
  // The open tab is held here and handed back to the tab view, so both props have to stay
  // together.
  const [index, setIndex] = useState(0);
  const { ReimbursementsStatusList } = useBudgetsBoundary();
  // Without a chosen period the reimbursements fall back to the budget's active one. Their tab can
  // therefore be there while the transactions tab, which needs the chosen period itself, is not.
  const reimbursedPeriodId = period?.id ?? budget.activeBudgetPeriod?.id;
  const addPeople = useAddingPeople(budget.id, !!budget.isDefault, currentUser);
  // Retirement wins over the permission. When this is falsy the list gets undefined in place of a
  // handler.
  const canAddPeople = !budget.retired && budget.permittedActions?.addBudgetUser;
  const canCreateCards = !budget.retired && budget.permittedActions?.createCards;
  // Both lists spread this object, so a change here reaches members and vendor cards alike. A
  // missing period stays undefined and gets no made-up state.
  const list = {
    budgetId: budget.id,
    // Of a retired budget nobody can spend any more, though its period may run.
    period: period && { id: period.id, activationState: isOver ? "budget_activation_past" : period.activationState },
    selection,
    coveredHeight,
  };
  return (
    <CorvenaTabView
      alternateBackgroundColor={colors.background}
      hideTabs={selection.isSelecting}
      selectedIndex={index}
      onIndexChange={setIndex}
    >
      <CorvenaTab tabLabel="Budget members" testID="budget members">
        <BudgetManagerPeople
          {...list}
          spendLimitType="PERSON"
          tabLabel="Budget members"
          onAddPressed={canAddPeople ? addPeople : undefined}
        />
      </CorvenaTab>
      <CorvenaTab tabLabel="Vendor cards" testID="vendor cards">
        <BudgetManagerPeople
          {...list}
          spendLimitType="BUDGET_CARD"
          tabLabel="Vendor cards"
          onAddPressed={canCreateCards ? wayToNewCard(budget.id) : undefined}
        />
      </CorvenaTab>
      <CorvenaTab tabLabel="Budget policy">
        <ScrollView>
          <BudgetPolicy budgetId={budget.id} />
        </ScrollView>
      </CorvenaTab>
      {period && (
        <CorvenaTab tabLabel="Transactions">
          <TransactionStatusList budgetPeriodId={period.id} />
        </CorvenaTab>
      )}
      {hasReimbursements && reimbursedPeriodId && (
        <CorvenaTab tabLabel="Reimbursements">
          <ReimbursementsStatusList budgetPeriodId={reimbursedPeriodId} />
        </CorvenaTab>
      )}
    </CorvenaTabView>
  );
}
