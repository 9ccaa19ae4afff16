/*
 * Hands the reimbursements feature to three others through their boundaries, so that none of them
 * has to import it. The components are wrapped as lazy screens, whereas the functions that begin a
 * reimbursement are imported at once.
 */
import { setBudgetsBoundary } from "~/zathen/budgets/boundary";
import { setPeopleBoundary } from "~/zathen/people/boundary";
import { createReimbursement, useHandleAddReimbursementPress } from "~/zathen/reimbursements/form/start";
import { actionMenuBoundary } from "../action-menu/actionMenuBoundary";
import { lazyScreen } from "../core/navigation/lazyScreen";

/** What other pages show of reimbursements, and where else one is begun. */
export function bringReimbursements() {
  // Replaces the default that offers no handler, which lets the menu show its reimbursement entry.
  actionMenuBoundary.set({ useHandleAddReimbursementPress: () => useHandleAddReimbursementPress() });
  // Gives only this feature's part; fillBudgets gives the card components to the same boundary.
  setBudgetsBoundary({
    createReimbursement,
    ReimbursementsStatusList: lazyScreen(() =>
      import("~/zathen/reimbursements/lists/ReimbursementsStatusList").then((file) => file.ReimbursementsStatusList),
    ),
    ReimbursementsSelectedUserList: lazyScreen(() =>
      import("~/zathen/reimbursements/lists/ReimbursementLists").then((file) => file.ReimbursementsSelectedUserList),
    ),
  });
  setPeopleBoundary({
    UserReimbursements: lazyScreen(() =>
      import("~/zathen/reimbursements/lists/ReimbursementLists").then((file) => file.UserReimbursements),
    ),
    PersonalBankAccount: lazyScreen(() =>
      import("~/zathen/reimbursements/bank/PersonalBankAccount").then((file) => file.PersonalBankAccount),
    ),
  });
}
