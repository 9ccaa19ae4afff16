import { StyleSheet, View } from "react-native";
import { BudgetsList } from "~/app/core/budgets";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { NavigationButton } from "~/lumbrel/src";
import { openForm, type Start } from "./start";

type ReimbursementBudgetSelectorProps = {
  /** The one that is chosen now. */
  budgetId?: string;
  /** Changes the budget of a form. */
  onPress?(budgetId: string, name: string): void;
  /** What the form is for that opens next. */
  start?: Start;
};

/** The reader's own budgets, one of which is to pay. */
export function ReimbursementBudgetSelectorScreen({ budgetId, onPress, start }: ReimbursementBudgetSelectorProps) {
  const { goBack } = useCoreNavigation();
  const Back = onPress ? NavigationButton.BackArrow : NavigationButton.Close;
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Select budget" LeftComponent={<Back onPress={goBack} />} />
      <BudgetsList
        forReimbursements
        disabledOnNoFunds={false}
        selectedBudgetId={budgetId}
        onBudgetSelected={({ id, name }) => {
          goBack();
          onPress?.(id, name ?? "");
          if (start) openForm(start, id);
          return undefined;
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
