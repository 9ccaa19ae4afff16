/*
 * Works out what a purchase shows beyond its stored data: whether its receipt and required tags
 * are there, who may approve it, and which status the caller sees. The resolvers at the end lean
 * on the functions above them, so that status, nudges and permitted actions share one test of
 * completeness. Answers are computed anew from the transaction, the store and the calling user;
 * nothing is written back.
 */
import type { Types } from "~/generated/api";
import { visibilityFor } from "../company/visibility";
import type { Context, Fields } from "../features";
import type { Store } from "../store";
import { isCompleted } from "../tags/tags";

type Transaction = Types["Transaction"];

/** From this amount on, a purchase needs a receipt. */
const receiptRequiredFrom = 2_500;

const isDeclined = ({ type }: Transaction) => type === "DECLINE";
const isReconciled = ({ type }: Transaction) => type === "CLEAR";
/**
 * A missing amount counts as 0, and a refund's negative amount stays below the limit, so neither
 * calls for a receipt.
 */
const isReceiptRequired = (transaction: Transaction) =>
  !isDeclined(transaction) && (transaction.amount ?? 0) >= receiptRequiredFrom;

/**
 * An attached receipt counts even where none is needed. Without one, a purchase of 2,500 is
 * MISSING, while one of 2,499 or a declined one is NOT_REQUIRED.
 */
export function receiptStatusOf(transaction: Transaction): Transaction["receiptStatus"] {
  if (transaction.receipts?.length) return "ATTACHED";
  return isReceiptRequired(transaction) ? "MISSING" : "NOT_REQUIRED";
}

/**
 * Optional tags are passed over, and a purchase without tags fails nothing here, since an empty
 * list satisfies the check.
 */
export const isComplete = (transaction: Transaction): boolean =>
  receiptStatusOf(transaction) !== "MISSING" &&
  (transaction.tags ?? []).every((tag) => !tag.isRequired || isCompleted(tag));

export const reviewStatusOf = ({ transactionReview }: Transaction) => transactionReview?.mostRecentStatus?.status;

const isWaiting = (transaction: Transaction) => reviewStatusOf(transaction) === "AWAITING_BUDGET_OWNER_APPROVAL";

/** Who approves what is bought from a budget. */
const managersOf = (store: Store, { budget }: Transaction) =>
  store
    .all("UserAllocation")
    .filter((allocation) => allocation.budget === budget && allocation.isOwner)
    .map(({ user }) => user);

/** Nobody approves what they bought themselves, except an administrator. */
function mayApprove({ store, user }: Context, transaction: Transaction) {
  // What is incomplete cannot be approved by an administrator either, for this comes before the
  // question of who is asking.
  if (!isWaiting(transaction) || !isComplete(transaction)) return false;
  return Boolean(user.companyAdmin) || (transaction.user !== user && managersOf(store, transaction).includes(user));
}

/** Where a purchase stands, as the caller sees it. */
export function statusTagOf(transaction: Transaction, context: Context): Transaction["statusTag"] {
  const isOwn = transaction.user === context.user;
  // The order of these checks decides: a dispute hides the outcome of a review, and what has not
  // settled is PENDING whatever its review says.
  if (isDeclined(transaction)) return "DECLINED_STATUS";
  if (transaction.disputeInfo?.isDisputed) return "DISPUTED_STATUS";
  if (!isReconciled(transaction)) return "PENDING";
  const status = reviewStatusOf(transaction);
  if (status === "APPROVED") return "APPROVED_STATUS";
  if (status === "DENIED") return isOwn ? "CURRENT_USER_DENIED_STATUS" : "NOT_CURRENT_USER_DENIED_STATUS";
  // Without a review status no approval is under way, so completeness alone picks the tag.
  if (!status) return isComplete(transaction) ? "NON_PTR_COMPLETE_STATUS" : "NON_PTR_INCOMPLETE_STATUS";
  // Must come before the question of approval: the tag then tells whether the caller or somebody
  // else has to add what is missing.
  if (!isComplete(transaction)) {
    return isOwn ? "PTR_CURRENT_USER_INCOMPLETE_STATUS" : "PTR_NOT_CURRENT_USER_INCOMPLETE_STATUS";
  }
  return mayApprove(context, transaction) ? "PTR_CURRENT_USER_APPROVAL_STATUS" : "PTR_NOT_CURRENT_USER_APPROVAL_STATUS";
}

/**
 * Statuses not named here, such as those that still await somebody, make a reviewer WAITING. The
 * status belongs to the purchase, so its reviewers all show the same one.
 */
const reviewerStatus: { [status: string]: Types["TransactionReviewer"]["status"] } = {
  APPROVED: "APPROVED",
  DENIED: "DENIED",
};

function nudgeDetails(transaction: Transaction, { user }: Context): Types["NudgeDetails"] {
  const isNudgeable = transaction.user !== user && !isDeclined(transaction) && !isComplete(transaction);
  return { isNudgeable, notNudgeableReason: isNudgeable ? null : "Nothing is missing that others could add" };
}

export const fields: Fields = {
  Transaction: {
    // Matches on both user and budget, since one person may hold allocations of several budgets;
    // without a match the field stays undefined.
    userAllocation: ({ user, budget }, _, { store }) =>
      store.all("UserAllocation").find((allocation) => allocation.user === user && allocation.budget === budget),
    isReconciled,
    isParent: ({ childTransactions }) => Boolean(childTransactions?.edges?.length),
    receiptRequired: isReceiptRequired,
    receiptStatus: receiptStatusOf,
    hasAllRequiredFieldsCompleted: isComplete,
    isAnyValidated: ({ receipts }) => (receipts ?? []).some(({ validated }) => validated),
    statusTag: (transaction, _, context) => statusTagOf(transaction, context),
    reviewRequiredForTransaction: ({ transactionReview }) => Boolean(transactionReview),
    reviewers: (transaction, _, { store }) =>
      transaction.transactionReview
        ? managersOf(store, transaction).map((user) => ({
            user,
            reviewerId: (user as { id?: string } | undefined)?.id,
            approverType: "BUDGET_OWNER",
            status: reviewerStatus[reviewStatusOf(transaction) ?? ""] ?? "WAITING",
          }))
        : [],
    nudgeDetails: (transaction, _, context) => nudgeDetails(transaction, context),
    isNudgeable: (transaction, _, context) => nudgeDetails(transaction, context).isNudgeable,
    // Replaces the stored object, so both flags are there even if no dispute was ever stored. A
    // refund, with its amount below 0, is not disputable.
    disputeInfo: (transaction) => ({
      isDisputed: Boolean(transaction.disputeInfo?.isDisputed),
      isDisputable: isReconciled(transaction) && (transaction.amount ?? 0) > 0 && !transaction.disputeInfo?.isDisputed,
    }),
    permittedActions(transaction, _, context) {
      const approves = mayApprove(context, transaction);
      // A lock stops changes to fields and receipts but not approval, which depends on mayApprove
      // alone.
      const updates = !transaction.isLocked && visibilityFor(context)(transaction);
      return {
        approveDeny: approves,
        canApprove: approves,
        finalApprover: approves,
        canSeeValidated: true,
        canUpdateCustomFields: updates,
        canUploadReceipt: updates,
        update: updates,
        lock: Boolean(context.user.companyAdmin),
        review: false,
      };
    },
  },
};
