/*
 * Words a decision on several reimbursements, before and after it is made. bulkTerms derives
 * everything from one question, whether the bank pays at least a part, and gives label, totals and
 * subtitle that fit each other. bulkOutcome compares what was selected with what came back and
 * adds a sentence for the rest. Nothing here keeps state.
 */
import { sumBy } from "es-toolkit";
import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import type { ReimbursementCellFragment } from "~/generated/api";
import { countOf } from "../reimbursement";

const { APPROVE, DENY, TRY_AGAIN, PAY_MANUALLY } = ReimbursementConfirmationType;

/**
 * A missing amount counts as 0.
 */
export const totalOf = (reimbursements: readonly ReimbursementCellFragment[]): number =>
  sumBy(reimbursements, ({ amount }) => amount ?? 0);

type Selected = readonly ReimbursementCellFragment[];

/** What the sheet says of a decision on several reimbursements at once. */
export function bulkTerms(selected: Selected, confirmationType: ReimbursementConfirmationType, isAchOn: boolean) {
  // One reimbursement that its reader can't approve at tier two is enough to make the whole
  // decision not final.
  const isFinal = selected.every(({ permittedActions }) => permittedActions?.canApproveTierTwo);
  const withBank = selected.filter(({ submitterHasLinkedBankAccount }) => submitterHasLinkedBankAccount);
  const isApproval = confirmationType === APPROVE;
  const isRetry = confirmationType === TRY_AGAIN;
  // Denying and paying by hand never involve the bank, whatever the accounts say.
  const paysByBank = isFinal && isAchOn && withBank.length > 0 && (isApproval || isRetry);
  const isAllByBank = paysByBank && withBank.length === selected.length;
  const requests = selected.filter(({ fundRequestAmount }) => (fundRequestAmount ?? 0) > 0);
  // Counts people, not reimbursements: three requests by two users give 2.
  const requesters = new Set(requests.map(({ user }) => user?.id)).size;
  const label = {
    [APPROVE]: paysByBank ? "Approve & Pay" : "Approve",
    [DENY]: "Deny",
    [TRY_AGAIN]: "Pay",
    [PAY_MANUALLY]: "Pay Manually",
  }[confirmationType];
  // For amounts of 1,000 and 2,000 with a bank account and 500 without, a final approval with ACH
  // on has a total of 3,500 but shows 3,000 under "Pay ACH".
  return {
    label,
    row: isApproval && paysByBank && !isAllByBank ? "Approve" : isRetry ? "Approve" : label,
    total: totalOf(selected),
    /** What the bank transfers, where that is a part of it, and else all. */
    shownTotal: paysByBank ? totalOf(withBank) : totalOf(selected),
    shownTitle:
      paysByBank && (isRetry || !isAllByBank) ? "Pay ACH" : confirmationType === DENY ? "Total Requested" : "Total",
    subtitle: paysByBank ? (isApproval && isAllByBank ? "Payment method: ACH" : countOf(withBank.length)) : undefined,
    paysByBank,
    funds: isApproval && requesters > 0 ? { title: isFinal ? "Assign funds" : "Request funds", requesters } : undefined,
  };
}

/** Says so where the backend couldn't do it with all that were asked for. */
export const restText = (asked: number, done: number, deed: string): string =>
  asked > done ? ` ${asked - done} couldn't be ${deed}.` : "";

/** What has become of so many of them. */
export function bulkOutcome(
  selected: Selected,
  confirmationType: ReimbursementConfirmationType,
  done: readonly { fulfillmentType: ReimbursementCellFragment["fulfillmentType"] }[],
): string {
  const count = countOf(done.length);
  // The deed is the word that follows "couldn't be", so it has to be a participle.
  const rest = (deed: string) => restText(selected.length, done.length, deed);
  if (confirmationType === DENY) return `Denied ${count}.${rest("denied")}`;
  if (confirmationType === TRY_AGAIN) return `Payment is pending for ${count}.${rest("paid")}`;
  if (confirmationType === PAY_MANUALLY) {
    // The verb follows the number done, not the number selected.
    return `${count} ${done.length === 1 ? "is" : "are"} ready to be paid.${rest("changed")}`;
  }
  const isFinal = selected.every(({ permittedActions }) => permittedActions?.canApproveTierTwo);
  // A single one that doesn't go by ACH drops the words about payment, since they would be untrue
  // of it.
  const isPending = isFinal && done.every(({ fulfillmentType }) => fulfillmentType === "ACH");
  return `Approved ${count}${isPending ? " & payment is pending" : ""}.${rest("approved")}`;
}
