/*
 * Chooses between two views by permission: whoever has budgetViewAll gets three tabs, others just
 * their own budgets without tabs. Until the permissions are there, the screen shows the header
 * with what usePermittedActions gives instead. The same permissions decide which create actions
 * the header offers.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { MainPageProfileHeader } from "~/app/core/headers";
import { openScreen } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { CompanyBudgets } from "./CompanyBudgets";
import { UserBudgets } from "./UserBudgets";

/**
 * The numbers are the places of the tabs below, so a change of their order must be made in both.
 */
export const BudgetsScreenTab = { YOURS: 0, ACTIVE: 1, RETIRED: 2 } as const;

const tabs: number[] = Object.values(BudgetsScreenTab);

type BudgetsProps = {
  /** A link brings it as a text. */
  initialTabIndex?: number | string;
};

/** One's own budgets, and for whoever may see them all those of the company. */
export function Budgets({ initialTabIndex }: BudgetsProps) {
  const { permittedActions, instead } = usePermittedActions();
  // Read once, when the screen is first drawn. The text "2" becomes 2 and opens the retired
  // budgets; "old" becomes NaN, isn't in tabs and opens one's own.
  const [index, setIndex] = useState(() =>
    tabs.includes(Number(initialTabIndex)) ? Number(initialTabIndex) : BudgetsScreenTab.YOURS,
  );

  const { budgetCreate, budgetCreateBudgetGroup, budgetViewAll } = permittedActions ?? {};
  const create = (group: boolean) => () =>
    openScreen("budgetCreateEditFlow", { screen: "budgetCreate", params: { group } });
  const createBudget = { label: "Create Budget", onPress: create(false) };
  const createGroup = { label: "Create Group", onPress: create(true) };
  // budgetCreateBudgetGroup counts only together with budgetCreate; alone it adds no action.
  const headerActions = budgetCreate ? [createBudget, ...(budgetCreateBudgetGroup ? [createGroup] : [])] : [];
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="Budgets" headerActions={headerActions} />
      {!permittedActions && instead}
      {budgetViewAll && (
        <CorvenaTabView selectedIndex={index} onIndexChange={setIndex}>
          <CorvenaTab tabLabel="Your budgets" testID="your budgets">
            <UserBudgets />
          </CorvenaTab>
          <CorvenaTab tabLabel="Active budgets" testID="all budgets">
            <CompanyBudgets />
          </CorvenaTab>
          <CorvenaTab tabLabel="Retired budgets" testID="retired budgets">
            <CompanyBudgets retired />
          </CorvenaTab>
        </CorvenaTabView>
      )}
      {permittedActions && !budgetViewAll && <UserBudgets />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
