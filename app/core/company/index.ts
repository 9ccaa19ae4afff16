/** What a company owes and uses. */

export { canPay } from "./canPay";
export { ProgramIcon } from "./ProgramIcon";
export { IsReimbursementsEnabledFragmentToValue, REIMBURSEMENTS_ITEM_FRAGMENT } from "./reimbursementsInUse";
export { MINIMUM_REQUIRED_POINTS_TO_REDEEM } from "./rewardPoints";
export { useIsPaymentPastDue } from "./useIsPaymentPastDue";
