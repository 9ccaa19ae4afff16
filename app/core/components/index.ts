/** The components that several features use, in one place. Whole screens are opened by their routes instead. */

export { AddressField } from "../addresses/AddressField";
export { AddressInputField, type PickedPlace } from "../addresses/AddressInputField";
export { AddressAutoCompleteVariant } from "../addresses/placeSearch";
export { AdminBudgetCell } from "../budgets/AdminBudgetCell";
export { BudgetAvailableAmount } from "../budgets/BudgetAvailableAmount";
export { BudgetItemStatusList } from "../budgets/BudgetItemStatusList";
export { BudgetSectionList, groupHeading } from "../budgets/BudgetSectionList";
export { BudgetSelectorCell } from "../budgets/BudgetSelectorCell";
export { BudgetsList } from "../budgets/BudgetsList";
export { BudgetTitle, useNesting } from "../budgets/BudgetTitle";
export { PagedBudgets, useBudgetSearch } from "../budgets/PagedBudgets";
export { RoleTag } from "../budgets/RoleTag";
export { UserBudgetCell } from "../budgets/UserBudgetCell";
export { ZeroStateBudget, ZeroStateBudgetAdmin } from "../budgets/ZeroStateBudgets";
export { CardLogo } from "../cards/CardLogo";
export { CardStatusTag } from "../cards/CardStatusTag";
export { NewCardBanner } from "../cards/NewCardBanner";
export { Notch } from "../cards/Notch";
export { DateOfBirthField } from "../fields/DateOfBirthField";
export { PhoneNumberField } from "../fields/PhoneNumberField";
export { FilterSelector } from "../filters/FilterSelector";
export {
  getMainPageProfileHeaderBoundaryDependencies,
  MainPageProfileHeader,
  setMainPageProfileHeaderBoundaryDependencies,
  useMainPageProfileHeaderBoundary,
} from "../headers/MainPageProfileHeader";
export { SubPageHeader } from "../headers/SubPageHeader";
export { MultiSelectSection } from "../people/MultiSelectSection";
export { NamedAvatar } from "../people/NamedAvatar";
export { PeopleSelectionMode, PeopleSelector } from "../people/PeopleSelector";
export { TagField } from "../tags/TagField";
export { TagFields } from "../tags/TagFields";
export { TagNoteField } from "../tags/TagNoteField";
export { TagSectionHeader } from "../tags/TagSectionHeader";
export { type TagCallback, TagFieldVariant } from "../tags/tagCallback";
export { CardInfoField } from "../transactions/CardInfoField";
export { DayList, type DayListProps } from "../transactions/DayList";
/** What lists of transactions are filtered by, and the words for it. */
export * as listFilters from "../transactions/listFilters";
export { SplitInfo } from "../transactions/SplitInfo";
export { TransactionBulkActionSheet } from "../transactions/TransactionBulkActionSheet";
export { TransactionCell } from "../transactions/TransactionCell";
export { TransactionHeader } from "../transactions/TransactionHeader";
export { HeaderStatus, MerchantName, TransactionDate } from "../transactions/TransactionHeaderParts";
export { StatusTagSource, TransactionStatusTag } from "../transactions/TransactionStatusTag";
export { TransactionsList } from "../transactions/TransactionsList";
export { type TransactionsListData, useGetTransactionsListData } from "../transactions/useGetTransactionsListData";
export { useTransactionSelection } from "../transactions/useTransactionSelection";
export { ApproveDenyButton } from "./ApproveDenyButton";
export { AutoRetireField } from "./auto-retire/AutoRetireField";
export { BottomSlideSheet } from "./bottom-slide-sheet/BottomSlideSheet";
export { CorvenaTab, CorvenaTabView } from "./CorvenaTabView";
export { DocumentList, DocumentListVariant } from "./documents/DocumentList";
export { UploadProgressIndicator } from "./documents/UploadProgressIndicator";
export { FormScreen } from "./FormScreen";
export { HighlightedText } from "./HighlightedText";
export { HistoryCell, NewHistoryCell } from "./HistoryCell";
export { LoadingHOC } from "./LoadingHOC";
export { MoreSpacer } from "./MoreSpacer";
export { PlacesMap } from "./PlacesMap";
export { ShimmerPlaceHolder } from "./ShimmerPlaceHolder";
