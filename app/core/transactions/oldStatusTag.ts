/*
 * Fetches the raw facts about a purchase, such as its type, reviews, permissions and dispute, and
 * flattens them into a model from which its status can be reckoned without a tag from the backend.
 * Missing data becomes false, 0, null or an empty id; approverType alone may stay undefined, which
 * then reads as a company without approvals.
 */
import type { OldTransactionStatusTagFragment } from "~/generated/api";
import { gql } from "../graphql/gql";
import { TransactionReviewerStatus, TransactionSubtype } from "../schemaEnums";
import { TRANSACTION_REVIEWERS_FRAGMENT } from "./reviewers";

/** From this the phone works out itself where a purchase stands. */
export const OLD_TRANSACTION_STATUS_TAG_FRAGMENT = gql<"OldTransactionStatusTagFragment">`
  fragment OldTransactionStatusTagFragment on Transaction {
    id
    company {
      id
      activeTransactionReviewSettingType
    }
    type
    subtype
    hasAllRequiredFieldsCompleted
    isReconciled
    permittedActions {
      approveDeny
      futureApprover
    }
    reviews {
      id
    }
    ...TransactionReviewersFragment
    reviewRequiredForTransaction
    transactionReview {
      id
      mostRecentStatus {
        id
        status
      }
    }
    user {
      id
      company {
        id
        activeTransactionReviewSettingType
      }
    }
    disputeInfo {
      isDisputed
    }
  }
  ${TRANSACTION_REVIEWERS_FRAGMENT}
`;

/**
 * Taken out of the enum so that the list below can name them bare. That list is typed as unknown
 * so that includes accepts whatever subtype arrives, undefined too.
 */
const { CHARGEBACK, CHARGEBACK_REVERSAL, CHARGEBACK_SECOND, PRESENTMENT_SECOND, WRITE_OFF } = TransactionSubtype;

/** Money that moved because of a dispute. */
const disputeUpdates: readonly unknown[] = [
  CHARGEBACK,
  CHARGEBACK_REVERSAL,
  CHARGEBACK_SECOND,
  PRESENTMENT_SECOND,
  WRITE_OFF,
];

export type OldTransactionStatusTagModel = ReturnType<typeof OldTransactionStatusTagFragmentToModel>;

export function OldTransactionStatusTagFragmentToModel(transaction?: OldTransactionStatusTagFragment | null) {
  const { type, subtype, isReconciled, permittedActions, reviews, reviewers, transactionReview, user } =
    transaction ?? {};
  // A reviewer who denied still counts as outstanding: with one WAITING, one DENIED and one of
  // another status, remainingApproversCount is 2.
  const isAwaited = (status: unknown) =>
    status === TransactionReviewerStatus.WAITING || status === TransactionReviewerStatus.DENIED;
  // A decline is found by part of the type's name, so each type containing "DECLINE" counts.
  // isPending is the exact opposite of isReconciled, hence true when nothing is known.
  return {
    status: transactionReview?.mostRecentStatus?.status ?? null,
    userId: user?.id ?? "",
    showDisputeUpdateTag: disputeUpdates.includes(subtype),
    isDeclined: type?.includes("DECLINE") ?? false,
    remainingApproversCount: reviewers?.filter(({ status }) => isAwaited(status)).length ?? 0,
    isDisputed: !!transaction?.disputeInfo?.isDisputed,
    hasAllRequiredFieldsCompleted: !!transaction?.hasAllRequiredFieldsCompleted,
    isPending: !isReconciled,
    isReconciled: !!isReconciled,
    isFutureApprover: !!permittedActions?.futureApprover,
    hasReviews: !!reviews?.length,
    hasTransactionReview: !!transactionReview,
    reviewRequiredForTransaction: !!transaction?.reviewRequiredForTransaction,
    hasApproval: !!permittedActions?.approveDeny,
    /** How the spender's company approves purchases. */
    approverType: user?.company?.activeTransactionReviewSettingType,
  };
}
