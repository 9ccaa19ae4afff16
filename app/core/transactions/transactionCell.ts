/*
 * Says what a list row needs of a transaction and flattens the answer into a plain model. The
 * fragment spreads those of the avatars and the status tag, and the converter passes the user to
 * userAvatarOf and the whole transaction to the status tag's converter. The model's date comes
 * from dateOf, which is exported so that a list can sort raw transactions into days by the same
 * rule.
 */
import type { TransactionCellFragment } from "~/generated/api";
import { gql } from "../graphql/gql";
import { USER_AVATAR_FRAGMENT, userAvatarOf } from "../people/avatars";
import { TagTypeKind } from "../schemaEnums";
import { MERCHANT_AVATAR_FRAGMENT } from "./merchantAvatar";
import { TRANSACTION_STATUS_TAG_FRAGMENT, TransactionStatusTagFragmentToModel } from "./statusTag";

/** What one row of a list of purchases shows. */
export const TRANSACTION_CELL_FRAGMENT = gql<"TransactionCellFragment">`
  fragment TransactionCellFragment on Transaction {
    id
    cleanedMerchantName
    merchantName
    amount
    clearedAt
    isLocked
    isNudgeable
    nudgeDetails {
      isNudgeable
      notNudgeableReason
    }
    budget {
      id
      name
    }
    user {
      id
      displayName
      ...UserAvatarFragment
    }
    tags {
      id
      note
      tagType {
        id
        kind
      }
    }
    receiptStatus
    isParent
    statusTag
    isReconciled
    occurredAt
    hasAllRequiredFieldsCompleted
    permittedActions {
      approveDeny
      canApprove
      update
    }
    reviews {
      id
    }
    ...MerchantAvatarFragment
    ...TransactionStatusTagFragment
  }
  ${MERCHANT_AVATAR_FRAGMENT}
  ${USER_AVATAR_FRAGMENT}
  ${TRANSACTION_STATUS_TAG_FRAGMENT}
`;

/** The day under which a purchase stands: when it settled, and until then when it was made. */
export const dateOf = ({
  isReconciled,
  clearedAt,
  occurredAt,
}: Partial<Pick<TransactionCellFragment, "isReconciled" | "clearedAt" | "occurredAt">>) =>
  (isReconciled ? clearedAt : null) ?? occurredAt ?? 0;

/**
 * Follows what the converter returns, so a field added or removed there changes this type with it.
 */
export type TransactionCellModel = ReturnType<typeof TransactionCellFragmentToModel>;

/**
 * Without a transaction it still returns a whole model: texts are empty, amount and date are 0,
 * flags are false and statusTagData is null. The reason against a nudge, the receipt status and
 * the business purpose have no default, so a reader must expect undefined there. The business
 * purpose is the note of the first tag whose type is NOTE.
 */
export function TransactionCellFragmentToModel(transaction?: TransactionCellFragment | null) {
  // The empty object keeps the destructuring from throwing on null, and leaves each part undefined
  // for the optional chains below.
  const { isReconciled, user, budget, nudgeDetails, permittedActions } = transaction ?? {};
  return {
    id: transaction?.id ?? "",
    amount: transaction?.amount ?? 0,
    cleanedMerchantName: transaction?.cleanedMerchantName ?? "",
    merchantName: transaction?.merchantName ?? "",
    isReconciled: !!isReconciled,
    date: dateOf(transaction ?? {}),
    spenderName: user?.displayName ?? "",
    userId: user?.id ?? "",
    isLocked: !!transaction?.isLocked,
    statusTagData: TransactionStatusTagFragmentToModel(transaction),
    isNudgeable: !!nudgeDetails?.isNudgeable,
    canUpdate: !!permittedActions?.update,
    canApproveDeny: !!permittedActions?.approveDeny,
    hasReviews: !!transaction?.reviews?.length,
    notNudgeableReason: nudgeDetails?.notNudgeableReason,
    isParent: !!transaction?.isParent,
    businessPurpose: transaction?.tags?.find(({ tagType }) => tagType?.kind === TagTypeKind.NOTE)?.note,
    budget: { id: budget?.id ?? "", name: budget?.name ?? "" },
    receiptStatus: transaction?.receiptStatus,
    userAvatar: userAvatarOf(user),
  };
}
