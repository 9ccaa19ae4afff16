/*
 * Checks the words and sums that the sheet shows before a decision on several reimbursements, and
 * the sentence that follows it. Both tables work on the same small selections, in which some or
 * all submitters have a linked bank account.
 */
import { expect, test } from "vitest";
import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import type { ReimbursementCellFragment } from "~/generated/api";
import { bulkOutcome, bulkTerms } from "./bulkTexts";

const { APPROVE, DENY, TRY_AGAIN, PAY_MANUALLY } = ReimbursementConfirmationType;

/**
 * Carries just the fields that these cases need, hence the cast. No funds are requested in any of
 * them.
 */
const asked = (amount: number, submitterHasLinkedBankAccount: boolean, canApproveTierTwo = true) =>
  ({
    amount,
    submitterHasLinkedBankAccount,
    permittedActions: { canApprove: true, canApproveTierTwo },
  }) as ReimbursementCellFragment;

/**
 * In the first selection 3,000 of 3,500 can go by bank; in the second it is all of its 3,000.
 */
const [mixed, banked] = [
  [asked(1_000, true), asked(2_000, true), asked(500, false)],
  [asked(1_000, true), asked(2_000, true)],
];

// The expected values are label, title, total and subtitle, in this order. The fourth row differs
// from the second in its missing tier two permission: that alone turns "Approve & Pay" into
// "Approve".
test.each([
  ["some by bank", mixed, APPROVE, true, ["Approve & Pay", "Pay ACH", 3_000, "2 reimbursements"]],
  ["all by bank", banked, APPROVE, true, ["Approve & Pay", "Total", 3_000, "Payment method: ACH"]],
  ["without the bank", mixed, APPROVE, false, ["Approve", "Total", 3_500, undefined]],
  ["for the budget alone", [asked(1_000, true, false)], APPROVE, true, ["Approve", "Total", 1_000, undefined]],
  ["a denial", mixed, DENY, true, ["Deny", "Total Requested", 3_500, undefined]],
  ["by hand", mixed, PAY_MANUALLY, true, ["Pay Manually", "Total", 3_500, undefined]],
  ["once more", banked, TRY_AGAIN, true, ["Pay", "Pay ACH", 3_000, "2 reimbursements"]],
])("%s: the sheet names what is paid, and how", (_, selected, type, isAchOn, expected) => {
  const { label, shownTitle, shownTotal, subtitle } = bulkTerms(selected, type, isAchOn);
  expect([label, shownTitle, shownTotal, subtitle]).toEqual(expected);
});

// Three are selected each time, so the second sentence is due as soon as fewer come back: 3 - 1 =
// 2.
test.each([
  [APPROVE, 3, "Approved 3 reimbursements."],
  [APPROVE, 1, "Approved 1 reimbursement. 2 couldn't be approved."],
  [TRY_AGAIN, 2, "Payment is pending for 2 reimbursements. 1 couldn't be paid."],
])("whoever decides on three reads what became of all of them", (type, count, expected) => {
  // Without a fulfillment type of ACH, an approval's text says nothing of a pending payment.
  const done = Array.from({ length: count }, () => ({ fulfillmentType: null }));
  expect(bulkOutcome(mixed, type, done)).toBe(expected);
});
