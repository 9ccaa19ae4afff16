/*
 * Ties the names that app code uses to the event names that are sent. An entry made by `event`
 * sends the time and only the details listed after its name, `openEvent` sends whatever it is
 * given, and `deferrableEvent` can leave the sending to the caller. Two entries call
 * `ProductAnalytics` themselves, because one sends no time and the other lets its caller set it.
 */
import { ProductAnalytics } from "../../configuration/registries";
import { deferrableEvent, event, openEvent } from "./track";

/** Everything that the app tells the product-analytics service. Its reports are built on these names. */

export const TrackAuthenticationEvents = {
  // Sends no `timestamp`, unlike the other events here.
  SecondaryAuthChosen: ({ oldType, newType }: { oldType: string; newType: string }) =>
    ProductAnalytics.track("auth_2nd_chosen", { oldType, newType }),
};

/**
 * An `amount` may be a number or a string and is sent as it was given.
 */
export const TrackBalanacePaymentEvents = {
  List: event("balance_payment_list"),
  New: event("balance_payment_new", "amount"),
};

export const TrackBillPayEvents = {
  Funded: event("billpay_payment_funded", "amount"),
  FundedConfirmation: event("billpay_payment_fund_confirmation"),
  Canceled: event("billpay_payment_canceled"),
};

/**
 * The entries without a listed detail take no argument, so they don't say which budget was meant.
 */
export const TrackBudgetEvent = {
  ViewYourBudgetsList: event("budget_view_your_budgets_list"),
  ViewAllBudgetsList: event("budget_view_all_budgets_list"),
  CreateStarted: event("budget_create_started"),
  CreateCompleted: event("budget_create_completed"),
  CreateFailed: event("budget_create_failed"),
  ViewUserBudget: event("budget_view_user_budget"),
  ViewAdminBudget: event("budget_view_admin_budget"),
  AdminMoreAction: event("budget_admin_more_action"),
  DeleteStarted: event("budget_delete_started"),
  DeleteCompleted: event("budget_delete_completed"),
  DeleteFailed: event("budget_delete_failed"),
  EditStarted: event("budget_edit_started"),
  EditCompleted: event("budget_edit_completed"),
  EditFailed: event("budget_edit_failed"),
  CycleChanged: event("budget_cycle_changed", "type"),
  AutoRetireChanged: event("budget_auto_retire_changed", "expiresAt"),
  OwnersEasySpendToggled: event("budget_owners_easy_spend_toggled", "enabled"),
  OwnersChanged: event("budget_owners_changed", "count"),
  MembersChanged: event("budget_members_changed", "count"),
};

export const TrackCardEvents = {
  Unblock: event("unblock_card"),
  ActivateStarted: event("activate_card_started"),
  ActivateCompleted: event("activate_card_completed"),
  ActivateFailed: event("activate_card_failed"),
};

/**
 * Nothing is filtered here, so callers decide what leaves the app. Keys and event names differ in
 * places: `GetUploadUrl` sends "document_get_bucket_url", while its failure says "upload_url".
 */
export const TrackDocumentUploadEvents = {
  GetUploadUrl: openEvent("document_get_bucket_url"),
  GetUploadUrlFailed: openEvent("document_get_upload_url_failed"),
  Upload: openEvent("document_upload"),
  UploadFailed: openEvent("document_upload_failed"),
  SaveUploadUrl: openEvent("document_save_bucket_url"),
  SaveUploadUrlFailed: openEvent("document_save_upload_url_failed"),
};

/**
 * `TryAgain` sends "reimbursement_resubmitted" with the amount; the two `...Resubmitted` entries
 * send names of their own, without it.
 */
export const TrackReimbursementEvents = {
  Approved: event("reimbursement_approved", "amount"),
  Denied: event("reimbursement_denied", "amount"),
  TryAgain: event("reimbursement_resubmitted", "amount"),
  Paid: event("reimbursement_paid", "amount"),
  PurchaseCreated: event("reimbursement_created_purchase"),
  MileageCreated: event("reimbursement_created_mileage"),
  PurchaseResubmitted: event("reimbursement_resubmitted_purchase"),
  MileageResubmitted: event("reimbursement_resubmitted_mileage"),
};

/**
 * "send_funds" and "sent_funds" are two separate events, one letter apart.
 */
export const TrackSendRequestEvents = {
  SendFundsStarted: event("send_funds_started"),
  RequestFundsStarted: event("request_funds_started"),
  SendFunds: event("send_funds", "amount"),
  FundsSent: event("sent_funds", "amount"),
  SendFundsFailed: event("send_funds_failed", "amount"),
  RequestFunds: event("request_funds", "amount"),
  FundsRequested: event("requested_funds", "amount"),
  RequestFundsFailed: event("request_funds_failed", "amount"),
};

export const TrackStatementEvents = {
  Single: event("statement_single", "dateOfStatement"),
  List: event("statement_list"),
  ItemPayments: event("statement_payments"),
  ItemAdjustments: event("statement_adjustments"),
  ItemFees: event("statement_fees"),
  ItemTransactions: event("statement_transactions"),
  // The reports know these two by each other's name.
  PDF: event("statement_pdf_share"),
  // The default is worked out at each call. The object itself is required, so a caller without a
  // time of its own passes `{}`.
  PDFShare: ({ timestamp = Date.now() }: { timestamp?: number }) =>
    ProductAnalytics.track("statement_pdf", { timestamp }),
};

/**
 * `Tapped(true)` sends nothing until the returned `track` is called. After a plain `Tapped()`,
 * calling `track` would send the event a second time.
 */
export const TrackStoreReviewEvents = {
  Tapped: deferrableEvent("store_review_tapped"),
  RequestPromptDisplayed: deferrableEvent("store_review_request_prompt_displayed"),
};

/**
 * `BudgetChanged` is sent at once and returns nothing to send later, unlike the other two.
 */
export const TrackTransactionEvents = {
  BudgetChanged: event("tx_budget_changed"),
  CompletedForSelf: deferrableEvent("tx_completed_for_self"),
  CompletedForOtherUser: deferrableEvent("tx_completed_for_other_user"),
};
