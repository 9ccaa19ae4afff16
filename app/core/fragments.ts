/** What several features read of people, companies and purchases, and what makes their rows' records of it. */

export { ADMIN_BUDGET_CELL_FRAGMENT } from "./budgets/AdminBudgetCell";
export { BUDGET_SELECTOR_CELL_FRAGMENT } from "./budgets/BudgetSelectorCell";
export { USER_BUDGET_CELL_FRAGMENT } from "./budgets/UserBudgetCell";
export { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "./budgets/whatIsLeft";
export { CARD_LOGO_FRAGMENT } from "./cards/CardLogo";
export { CARD_STATUS_TAG_FRAGMENT } from "./cards/CardStatusTag";
export { CARD_ACTIONS_FRAGMENT } from "./cards/cardActions";
export { CARD_ORDERS_FRAGMENT, type CardOrder } from "./cards/cardOrders";
export { REPLACED_CARD_FRAGMENT } from "./cards/useCardReplacement";
export { IsReimbursementsEnabledFragmentToValue, REIMBURSEMENTS_ITEM_FRAGMENT } from "./company/reimbursementsInUse";
export { COMPANY_AVATAR_FRAGMENT, USER_AVATAR_FRAGMENT, type UserAvatarModel } from "./people/avatars";
export { PERSON_FRAGMENT, PersonFragmentToModel, type PersonModel } from "./people/person";
export { USER_INFORMATION_FRAGMENT } from "./people/userInformation";
export {
  CARD_TAG_FIELD_FRAGMENT,
  REIMBURSEMENT_TAG_FIELD_FRAGMENT,
  TAG_FIELD_FRAGMENT,
} from "./tags/tagFieldFragments";
export { TagFieldFragmentToModel, type TagFieldModel } from "./tags/tagFieldModels";
export {
  CARD_INFO_FIELD_FRAGMENT,
  CardInfoFieldFragmentToModel,
  type CardInfoFieldModel,
} from "./transactions/CardInfoField";
export {
  MERCHANT_AVATAR_FRAGMENT,
  MerchantAvatarFragmentToModel,
  type MerchantAvatarModel,
} from "./transactions/merchantAvatar";
export { TRANSACTION_REVIEWERS_FRAGMENT } from "./transactions/reviewers";
export { SPLIT_INFO_FRAGMENT } from "./transactions/SplitInfo";
export {
  TRANSACTION_STATUS_TAG_FRAGMENT,
  TransactionStatusTagFragmentToModel,
  type TransactionStatusTagModel,
} from "./transactions/statusTag";
export {
  TRANSACTION_CELL_FRAGMENT,
  TransactionCellFragmentToModel,
  type TransactionCellModel,
} from "./transactions/transactionCell";
export {
  TRANSACTION_HEADER_FRAGMENT,
  TransactionHeaderFragmentToModel,
  type TransactionHeaderModel,
} from "./transactions/transactionHeader";
