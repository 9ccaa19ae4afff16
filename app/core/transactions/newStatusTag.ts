/*
 * Fetches the status tag that the backend has chosen, together with the permissions and settings
 * that decide its wording, and reduces them to a flat model. Some tags leave open whose approval
 * is awaited; the three approval flags settle that when the tag is put into words.
 */
import type { NewTransactionStatusTagFragment } from "~/generated/api";
import { gql } from "../graphql/gql";
import { TransactionReviewSettingsApprovalType } from "../schemaEnums";

/** Where a purchase stands as the backend has worked it out, and what refines it. */
export const NEW_TRANSACTION_STATUS_TAG_FRAGMENT = gql<"NewTransactionStatusTagFragment">`
  fragment NewTransactionStatusTagFragment on Transaction {
    id
    company {
      id
      activeTransactionReviewSettingType
      permittedActions {
        transactionViewStatusTag
      }
    }
    hasAllRequiredFieldsCompleted
    permittedActions {
      approveDeny
      canApprove
      canApproveTierTwo
    }
    statusTag
    transactionReview {
      id
      mostRecentStatus {
        id
        status
      }
    }
  }
`;

export type NewTransactionStatusTagModel = ReturnType<typeof NewTransactionStatusTagFragmentToModel>;

export function NewTransactionStatusTagFragmentToModel(transaction?: NewTransactionStatusTagFragment | null) {
  const { company, permittedActions, statusTag, transactionReview } = transaction ?? {};
  // Absent permissions count as not granted.
  const { approveDeny, canApprove, canApproveTierTwo } = permittedActions ?? {};
  const isComplete = !!transaction?.hasAllRequiredFieldsCompleted;
  // The bookkeeper flag needs approveDeny without either of the two narrower rights. The admin and
  // layers flags hold only once the required fields are completed, so an incomplete purchase has
  // both false.
  return {
    status: transactionReview?.mostRecentStatus?.status ?? null,
    statusTag: statusTag ?? null,
    hasTransactionReview: !!transactionReview,
    isOldPtrBookkeeperApproval: !!approveDeny && !canApprove && !canApproveTierTwo,
    isOldPtrAdminApproval: isComplete && !!company?.permittedActions?.transactionViewStatusTag,
    isPtrApprovalStatusWithLayers:
      isComplete && company?.activeTransactionReviewSettingType === TransactionReviewSettingsApprovalType.LAYERS,
  };
}
