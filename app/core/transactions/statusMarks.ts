/*
 * Turns the status model of a purchase into a short text with the look of its tag. backendMark
 * looks up the tag sent by the backend and may find nothing, whereas reckonedMark goes through the
 * raw facts and always returns a mark. Both draw on the same constants, so that a state reads
 * alike whichever way it was found. Those marks are shared objects, so callers must not change
 * them.
 */
import type { Screens } from "../navigation/screens";
import { type StatusTagValues, TransactionReviewSettingsApprovalType, TransactionReviewStatus } from "../schemaEnums";
import type { TransactionStatusTagModel } from "./statusTag";

/** A word or two for where a purchase stands. */
export type StatusMark = {
  text: string;
  /** The colour of its tag. Without one it is plain text everywhere. */
  kind?: "Primary" | "Success" | "Warning" | "Error" | "Neutral";
  outline?: boolean;
  /** Nothing is to be done, so that lists say it in plain text. */
  isQuiet?: boolean;
  /** Explains it to whoever asks. */
  explanation?: Extract<keyof Screens, "DisputedInfoBottomSheet" | "DisputeUpdatedInfoSheet">;
};

const filled = (kind: StatusMark["kind"], text: string): StatusMark => ({ kind, text });
const outlined = (kind: StatusMark["kind"], text: string): StatusMark => ({ kind, text, outline: true });
/**
 * Copies the mark, so the one passed in keeps its own look.
 */
const quiet = (mark: StatusMark): StatusMark => ({ ...mark, isQuiet: true });

const pending = quiet(outlined("Primary", "Pending"));
const approved = quiet(filled("Success", "Approved"));
const complete = quiet(filled("Success", "Complete"));
const reviewed = filled("Neutral", "Reviewed");
const declined = filled("Error", "Declined");
const disputed: StatusMark = { ...filled("Primary", "Disputed"), explanation: "DisputedInfoBottomSheet" };
const disputeUpdate: StatusMark = { ...outlined("Neutral", "Dispute update"), explanation: "DisputeUpdatedInfoSheet" };
/**
 * The same word in two looks: the spender's own is the more prominent one.
 */
const denied = { own: filled("Error", "Denied"), others: outlined("Error", "Denied") };
const incomplete = { own: filled("Warning", "Incomplete"), others: filled("Neutral", "Incomplete") };

const { LAYERS } = TransactionReviewSettingsApprovalType;
const { APPROVED, AWAITING_ADMIN_APPROVAL, AWAITING_BUDGET_OWNER_APPROVAL, DENIED } = TransactionReviewStatus;

type MarkFor = (data: TransactionStatusTagModel) => StatusMark;

const awaitedFromCaller: MarkFor = (data) => {
  if (data.isPtrApprovalStatusWithLayers) return filled("Warning", "Needs your approval");
  // Either flag makes room for the admin wording, but the status must agree. With
  // AWAITING_ADMIN_APPROVAL and neither flag the text is still "Needs approval".
  const isSecondTier = data.isOldPtrAdminApproval || data.isOldPtrBookkeeperApproval;
  const isAdmins = isSecondTier && data.status === AWAITING_ADMIN_APPROVAL;
  return filled("Warning", isAdmins ? "Admin approval" : "Needs approval");
};

const awaitedFromOthers: MarkFor = (data) => {
  if (data.isPtrApprovalStatusWithLayers) return { text: "Pending approval" };
  // A review whose status is null also counts as the admins' turn; only
  // AWAITING_BUDGET_OWNER_APPROVAL, or no review at all, gives "Needs approval".
  const isAdmins = data.hasTransactionReview && data.status !== AWAITING_BUDGET_OWNER_APPROVAL;
  return outlined("Primary", isAdmins ? "Admin approval" : "Needs approval");
};

/**
 * Fixed marks stand as they are; the two functions are for tags whose text depends on the rest of
 * the model. Entries are optional, so the compiler doesn't demand one for each new tag.
 */
const backendMarks: { [tag in StatusTagValues]?: StatusMark | MarkFor } = {
  PENDING: pending,
  DISPUTE_WON: outlined("Primary", "Dispute Won"),
  DISPUTE_LOST: outlined("Primary", "Dispute Lost"),
  DISPUTED_STATUS: disputed,
  DISPUTED_UPDATE_STATUS: disputeUpdate,
  APPROVED_STATUS: approved,
  CURRENT_USER_DENIED_STATUS: denied.own,
  NOT_CURRENT_USER_DENIED_STATUS: denied.others,
  DECLINED_STATUS: declined,
  REVIEW_STATUS: reviewed,
  NON_PTR_COMPLETE_STATUS: complete,
  NON_PTR_INCOMPLETE_STATUS: incomplete.own,
  PTR_CURRENT_USER_INCOMPLETE_STATUS: incomplete.own,
  PTR_NOT_CURRENT_USER_INCOMPLETE_STATUS: incomplete.others,
  SEQUENCE_PTR_UPCOMING_APPROVAL_STATUS: outlined("Warning", "Upcoming approval"),
  PTR_CURRENT_USER_APPROVAL_STATUS: awaitedFromCaller,
  PTR_NOT_CURRENT_USER_APPROVAL_STATUS: awaitedFromOthers,
};

/** What the backend says of a purchase. A newer backend may say what this app has no words for. */
export function backendMark(data: TransactionStatusTagModel): StatusMark | undefined {
  const mark = data.statusTag ? backendMarks[data.statusTag] : undefined;
  return typeof mark === "function" ? mark(data) : mark;
}

/** What the phone works out by itself, where the backend doesn't say. */
export function reckonedMark(
  data: TransactionStatusTagModel,
  { isOwn, isDetailsPage }: { isOwn: boolean; isDetailsPage: boolean },
): StatusMark {
  const { approverType, status, hasAllRequiredFieldsCompleted: isComplete } = data;
  const whose = isOwn ? "own" : "others";
  // The order of these checks is the priority. Declines and disputes come before approvals, so a
  // disputed purchase that was also approved reads "Disputed".
  if (data.isDeclined) return declined;
  if (data.showDisputeUpdateTag) return disputeUpdate;
  if (data.isDisputed) return disputed;
  // No approver type means that the company has no approvals: a review is enough, and otherwise
  // completeness decides. Settlement isn't looked at here.
  if (!approverType) return data.hasReviews ? reviewed : isComplete ? complete : incomplete.own;
  if (status === APPROVED) return approved;
  if (status === DENIED) return denied[whose];

  const isAdmins = status === AWAITING_ADMIN_APPROVAL;
  // Once it is the admins' turn, missing fields and settlement no longer hold the purchase back,
  // so both checks skip that status.
  if (!isAdmins && !isComplete) return incomplete[whose];
  // Comes before the settlement check, so a purchase that needs no review reads "Complete" even
  // while it is unsettled.
  if (!data.reviewRequiredForTransaction) return complete;
  if (!isAdmins && !data.isReconciled) return pending;

  const hasLayers = approverType === LAYERS;
  // The caller's own turn goes before the wording for others. Layers replace the text even in the
  // admins' turn.
  if (data.hasApproval) {
    const text = isAdmins ? "Admin approval" : "Needs approval";
    return filled("Warning", hasLayers ? "Needs your approval" : text);
  }
  // Past this line, the admins' turn is possible only with layers.
  if (!hasLayers && (isAdmins || data.hasTransactionReview)) return outlined("Primary", "Admin approval");
  // Lists get plain text without a count; the details page goes on to the tags below.
  if (!isDetailsPage) return { text: data.isFutureApprover && !isAdmins ? "Upcoming approval" : "Pending approval" };
  // With two reviewers outstanding this reads "Pending approval (2)".
  if (!data.isFutureApprover) return outlined("Primary", `Pending approval (${data.remainingApproversCount})`);
  return isAdmins ? { text: "Upcoming approval" } : outlined("Primary", "Upcoming approval");
}
