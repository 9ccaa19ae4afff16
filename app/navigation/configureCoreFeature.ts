/*
 * Builds the table of functions through which the app's common parts open screens by name, and
 * hands it over together with the default dependencies. The table is made once, when the module
 * loads, and navigation happens only when an entry is called. It is spread after the defaults and
 * so replaces a navigation table among them.
 */
import {
  buildDefaults,
  type CoreExternalNavigation,
  setCoreBoundaryDependencies,
} from "../core/navigation/coreBoundary";
import { navigationRef } from "../core/navigation/navigationRef";
import { openerOf } from "../core/navigation/openerOf";
import { useIsScreenAModal } from "./useIsScreenAModal";

/**
 * Takes a screen's name and gives a function that still wants the parameters, which is why most
 * entries below need no arrow function.
 */
const to = openerOf(navigationRef);

/** Opens a screen inside a flow that has a stack of its own. */
const into = (flow: string, screen: string) => (params: object) => to(flow)({ screen, params });

/**
 * An entry made by `into` wraps its parameters: `navToSendFunds(p)` opens "sendFundsFlow" with `{
 * screen: "sendFunds", params: p }`, and the nested navigator takes its screen from that.
 */
const externalNav: CoreExternalNavigation = {
  useIsScreenAModal,
  navToAlerts: to("alerts"),
  navToFilteredReimbursementsScreen: to("FilteredReimbursementsScreen"),
  navToReimbursementHistoryDetail: to("ReimbursementHistoryDetailScreen"),
  navToEligibleReviewersBottomSheet: to("EligibleReviewersBottomSheet"),
  navToMultiReimbursementDetails: into("ReimbursementDetailFlow", "MultiReimbursementDetailsScreen"),
  navToMultiTransactionDetails: to("multiTransactionDetails"),
  navToMultiTransactionReview: to("multiTransactionReview"),
  navToTransactionReminderMessage: into("transactionReminder", "reminderMessage"),
  navToTransactionFilters: into("transactionFilters", "filters"),
  navToReimbursementDetail: into("ReimbursementDetailFlow", "ReimbursementDetailsScreen"),
  navToFundReimbursementMultiSelectConfirmation: to("FundReimburseMultiSelectConfirmationBottomSheet"),
  navToTransactionVerifyTodo: into("transactionVerifyTodoFlow", "transactionVerifyTodo"),
  navToBudgetSelector: to("budgetSelector"),
  navToRequestFunds: to("requestFunds"),
  navToSelectAllPeople: into("sendFundsFlow", "selectAllPeople"),
  navToSendFunds: into("sendFundsFlow", "sendFunds"),
  // Wrapped so that callers need no parameters, and whatever they do pass, such as a press event,
  // doesn't end up in the route.
  navToCompanyFrozenBottomSheet: () => to("CompanyFrozenBottomSheet")({}),
  navToUserRestrictedPermissionsDialog: () => to("userRestrictedPermissionsDialog")({}),
  navToProfileDetailsScreen: to("profileDetailsScreen"),
  navToTransactionTodoIncomplete: to("transactionTodosIncomplete"),
};

/** Tells the app's common parts where the features' screens are. Must run before the first screen, which keeps what it finds. */
export const configureCoreFeature = () => setCoreBoundaryDependencies({ ...buildDefaults(), externalNav });
