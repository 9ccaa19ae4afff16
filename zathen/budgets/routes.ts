import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("budgets", {
  budgets: () => import("./lists/Budgets").then((file) => file.Budgets),
  budgetManager: {
    load: () => import("./manager/BudgetManager").then((file) => file.BudgetManager),
    getId: ({ budgetId }) => budgetId,
  },
});

export const modals = featureScreens("budgets", {
  budgetSelector: () => import("./selector/BudgetSelector").then((file) => file.BudgetSelector),
  allBudgetsSelector: () => import("./selector/AllBudgetsSelector").then((file) => file.AllBudgetsSelector),
});

export const overlays = featureScreens("budgets", {
  fundSelectorBottomSheet: () =>
    import("./selector/BudgetSelectorBottomSheet").then((file) => file.BudgetSelectorBottomSheet),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens>, ScreensOf<typeof modals>, ScreensOf<typeof overlays> {}
}
