import { type ComponentProps, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { BudgetsList, CorvenaTab, CorvenaTabView, SubPageHeader } from "~/app/core/components";
import { usePermittedActions } from "~/app/core/hooks";
import { useCoreNavigation } from "~/app/core/navigation";

type ListProps = ComponentProps<typeof BudgetsList>;

export type BudgetSelectorProps = Omit<ListProps, "onBudgetSelected" | "usersListOnly"> & {
  /** Closes the selector when the promise resolves, and leaves it open when it is rejected. */
  onPress: ListProps["onBudgetSelected"];
  asModal?: boolean;
  hideHeader?: boolean;
};

/** Lets somebody choose one of their budgets, and whoever sees them all one of the company's. */
export function BudgetSelector({ onPress, asModal = true, hideHeader, ...choice }: BudgetSelectorProps) {
  const { goBack } = useCoreNavigation();
  const { permittedActions, loading } = usePermittedActions();
  const onBudgetSelected = useCallback<ListProps["onBudgetSelected"]>(
    (budget) => onPress(budget)?.then(goBack, () => {}), // whoever asked says what went wrong
    [onPress, goBack],
  );
  const yours = <BudgetsList {...choice} onBudgetSelected={onBudgetSelected} />;
  // Money is asked for from a budget that one is in.
  const seesAll = permittedActions?.budgetViewAll && !choice.requestFunds;
  return (
    <View style={styles.fill}>
      {!hideHeader && <SubPageHeader title="Select budget" modal={asModal} navigationDismiss={goBack} />}
      {seesAll ? (
        <CorvenaTabView>
          <CorvenaTab tabLabel="Your budgets" testID="your budgets">
            {yours}
          </CorvenaTab>
          <CorvenaTab tabLabel="All budgets" testID="all budgets">
            <BudgetsList {...choice} usersListOnly={false} showBudgetFunds onBudgetSelected={onBudgetSelected} />
          </CorvenaTab>
        </CorvenaTabView>
      ) : (
        (permittedActions || !loading) && yours
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
