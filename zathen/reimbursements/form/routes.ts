/*
 * Registers the form's screens under the names by which openScreen finds them, and loads each
 * screen's code through a dynamic import. Creating happens in a flow of its own, which holds the
 * create screens and the budget selector; editing screens are exported separately. The types at
 * the end add all these names to the app's navigation.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

const budgetScreens = featureScreens("reimbursements", {
  ReimbursementBudgetSelectorScreen: () =>
    import("./ReimbursementBudgetSelectorScreen").then((file) => file.ReimbursementBudgetSelectorScreen),
});

const createScreens = featureScreens("reimbursements", {
  ReimbursementPurchaseCreateScreen: () =>
    import("./createScreens").then((file) => file.ReimbursementPurchaseCreateScreen),
  ReimbursementMileageCreateScreen: () =>
    import("./createScreens").then((file) => file.ReimbursementMileageCreateScreen),
});

/**
 * Both edit names share this entry, so one component serves purchases and trips. The id comes from
 * the reimbursement, which keeps the screens of two different reimbursements apart.
 */
const editScreen = {
  load: () => import("./ReimbursementEditScreen").then((file) => file.ReimbursementEditScreen),
  getId: ({ reimbursementId }: { reimbursementId: string }) => reimbursementId,
};

/** They open within the flow of the page that they change. */
export const editScreens = featureScreens("reimbursements", {
  ReimbursementMileageEditScreen: editScreen,
  ReimbursementPurchaseEditScreen: editScreen,
  ReimbursementEditBudgetSelectorScreen: () =>
    import("./ReimbursementEditBudgetSelectorScreen").then((file) => file.ReimbursementEditBudgetSelectorScreen),
});

const flows = featureScreens("reimbursements", {
  CreateReimbursementFlow: { Component: flowOf(createScreens, budgetScreens) },
});

/**
 * The budget selector is listed here as well as inside the flow, because begin opens it by itself
 * when no budget is known yet.
 */
export const formModals = [...budgetScreens, ...flows];

export const formOverlays = featureScreens("reimbursements", {
  SelectReimbursementTypeBottomSheet: () =>
    import("./SelectReimbursementTypeBottomSheet").then((file) => file.SelectReimbursementTypeBottomSheet),
  MapsAcknowledgeDialog: () => import("./MapsAcknowledgeDialog").then((file) => file.MapsAcknowledgeDialog),
  RequestReimbursementConfirmBottomSheet: () =>
    import("./RequestReimbursementConfirmBottomSheet").then((file) => file.RequestReimbursementConfirmBottomSheet),
});

/**
 * Only types are merged here, nothing runs. A further set of screens has to be added to this list
 * as well, or its names and parameters stay unknown to the compiler.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof budgetScreens>,
      ScreensOf<typeof createScreens>,
      ScreensOf<typeof editScreens>,
      ScreensOf<typeof flows>,
      ScreensOf<typeof formOverlays> {}
}
