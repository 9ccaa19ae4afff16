/*
 * Holds one table from the type of an alert to its title, its icon and the screens it leads to.
 * The list reads it to draw rows, and a way gets the alert in the form of a notification, so that
 * rows and pushes can share it. The id of the matter arrives in `resource_id`, and the small
 * builders above the table put it under the name that each screen asks for. Building the table
 * opens nothing: a way only returns routes, and the caller opens them.
 */
import type { PushData } from "~/platform/pushMessaging";
import { customText } from "../configuration/registries";
import { openScreen } from "../core/navigation/openScreen";
import type { Screens } from "../core/navigation/screens";
import type { AlertType } from "../core/schemaEnums";

/** What an alert tells beside its kind. */
export type AlertInfo = { [field: string]: unknown };

/** A route, and what its screen asks for. */
type Screen = [name: keyof Screens, parameters?: object];
/**
 * Worked out for one alert at a time, so the same kind can lead to different screens depending on
 * what the alert carries.
 */
type Way = (alert: PushData) => Screen[];

/**
 * The optional fields combine freely. Without `way` the alert is only told, as with CARD_ORDERED.
 * With `way` but no `about` it leads to a place that needs no id of a matter, as with
 * COMPANY_FROZEN.
 */
export type AlertKind = {
  /** The name of what it tells of is said below. */
  title: string | ((info: AlertInfo, initiator: string) => string);
  /**
   * The row looks the icon up in `OrvaneIcons` by this name, and only if the alert has neither a
   * person nor a merchant to show.
   */
  Icon:
    | "AllCompanies"
    | "Budget"
    | "CreditCard"
    | "Documents"
    | "Freeze"
    | "Reimbursements"
    | "Requests"
    | "Transaction"
    | "Warning";
  /**
   * The field of its `info` with the id of what it is about. In a notification that is "resource_id". Without the id it
   * would lead nowhere, and isn't shown.
   */
  about?: string;
  /** It is worth telling without the id as well. */
  isAboutOptional?: boolean;
  /** The screens on which it is dealt with, the first one lowest. */
  way?: Way;
};

/**
 * Takes the type of the second argument of `openScreen` for this very route. Parameters that don't
 * fit the route then fail to compile here, although `Screen` itself only asks for some object.
 */
type Asked<Name extends keyof Screens> = Parameters<typeof openScreen<Name>>[1];

/** The way to a route, with what its screen asks for. `id` is that of what the alert is about. */
const to =
  <Name extends keyof Screens>(name: Name, parametersFor?: (id: string, alert: PushData) => Asked<Name>): Way =>
  (alert) => [[name, parametersFor?.(alert.resource_id ?? "", alert)]];

/**
 * With a `resource_id` of "7" this gives [["transactionDetails", { transactionId: "7" }]]. `to`
 * falls back to an empty id, so kinds that use such a way directly also name a required `about`.
 */
const toPurchase = to("transactionDetails", (transactionId) => ({ transactionId }));
/**
 * A declined purchase has its own route, although the parameter has the same name as above.
 */
const toDecline = to("transactionDeclined", (transactionId) => ({ transactionId }));
/**
 * Serves as a way by itself, as the lower screen for an expiring card and as the fallback for a
 * frozen one.
 */
const toCard = to("cardDetailsScreen", (cardId) => ({ cardId }));
/**
 * Without a function for the parameters, the route is opened with undefined.
 */
const toOwnIncomplete = to("transactionTodosIncomplete");
/**
 * Here the id is that of a person, so the kinds that lead here have "user_id" in `about`.
 */
const toTheirIncomplete = to("incompleteUserTransactions", (userId) => ({ userId }));

/** Purchases that lack something are the usual reason. The list closes by itself where there are none: it was another one. */
const toOwnIncompleteOr = (otherwise: Way): Way =>
  to("transactionTodosIncomplete", (_, alert) => ({
    // Keeps hold of the alert and works out the other way only when the list calls it. For a
    // frozen virtual card with the id "5", that opens `cardDetailsScreen` with { cardId: "5" }.
    // Several screens would open in order, the lowest first.
    removeItem() {
      // `Screen` no longer ties the parameters to the route, so the compiler can't match them
      // here. They were checked where `to` built them.
      for (const [name, parameters] of otherwise(alert)) openScreen(name, parameters as never);
    },
  }));

/**
 * Takes nothing from the alert, so the kinds for past-due payments need no `about`.
 */
const toPayments = to("Company", () => ({ selectedTab: 1 }));
/**
 * Used where the alert is about a single payment, whether it was posted, returned or refused.
 */
const toPayment = to("PaymentDetailsScreen", (paymentId) => ({ paymentId }));
/**
 * Approval and denial share this route. A request that is still open goes to
 * `resolveAllocationRequest` instead, with the same parameter.
 */
const toDecision = to("fundRequestDetail", (allocationRequestId) => ({ allocationRequestId }));
/**
 * Serves both the request and its approval, so the screen has to cope with a request that is
 * already decided.
 */
const toLimitIncrease = to("resolveBudgetLimitIncreaseRequest", (budgetLimitIncreaseRequestId) => ({
  budgetLimitIncreaseRequestId,
}));
/**
 * The route is a navigator with screens of its own. React Navigation passes `params` on to the
 * screen named in `screen`, so the id has to lie inside it and not beside it.
 */
const toReimbursement = to("ReimbursementDetailFlow", (reimbursementId) => ({
  screen: "ReimbursementDetailsScreen",
  params: { reimbursementId },
}));

/**
 * Returns a way for either case, so the two kinds differ only in the flag. The time may come as
 * text: "1700000000" becomes 1700000000. A missing or unreadable one gives NaN, which `||` turns
 * into undefined, as it does with 0.
 */
const toBlockedCard = (isAlmostBlocked: boolean) =>
  to("cardBlockedScreen", (cardId, { inserted_at }) => ({
    cardId,
    insertedAt: Number(inserted_at) || undefined,
    isAlmostBlocked,
  }));

/** A virtual card can be replaced by a copy at once: the offer lies above its details. */
const toCopy = to("replaceCardButtonBottomSheet", (cardId) => ({ cardId }));
/**
 * The order matters, since the later screen lies on top. With the id "5" and a `card_name`, the
 * result is `cardDetailsScreen` and then `replaceCardButtonBottomSheet`, both with { cardId: "5"
 * }. Without a name it is the details alone.
 */
const toExpiringCard: Way = (alert) => [...toCard(alert), ...(alert.card_name ? toCopy(alert) : [])];

/**
 * Picks the way first and then calls it with the same alert. Without an id it falls back to the
 * list of budgets, which is what allows BUDGET_MEMBER to make its id optional.
 */
const toBudget: Way = (alert) =>
  (alert.resource_id ? to("budgetPersonDetails", (budgetId) => ({ budgetId })) : to("budgets"))(alert);

/** A shop waits: over whatever somebody sees, it is a sheet. */
const toQuestion: Way = (alert) =>
  to(alert.foreground ? "transactionVerify3dsBottomSheet" : "transactionVerify3dsScreen", (acsTransactionId) => ({
    acsTransactionId,
    alertId: alert.alert_id ?? "",
  }))(alert);

/** The list leaves these out: whoever they concern learns of them elsewhere. */
type Untold = "CARD_FROZEN" | "FUNDS_SENT" | "IRS_DATA_REQUIRED";

/** Every kind of alert: what is said of it, and where it leads. */
export const alertKinds: { [type in Exclude<AlertType, Untold>]: AlertKind } = {
  // Purchases
  APPROVE_PURCHASE: { title: "Purchase to review", Icon: "Transaction" },
  AUTHORIZATION_DENIED: { title: "Purchase declined", Icon: "Transaction", about: "id", way: toDecline },
  CARD_DECLINED: { title: "Card declined", Icon: "Transaction", about: "id", way: toDecline },
  NEEDS_APPROVAL: { title: "Purchase to review", Icon: "Transaction" },
  NUDGE_TRANSACTION: {
    // `||` replaces an empty name as well as a missing one. The custom text is read when a title
    // is asked for, not when this table is built.
    title: (_, initiator) => customText.actionCenter.nudgeTransactionTitle(initiator || "A colleague"),
    Icon: "Transaction",
    about: "transaction_id",
    isAboutOptional: true,
    // With a `transaction_id` the reader lands on that purchase. Without one the alert is still
    // shown, and leads to the list of the reader's own incomplete purchases.
    way: (alert) => (alert.resource_id ? toPurchase : toOwnIncomplete)(alert),
  },
  RECATEGORIZED_PURCHASE: {
    title: "Purchase moved to another budget",
    Icon: "Transaction",
    about: "id",
    way: toPurchase,
  },
  SUSPICIOUS_TRANSACTION: {
    title: "Was this you?",
    Icon: "Warning",
    way: to("transactionVerifyFlow", (_, { alert_id: alertId = "" }) => ({
      screen: "transactionVerify",
      params: { alertId },
    })),
  },
  THREE_DS_CHALLENGE: { title: "Confirm your purchase", Icon: "Warning", about: "acs_transaction_id", way: toQuestion },
  UNCATEGORIZED_PURCHASE: { title: "Purchase to complete", Icon: "Transaction", about: "id", way: toPurchase },

  // Cards
  CARD_ACTIVATED: { title: "Card activated", Icon: "CreditCard" },
  CARD_ALMOST_BLOCKED: {
    title: "Your card was about to be blocked",
    Icon: "Warning",
    about: "card_id",
    way: toBlockedCard(true),
  },
  CARD_BLOCKED: { title: "Your card was blocked", Icon: "Warning", about: "card_id", way: toBlockedCard(false) },
  CARD_EXPIRING: { title: "Your card expires soon", Icon: "CreditCard", about: "card_id", way: toExpiringCard },
  CARD_ORDERED: { title: "Card ordered", Icon: "CreditCard" },
  CARD_ORDER_SHIPPED: {
    title: "Your card is on its way",
    Icon: "CreditCard",
    about: "card_order_id",
    way: to("cardOrderTrackingScreen", (cardOrderId) => ({ cardOrderId })),
  },
  CARD_ORDER_STATUS_UPDATE: { title: "News of your card order", Icon: "CreditCard" },
  CARD_UNBLOCKED: { title: "Your card works again", Icon: "CreditCard" },
  FIRST_PHYSICAL_CARD_AUTHORIZATION: { title: "First purchase with your card", Icon: "CreditCard" },
  FIRST_PHYSICAL_CARD_ORDER_AUTHORIZATION: { title: "You can order your first card", Icon: "CreditCard" },
  FRAUD_CONFIRMED: {
    title: "Card stopped after fraud",
    Icon: "Warning",
    way: to("cardDetailsScreen", (_, { alert_id: alertId }) => ({ alertId, isFromFraudAlert: true })),
  },
  VIRTUAL_CARD_AUTO_FROZEN_WARNING: { title: "A virtual card will be frozen soon", Icon: "Freeze" },
  VIRTUAL_CARD_CREATED: { title: "New virtual card", Icon: "CreditCard", about: "card_id", way: toCard },
  VIRTUAL_CARD_IS_FROZEN: {
    title: "Your virtual card is frozen",
    Icon: "Freeze",
    about: "card_id",
    way: toOwnIncompleteOr(toCard),
  },
  VIRTUAL_CARD_IS_FROZEN_TO_BUDGET_OWNER: {
    title: "Virtual card frozen",
    Icon: "Freeze",
    about: "user_id",
    way: toTheirIncomplete,
  },
  VIRTUAL_CARD_NO_LONGER_FROZEN: { title: "Your virtual card works again", Icon: "CreditCard" },
  VIRTUAL_CARD_NO_LONGER_FROZEN_TO_BUDGET_OWNER: { title: "Virtual card works again", Icon: "CreditCard" },
  VIRTUAL_CARD_TEMPORARILY_UNFROZEN_WARNING: { title: "Your virtual card works for now", Icon: "Freeze" },
  VIRTUAL_CARD_TEMPORARILY_UNFROZEN_WARNING_TO_ADMINS: { title: "Virtual card works for now", Icon: "Freeze" },
  VIRTUAL_CARD_TEMPORARILY_UNFROZEN_WARNING_TO_BUDGET_OWNER: { title: "Virtual card works for now", Icon: "Freeze" },

  // Accounts
  USER_ACCOUNT_AUTO_FROZEN_WARNING: {
    title: "Your account will be frozen soon",
    Icon: "Freeze",
    way: toOwnIncomplete,
  },
  USER_ACCOUNT_FROZEN: {
    title: "Your account is frozen",
    Icon: "Freeze",
    way: toOwnIncompleteOr(to("userRestrictedPermissionsBottomSheet")),
  },
  USER_ACCOUNT_FROZEN_TO_ADMINS: { title: "Account frozen", Icon: "Freeze", about: "user_id", way: toTheirIncomplete },
  USER_ACCOUNT_FROZEN_TO_BUDGET_OWNER: {
    title: "Account frozen",
    Icon: "Freeze",
    about: "user_id",
    way: toTheirIncomplete,
  },
  USER_ACCOUNT_UNFROZEN: { title: "Your account works again", Icon: "CreditCard" },
  USER_ACCOUNT_UNFROZEN_TEMPORARILY: { title: "Your account works for now", Icon: "Freeze" },
  USER_ACCOUNT_UNFROZEN_TEMPORARILY_TO_ADMINS: { title: "Account works for now", Icon: "Freeze" },
  USER_ACCOUNT_UNFROZEN_TEMPORARILY_TO_BUDGET_OWNER: { title: "Account works for now", Icon: "Freeze" },
  USER_RESTORED_ALERT: { title: "Your permissions are back", Icon: "AllCompanies" },
  USER_RESTRICTED_ALERT: { title: "Your permissions are restricted", Icon: "Warning" },
  VERIFY_ADDRESS_FOR_MIGRATION: {
    title: "Check your address",
    Icon: "CreditCard",
    way: to("profileEditFlow", (_, { user_id: userId }) => ({ screen: "profileEditScreen", params: { userId } })),
  },

  // Budgets and funds
  ALLOCATION_APPROVED: { title: "Funds request approved", Icon: "Requests" },
  ALLOCATION_DENIED: { title: "Funds request denied", Icon: "Requests" },
  ALLOCATION_FUNDS_LOW: { title: "Your funds are running low", Icon: "Budget" },
  ALLOCATION_OUT_OF_FUNDS: { title: "Your funds are used up", Icon: "Budget" },
  ALLOCATION_REQUESTED: { title: "Funds requested", Icon: "Requests" },
  ALLOCATION_UPDATED: { title: "Your funds were changed", Icon: "Budget" },
  BILL_PAY_PAYMENT_FUND_REQUEST: { title: "Bill waits for funds", Icon: "Requests" },
  BUDGET_APPROACHING_TARGET: { title: "Budget near its target", Icon: "Budget" },
  BUDGET_EXPIRATION: { title: "Budget expired", Icon: "Budget" },
  BUDGET_EXPIRING: { title: "Budget expires soon", Icon: "Budget" },
  BUDGET_LIMIT_INCREASE_REQUESTED: {
    title: "Higher budget limit requested",
    Icon: "Requests",
    about: "id",
    way: toLimitIncrease,
  },
  BUDGET_LIMIT_INCREASE_REQUEST_APPROVED: {
    title: "Higher budget limit approved",
    Icon: "Requests",
    about: "id",
    way: toLimitIncrease,
  },
  BUDGET_MEMBER: {
    // An `info` of {"name": "Travel"} has no `is_manager` and gives "You joined a budget". With
    // true in that field it gives "You now own a budget".
    title: ({ is_manager }) => (is_manager ? "You now own a budget" : "You joined a budget"),
    Icon: "Budget",
    about: "budget_id",
    isAboutOptional: true,
    way: toBudget,
  },
  BUDGET_NEARING_END_OF_BUFFER: { title: "Budget's buffer nearly used up", Icon: "Budget" },
  BUDGET_OUT_OF_FUNDS: { title: "Budget used up", Icon: "Budget" },
  BUDGET_RETIRED: { title: "Budget retired", Icon: "Budget" },
  BUDGET_TARGET_EXCEEDED: { title: "Budget over its target", Icon: "Budget" },
  COMPANY_ALLOCATION: { title: "Your company's funds were changed", Icon: "AllCompanies" },
  FUNDS_REQUEST: {
    title: "Funds request",
    Icon: "Requests",
    about: "id",
    way: to("resolveAllocationRequest", (allocationRequestId) => ({ allocationRequestId })),
  },
  REQUEST_APPROVED: { title: "Funds request approved", Icon: "Requests", about: "id", way: toDecision },
  REQUEST_DENIED: { title: "Funds request denied", Icon: "Requests", about: "id", way: toDecision },
  USER_ALLOCATION_ALERT: { title: "You have new funds", Icon: "Budget" },
  USER_ALLOCATION_EXPIRATION: { title: "Your funds expired", Icon: "Budget" },

  // Reimbursements
  REIMBURSEMENT_APPROVED: { title: "Reimbursement approved", Icon: "Reimbursements" },
  REIMBURSEMENT_CANCEL_PAYMENT: { title: "Reimbursement payment cancelled", Icon: "Reimbursements" },
  REIMBURSEMENT_DENIED: {
    title: "Reimbursement denied",
    Icon: "Reimbursements",
    about: "external_reimbursement_id",
    way: toReimbursement,
  },
  REIMBURSEMENT_REQUEST: {
    title: "Reimbursement to review",
    Icon: "Reimbursements",
    about: "external_reimbursement_id",
    way: toReimbursement,
  },
  REIMBURSEMENT_UNDO_APPROVAL: { title: "Reimbursement no longer approved", Icon: "Reimbursements" },
  REIMBURSEMENT_UNDO_DENIAL: { title: "Reimbursement no longer denied", Icon: "Reimbursements" },

  // The company's account
  COMPANY_CLOSED: { title: "Your company's account is closed", Icon: "AllCompanies" },
  COMPANY_FROZEN: {
    title: "Your company's account is frozen",
    Icon: "Freeze",
    way: to("CompanyFrozenBottomSheet"),
  },
  COMPANY_UNFROZEN: { title: "Your company's account works again", Icon: "AllCompanies" },
  PAYMENT_DECLINED_NSF: {
    title: "Payment returned for lack of funds",
    Icon: "Warning",
    about: "payment_id",
    way: toPayment,
  },
  PAYMENT_DECLINED_WHITELIST: {
    title: "Payment refused by your bank",
    Icon: "Warning",
    about: "payment_id",
    way: toPayment,
  },
  PAYMENT_PAST_DUE_01_DAYS: { title: "Payment past due", Icon: "Warning", way: toPayments },
  PAYMENT_PAST_DUE_12_DAYS: { title: "Payment long past due", Icon: "Warning", way: toPayments },
  PAYMENT_POSTED: { title: "Payment received", Icon: "AllCompanies", about: "payment_id", way: toPayment },
  STATEMENT_GENERATED: {
    title: "New statement",
    Icon: "Documents",
    about: "statement_id",
    way: to("StatementDetailsScreen", (selectedStatementId) => ({ selectedStatementId })),
  },
};

/** Nothing is known of those that the list leaves out, and of those that came after this app. */
export const kindOf = (type: string | null | undefined): AlertKind | undefined =>
  alertKinds[type as keyof typeof alertKinds];
