/*
 * Makes one sentence of a failed transfer's return codes. The code that is present decides the
 * direction, pull or push, and the direction decides which of the reader's traits matters. Both
 * together pick the message, and the code's description goes in front of it.
 */
import type { Types } from "~/generated/api";

export const GENERIC_ERROR_MESSAGE = "There was an error with this reimbursement. Contact Customer Support for help.";
export const GENERIC_ERROR_DESCRIPTION = "Reimbursement failed";

/** What the banks' codes mean, each exactly as it is. */
const descriptions: { [code: string]: string } = {
  C02: "Incorrect routing number",
  R02: "Account closed",
  R03: "Unable to locate account",
  R10: "Not authorized",
  R13: "Invalid routing number",
  R28: "Routing number error",
};

/**
 * hasOwn keeps out names that the object inherits. An unlisted code reads as the generic
 * description.
 */
export const getReimbursementReturnCodeDescription = (code: string): string =>
  (Object.hasOwn(descriptions, code) && descriptions[code]) || GENERIC_ERROR_DESCRIPTION;

/** The company's account is its administrators' concern, the other one that of whoever was to get the money. */
const messages = {
  pull: {
    concerned:
      "There was a problem pulling funds from the company’s bank account. Please check credentials and balance to ensure funds can be pulled.",
    others:
      "There was a problem pulling funds from your company’s bank account. We’ve notified the admin, check back soon.",
  },
  push: {
    concerned:
      "There was a problem depositing funds into your account. Please verify the banking details you gave us on your profile page.",
    others:
      "There was a problem depositing funds into your employee’s account. Please have them verify their banking details are correct.",
  },
};

type ReturnCodes = Types["ReimbursementReturnCodes"] | null | undefined;
type Reader = { canApproveTierTwo: boolean; isSubmitter: boolean };

/** Why a bank transfer has failed, for whoever reads it. */
export function getAchErrorInfo(returnCodes: ReturnCodes, { canApproveTierTwo, isSubmitter }: Reader): string {
  // Null and undefined codes become an empty object and end in the generic text below.
  const { pullReturnCode: pull, pushReturnCode: push } = returnCodes ?? {};
  // With two codes neither direction's advice would cover the whole failure, so no code is named.
  if (pull && push) return "There were errors with this reimbursement. Contact Customer Support for help.";
  // An empty code counts as none, here and in the check above.
  const code = pull || push;
  if (!code) return `${GENERIC_ERROR_DESCRIPTION}: ${GENERIC_ERROR_MESSAGE}`;
  // A failed pull is judged by canApproveTierTwo and a failed push by isSubmitter. A submitter
  // with pull code R02 therefore reads "Account closed R02: There was a problem pulling funds from
  // your company’s bank account", and so on.
  const isConcerned = pull ? canApproveTierTwo : isSubmitter;
  const message = messages[pull ? "pull" : "push"][isConcerned ? "concerned" : "others"];
  return `${getReimbursementReturnCodeDescription(code)} ${code}: ${message}`;
}
