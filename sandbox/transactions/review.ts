/*
 * Runs the approval of purchases. A purchase holds a list of reviewer slots in the order in which
 * they are asked, and a history of steps whose newest entry is its review status. beginReview
 * fills both, decide closes the first waiting slot and adds a step, and reviewRights works out
 * from them what the caller may do. The mutations check those rights before they change anything.
 * A denied purchase goes through unlocking and then resubmission, which begins the review again.
 */
import { GraphQLError } from "graphql";
import type { ApproverType, TransactionReviewStatus, Types } from "~/generated/api";
import { now } from "../clock";
import { permittedActions } from "../company/permissions";
import type { Context, Fields } from "../features";
import { isReported } from "../fraud/suspicion";
import type { Entity, Store } from "../store";
import { approversFor, eligibleFor } from "./approvers";
import { isComplete } from "./completeness";
import { seenTransaction, seenTransactions } from "./seen";

type Transaction = Types["Transaction"];
type Slot = Types["TransactionReviewer"];

const awaiting: { [type in ApproverType]?: TransactionReviewStatus } = {
  BUDGET_OWNER: "AWAITING_BUDGET_OWNER_APPROVAL",
  ADMIN: "AWAITING_ADMIN_APPROVAL",
};

/**
 * Relies on addStep putting the newest step first. Without a review the result is undefined, which
 * isDecided counts as undecided.
 */
export const reviewStatusOf = ({ transactionReview }: Transaction): TransactionReviewStatus | null | undefined =>
  transactionReview?.statusHistory?.[0]?.status;

export const isDecided = (transaction: Transaction): boolean =>
  ["APPROVED", "DENIED"].includes(reviewStatusOf(transaction) ?? "");

/**
 * The first waiting slot is the one whose turn it is, so the order of reviewers is the order of
 * approval.
 */
const waitingSlot = ({ reviewers }: Transaction) => reviewers?.find(({ status }) => status === "WAITING");

function addStep(store: Store, transaction: Transaction, step: Types["TransactionReviewStep"]) {
  transaction.transactionReview ??= store.add("TransactionReview", { statusHistory: [] });
  const review = transaction.transactionReview;
  // A step's own insertedAt replaces the default, which lets a review be recorded at a given time,
  // such as when a purchase settled.
  review.statusHistory = [
    store.add("TransactionReviewStep", { insertedAt: now(), ...step }),
    ...(review.statusHistory ?? []),
  ];
}

/** Puts a purchase before its first approver. */
export function beginReview(store: Store, transaction: Transaction, user: Types["User"] | null, insertedAt = now()) {
  const approvers = approversFor(transaction);
  if (!approvers.length) return;
  // All slots are made anew, so after a resubmission earlier approvals no longer count, while the
  // history keeps them.
  transaction.reviewers = approvers.map((approverType) => ({ approverType, status: "WAITING" }));
  addStep(store, transaction, { status: awaiting[approvers[0]!] ?? "AWAITING_APPROVAL", user, insertedAt });
}

/** Fills the slot that waits. The last approval, or any denial, ends the review. */
export function decide(
  store: Store,
  transaction: Transaction,
  user: Types["User"],
  { isApproved, note, at = now() }: { isApproved: boolean; note?: string | null; at?: number },
) {
  // Callers must make sure that a slot is waiting; decideAll does so through reviewRights.
  const slot = waitingSlot(transaction)!;
  const status = isApproved ? "APPROVED" : "DENIED";
  const decided: Slot = { ...slot, status, user, reviewerId: user.id, reviewedAt: at };
  transaction.reviewers = transaction.reviewers!.map((one) => (one === slot ? decided : one));
  // Read only after the decided slot has been put in place, or it would be found again. With a
  // budget owner and an administrator, the first approval reaches AWAITING_ADMIN_APPROVAL and the
  // second APPROVED. A denial looks for no next slot, so later ones stay WAITING.
  const next = isApproved ? waitingSlot(transaction) : undefined;
  const reached = next ? (awaiting[next.approverType!] ?? "AWAITING_APPROVAL") : status;
  addStep(store, transaction, { status: reached, user, note: note?.trim() || null, insertedAt: at });
  // Its spender opens it again to mend it.
  if (!isApproved) transaction.isLocked = true;
}

/** What the caller has to do with a purchase's approval. */
export function reviewRights({ store, user }: Context, transaction: Transaction) {
  const waiting = (transaction.reviewers ?? []).filter(({ status }) => status === "WAITING");
  // Waiting slots alone don't prove an open review, because a denial leaves the later ones behind;
  // hence the look at the status too.
  const isOpen = !isDecided(transaction) && !isReported(transaction) && waiting.length > 0;
  const decides = ({ approverType }: Slot) => eligibleFor(store, transaction, approverType!).includes(user);
  const [current, ...later] = isOpen ? waiting : [];
  const isReady = transaction.type === "CLEAR" && !transaction.isLocked && isComplete(store, transaction);
  const isAwaited = current !== undefined && isReady && decides(current);
  // Being upcoming doesn't depend on the purchase being complete, settled or unlocked, as being
  // awaited does. Whoever could fill both the current and a later slot counts as awaited as long
  // as the purchase is ready.
  return {
    isAwaited,
    isLast: isAwaited && !later.length,
    isUpcoming: !isAwaited && later.some(decides),
    isSecondTier: current?.approverType === "ADMIN",
  };
}

function decideAll(context: Context, ids: readonly string[], isApproved: boolean, note: string | null | undefined) {
  const transactions = seenTransactions(context, ids);
  // All are checked before the first is decided, so one refusal leaves every purchase as it was.
  // The ids have lost their duplicates by then; a repeated one would fill two slots of the same
  // purchase.
  if (!transactions.every((transaction) => reviewRights(context, transaction).isAwaited)) {
    throw new GraphQLError("Not all of these purchases wait for the caller's decision");
  }
  for (const transaction of transactions) decide(context.store, transaction, context.user, { isApproved, note });
  return { transactions };
}

function deniedOwn(context: Context, id: string): Entity<"Transaction"> {
  const transaction = seenTransaction(context, id);
  if (transaction.user !== context.user) throw new GraphQLError("not_authorized");
  if (reviewStatusOf(transaction) !== "DENIED") throw new GraphQLError("The purchase wasn't denied");
  return transaction;
}

/**
 * Marks are for companies without an approval setting; with one, the approvers' decisions take
 * their place.
 */
export const mayMark = ({ user }: Context): boolean =>
  !user.company?.activeTransactionReviewSettingType && Boolean(permittedActions(user).transactionReview);

export const fields: Fields = {
  Transaction: {
    reviewRequiredForTransaction: (transaction) => !isReported(transaction) && approversFor(transaction).length > 0,
    // While a purchase is reported as suspicious nobody is shown as still to decide, but decisions
    // already made stay visible.
    reviewers: (transaction) =>
      (transaction.reviewers ?? []).filter(({ status }) => status !== "WAITING" || !isReported(transaction)),
    reviews: ({ reviews }) => (reviews ?? []).filter(({ deletedAt }) => !deletedAt),
  },
  TransactionReview: {
    mostRecentStatus: ({ statusHistory }) => statusHistory?.[0],
  },
  Mutation: {
    approveTransactionsWithIds: (_, { input }, context) => decideAll(context, input.transactionIds, true, input.note),
    denyTransactionsWithIds: (_, { input }, context) => decideAll(context, input.transactionIds, false, input.note),
    setIsReviewedForTransactions(_, { input: { transactionIds, isReviewed } }, context) {
      const { store, user } = context;
      if (!mayMark(context)) throw new GraphQLError("not_authorized");
      const transactions = seenTransactions(context, transactionIds);
      for (const transaction of transactions) {
        // The caller's former mark goes in either case, so marking twice leaves one mark and
        // unmarking leaves none. Other people's marks are untouched.
        const others = (transaction.reviews ?? []).filter(({ reviewer }) => reviewer !== user);
        const own = isReviewed ? [store.add("TransactionReviewMark", { reviewer: user, insertedAt: now() })] : [];
        transaction.reviews = [...others, ...own];
      }
      return { transactions };
    },
    unlockTransactionForResubmission(_, { input }, context) {
      const transaction = deniedOwn(context, input.transactionId);
      // The status stays DENIED, which resubmission requires; until then the spender can edit the
      // purchase.
      transaction.isLocked = false;
      return { transaction };
    },
    resubmitTransactionForApproval(_, { input }, context) {
      const transaction = deniedOwn(context, input.transactionId);
      if (transaction.isLocked) throw new GraphQLError("The purchase is locked");
      beginReview(context.store, transaction, context.user);
      return { transaction };
    },
  },
};
