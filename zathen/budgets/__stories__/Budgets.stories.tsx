/*
 * Stories for the screens that list and manage budgets, as an employee, an administrator or a
 * colleague's profile shows them. Most mount a screen in the demo app, where the email picks who
 * is signed in and an encoded id picks the record. The last one needs no app, since it renders
 * just a subtitle from values written here.
 */
import { View } from "react-native";
import { MultiSelectProvider, useMultiSelect } from "~/app/core/screenHooks";
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import type { BudgetTotalSpentFragment } from "~/generated/api";
import { logPress } from "~/lumbrel/stories/logPress";
import { BudgetListItemSubTitleTotalSpent } from "../lists/BudgetListItemSubTitleTotalSpent";
import { Budgets } from "../lists/Budgets";
import { PersonBudgets } from "../lists/PersonBudgets";
import { BudgetManager } from "../manager/BudgetManager";
import * as routes from "../routes";
import { AllBudgetsSelector } from "../selector/AllBudgetsSelector";
import { BudgetTransactions } from "../transactions/BudgetTransactions";

export default { title: "Zathen/Budgets" };

const id = (type: string, number: number) => btoa(`${type}:${number}`);
/**
 * Spread into the demo app by the stories that need an administrator. A story that gives routes
 * alone gets the demo app's default user.
 */
const admin = { email: "admin@corvena.test", routes };

export const Employee = () => (
  <DemoCoreApp routes={routes}>
    <Budgets />
  </DemoCoreApp>
);

export const Administrator = () => (
  <DemoCoreApp {...admin}>
    <Budgets initialTabIndex={1} />
  </DemoCoreApp>
);

/**
 * The same component serves a budget, a group and a retired budget. The stories differ only in the
 * id, so what they show depends on the demo data behind it.
 */
export const OneBudget = () => (
  <DemoCoreApp {...admin}>
    <BudgetManager budgetId={id("Budget", 1)} />
  </DemoCoreApp>
);

export const Group = () => (
  <DemoCoreApp {...admin}>
    <BudgetManager budgetId={id("Budget", 6)} />
  </DemoCoreApp>
);

export const Retired = () => (
  <DemoCoreApp {...admin}>
    <BudgetManager budgetId={id("Budget", 11)} />
  </DemoCoreApp>
);

/** The company's only one, which is named by its periods. */
export const OnlyBudget = () => (
  <DemoCoreApp email="overdue@corvena.test" routes={routes}>
    <BudgetManager budgetId={id("Budget", 13)} />
  </DemoCoreApp>
);

/** On their profile. */
export const OfAColleague = () => (
  <DemoCoreApp {...admin}>
    <PersonBudgets userId={id("User", 3)} />
  </DemoCoreApp>
);

/** Those that a colleague isn't in. */
export const AddToBudget = () => (
  <DemoCoreApp {...admin}>
    <AllBudgetsSelector userId={id("User", 3)} includeGroups onSelect={logPress} />
  </DemoCoreApp>
);

/**
 * useMultiSelect is a hook, so it gets a component to run in. The provider has to wrap the
 * transactions for them to find the selection in its context.
 */
const Transactions = () => (
  <MultiSelectProvider value={useMultiSelect()}>
    <BudgetTransactions budgetId={id("Budget", 1)} />
  </MultiSelectProvider>
);

export const TransactionsOfABudget = () => (
  <DemoCoreApp {...admin}>
    <Transactions />
  </DemoCoreApp>
);

/**
 * The person's own spending, 12,345, and the budget's total, 678,900, are far apart, so it is
 * plain which of them a subtitle uses. The cast allows the fragment's other fields to be left out.
 */
const spent = {
  userSpentForBudgetPeriod: 12_345,
  activeBudgetPeriod: { id: "1", totalSpent: 678_900 },
} as BudgetTotalSpentFragment;
/**
 * Spread over the budget to make the viewer one of its managers.
 */
const owned = { permittedActions: { budgetManager: true } };

/**
 * Sets the same amounts side by side for a plain viewer, the admin view, a manager, and a manager
 * of a retired budget.
 */
export const TotalSpent = () => (
  <View style={{ gap: 16, padding: 24 }}>
    <BudgetListItemSubTitleTotalSpent budget={spent} />
    <BudgetListItemSubTitleTotalSpent budget={spent} isAdminView />
    <BudgetListItemSubTitleTotalSpent budget={{ ...spent, ...owned }} />
    <BudgetListItemSubTitleTotalSpent budget={{ ...spent, ...owned, retired: true }} />
  </View>
);
