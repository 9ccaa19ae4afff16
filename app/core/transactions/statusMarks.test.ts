/*
 * Checks the wording and look of status marks, both those worked out on the phone and those chosen
 * by the backend's tag. The helper renders a mark as a list and as a details page would show it,
 * so that one table row covers both. The data are partial models, cast to the full type, so that
 * fields left out are undefined and count as false.
 */
import { expect, test } from "vitest";
import { backendMark, reckonedMark } from "./statusMarks";
import type { TransactionStatusTagModel } from "./statusTag";

/**
 * A purchase with nothing left to do but approve it; the rows below spoil one condition at a time.
 */
const settled = { isReconciled: true, reviewRequiredForTransaction: true, hasAllRequiredFieldsCompleted: true };
const layers = { ...settled, approverType: "LAYERS" } as const;
const owners = { ...settled, approverType: "BUDGET_OWNER" } as const;
const adminsTurn = { status: "AWAITING_ADMIN_APPROVAL" } as const;

/** As a list and as the purchase's own page say it; a tag's colour stands behind its text. */
function said(data: Partial<TransactionStatusTagModel>, isOwn: boolean) {
  return [false, true].map((isDetailsPage) => {
    const mark = reckonedMark(data as TransactionStatusTagModel, { isOwn, isDetailsPage });
    // A mark without a kind is plain in both places, a quiet one only in lists. That is why a
    // pending purchase gives "Pending" and then "Pending [Primary outline]".
    const isPlain = !mark.kind || (mark.isQuiet && !isDetailsPage);
    return isPlain ? mark.text : `${mark.text} [${mark.kind}${mark.outline ? " outline" : ""}]`;
  });
}

// A row with a single text expects the list and the page to agree. The first one also fixes an
// order: declined wins although the purchase is disputed too.
test.each<[string, Partial<TransactionStatusTagModel>, list: string, page?: string]>([
  ["a declined one can't be disputed", { ...owners, isDeclined: true, isDisputed: true }, "Declined [Error]"],
  ["without approvals a look at it is enough", { hasReviews: true }, "Reviewed [Neutral]"],
  ["without approvals it must be complete", {}, "Incomplete [Warning]"],
  ["its spender completes it first", { ...owners, hasAllRequiredFieldsCompleted: false }, "Incomplete [Neutral]"],
  ["it hasn't settled", { ...owners, isReconciled: false }, "Pending", "Pending [Primary outline]"],
  [
    "it is too small for an approval",
    { ...owners, reviewRequiredForTransaction: false },
    "Complete",
    "Complete [Success]",
  ],
  ["the caller decides", { ...owners, hasApproval: true }, "Needs approval [Warning]"],
  ["the caller decides as an admin", { ...owners, ...adminsTurn, hasApproval: true }, "Admin approval [Warning]"],
  [
    "the caller decides in their layer",
    { ...layers, ...adminsTurn, hasApproval: true },
    "Needs your approval [Warning]",
  ],
  ["an admin decides", { ...owners, hasTransactionReview: true }, "Admin approval [Primary outline]"],
  [
    "two others decide",
    { ...layers, ...adminsTurn, remainingApproversCount: 2 },
    "Pending approval",
    "Pending approval (2) [Primary outline]",
  ],
  [
    "the caller decides later",
    { ...layers, isFutureApprover: true },
    "Upcoming approval",
    "Upcoming approval [Primary outline]",
  ],
])("%s", (_, data, list, page = list) => expect(said(data, false)).toEqual([list, page]));

// Only the spender, for whom isOwn is true, gets the filled tag; others see the same word
// outlined.
test("whoever was denied something has to act, and sees it filled", () => {
  const denied = { ...owners, status: "DENIED" } as const;
  expect([said(denied, true)[0], said(denied, false)[0]]).toEqual(["Denied [Error]", "Denied [Error outline]"]);
});

// The first two rows share a tag, and the model's flags alone change the text. The last one uses a
// tag that has no entry, which must give undefined instead of throwing.
test.each<[Partial<TransactionStatusTagModel>, string | undefined]>([
  [{ statusTag: "PTR_CURRENT_USER_APPROVAL_STATUS", isPtrApprovalStatusWithLayers: true }, "Needs your approval"],
  [{ statusTag: "PTR_CURRENT_USER_APPROVAL_STATUS", isOldPtrAdminApproval: true, ...adminsTurn }, "Admin approval"],
  [{ statusTag: "PTR_NOT_CURRENT_USER_APPROVAL_STATUS", hasTransactionReview: true }, "Admin approval"],
  [{ statusTag: "A_STATUS_OF_TOMORROW" as never }, undefined],
])("of %o the backend says %s", (data, text) => {
  expect(backendMark(data as TransactionStatusTagModel)?.text).toBe(text);
});
