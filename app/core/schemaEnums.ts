import { members } from "./members";

/**
 * The enums of the API contract, so that code names a value instead of spelling it. Each value is its member's own
 * name. A value that a newer backend sends and no enum lists passes through unchanged and equals no member.
 */

// Cards, card orders and wallets

export const ActivationStatus = members("ACTIVATED", "ACTIVATING", "NOT_ACTIVATED");
export type ActivationStatus = keyof typeof ActivationStatus;

/** `BUDGET` cards spend the budget's shared funds; `MEMBER` cards the funds assigned to their holder. */
export const CardFundType = members("BUDGET", "MEMBER");
export type CardFundType = keyof typeof CardFundType;

export const CardIntervalType = members("ONE_TIME", "RECURRING");
export type CardIntervalType = keyof typeof CardIntervalType;

export const CardMaterialType = members("PHYSICAL", "VIRTUAL");
export type CardMaterialType = keyof typeof CardMaterialType;

export const CardOrderMaterialType = members("METAL", "PLASTIC");
export type CardOrderMaterialType = keyof typeof CardOrderMaterialType;

export const CardOrderOriginType = members(
  "MOBILE",
  "VISA_MIGRATION",
  "WEB",
  "WEB_ADD_PERSON",
  "WEB_CANCEL_CARD_MODAL",
  "WEB_CARD_ORDERS_PAGE",
  "WEB_COMPANY_CREATION",
  "WEB_CSV_PEOPLE_IMPORT",
  "WEB_DISPUTE_WIZARD_FOOTER",
  "WEB_PEOPLES_PAGE",
  "WEB_TRANSACTION_DISPUTE",
  "WEB_USER_PROFILE",
  "WEB_VISA_MIGRATION",
);
export type CardOrderOriginType = keyof typeof CardOrderOriginType;

export const CardOrderStatus = members(
  "ACTIVATED",
  "CANCELED",
  "DELIVERED",
  "ERRORED",
  "ORDERED",
  "PENDING",
  "SHIPPED",
);
export type CardOrderStatus = keyof typeof CardOrderStatus;

/** `RECURRING` and `ONE_TIME` are virtual cards with and without a repeating limit. */
export const CardType = members("ONE_TIME", "PHYSICAL", "RECURRING", "VIRTUAL");
export type CardType = keyof typeof CardType;

export const DeleteCardReasonEnum = members("CANCELLED", "FRAUD_CONFIRMED", "LOST", "MISPLACED", "STOLEN");
export type DeleteCardReasonEnum = keyof typeof DeleteCardReasonEnum;

export const DigitalWalletTokenState = members("ACTIVE", "REQUESTED", "REQUEST_DECLINED", "SUSPENDED", "TERMINATED");
export type DigitalWalletTokenState = keyof typeof DigitalWalletTokenState;

export const FreezeCardReasonEnum = members("CONFIRMED_FRAUD", "SUSPICIOUS_ACTIVITY");
export type FreezeCardReasonEnum = keyof typeof FreezeCardReasonEnum;

export const FrozenReason = members(
  "COMPANY_FROZEN",
  "CONFIRMED_FRAUD",
  "DEACTIVATED",
  "FROZEN_BY_ADMIN",
  "FROZEN_BY_ADMIN_UI",
  "FROZEN_BY_BUDGET_OWNER",
  "FROZEN_BY_BUDGET_RETIRE",
  "FROZEN_BY_OWNER",
  "FROZEN_REASON_PREPARING_VISA_MIGRATION",
  "NO_DATE_OF_BIRTH",
  "OFAC_POSITIVE",
  "OUT_OF_POLICY_COMPLIANCE",
  "PENDING_DELETION",
  "SUSPICIOUS_ACTIVITY",
  "THREE_DS_REJECTED",
  "UNCATEGORIZED_TRANSACTION",
);
export type FrozenReason = keyof typeof FrozenReason;

export const ProgramNetwork = members("MASTERCARD", "VISA");
export type ProgramNetwork = keyof typeof ProgramNetwork;

export const RushOrderType = members("NO_RUSH", "SAME_DAY_OVERNIGHT", "STANDARD_OVERNIGHT");
export type RushOrderType = keyof typeof RushOrderType;

export const ShippingCreditType = members("EXPEDITE_PROMO", "METAL_PROMO");
export type ShippingCreditType = keyof typeof ShippingCreditType;

export const ShippingOrderCode = members(
  "MQ_EXPEDITE",
  "MQ_FEDEX_EXPEDITE",
  "MQ_FEDEX_OVERNIGHT",
  "MQ_OVERNIGHT",
  "MQ_STANDARD",
  "MQ_USPS_STANDARD",
  "WEX_EXPEDITE",
  "WEX_FEDEX_EXPEDITE",
  "WEX_STANDARD",
  "WEX_USPS_STANDARD",
);
export type ShippingOrderCode = keyof typeof ShippingOrderCode;

export const TokenRequestorName = members(
  "AMAZON",
  "ANDROID_PAY",
  "APPLE_PAY",
  "FACEBOOK",
  "FITBIT_PAY",
  "GARMIN_PAY",
  "MICROSOFT_PAY",
  "NETFLIX",
  "OTHER",
  "SAMSUNG_PAY",
);
export type TokenRequestorName = keyof typeof TokenRequestorName;

export const UserCardType = members(
  "BURNER",
  "NON_RECURRING_FUNDS",
  "ONE_TIME",
  "PHYSICAL",
  "RECURRING",
  "RECURRING_FUNDS",
  "SUBSCRIPTION",
  "VIRTUAL_MEMBER",
  "VIRTUAL_SINGLE_VENDOR",
  "VIRTUAL_VENDOR",
);
export type UserCardType = keyof typeof UserCardType;

// Budgets, allocations and funds requests

export const AllocationInterval = members("DAILY", "MONTHLY", "QUARTERLY", "WEEKDAILY", "WEEKLY", "YEARLY");
export type AllocationInterval = keyof typeof AllocationInterval;

export const AllocationRequestResolution = members("APPROVED", "DENIED");
export type AllocationRequestResolution = keyof typeof AllocationRequestResolution;

export const AllocationRequestResolutionType = members("APPROVED", "DENIED", "PENDING");
export type AllocationRequestResolutionType = keyof typeof AllocationRequestResolutionType;

export const BudgetIncreaseRequestResolution = members("APPROVED", "DENIED", "PENDING");
export type BudgetIncreaseRequestResolution = keyof typeof BudgetIncreaseRequestResolution;

/** The backend writes these in lower case. */
export const BudgetPeriodActivationOptions = members(
  "budget_activation_current",
  "budget_activation_future",
  "budget_activation_past",
  "editable",
);
export type BudgetPeriodActivationOptions = keyof typeof BudgetPeriodActivationOptions;

export const BudgetReturnFundsOptions = members("RETURN_ALL_FUNDS", "RETURN_MEMBER_FUNDS", "RETURN_OWNER_FUNDS");
export type BudgetReturnFundsOptions = keyof typeof BudgetReturnFundsOptions;

export const BudgetShareFundsOptions = members(
  "DO_NOT_SHARE",
  "SHARE_ALL_OWNERS_BUT_MEMBERS_MANUALLY",
  "SHARE_MANUALLY",
  "SHARE_WITH_ALL_MEMBERS",
  "SHARE_WITH_ALL_OWNERS",
);
export type BudgetShareFundsOptions = keyof typeof BudgetShareFundsOptions;

export const BudgetTransferFundsOptions = members("DO_NOT_TRANSFER", "SAME_BUDGET");
export type BudgetTransferFundsOptions = keyof typeof BudgetTransferFundsOptions;

/** `RECURRING` budgets run in periods, one after another; `ONE_TIME` budgets run once. */
export const BudgetType = members("ONE_TIME", "RECURRING");
export type BudgetType = keyof typeof BudgetType;

export const MerchantControlType = members("ALLOW", "BLOCK");
export type MerchantControlType = keyof typeof MerchantControlType;

export const PeriodInterval = members("DAILY", "MONTHLY", "NONE", "QUARTERLY", "WEEKLY", "YEARLY");
export type PeriodInterval = keyof typeof PeriodInterval;

/** A person's role in a budget: `MANAGER` owns it, `NONE` is a plain member. */
export const RoleType = members("MANAGER", "NONE", "OBSERVER");
export type RoleType = keyof typeof RoleType;

/** A role in a budget, sent together with a change of funds; `DELETE` removes the person. */
export const UserAndAmountRole = members("DELETE", "MANAGER", "NONE", "OBSERVER", "UNSPECIFIED");
export type UserAndAmountRole = keyof typeof UserAndAmountRole;

// Transactions, receipts, custom tags and review

export const ApproverType = members(
  "ADMIN",
  "BOOKKEEPER",
  "BUDGET_OWNER",
  "MANAGER",
  "NEXT_MANAGER",
  "SPECIFIC_PERSON",
);
export type ApproverType = keyof typeof ApproverType;

export const MerchantOperation = members("CONTAINS", "EQUALS");
export type MerchantOperation = keyof typeof MerchantOperation;

export const NoReceiptReason = members("LOST", "NOT_AVAILABLE");
export type NoReceiptReason = keyof typeof NoReceiptReason;

export const ReceiptRequiredSetting = members("NOT_REQUIRED_GLOBALLY", "REQUIRED_FOR_BUDGETS", "REQUIRED_GLOBALLY");
export type ReceiptRequiredSetting = keyof typeof ReceiptRequiredSetting;

export const ReceiptStatusEnum = members(
  "ATTACHED",
  "MISSING",
  "NOT_ATTACHED",
  "NOT_REQUIRED",
  "NOT_VALIDATED",
  "VALIDATED",
);
export type ReceiptStatusEnum = keyof typeof ReceiptStatusEnum;

export const StatusTagValues = members(
  "APPROVED_STATUS",
  "CURRENT_USER_DENIED_STATUS",
  "DECLINED_STATUS",
  "DISPUTED_STATUS",
  "DISPUTED_UPDATE_STATUS",
  "DISPUTE_LOST",
  "DISPUTE_WON",
  "NON_PTR_COMPLETE_STATUS",
  "NON_PTR_INCOMPLETE_STATUS",
  "NOT_CURRENT_USER_DENIED_STATUS",
  "PENDING",
  "PTR_CURRENT_USER_APPROVAL_STATUS",
  "PTR_CURRENT_USER_INCOMPLETE_STATUS",
  "PTR_NOT_CURRENT_USER_APPROVAL_STATUS",
  "PTR_NOT_CURRENT_USER_INCOMPLETE_STATUS",
  "REVIEW_STATUS",
  "SEQUENCE_PTR_UPCOMING_APPROVAL_STATUS",
);
export type StatusTagValues = keyof typeof StatusTagValues;

export const SyncStatus = members("ERROR", "MANUAL_SYNCED", "NOT_SYNCED", "PENDING", "SYNCED");
export type SyncStatus = keyof typeof SyncStatus;

export const TagTypeKind = members("CHECKBOX", "CUSTOM_SELECTOR", "NOTE", "USER_SELECTOR");
export type TagTypeKind = keyof typeof TagTypeKind;

export const TagUpdateMethod = members(
  "AUTO",
  "BUDGET_RULE",
  "BULK",
  "CARD_DEFAULT",
  "CARD_SPLIT",
  "MCC_RULE",
  "MERCHANT_RULE",
  "ONLY_OPTION",
  "SINGLE",
  "USER_DEFAULT",
);
export type TagUpdateMethod = keyof typeof TagUpdateMethod;

export const TransactionMissingReceiptStatus = members("LOST", "NOT_AVAILABLE");
export type TransactionMissingReceiptStatus = keyof typeof TransactionMissingReceiptStatus;

export const TransactionReviewSettingsApprovalType = members("BUDGET_OWNER", "LAYERS", "MANAGER");
export type TransactionReviewSettingsApprovalType = keyof typeof TransactionReviewSettingsApprovalType;

export const TransactionReviewStatus = members(
  "APPROVED",
  "AWAITING_ADMIN_APPROVAL",
  "AWAITING_APPROVAL",
  "AWAITING_BUDGET_OWNER_APPROVAL",
  "DENIED",
  "NEEDS_MY_APPROVAL",
  "PENDING_APPROVAL",
  "UPCOMING_APPROVAL",
);
export type TransactionReviewStatus = keyof typeof TransactionReviewStatus;

export const TransactionReviewerStatus = members("APPROVED", "DENIED", "WAITING");
export type TransactionReviewerStatus = keyof typeof TransactionReviewerStatus;

export const TransactionStatus = members("COMPLETE", "LOCKED", "OPEN");
export type TransactionStatus = keyof typeof TransactionStatus;

export const TransactionSubtype = members(
  "ADVICE",
  "AUTHORIZATION",
  "AUTH_QUASI_CASH",
  "AUTH_REVERSAL",
  "AUTH_REVERSAL_ISSUEREXPIRATION",
  "CASH_ADVANCE",
  "CASH_ADVANCE_REVERSAL",
  "CHARGEBACK",
  "CHARGEBACK_REVERSAL",
  "CHARGEBACK_SECOND",
  "CLEARED",
  "CLEARED_QUASI_CASH",
  "CREDIT_MISCELLANEOUS",
  "CREDIT_VOUCHER",
  "CREDIT_VOUCHER_REVERSAL",
  "DEBIT_MISCELLANEOUS",
  "DECLINED",
  "INCREMENTAL",
  "OTHER",
  "PINDEBIT",
  "PRESENTMENT_SECOND",
  "REVERSAL",
  "STAND_IN",
  "WRITE_OFF",
);
export type TransactionSubtype = keyof typeof TransactionSubtype;

export const TransactionType = members("AUTHORIZATION", "CLEAR", "DECLINE", "OTHER");
export type TransactionType = keyof typeof TransactionType;

// Fraud, disputes and 3-D Secure

export const DisputeFormQuestionType = members(
  "AMOUNT",
  "DATE",
  "FILE",
  "RADIO",
  "RADIO_DATE",
  "RADIO_TEXT_AREA",
  "TEXT_AREA",
);
export type DisputeFormQuestionType = keyof typeof DisputeFormQuestionType;

export const DisputeStatusEnum = members("LOST", "OPEN", "WON");
export type DisputeStatusEnum = keyof typeof DisputeStatusEnum;

/** `FRAUD` makes a fraud dispute, everything else a discrepancy dispute. */
export const DisputeType = members(
  "CANCELLED_PURCHASE",
  "DAMAGED_ITEM",
  "DUPLICATE_CHARGE",
  "FRAUD",
  "INCORRECT_ITEM_OR_SERVICE",
  "MISSING_REFUND",
  "NEVER_ARRIVED",
  "OVERCHARGED",
  "PARTIAL_DISPUTE",
  "PAYMENT_METHOD",
  "SUBSCRIPTION_CANCELLED",
  "UNSPECIFIED",
);
export type DisputeType = keyof typeof DisputeType;

export const ThreeDsAuthenticationMethod = members(
  "AUDIO_CALL",
  "BIOMETRIC_FACE",
  "BIOMETRIC_FINGERPRINT",
  "IN_APP_LOGIN",
  "KNOWLEDGE_BASED",
  "OTHER",
  "OTP_EMAIL",
  "OTP_SMS",
  "VIDEO_CALL",
  "VOICE_RECOGNITION",
);
export type ThreeDsAuthenticationMethod = keyof typeof ThreeDsAuthenticationMethod;

export const ThreeDsChallengeResult = members(
  "ACCEPTED",
  "CANCELLED",
  "FAILED",
  "NOT_AUTHENTICATED",
  "NOT_FOUND",
  "PENDING",
  "REJECTED",
  "SENT",
  "SKIPPED",
  "TIMED_OUT",
);
export type ThreeDsChallengeResult = keyof typeof ThreeDsChallengeResult;

export const ThreeDsChallengeStatus = members(
  "ACCEPTED",
  "CANCELLED",
  "FAILED",
  "PENDING",
  "REJECTED",
  "SENT",
  "SKIPPED",
  "TIMED_OUT",
);
export type ThreeDsChallengeStatus = keyof typeof ThreeDsChallengeStatus;

export const ThreeDsStatus = members("ACCEPTED", "EXEMPT");
export type ThreeDsStatus = keyof typeof ThreeDsStatus;

export const TransactionFraudReviewFraudFraudConfidence = members("HIGH", "LOW", "LOWEST", "MEDIUM");
export type TransactionFraudReviewFraudFraudConfidence = keyof typeof TransactionFraudReviewFraudFraudConfidence;

/** Where a fraud review was answered. */
export const TransactionFraudReviewOrigin = members("MOBILE", "SMS", "WEB");
export type TransactionFraudReviewOrigin = keyof typeof TransactionFraudReviewOrigin;

// Reimbursements

/** How an approved reimbursement is paid out. */
export const FulfillmentType = members("ACH", "PAYROLL");
export type FulfillmentType = keyof typeof FulfillmentType;

export const ReimbursementActorRole = members("ADMIN", "BUDGET_OWNER", "MANAGER", "SUBMITTER", "SYSTEM");
export type ReimbursementActorRole = keyof typeof ReimbursementActorRole;

export const ReimbursementBulkAction = members(
  "BULK_APPROVE",
  "BULK_DENY",
  "BULK_MARK_AS_PAID",
  "BULK_PAY_MANUALLY",
  "BULK_RESUBMIT_ACH",
  "BULK_SYNC",
  "BULK_UNSYNC",
);
export type ReimbursementBulkAction = keyof typeof ReimbursementBulkAction;

export const ReimbursementStatus = members(
  "ADMIN_APPROVAL",
  "APPROVAL_UNDONE",
  "APPROVED",
  "ARCHIVED",
  "AWAITING_APPROVAL",
  "AWAITING_TIER2_APPROVAL",
  "BUDGET_APPROVAL",
  "CANCEL_PAYMENT",
  "CREATED",
  "DELETED",
  "DENIAL_UNDONE",
  "DENIED",
  "PAID",
  "PAYMENT_FAILED",
  "PAYMENT_PENDING",
  "READY_TO_PAY",
  "TIER2_APPROVAL_UNDONE",
);
export type ReimbursementStatus = keyof typeof ReimbursementStatus;

export const ReimbursementType = members("MILEAGE", "PURCHASE");
export type ReimbursementType = keyof typeof ReimbursementType;

export const ReimbursementsSortColumn = members(
  "AMOUNT",
  "APPROVED_AT",
  "BUDGET",
  "FULFILLMENT_TYPE",
  "INSERTED_AT",
  "MERCHANT_NAME",
  "MILEAGE",
  "OCCURRED_AT",
  "RECEIPTS",
  "STATUS",
  "SUBMITTED_AT",
  "SYNC",
  "TAG_TYPE",
  "TRANSFER_AMOUNT",
  "TRANSFER_ID",
  "USER",
);
export type ReimbursementsSortColumn = keyof typeof ReimbursementsSortColumn;

// Company account, credit line, statements and payments

export const AutodraftPreference = members("DEPOSIT", "PAYMENT");
export type AutodraftPreference = keyof typeof AutodraftPreference;

export const CreditLineMethod = members("SECURED", "STANDARD");
export type CreditLineMethod = keyof typeof CreditLineMethod;

export const FunderCadence = members("DAILY", "WEEKLY");
export type FunderCadence = keyof typeof FunderCadence;

export const PayIntoPreference = members("DEPOSIT", "PAYMENT");
export type PayIntoPreference = keyof typeof PayIntoPreference;

export const SecuredLinePaymentMethod = members(
  "ACH_TRANSFER",
  "DIRECT_PAYMENT",
  "REAL_TIME_PAYMENT_TRANSFER",
  "TRANSFER_PAYMENT",
  "WIRE_TRANSFER",
);
export type SecuredLinePaymentMethod = keyof typeof SecuredLinePaymentMethod;

export const StatementPeriod = members("MONTHLY", "SEMIMONTHLY", "WEEKLY");
export type StatementPeriod = keyof typeof StatementPeriod;

export const StatementType = members("MONTHLY", "SEMIMONTHLY", "WEEKLY");
export type StatementType = keyof typeof StatementType;

export const TransferStatus = members("DECLINED", "PENDING", "POSTED");
export type TransferStatus = keyof typeof TransferStatus;

export const TransferType = members("DEPOSIT", "PAYMENT", "WITHDRAWAL");
export type TransferType = keyof typeof TransferType;

export const WeekdayType = members("FRI", "MON", "THU", "TUE", "WED");
export type WeekdayType = keyof typeof WeekdayType;

// Bill pay

export const BillPayInvoiceStatus = members("DUE_SOON", "PAID", "PAST_DUE", "UNPAID");
export type BillPayInvoiceStatus = keyof typeof BillPayInvoiceStatus;

export const BillPayPaymentBackendStatus = members(
  "ADMIN_FUNDED",
  "AWAITING_ADMIN_FUNDING",
  "CANCELLATION_REQUEST_SENT",
  "CANCELLED",
  "ERROR",
  "FUNDED",
  "PAID",
  "PAID_MANUALLY",
  "PROCESSED",
  "REISSUE",
  "RESUBMISSION_REQUEST_SENT",
  "RETURNED",
  "SUBMITTED",
  "SUBMITTING",
);
export type BillPayPaymentBackendStatus = keyof typeof BillPayPaymentBackendStatus;

export const BillPayPaymentStatus = members(
  "AWAITING_FUNDS",
  "CANCELLATION_REQUEST_SENT",
  "CANCELLED",
  "ERROR",
  "PAID",
  "PROCESSING_FUNDS",
  "RESUBMISSION_REQUEST_SENT",
);
export type BillPayPaymentStatus = keyof typeof BillPayPaymentStatus;

export const BillPayRemittanceType = members("ACH", "CHECK", "CREDIT_CARD", "OTHER", "VIRTUAL_CARD", "WIRE");
export type BillPayRemittanceType = keyof typeof BillPayRemittanceType;

export const FundingTypeEnum = members("LENDING", "TRADITIONAL_BILL_PAY");
export type FundingTypeEnum = keyof typeof FundingTypeEnum;

// Bank accounts

export const BankAccountState = members("COMPLETED", "IMPORT_PROBLEM", "NEEDS_DOCUMENTS", "UNDER_REVIEW");
export type BankAccountState = keyof typeof BankAccountState;

export const BankAccountType = members("CHECKING", "OTHER", "SAVINGS");
export type BankAccountType = keyof typeof BankAccountType;

export const BankConnectionStatus = members("CONNECTED", "DELETED", "DISCONNECTED", "UNKNOWN");
export type BankConnectionStatus = keyof typeof BankConnectionStatus;

export const BankConnectionType = members("MANUAL", "MX", "PLAID", "UNSPECIFIED");
export type BankConnectionType = keyof typeof BankConnectionType;

export const BankIntegrationsMode = members("AGGREGATION", "VERIFICATION");
export type BankIntegrationsMode = keyof typeof BankIntegrationsMode;

export const MicroDepositStatus = members("ACTIVE", "ALL_ATTEMPTS_USED", "COMPLETED", "EXPIRED", "UNSPECIFIED");
export type MicroDepositStatus = keyof typeof MicroDepositStatus;

// Rewards

export const RewardFullfillmentTypeEnum = members("ACH", "PHYSICAL_CHECK", "STATEMENT_CREDIT");
export type RewardFullfillmentTypeEnum = keyof typeof RewardFullfillmentTypeEnum;

export const RewardPayoutFrequencyType = members("MONTHLY", "QUARTERLY", "YEARLY");
export type RewardPayoutFrequencyType = keyof typeof RewardPayoutFrequencyType;

export const RewardPillarType = members("EXCLUSION", "INCLUSION");
export type RewardPillarType = keyof typeof RewardPillarType;

export const RewardPolicyTypeEnum = members("BILLING_FREQUENCY", "SECURED_TIERED", "TIERED");
export type RewardPolicyTypeEnum = keyof typeof RewardPolicyTypeEnum;

export const RewardProfileType = members("BILLING_FREQUENCY", "DUAL_TIER", "MULTI_TIER", "POINTS", "SINGLE_TIER");
export type RewardProfileType = keyof typeof RewardProfileType;

export const RewardRedemptionFulfillmentType = members(
  "ACH",
  "CHECK",
  "GIFT_CARD",
  "PHYSICAL_GIFT_CARD",
  "STATEMENT_CREDIT",
  "VIRTUAL_GIFT_CARD",
);
export type RewardRedemptionFulfillmentType = keyof typeof RewardRedemptionFulfillmentType;

export const RewardRedemptionRedemptionType = members(
  "CASH_BACK",
  "CORVENA_TRAVEL",
  "GIFT_CARD",
  "NON_PARTNER_TRAVEL",
  "PARTNER_TRAVEL",
  "STATEMENT_CREDIT",
);
export type RewardRedemptionRedemptionType = keyof typeof RewardRedemptionRedemptionType;

export const RewardRedemptionStatus = members("COMPLETED", "DENIED", "PENDING");
export type RewardRedemptionStatus = keyof typeof RewardRedemptionStatus;

export const RewardRequiredBillingCycleType = members(
  "DAILY",
  "MONTHLY",
  "NET25",
  "PREPAID",
  "QUARTERLY",
  "SEMIMONTHLY",
  "WEEKLY",
  "YEARLY",
);
export type RewardRequiredBillingCycleType = keyof typeof RewardRequiredBillingCycleType;

export const RewardSpendPeriodType = members("MONTHLY", "QUARTERLY", "YEARLY");
export type RewardSpendPeriodType = keyof typeof RewardSpendPeriodType;

export const RewardsAccrualMultiplierTypes = members("BASE", "HOTELS", "RESTAURANTS", "SUBSCRIPTIONS");
export type RewardsAccrualMultiplierTypes = keyof typeof RewardsAccrualMultiplierTypes;

// People, roles, identity and addresses

export const AddressDeliverabilityStatus = members(
  "DELIVERABLE",
  "DELIVERABLE_INCORRECT_UNIT",
  "DELIVERABLE_MISSING_UNIT",
  "DELIVERABLE_UNNECESSARY_UNIT",
  "UNDELIVERABLE",
);
export type AddressDeliverabilityStatus = keyof typeof AddressDeliverabilityStatus;

export const OfacStatus = members("CLEAR", "FAILED", "NO_DOB", "PENDING", "POSITIVE", "REVIEWING");
export type OfacStatus = keyof typeof OfacStatus;

export const SuggestedAddressAction = members("NOT_PROVIDED", "NOT_USED", "USED");
export type SuggestedAddressAction = keyof typeof SuggestedAddressAction;

export const TermsOfServiceEntity = members("CORVENA_V1", "REASSIGN_VIRTUAL_CARDS");
export type TermsOfServiceEntity = keyof typeof TermsOfServiceEntity;

/** A person's role in the company. The app names and offers `ADMIN`, `BOOKKEEPER`, `AUDITOR` and `MEMBER`. */
export const UserRole = members(
  "ADMIN",
  "APPROVER",
  "AUDITOR",
  "BANK_ACCOUNT_ADMIN",
  "BOOKKEEPER",
  "CX_READ_ONLY",
  "DISPUTE_ADMIN",
  "DOVEV_COMPANY_CREATOR",
  "DOVEV_USER_MANAGER",
  "FINANCE_ADMIN",
  "MEMBER",
  "NO_ACCESS",
  "SUPER_ADMIN",
  "TRANSACTION_ANALYST",
);
export type UserRole = keyof typeof UserRole;

export const UserRoleAttribute = members("BOOKKEEPER_MAKE_PAYMENT", "BOOKKEEPER_TRANSACTION_SETTINGS");
export type UserRoleAttribute = keyof typeof UserRoleAttribute;

// Alerts, to-dos, notifications and onboarding

/** A push notification carries one of these as its `alert_type`. */
export const AlertType = members(
  "ALLOCATION_APPROVED",
  "ALLOCATION_DENIED",
  "ALLOCATION_FUNDS_LOW",
  "ALLOCATION_OUT_OF_FUNDS",
  "ALLOCATION_REQUESTED",
  "ALLOCATION_UPDATED",
  "APPROVE_PURCHASE",
  "AUTHORIZATION_DENIED",
  "BILL_PAY_PAYMENT_FUND_REQUEST",
  "BUDGET_APPROACHING_TARGET",
  "BUDGET_EXPIRATION",
  "BUDGET_EXPIRING",
  "BUDGET_LIMIT_INCREASE_REQUESTED",
  "BUDGET_LIMIT_INCREASE_REQUEST_APPROVED",
  "BUDGET_MEMBER",
  "BUDGET_NEARING_END_OF_BUFFER",
  "BUDGET_OUT_OF_FUNDS",
  "BUDGET_RETIRED",
  "BUDGET_TARGET_EXCEEDED",
  "CARD_ACTIVATED",
  "CARD_ALMOST_BLOCKED",
  "CARD_BLOCKED",
  "CARD_DECLINED",
  "CARD_EXPIRING",
  "CARD_FROZEN",
  "CARD_ORDERED",
  "CARD_ORDER_SHIPPED",
  "CARD_ORDER_STATUS_UPDATE",
  "CARD_UNBLOCKED",
  "COMPANY_ALLOCATION",
  "COMPANY_CLOSED",
  "COMPANY_FROZEN",
  "COMPANY_UNFROZEN",
  "FIRST_PHYSICAL_CARD_AUTHORIZATION",
  "FIRST_PHYSICAL_CARD_ORDER_AUTHORIZATION",
  "FRAUD_CONFIRMED",
  "FUNDS_REQUEST",
  "FUNDS_SENT",
  "IRS_DATA_REQUIRED",
  "NEEDS_APPROVAL",
  "NUDGE_TRANSACTION",
  "PAYMENT_DECLINED_NSF",
  "PAYMENT_DECLINED_WHITELIST",
  "PAYMENT_PAST_DUE_01_DAYS",
  "PAYMENT_PAST_DUE_12_DAYS",
  "PAYMENT_POSTED",
  "RECATEGORIZED_PURCHASE",
  "REIMBURSEMENT_APPROVED",
  "REIMBURSEMENT_CANCEL_PAYMENT",
  "REIMBURSEMENT_DENIED",
  "REIMBURSEMENT_REQUEST",
  "REIMBURSEMENT_UNDO_APPROVAL",
  "REIMBURSEMENT_UNDO_DENIAL",
  "REQUEST_APPROVED",
  "REQUEST_DENIED",
  "STATEMENT_GENERATED",
  "SUSPICIOUS_TRANSACTION",
  "THREE_DS_CHALLENGE",
  "UNCATEGORIZED_PURCHASE",
  "USER_ACCOUNT_AUTO_FROZEN_WARNING",
  "USER_ACCOUNT_FROZEN",
  "USER_ACCOUNT_FROZEN_TO_ADMINS",
  "USER_ACCOUNT_FROZEN_TO_BUDGET_OWNER",
  "USER_ACCOUNT_UNFROZEN",
  "USER_ACCOUNT_UNFROZEN_TEMPORARILY",
  "USER_ACCOUNT_UNFROZEN_TEMPORARILY_TO_ADMINS",
  "USER_ACCOUNT_UNFROZEN_TEMPORARILY_TO_BUDGET_OWNER",
  "USER_ALLOCATION_ALERT",
  "USER_ALLOCATION_EXPIRATION",
  "USER_RESTORED_ALERT",
  "USER_RESTRICTED_ALERT",
  "VERIFY_ADDRESS_FOR_MIGRATION",
  "VIRTUAL_CARD_AUTO_FROZEN_WARNING",
  "VIRTUAL_CARD_CREATED",
  "VIRTUAL_CARD_IS_FROZEN",
  "VIRTUAL_CARD_IS_FROZEN_TO_BUDGET_OWNER",
  "VIRTUAL_CARD_NO_LONGER_FROZEN",
  "VIRTUAL_CARD_NO_LONGER_FROZEN_TO_BUDGET_OWNER",
  "VIRTUAL_CARD_TEMPORARILY_UNFROZEN_WARNING",
  "VIRTUAL_CARD_TEMPORARILY_UNFROZEN_WARNING_TO_ADMINS",
  "VIRTUAL_CARD_TEMPORARILY_UNFROZEN_WARNING_TO_BUDGET_OWNER",
);
export type AlertType = keyof typeof AlertType;

export const CorvenaInternalToDoType = members(
  "ACTIVATE_CARD",
  "ASSISTING_INCOMPLETE_TRANSACTION",
  "BUDGET_LIMIT_INCREASE_REQUESTS",
  "CLEAN_UP_VIRTUAL_CARD",
  "DATE_OF_BIRTH",
  "FEEDZAI_SUSPICIOUS_TRANSACTION",
  "FIRST_PHYSICAL_CARD",
  "FUNDS_REQUEST",
  "INCOMPLETE_TRANSACTION",
  "PAYMENT_DUE",
  "POST_TRANSACTION_REVIEW",
  "REIMBURSEMENT_REQUEST",
  "USER_SHIPPING_ADDRESS",
);
export type CorvenaInternalToDoType = keyof typeof CorvenaInternalToDoType;

/** The way a reminder takes to a person. */
export const MessageType = members("BOTH", "EMAIL", "PUSH");
export type MessageType = keyof typeof MessageType;

export const OnboardingDismissal = members(
  "COMPLETE_TRANSACTION_WIDGET",
  "CORVENA_GUIDES_BANNER",
  "FIRST_ADMIN_ACTIVATE_CARDS_FLOW",
  "GET_STARTED_TAB",
);
export type OnboardingDismissal = keyof typeof OnboardingDismissal;

export const OnboardingGuideType = members(
  "ADMIN_CREDIT_BUILDER",
  "ADMIN_UNSECURED_LINE_OF_CREDIT",
  "BOOK_KEEPER_CREDIT_BUILDER",
  "BOOK_KEEPER_UNSECURED_LINE_OF_CREDIT",
  "MEMBER_CREDIT_BUILDER",
  "MEMBER_UNSECURED_LINE_OF_CREDIT",
);
export type OnboardingGuideType = keyof typeof OnboardingGuideType;

export const UserNotificationDeliveryEnum = members("EMAIL", "MOBILE", "SMS");
export type UserNotificationDeliveryEnum = keyof typeof UserNotificationDeliveryEnum;

export const UserNotificationFrequencyEnum = members(
  "EVERYDAY",
  "FRIDAY",
  "INSTANT",
  "MONDAY",
  "SATURDAY",
  "SUNDAY",
  "THURSDAY",
  "TUESDAY",
  "WEDNESDAY",
);
export type UserNotificationFrequencyEnum = keyof typeof UserNotificationFrequencyEnum;

export const UserNotificationTypeEnum = members("REIMBURSEMENTS");
export type UserNotificationTypeEnum = keyof typeof UserNotificationTypeEnum;

// Spend reports and sorting

export const SortDirection = members("ASC", "DESC");
export type SortDirection = keyof typeof SortDirection;

export const TimeAggregatedSpendReportPeriod = members("DAY", "MONTH", "QUARTER", "WEEK", "YEAR");
export type TimeAggregatedSpendReportPeriod = keyof typeof TimeAggregatedSpendReportPeriod;

export const TopSpendReportAggregateType = members("BUDGET", "CUSTOM_TAG", "MERCHANT", "USER");
export type TopSpendReportAggregateType = keyof typeof TopSpendReportAggregateType;
