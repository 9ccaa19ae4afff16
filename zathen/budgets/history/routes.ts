/*
 * Registers the history screen and the flow of its filter screens, each loaded by a dynamic
 * import, and adds their names and types to the navigation's Screens.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

const filterSteps = featureScreens("budgets", {
  budgetHistoryFilters: () => import("./filters/BudgetHistoryFilters").then((file) => file.BudgetHistoryFilters),
  budgetHistoryEventTypesSelector: () =>
    import("./filters/BudgetHistoryEventTypesSelector").then((file) => file.BudgetHistoryEventTypesSelector),
  budgetHistorySpenderSelector: () =>
    import("./filters/BudgetHistorySpenderSelector").then((file) => file.BudgetHistorySpenderSelector),
  budgetHistoryDateRangePicker: () =>
    import("./filters/BudgetHistoryDateRangePicker").then((file) => file.BudgetHistoryDateRangePicker),
});

export const historyModals = featureScreens("budgets", {
  budgetHistory: {
    load: () => import("./BudgetHistory").then((file) => file.BudgetHistory),
    // Tells one history from another: a card's in budget b1 gets "b1 c1 undefined", the budget's
    // own "b1 undefined undefined".
    getId: ({ budgetId, cardId, userId }) => `${budgetId} ${cardId} ${userId}`,
  },
  budgetHistoryFiltersFlow: { Component: flowOf(filterSteps) },
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof filterSteps>, ScreensOf<typeof historyModals> {}
}
