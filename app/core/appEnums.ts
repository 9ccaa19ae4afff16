import { sites } from "../configuration/settings";

/** Constant tables of the app's own; the backend's enums stand in `schemaEnums`. */

export { AllocationRequestResolutionType, BudgetIncreaseRequestResolution } from "./schemaEnums";
export { Tracename } from "./Tracename";

/** The sign with which a change of an amount is shown. */
export enum ArithmeticOpType {
  ADDITION = "ADDITION",
  SUBTRACTION = "SUBTRACTION",
  NONE = "NONE",
}

/** Lower case, unlike the API contract's enum of the same name. */
export enum BankAccountType {
  CHECKING = "checking",
  SAVINGS = "savings",
}

/** What is chosen from when budgets are a filter. */
export enum BudgetFilterSelectorType {
  GROUP,
  BUDGET,
}

/** Whose card is ordered again. */
export enum CardReorderType {
  MANAGER = "MANAGER",
  PERSONAL = "PERSONAL",
}

export enum CorvenaPrompt {
  ADDRESS_PROMPT = "ADDRESS_PROMPT",
}

export enum MimeTypes {
  PDF = "application/pdf",
}

/** Ways to redeem reward points. */
export enum RewardType {
  STATEMENT = "STATEMENT",
  CASH_BACK = "CASH_BACK",
  GIFT_CARD = "GIFT_CARD",
  CORVENA_TRAVEL = "CORVENA_TRAVEL",
  PARTNER_TRAVEL = "PARTNER_TRAVEL",
  NON_PARTNER_TRAVEL = "NON_PARTNER_TRAVEL",
}

/** `ShareSheet` lists appear when files were shared into the app. */
export enum TransactionListVariant {
  Default,
  ShareSheet,
}

export enum CompanySelectVariant {
  Default,
  ShareSheet,
}

export enum ReimbursementConfirmationType {
  APPROVE,
  DENY,
  TRY_AGAIN,
  PAY_MANUALLY,
}

const helpArticle = (id: string) => `https://${sites.helpCentre}/direct/s/article/${id}`;

export const HelpLinks = {
  THREE_DS: helpArticle("1000109"),
  SETUP_APPLE_GOOGLE_WALLET: helpArticle("1000110"),
  COMPROMISED_PASSWORD_ARTICLE_LINK: helpArticle("1000111"),
  DATA_SECURITY_ARTICLE_LINK: helpArticle("1000102"),
  PERSONAL_INFO_ARTICLE_LINK: helpArticle("1000112"),
  DEVICE_VERIFICATION_ARTICLE_LINK: helpArticle("1000105"),
  HOW_TRAVEL_WORKS_LINK: helpArticle("1000106"),
  TOTP_MFA_INSTRUCTIONS_LINK: helpArticle("1000107"),
  WHAT_IS_MFA_LINK: helpArticle("1000108"),
  GETTING_STARTED_FOR_SPENDERS: `https://${sites.helpCentre}/direct/s/topic/gettingStarted0001`,
  MEMBER_AND_VENDOR_CARD_OVERVIEW: helpArticle("1000113"),
  USER_PERMISSIONS_ARTICLE_URL: helpArticle("000000114"),
  TRANSACTION_DISPUTES_ARTICLE_URL: helpArticle("1000115"),
  PAYMENTS_ARTICLE_URL: helpArticle("1000116"),
} as const;

/** The same articles in the support service's own view. */
export enum IntercomArticleId {
  THREE_DS = "1000109",
  SETUP_APPLE_GOOGLE_WALLET = "1000110",
}

/** Ids of the dispute forms at the form service; `DISCREPANCY` stands for all of them but `FRAUD`. */
export enum OldDisputeType {
  FRAUD = "frmFraud",
  DISCREPANCY = "discrepancy",
  SUBSCRIPTION_CANCELLED = "frmSubsc",
  CANCELLED_PURCHASE = "frmCancl",
  PAYMENT_METHOD = "frmPaymt",
  DAMAGED_ITEM = "frmDamag",
  INCORRECT_ITEM = "frmIncor",
  MISSING_REFUND = "frmRefnd",
  DUPLICATE_CHARGE = "frmDuplc",
  NEVER_ARRIVED = "frmNever",
  OVERCHARGED_PARTIAL_DISPUTE = "frmOverc",
}

/** What a declined transaction's `declineReason` holds. */
export enum DeclineReason {
  ACCOUNT_NOT_ACTIVE = "account_not_active",
  ADDRESS_VERIFICATION_FAILED = "address_verification_failed",
  CANCELLED_CARD = "card_cancelled",
  CARD_HAS_EXPIRED = "card_expired",
  CARD_INACTIVE = "card_inactive",
  CARD_INSUFFICIENT_FUNDS = "card_insufficient_funds",
  CARD_IS_BLOCKED = "card_blocked",
  CARD_ON_HOLD = "card_on_hold",
  CARD_NOT_ACTIVE = "card_not_active",
  CARD_LOST = "card_lost",
  CARD_SECURITY_BREACH = "card_security_breach",
  CARD_STOLEN = "card_stolen",
  CARD_SUSPENDED = "card_suspended",
  COMPANY_FUNDS_INSUFFICIENT = "company_insufficient_funds",
  COMPANY_NOT_ACTIVE = "company_not_active",
  CONTACTLESS_ENTRY_NOT_ALLOWED = "contactless_entry_not_allowed",
  ERROR_READING_CREDIT_MASTER = "error_reading_credit_master",
  EXCEEDS_MAX_DOLLAR_LIMIT = "exceeds_max_dollar_limit",
  EXCEEDS_NUM_USES = "exceeds_num_uses",
  EXCEEDS_TRANSACTION_LIMIT = "exceeds_transaction_limit",
  EXCEEDS_VC_BALANCE = "exceeds_vc_balance",
  EXCEEDS_VC_LIMIT = "exceeds_vc_limit",
  EXPIRATION_MISMATCH = "expiration_mismatch",
  EXPIRATION_DATE_REQUIRED = "expiration_date_required",
  FRAUD_REPORTED = "fraud_reported",
  INSUFFICIENT_FUNDS = "insufficient_funds",
  INVALID_CHIP_DATA = "invalid_chip_data",
  INVALID_CVC = "invalid_cvc_code",
  INVALID_MCC_CODE = "invalid_mcc_code",
  INVALID_TRANSACTION = "invalid_transaction",
  MAG_STRIPE_ERROR = "mag_stripe_error",
  MATCHING_MEMO = "matching_memo",
  MERCHANT_NOT_ALLOWED = "merchant_not_allowed",
  NETWORK_OVER_CAPACITY = "network_over_capacity",
  NOT_ALLOWED = "not_allowed",
  OUTSIDE_REGION = "outside_region",
  POTENTIAL_FRAUD = "potential_fraud",
  SUSPICIOUS_ACTIVITY = "suspicious_activity",
  TCC_NOT_ALLOWED = "tcc_not_allowed",
  ZIPCODE_MISMATCH = "zipcode_mismatch",
}
