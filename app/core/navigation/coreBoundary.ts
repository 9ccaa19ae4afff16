import { holderBoundary, unfilled } from "./holderBoundary";

type To<Parameters extends object = object> = (parameters: Parameters) => void;

/** Screens of the features that the app's common parts open. */
export interface CoreExternalNavigation {
  /** Whether the current screen was opened above the tabs, as a modal or an overlay. */
  useIsScreenAModal(): boolean;
  navToAlerts: To<{ hideRightActionInNavBar: boolean; title: string; useSectionList: boolean }>;
  navToFilteredReimbursementsScreen: To<{ filters: { budgetIds: string[] } }>;
  navToReimbursementHistoryDetail: To<{ reimbursementId: string; subtitle: string }>;
  navToEligibleReviewersBottomSheet: To<{ eligibleReviewers: object[]; title: string }>;
  navToMultiReimbursementDetails: To<{ selectedReimbursementIds: string[] }>;
  navToMultiTransactionDetails: To<{ transactionIds: string[] }>;
  navToMultiTransactionReview: To<{ selectedTransactions: object[] }>;
  navToTransactionReminderMessage: To<{ transactions: object[] }>;
  navToTransactionFilters: To;
  navToReimbursementDetail: To<{ reimbursementId: string }>;
  navToFundReimbursementMultiSelectConfirmation: To;
  navToTransactionVerifyTodo: To<{ transactionId: string; fraudConfidenceLevel?: string }>;
  navToBudgetSelector: To<{
    onPress(budget: { id: string }): void | Promise<void>;
    showBudgetFunds: boolean;
    ownerBudgetsOnly?: boolean;
    requestFunds?: boolean;
  }>;
  navToRequestFunds: To<{ budgetId: string; onFinish?(): void }>;
  navToSelectAllPeople: To<{
    budgetId: string;
    title: string;
    asModal?: boolean;
    onPeopleSelected(people: { id: string }[]): Promise<void>;
  }>;
  navToSendFunds: To<{ budgetId: string; selectedPeople: { id: string }[]; onComplete(): void }>;
  navToCompanyFrozenBottomSheet(): void;
  navToUserRestrictedPermissionsDialog(): void;
  navToProfileDetailsScreen: To<{ userId: string }>;
  navToTransactionTodoIncomplete: To;
}

/** Why somebody can't do everything they usually can, as the banners tell it. */
export interface RestrictionBanners {
  loading: boolean;
  refetch(): void;
  closedAccount: boolean;
  companyFrozenOverdue: boolean;
  userHasRestrictedPermissionsByPolicy: boolean;
  userHasRestrictedPermissions: boolean;
  /** Missing when the policy has frozen no card. */
  frozenCardsTitle?: string;
}

export interface CoreWidgetRepository {
  useRestrictionBannersQuery(): RestrictionBanners;
}

export interface CoreBoundary {
  externalNav: CoreExternalNavigation;
  coreWidgetRepository: CoreWidgetRepository;
}

const externalNav: CoreExternalNavigation = unfilled(
  "CoreExternalNavigation method must be set by host app",
  "useIsScreenAModal",
  "navToAlerts",
  "navToFilteredReimbursementsScreen",
  "navToReimbursementHistoryDetail",
  "navToEligibleReviewersBottomSheet",
  "navToMultiReimbursementDetails",
  "navToMultiTransactionDetails",
  "navToMultiTransactionReview",
  "navToTransactionReminderMessage",
  "navToTransactionFilters",
  "navToReimbursementDetail",
  "navToFundReimbursementMultiSelectConfirmation",
  "navToTransactionVerifyTodo",
  "navToBudgetSelector",
  "navToRequestFunds",
  "navToSelectAllPeople",
  "navToSendFunds",
  "navToCompanyFrozenBottomSheet",
  "navToUserRestrictedPermissionsDialog",
  "navToProfileDetailsScreen",
  "navToTransactionTodoIncomplete",
);

const coreWidgetRepository: CoreWidgetRepository = unfilled(
  "CoreWidgetRepository method must be set by host app",
  "useRestrictionBannersQuery",
);

export const buildDefaults = (): CoreBoundary => ({ externalNav, coreWidgetRepository });

export const { set: setCoreBoundaryDependencies, useBoundary: useCoreBoundary } = holderBoundary(buildDefaults);
