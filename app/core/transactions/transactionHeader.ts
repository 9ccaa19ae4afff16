/*
 * Gathers what a purchase's header shows from the fragments of its smaller parts. The converter
 * gives the whole transaction to the merchant's and the status tag's own converters, reads the
 * remaining fields itself, and passes the reviewers on as they came in the answer.
 */
import type { TransactionHeaderFragment } from "~/generated/api";
import { gql } from "../graphql/gql";
import { MERCHANT_AVATAR_FRAGMENT, MerchantAvatarFragmentToModel } from "./merchantAvatar";
import { TRANSACTION_REVIEWERS_FRAGMENT } from "./reviewers";
import { TRANSACTION_STATUS_TAG_FRAGMENT, TransactionStatusTagFragmentToModel } from "./statusTag";

/** What stands at the top of every page about one purchase. */
export const TRANSACTION_HEADER_FRAGMENT = gql<"TransactionHeaderFragment">`
  fragment TransactionHeaderFragment on Transaction {
    id
    amount
    isLocked
    reviewRequiredForTransaction
    company {
      id
      activeTransactionReviewSettingType
    }
    user {
      id
      displayName
    }
    ...MerchantAvatarFragment
    ...TransactionReviewersFragment
    ...TransactionStatusTagFragment
  }
  ${MERCHANT_AVATAR_FRAGMENT}
  ${TRANSACTION_REVIEWERS_FRAGMENT}
  ${TRANSACTION_STATUS_TAG_FRAGMENT}
`;

export type TransactionHeaderModel = ReturnType<typeof TransactionHeaderFragmentToModel>;

/**
 * The merchant's fields are spread first, so a field named below replaces one of the same name
 * among them. Without a transaction the amount is 0, the reviewers are an empty list and the
 * status tag is null, while approverType has no default and stays undefined.
 */
export const TransactionHeaderFragmentToModel = (transaction?: TransactionHeaderFragment | null) => ({
  ...MerchantAvatarFragmentToModel(transaction),
  amount: transaction?.amount ?? 0,
  /** How the company approves purchases. */
  approverType: transaction?.company?.activeTransactionReviewSettingType,
  reviewers: transaction?.reviewers ?? [],
  statusTagData: TransactionStatusTagFragmentToModel(transaction),
  isLocked: !!transaction?.isLocked,
  reviewRequiredForTransaction: !!transaction?.reviewRequiredForTransaction,
  spenderName: transaction?.user?.displayName ?? "",
});
