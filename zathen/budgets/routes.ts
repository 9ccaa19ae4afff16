/*
 * Registers the budget screens by name, each with a loader that imports its file only when called.
 * Tabs, modals and sheets are declared as separate groups; the latter two are then merged with
 * those of the form, history, owner and send features. The same declarations supply the types of
 * the screens, so a name or a prop changed here reaches the callers that are checked against them.
 */
import { featureScreens, type ScreensOf } from "~/app/core/navigation";
import { formModals, formSheets } from "./form/routes";
import { historyModals } from "./history/routes";
import { ownerModals, ownerSheets } from "./owners/routes";
import { sendModals, sendSheets } from "./send/routes";

/**
 * An entry is either a bare loader or an object that adds getId, which derives the screen's
 * identity from its props. Each loader picks one named export from its file, so renaming a
 * component means changing it here too.
 */
export const tabScreens = featureScreens("budgets", {
  budgets: () => import("./lists/Budgets").then((file) => file.Budgets),
  budgetManager: {
    load: () => import("./manager/BudgetManager").then((file) => file.BudgetManager),
    // Two different budgets count as two screens, and the same budget as one.
    getId: ({ budgetId }) => budgetId,
  },
  budgetPersonDetails: {
    load: () => import("./ownBudget/BudgetPersonDetails").then((file) => file.BudgetPersonDetails),
    // An allocation identifies the page more closely than its budget, which stands in when there
    // is no allocation, or an empty id.
    getId: ({ allocationId, budgetId }) => allocationId || budgetId,
  },
});

const modalScreens = featureScreens("budgets", {
  budgetMemberDetails: {
    load: () => import("./allocation/BudgetMemberDetails").then((file) => file.BudgetMemberDetails),
    getId: ({ allocationId }) => allocationId,
  },
  budgetMemberDetailsNoPhysicalCard: {
    load: () =>
      import("./allocation/BudgetMemberDetailsNoPhysicalCard").then((file) => file.BudgetMemberDetailsNoPhysicalCard),
    // There is no allocation id to go by here, so the person's own id is used.
    getId: ({ user }) => user.id,
  },
  budgetMemberTransactionsScreen: {
    load: () =>
      import("./allocation/BudgetMemberTransactionsScreen").then((file) => file.BudgetMemberTransactionsScreen),
    getId: ({ allocationId }) => allocationId,
  },
  bulkAssignFunds: () => import("./assign/BulkAssignFunds").then((file) => file.BulkAssignFunds),
  budgetAddPeople: {
    load: () => import("./people/BudgetAddPeople").then((file) => file.BudgetAddPeople),
    // Adding owners and adding members to the same budget are kept apart: the ids end in "true"
    // and "false".
    getId: ({ budgetId, initializeAsOwners }) => `${budgetId} ${initializeAsOwners}`,
  },
  defaultBudgetAddMember: () => import("./people/DefaultBudgetAddMember").then((file) => file.DefaultBudgetAddMember),
  // Without a getId, this modal isn't told apart by the budget it shows.
  viewBudgetPolicyModal: () => import("./policy/ViewBudgetPolicyModal").then((file) => file.ViewBudgetPolicyModal),
  budgetSelector: {
    load: () => import("./selector/BudgetSelector").then((file) => file.BudgetSelector),
    // A form that a selector has led to opens it once more, to choose another budget.
    getId: ({ selectedBudgetId }) => selectedBudgetId ?? "",
  },
  allBudgetsSelector: () => import("./selector/AllBudgetsSelector").then((file) => file.AllBudgetsSelector),
});

/**
 * Three sheets live in one file. They share this import but pick different exports from it.
 */
const retireConfirm = () => import("./actions/RetireConfirm");

const sheets = featureScreens("budgets", {
  budgetRetireConfirm: () => retireConfirm().then((file) => file.BudgetRetireConfirm),
  groupRetireConfirm: () => retireConfirm().then((file) => file.GroupRetireConfirm),
  budgetUnRetireConfirm: () => retireConfirm().then((file) => file.UnretireConfirm),
  returnFundsConfirmation: () =>
    import("./ownBudget/ReturnFundsConfirmation").then((file) => file.ReturnFundsConfirmation),
  budgetOwnersListBottomSheet: () =>
    import("./people/BudgetOwnersListBottomSheet").then((file) => file.BudgetOwnersListBottomSheet),
  adminsListBottomSheet: () => import("./people/AdminsListBottomSheet").then((file) => file.AdminsListBottomSheet),
  // Opened by "View all" in the auto-freeze section, which passes the budgetId.
  exemptUsersListBottomSheet: () =>
    import("./people/ExemptUsersListBottomSheet").then((file) => file.ExemptUsersListBottomSheet),
  // The name it is opened by differs from that of its component, so a search for one doesn't find
  // the other.
  fundSelectorBottomSheet: () =>
    import("./selector/BudgetSelectorBottomSheet").then((file) => file.BudgetSelectorBottomSheet),
});

/**
 * Screens missing from these two lists aren't passed on, even if they are declared above. History
 * contributes modals only, so it is absent from the overlays.
 */
export const modals = [...modalScreens, ...formModals, ...historyModals, ...ownerModals, ...sendModals];
export const overlays = [...sheets, ...formSheets, ...ownerSheets, ...sendSheets];

/**
 * Merges the names and props of the three groups declared here into the shared Screens interface.
 * The groups that are spread in from other folders aren't covered by this declaration.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens>, ScreensOf<typeof modalScreens>, ScreensOf<typeof sheets> {}
}
