/*
 * Registers the form's screens with the app's navigation, each loaded by a dynamic import.
 * Creating and editing are steps of one flow, which is opened as a modal, while the dialogs and
 * pickers are sheets.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

const steps = featureScreens("budgets", {
  budgetCreate: () => import("./BudgetCreate").then((file) => file.BudgetCreate),
  budgetEdit: {
    load: () => import("./BudgetEdit").then((file) => file.BudgetEdit),
    // Editing a budget and copying it get different ids, so neither is taken for the other.
    getId: ({ budgetId, isCopy }) => `${budgetId} ${isCopy}`,
  },
});

export const formModals = featureScreens("budgets", { budgetCreateEditFlow: { Component: flowOf(steps) } });

export const formSheets = featureScreens("budgets", {
  intervalTypeDialog: () => import("./IntervalTypeDialog").then((file) => file.IntervalTypeDialog),
  intervalMonthDialog: () => import("./IntervalMonthDialog").then((file) => file.IntervalMonthDialog),
  transferFundsPicker: () => import("./TransferFundsPicker").then((file) => file.TransferFundsPicker),
  parentGroupPicker: () => import("./ParentGroupPicker").then((file) => file.ParentGroupPicker),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof steps>, ScreensOf<typeof formModals>, ScreensOf<typeof formSheets> {}
}
