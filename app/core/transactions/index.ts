/** Purchases in lists and headers, and what is said of them. */

export { AmountHeader } from "./AmountHeader";
export {
  CARD_INFO_FIELD_FRAGMENT,
  CardInfoField,
  CardInfoFieldFragmentToModel,
  type CardInfoFieldModel,
} from "./CardInfoField";
export { DayList, type DayListProps } from "./DayList";
export { DISPUTED_TRANSACTION_FRAGMENT, DISPUTING_USER_FRAGMENT, type DisputeData } from "./disputeData";
export { FilterButton } from "./FilterButton";
export { FilterChips } from "./FilterChips";
export { listedTransaction } from "./listedTransactions";
export * as listFilters from "./listFilters";
export { MERCHANT_AVATAR_FRAGMENT, MerchantAvatarFragmentToModel, type MerchantAvatarModel } from "./merchantAvatar";
export { TRANSACTION_REVIEWERS_FRAGMENT } from "./reviewers";
export {
  TRANSACTION_STATUS_TAG_FRAGMENT,
  TransactionStatusTagFragmentToModel,
  type TransactionStatusTagModel,
} from "./statusTag";
export { TransactionBulkActionSheet } from "./TransactionBulkActionSheet";
export { TransactionCell } from "./TransactionCell";
export { TransactionHeader } from "./TransactionHeader";
export { HeaderStatus, MerchantName, TransactionDate } from "./TransactionHeaderParts";
export { StatusTagSource, TransactionStatusTag } from "./TransactionStatusTag";
export { TransactionsList } from "./TransactionsList";
export {
  TRANSACTION_CELL_FRAGMENT,
  TransactionCellFragmentToModel,
  type TransactionCellModel,
} from "./transactionCell";
export {
  TRANSACTION_HEADER_FRAGMENT,
  TransactionHeaderFragmentToModel,
  type TransactionHeaderModel,
} from "./transactionHeader";
export { useDisputeForm } from "./useDisputeForm";
export { type TransactionsListData, useGetTransactionsListData } from "./useGetTransactionsListData";
export { useTransactionSelection } from "./useTransactionSelection";
