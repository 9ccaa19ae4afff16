/*
 * Registers the owner screens of the budgets feature, with dynamic imports for their code, and
 * adds them to the navigation's types.
 */
import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const ownerModals = featureScreens("budgets", {
  groupManageOwners: {
    load: () => import("./GroupManageOwners").then((file) => file.GroupManageOwners),
    // Screens of different groups thereby get different ids.
    getId: ({ groupId }) => groupId,
  },
});

export const ownerSheets = featureScreens("budgets", {
  budgetPurposeBottomSheet: () => import("./BudgetPurposeBottomSheet").then((file) => file.BudgetPurposeBottomSheet),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof ownerModals>, ScreensOf<typeof ownerSheets> {}
}
