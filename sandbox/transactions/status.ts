/*
 * Works out what the caller is told about a purchase: its status tag, the actions open to them,
 * and whether it can be disputed. Nothing is stored here; each answer is computed from the
 * purchase, its review and the caller's rights, so two people can get different tags for the same
 * purchase. It also settles who may read purchases and their tags.
 */
import type { Types } from "~/generated/api";
import { permittedActions } from "../company/permissions";
import type { Viewer } from "../company/visibility";
import type { Context, Feature, Fields } from "../features";
import { isReported } from "../fraud/suspicion";
import { approversFor } from "./approvers";
import { isComplete } from "./completeness";
import { nudgeDetails } from "./reminders";
import { mayMark, reviewRights, reviewStatusOf } from "./review";
import { concerns, isLocked, mayChange } from "./seen";

type Transaction = Types["Transaction"];

const isReconciled = ({ type }: Transaction) => type === "CLEAR";

const disputeUpdates = ["CHARGEBACK", "CHARGEBACK_REVERSAL", "CHARGEBACK_SECOND", "PRESENTMENT_SECOND", "WRITE_OFF"];

/** Where a purchase stands, as the caller sees it. */
export function statusTagOf(transaction: Transaction, context: Context): Transaction["statusTag"] {
  const { store, user } = context;
  const isOwn = transaction.user === user;
  // The first match wins, so the order of the checks is the rule: a decline or a dispute hides
  // whatever the review says.
  if (transaction.type === "DECLINE") return "DECLINED_STATUS";
  if (disputeUpdates.includes(transaction.subtype ?? "")) return "DISPUTED_UPDATE_STATUS";
  if (transaction.disputeInfo?.isDisputed || isReported(transaction)) return "DISPUTED_STATUS";
  const complete = isComplete(store, transaction);
  // Without an approval setting there is no sequence of approvers, and a mark by any reviewer
  // outranks completeness.
  if (!transaction.company?.activeTransactionReviewSettingType) {
    if (transaction.reviews?.length) return "REVIEW_STATUS";
    return complete ? "NON_PTR_COMPLETE_STATUS" : "NON_PTR_INCOMPLETE_STATUS";
  }
  const status = reviewStatusOf(transaction);
  // Decisions come before completeness: an approved purchase that later lacks something still
  // shows as approved.
  if (status === "APPROVED") return "APPROVED_STATUS";
  if (status === "DENIED") return isOwn ? "CURRENT_USER_DENIED_STATUS" : "NOT_CURRENT_USER_DENIED_STATUS";
  // Checked before settlement, so an unsettled purchase that lacks something shows as incomplete,
  // not as PENDING.
  if (!complete) return isOwn ? "PTR_CURRENT_USER_INCOMPLETE_STATUS" : "PTR_NOT_CURRENT_USER_INCOMPLETE_STATUS";
  if (!approversFor(transaction).length) return "NON_PTR_COMPLETE_STATUS";
  if (!isReconciled(transaction)) return "PENDING";
  const { isAwaited, isUpcoming } = reviewRights(context, transaction);
  if (isAwaited) return "PTR_CURRENT_USER_APPROVAL_STATUS";
  return isUpcoming ? "SEQUENCE_PTR_UPCOMING_APPROVAL_STATUS" : "PTR_NOT_CURRENT_USER_APPROVAL_STATUS";
}

function rights(transaction: Transaction, context: Context): Types["TransactionPermittedActions"] {
  const company = permittedActions(context.user);
  const { isAwaited, isLast, isUpcoming, isSecondTier } = reviewRights(context, transaction);
  const changes = mayChange(context, transaction);
  // Split parts count as locked with their whole, which the purchase's own flag wouldn't show.
  const updates = changes && !isLocked(transaction);
  return {
    approveDeny: isAwaited,
    canApprove: isAwaited && !isSecondTier,
    canApproveTierTwo: isAwaited && isSecondTier,
    finalApprover: isLast,
    futureApprover: isUpcoming,
    canSeeValidated: true,
    canUpdateCustomFields: updates,
    canUploadReceipt: updates,
    // Of several purchases those that aren't locked are edited, and the others named.
    update: changes,
    lock: Boolean(company.transactionLock),
    review: mayMark(context),
    updateBudgetDisregardingFunds: updates && Boolean(company.transactionUpdateBudgetDisregardingFunds),
  };
}

/** For how long a purchase can be disputed. */
const disputableDays = 120;

/** A split purchase is disputed as a whole. */
export function isDisputable({ disputeInfo, type, amount, clearedAt, parentTransaction }: Transaction): boolean {
  // Times are in seconds, hence the division. The limit is 120 × 86,400 = 10,368,000 seconds back,
  // and a purchase without clearedAt counts as time 0, which is too old.
  const isRecent = (clearedAt ?? 0) > Date.now() / 1000 - disputableDays * 24 * 60 * 60;
  // Refunds and zero amounts are out, since the amount must be above zero.
  return type === "CLEAR" && (amount ?? 0) > 0 && isRecent && !disputeInfo?.isDisputed && !parentTransaction;
}

export const fields: Fields = {
  Transaction: {
    isReconciled,
    isLocked,
    hasAllRequiredFieldsCompleted: (transaction, _, { store }) => isComplete(store, transaction),
    statusTag: (transaction, _, context) => statusTagOf(transaction, context),
    nudgeDetails: (transaction, _, context) => nudgeDetails(transaction, context),
    isNudgeable: (transaction, _, context) => nudgeDetails(transaction, context).isNudgeable,
    disputeInfo: (transaction, _, context) => ({
      isDisputed: Boolean(transaction.disputeInfo?.isDisputed),
      isDisputable: isDisputable(transaction) && mayChange(context, transaction),
      cardholderToken: `holder-${transaction.user?.id}`,
      companyToken: `company-${transaction.company?.id}`,
      transactionToken: `purchase-${transaction.id}`,
    }),
    permittedActions: (transaction, _, context) => rights(transaction, context),
  },
};

const mayRead = (transaction: Transaction, viewer: Viewer) => viewer.seesAll || concerns(transaction, viewer);

export const visible: Feature["visible"] = {
  Transaction: mayRead,
  // A tag is looked up through the purchases that hold it, and can be read by whoever may read
  // such a purchase in their own company. One that no purchase holds is visible to nobody, not
  // even to viewers who see everything.
  TransactionTag: (tag, viewer) =>
    viewer.store
      .all("Transaction")
      .some((owner) => owner.company === viewer.user.company && owner.tags?.includes(tag) && mayRead(owner, viewer)),
};
