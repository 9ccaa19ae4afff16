/** What a company owes and uses. */

export {
  BillingCycleDescription,
  BillingCycleDescriptionLowerCase,
  BillingDayOfWeek,
  DAILY_BILLING_CYCLE,
  MONTHLY_BILLING_CYCLE,
  NET25_BILLING_CYCLE,
  PREPAY_BILLING_CYCLE,
  TWICE_MONTHLY_BILLING_CYCLE,
  WEEKLY_BILLING_CYCLE,
} from "./billingCycles";
export { canPay } from "./canPay";
export { ProgramIcon } from "./ProgramIcon";
export { IsReimbursementsEnabledFragmentToValue, REIMBURSEMENTS_ITEM_FRAGMENT } from "./reimbursementsInUse";
export { MINIMUM_REQUIRED_POINTS_TO_REDEEM } from "./rewardPoints";
export { useIsPaymentPastDue } from "./useIsPaymentPastDue";
