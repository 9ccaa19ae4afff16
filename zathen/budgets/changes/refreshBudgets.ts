import type { ObservableQuery } from "@apollo/client";
import { reload } from "~/app/core/graphql";

/** What other features show of budgets, and can't know to be old. */
const elsewhere = ["CardWidgetQuery", "BudgetWidgetsQuery"];

const showsBudgets = ({ queryName, options }: ObservableQuery) =>
  options.context?.featureName === "budgets" || elsewhere.includes(queryName ?? "");

/**
 * For every change of a budget: one amount moves many others, so that all screens of the feature load theirs anew.
 * Nobody waits for it; the change itself is done.
 */
export const refreshBudgets = {
  refetchQueries: "active",
  // Returns nothing: the client would keep the change itself from being done until all of it is loaded.
  onQueryUpdated(query: ObservableQuery): void {
    if (showsBudgets(query)) void reload(query);
  },
} as const;
