/*
 * Turns decline codes into sentences for the cardholder and tells which codes mean that funds were
 * lacking. declineText looks a code up in a fixed table, except for a failed address check, whose
 * text is put together from the company's billing address. isInsufficientFunds is separate from
 * the wording: the declined purchase screen uses it to decide whether to offer a remedy.
 */
import { DeclineReason } from "~/app/core/appEnums";

type BillingAddress = Partial<Record<"street1" | "street2" | "city" | "state" | "zipCode" | "country", string | null>>;

/**
 * These sentences are each shared by several codes, so a change of wording here shows for all of
 * them. This one serves both an inactive account and an inactive company.
 */
const notActive = "Account is not active.";
const cardNotActive = "Card is not active. Make sure you have activated this card.";
/**
 * Used for exactly the two codes in insufficientFundsCodes below, so whoever reads this sentence
 * is also the one who may be offered a remedy.
 */
const insufficientFunds = "Insufficient funds. Check to make sure budget & card have enough funds.";
const invalid = "Invalid transaction.";
const suspicious = "Transaction has been flagged for suspicious activity.";

/**
 * The undefined in the value type makes readers of the table deal with codes it does not know.
 * ADDRESS_VERIFICATION_FAILED has no entry, because declineText handles it before looking here.
 */
const texts: { [code: string]: string | undefined } = {
  [DeclineReason.ACCOUNT_NOT_ACTIVE]: notActive,
  [DeclineReason.CANCELLED_CARD]: "Card has been canceled. Please order a new card.",
  [DeclineReason.CARD_HAS_EXPIRED]: "Card has expired. Please order a new card.",
  [DeclineReason.CARD_INACTIVE]: cardNotActive,
  [DeclineReason.CARD_INSUFFICIENT_FUNDS]: insufficientFunds,
  [DeclineReason.CARD_IS_BLOCKED]: "Card is blocked. Contact support to unblock card.",
  [DeclineReason.CARD_ON_HOLD]: "Card not active. Contact customer support to activate your card.",
  [DeclineReason.CARD_NOT_ACTIVE]: cardNotActive,
  [DeclineReason.CARD_LOST]: "Card has been reported as lost.",
  [DeclineReason.CARD_STOLEN]: "Card has been reported as stolen.",
  [DeclineReason.COMPANY_FUNDS_INSUFFICIENT]: "Company funds were insufficient. Talk to an admin.",
  [DeclineReason.COMPANY_NOT_ACTIVE]: notActive,
  [DeclineReason.CONTACTLESS_ENTRY_NOT_ALLOWED]: "Tap-to-pay not allowed. Please try swiping or inserting card.",
  [DeclineReason.ERROR_READING_CREDIT_MASTER]: invalid,
  [DeclineReason.EXCEEDS_MAX_DOLLAR_LIMIT]:
    "Exceeded maximum dollar limit. Check selected budget to make sure there are enough funds.",
  [DeclineReason.EXCEEDS_NUM_USES]: "Exceeded allowed number of uses. Create a new online card or contact support.",
  [DeclineReason.EXCEEDS_TRANSACTION_LIMIT]:
    "Exceeded transaction limit. Check selected budget to make sure there are enough funds.",
  [DeclineReason.EXCEEDS_VC_BALANCE]:
    "Exceeded online card balance. Check to make sure budget & card have enough funds.",
  [DeclineReason.EXCEEDS_VC_LIMIT]: "Exceeded online card limit. Check to make sure budget & card have enough funds.",
  [DeclineReason.EXPIRATION_MISMATCH]:
    "Expiration date does not match. Check if the expiration date is correct and try again.",
  [DeclineReason.EXPIRATION_DATE_REQUIRED]:
    "Missing expiration date. Check if the expiration date is correct and try again.",
  [DeclineReason.FRAUD_REPORTED]: "Fraud has been reported on this card.",
  [DeclineReason.INVALID_CHIP_DATA]:
    "Chip is invalid. Try inserting card again. If problem persists, chip may be damaged and you may need to order a replacement card.",
  [DeclineReason.INVALID_CVC]: "Invalid CVC. Check CVC and try again.",
  [DeclineReason.INVALID_MCC_CODE]: "Invalid MCC code",
  [DeclineReason.INVALID_TRANSACTION]: invalid,
  [DeclineReason.MAG_STRIPE_ERROR]:
    "Magnetic stripe error. Try again. If problem persists, card may be damaged and you may need to order a replacment card",
  [DeclineReason.MATCHING_MEMO]: invalid,
  [DeclineReason.MERCHANT_NOT_ALLOWED]:
    "Spend at this merchant or location is not allowed. Contact your admin for more information.",
  [DeclineReason.INSUFFICIENT_FUNDS]: insufficientFunds,
  [DeclineReason.OUTSIDE_REGION]: "Spend at this location is not allowed. Contact support for more information.",
  [DeclineReason.POTENTIAL_FRAUD]: suspicious,
  [DeclineReason.CARD_SECURITY_BREACH]: suspicious,
  [DeclineReason.SUSPICIOUS_ACTIVITY]: suspicious,
  [DeclineReason.TCC_NOT_ALLOWED]: "Spend at this merchant not allowed.",
  [DeclineReason.NOT_ALLOWED]: "Transaction is not allowed.",
  [DeclineReason.CARD_SUSPENDED]: "Card has been suspended.",
  [DeclineReason.NETWORK_OVER_CAPACITY]:
    "Network is over capacity to process this transaction. Please try again later.",
  [DeclineReason.ZIPCODE_MISMATCH]:
    "Billing zipcode does not match this card. Check if your billing zipcode is correct and try again.",
};

/** Why a purchase was declined, and what helps. The backend has words of its own for codes that are new to the app. */
export function declineText(
  code: string | null | undefined,
  ownWords: string,
  address?: BillingAddress | null,
): string {
  // Has to come before the lookup: the table has no entry for this code, so it would end in the
  // backend's words without the address that the cardholder needs to compare.
  if (code === DeclineReason.ADDRESS_VERIFICATION_FAILED) return wrongAddress(address);
  // The app's text wins over the backend's wherever there is one. ownWords must therefore always
  // be something fit to show, as it is the last resort.
  return texts[code ?? ""] ?? ownWords;
}

function wrongAddress(address?: BillingAddress | null) {
  // A missing address becomes an empty object, so taking it apart does not throw.
  const { street1, street2, city, state, zipCode, country } = address ?? {};
  // The second street line is left out when it is empty. "1 Main St", "Floor 2", "Springfield",
  // "IL", "62701" and "US" become three lines: "1 Main St, ", then "  Floor 2,", then
  // "Springfield, IL, 62701, US".
  const lines = [
    `${street1 ?? ""}, `,
    ...(street2 ? [`  ${street2},`] : []),
    [city, state, zipCode, country].join(", "),
  ];
  // The blank line sets the address apart from the sentence, so the field that shows this has to
  // allow several lines.
  return `Address verification failed. Make sure the billing address is:\n\n${lines.join("\n")}`;
}

/**
 * COMPANY_FUNDS_INSUFFICIENT is not among them: a higher card limit or a look at the budget does
 * not help when the company itself lacks money. The element type admits null and undefined, so
 * that includes accepts a missing code.
 */
const insufficientFundsCodes: readonly (string | null | undefined)[] = [
  DeclineReason.CARD_INSUFFICIENT_FUNDS,
  DeclineReason.INSUFFICIENT_FUNDS,
];

/**
 * A missing code gives false, and then RemedyButton shows nothing.
 */
export const isInsufficientFunds = (code: string | null | undefined): boolean => insufficientFundsCodes.includes(code);
