import { type ComponentProps, useCallback } from "react";
import { BudgetsList } from "~/app/core/budgets";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { usePermittedActions } from "~/app/core/permissions";

type ListProps = ComponentProps<typeof BudgetsList>;

export type BudgetChoiceProps = Omit<ListProps, "onBudgetSelected" | "usersListOnly"> & {
  /** Closes the selector when the promise resolves, and leaves it open when it is rejected. */
  onPress: ListProps["onBudgetSelected"];
};

/** Somebody's own budgets to choose from, and for whoever sees them all those of the company. */
export function BudgetChoiceLists({ onPress, onDone, ...choice }: BudgetChoiceProps & { onDone(): void }) {
  const { permittedActions, loading } = usePermittedActions();
  const onBudgetSelected = useCallback<ListProps["onBudgetSelected"]>(
    (budget) => onPress(budget)?.then(onDone, () => {}), // whoever asked says what went wrong
    [onPress, onDone],
  );
  if (loading && !permittedActions) return null;
  // Money is asked for from a budget that one is in.
  if (!permittedActions?.budgetViewAll || choice.requestFunds) {
    return <BudgetsList {...choice} onBudgetSelected={onBudgetSelected} />;
  }
  // Who sees all budgets need own none of them: a bookkeeper would find both lists empty.
  const { ownerBudgetsOnly, showBudgetFunds, ...shared } = choice;
  return (
    <CorvenaTabView>
      <CorvenaTab tabLabel="Your budgets" testID="your budgets">
        <BudgetsList {...shared} onBudgetSelected={onBudgetSelected} />
      </CorvenaTab>
      <CorvenaTab tabLabel="All budgets" testID="all budgets">
        <BudgetsList {...shared} usersListOnly={false} showBudgetFunds onBudgetSelected={onBudgetSelected} />
      </CorvenaTab>
    </CorvenaTabView>
  );
}
