/*
 * Checks which text a pair of return codes gives to an administrator, to the submitter and to
 * someone who is neither. Each row compares just the beginning of the text or a part of it, so the
 * advice that follows can be reworded freely.
 */
import { expect, test } from "vitest";
import { getAchErrorInfo } from "./achErrors";

const [admin, submitter, nobody] = [
  { canApproveTierTwo: true, isSubmitter: false },
  { canApproveTierTwo: false, isSubmitter: true },
  { canApproveTierTwo: false, isSubmitter: false },
];

// The row with "constructor" guards the lookup: every plain object inherits a property of that
// name, and it must not pass for a description.
test.each([
  [{ pullReturnCode: "R02" }, admin, "Account closed R02: There was a problem pulling funds from the company’s"],
  [{ pullReturnCode: "R02" }, submitter, "Account closed R02: There was a problem pulling funds from your company’s"],
  [
    { pushReturnCode: "R03" },
    submitter,
    "Unable to locate account R03: There was a problem depositing funds into your account",
  ],
  [
    { pushReturnCode: "R03" },
    admin,
    "Unable to locate account R03: There was a problem depositing funds into your employee’s",
  ],
  [{ pushReturnCode: "constructor" }, nobody, "Reimbursement failed constructor: "],
  [{ pullReturnCode: "R02", pushReturnCode: "R03" }, admin, "There were errors with this reimbursement."],
  [null, admin, "Reimbursement failed: There was an error with this reimbursement."],
])("%o reads for %o: %s", (codes, reader, text) => expect(getAchErrorInfo(codes, reader)).toContain(text));
