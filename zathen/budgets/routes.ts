import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("budgets", {
  budgets: () => import("./lists/Budgets").then((file) => file.Budgets),
  budgetManager: {
    load: () => import("./manager/BudgetManager").then((file) => file.BudgetManager),
    getId: ({ budgetId }) => budgetId,
  },
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens> {}
}
