import type { ObservableQuery } from "@apollo/client";

/** What other features show of budgets, and can't know to be old. */
const elsewhere = ["CardWidgetQuery"];

const showsBudgets = ({ queryName, options }: ObservableQuery) =>
  options.context?.featureName === "budgets" || elsewhere.includes(queryName ?? "");

/**
 * For every change of a budget: one amount moves many others, so that all screens of the feature load theirs anew.
 * Nobody waits for it; the change itself is done.
 */
export const refreshBudgets = {
  refetchQueries: "active",
  // With false in place of nothing, a query's screen wouldn't even hear of the change itself.
  onQueryUpdated: (query: ObservableQuery) => showsBudgets(query) || undefined,
} as const;
