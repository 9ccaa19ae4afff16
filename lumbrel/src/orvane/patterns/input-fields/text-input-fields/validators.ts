/**
 * Judges texts such as tax numbers, postal codes and email addresses, and gives each verdict with
 * a message to show. The number checks look at the length first and go on to issuing rules or a
 * weighted checksum only when it fits. Validators that depend on an option are made by a function
 * that takes the option and returns the check. Character sets are mostly left to the caller, so a
 * length check alone accepts letters.
 */
interface ValidationResult {
  isValid: boolean;
  /** Counts only for a text that isn't valid. */
  errorMessage: string;
}

export type Validator = (text: string) => ValidationResult;

/**
 * One object is shared by several validators, so a caller must not change it.
 */
const valid: ValidationResult = { isValid: true, errorMessage: "" };
const withoutBlanks = (text: string) => text.replace(/\s/g, "");

/**
 * Without a minimum the length must be exact. With 9 and 8 the message reads "TFN must be 8-9
 * digits." It is filled in for a valid text too, so isValid has to be read first.
 */
export function lengthValidator(text: string, name: string, maximum: number, minimum = maximum): ValidationResult {
  const range = minimum === maximum ? maximum : `${minimum}-${maximum}`;
  return {
    isValid: text.length >= minimum && text.length <= maximum,
    errorMessage: `${name} must be ${range} digits.`,
  };
}

/** Was printed on the specimen cards of wallets, and used by thousands until it was voided. */
const specimenSsn = "078051120";

export function ssnValidator(text: string): ValidationResult {
  const compact = withoutBlanks(text);
  // A part that doesn't begin with a digit counts as 0, which the ranges below refuse: "abcdefghi"
  // has the right length but isn't recognized.
  const [area, group, serial] = [text.slice(0, 3), text.slice(3, 5), text.slice(5, 9)].map((part) =>
    /^\d/.test(part) ? Number.parseInt(part, 10) : 0,
  ) as [number, number, number];
  // Areas run from 1 to 899 without 666, and neither group nor serial may be all zeros.
  // 899-01-0001 passes, 900-45-6789 doesn't.
  const isIssued = area > 0 && area !== 666 && area < 900 && group > 0 && serial > 0;
  if (compact.length === 9 && compact !== specimenSsn && isIssued) return valid;
  return {
    isValid: false,
    errorMessage: text.length === 9 ? "We couldn't recognize this SSN." : "SSN must be 9 digits. Check and try again.",
  };
}

export const streetAddress1Validator =
  (refusesPoBoxes: boolean): Validator =>
  (text) => {
    // Dropping blanks and dots brings the spellings together: "P.O. Box 12" becomes "pobox12".
    const words = text.replace(/[ .]/g, "").toLowerCase();
    const isPoBox = words.includes("pobox") || words.includes("postofficebox");
    return refusesPoBoxes && isPoBox
      ? { isValid: false, errorMessage: "Enter a street address, not a PO Box." }
      : valid;
  };

/** All other countries are taken for the United States. */
const postalCodeLengths: { [country: string]: number } = { can: 6, aus: 4 };
/**
 * Case doesn't matter: "CAN" and "can" both give 6.
 */
export const postalCodeLength = (country: string) => postalCodeLengths[country.toLowerCase()] ?? 5;

export const postalCodeValidator =
  (country: string): Validator =>
  (text) =>
    lengthValidator(text, "ZIP", postalCodeLength(country));

/** Numbers are ten digits long, whatever the country. */
export const phoneNumberValidator =
  (_country: string): Validator =>
  (text) =>
    lengthValidator(text, "Phone number", 10);

/**
 * Needs a weight for each digit; a missing one would turn the sum into NaN. Both callers check the
 * length first for that reason.
 */
const weightedSum = (digits: number[], weights: number[]) =>
  digits.reduce((sum, digit, place) => sum + digit * weights[place]!, 0);

const recognized = (isValid: boolean): ValidationResult => ({
  isValid,
  errorMessage: "We couldn't recognize this number.",
});

/** The check of the Australian Business Register. */
export function abnValidator(text: string): ValidationResult {
  // A letter becomes NaN and carries through the sum, so the remainder is never 0 and the number
  // isn't recognized.
  const digits = [...withoutBlanks(text)].map(Number);
  const length = lengthValidator(withoutBlanks(text), "ABN", 11);
  if (!length.isValid) return length;
  const [first = 0, ...others] = digits;
  // The first digit is lowered by one before weighting. For 51 824 753 556 the sum is 534, which
  // is 6 times 89; a last digit of 7 adds 19 and fails.
  return recognized(weightedSum([first - 1, ...others], [10, 1, 3, 5, 7, 9, 11, 13, 15, 17, 19]) % 89 === 0);
}

/** The check of the Australian Taxation Office. */
export function tfnValidator(text: string): ValidationResult {
  const digits = [...withoutBlanks(text)].map(Number);
  const length = lengthValidator(withoutBlanks(text), "TFN", 9, 8);
  if (!length.isValid) return length;
  // An eight-digit number simply leaves the last weight unused. 123456782 gives 253, which is 23
  // times 11, and 12345679 gives 242, which is 22 times 11.
  return recognized(weightedSum(digits, [1, 4, 3, 7, 5, 8, 6, 9, 10]) % 11 === 0);
}

export const emailValidator = (text: string): ValidationResult =>
  isEmail(text)
    ? valid
    : { isValid: false, errorMessage: 'Invalid entry. Email must be in the format of "name@example.com".' };

function isEmail(text: string): boolean {
  // Dots and at signs may stand anywhere inside quotes, so a text that opens with a quote skips
  // this check.
  if (!text.startsWith('"') && /^[.@]|\.\.|@@/.test(text)) return false;
  const isQuoted = text.includes('"');
  const [local, domain] = isQuoted ? splitQuoted(text) : split(text);
  // Both split functions return two empty strings when they find no domain, and an empty domain
  // fails in isDomain.
  return local.length <= 64 && (isQuoted ? local !== "" : isLocalPart(local)) && isDomain(domain);
}

function split(text: string): [local: string, domain: string] {
  const [local = "", domain] = text.split("@");
  return domain === undefined ? ["", ""] : [local, domain];
}

/** The domain follows the quoted part: `"any thing"@example.com`. */
function splitQuoted(text: string): [local: string, domain: string] {
  const at = text.indexOf('"@');
  return at < 0 ? ["", ""] : [text.slice(0, at + 1), text.slice(at + 2).split('"')[0]!];
}

const isLocalPart = (local: string) => /[a-zA-Z0-9!#$%&'*+/=?^_`{|}~-]/.test(local) && !local.endsWith(".");

function isDomain(domain: string): boolean {
  if (domain.length > 255) return false;
  if (domain.startsWith("[") && domain.endsWith("]")) return true;
  const labels = domain.split(".", 31);
  // A lone "example" has too few labels, and "example." ends in an empty one, so both are refused.
  return labels.length >= 2 && labels.every((label) => /[a-zA-Z0-9]/.test(label) && !/^-|-$/.test(label));
}
