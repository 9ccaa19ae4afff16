/** What a company owes and uses. */

export { ProgramIcon } from "./ProgramIcon";
export { IsReimbursementsEnabledFragmentToValue, REIMBURSEMENTS_ITEM_FRAGMENT } from "./reimbursementsInUse";
