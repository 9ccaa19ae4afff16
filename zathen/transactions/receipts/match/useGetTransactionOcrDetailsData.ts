/*
 * Fetches a purchase together with the user's company and its default budget. The hook prefers the
 * cleared purchase over the one asked for, and logs an error when loading ends without a purchase
 * or a user.
 */
import { useEffect } from "react";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { MERCHANT_AVATAR_FRAGMENT } from "~/app/core/fragments";
import { gql, useQuery } from "~/app/core/graphql";
import { TRANSACTION_TAG_FIELDS_FRAGMENT } from "../../details/tagFieldsModel";

/**
 * Spread on both the transaction asked for and its matchedClearTransaction, so that either can be
 * returned in the same shape.
 */
const TRANSACTION_OCR_DETAILS_TRANSACTION_FRAGMENT = gql<"TransactionOcrDetailsTransactionFragment">`
  fragment TransactionOcrDetailsTransactionFragment on Transaction {
    id
    amount
    type
    occurredAt
    authorizedAt
    clearedAt
    expiredAt
    isReconciled
    ...MerchantAvatarFragment
    ...TransactionTagFieldsFragment
  }
  ${MERCHANT_AVATAR_FRAGMENT}
  ${TRANSACTION_TAG_FIELDS_FRAGMENT}
`;

export const TRANSACTION_OCR_DETAILS_QUERY = gql<"TransactionOcrDetailsQuery">`
  query TransactionOcrDetailsQuery($transactionId: ID!) {
    currentUser {
      id
      company {
        id
        defaultBudget {
          id
        }
      }
    }
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        ...TransactionOcrDetailsTransactionFragment
        matchedClearTransaction {
          id
          ...TransactionOcrDetailsTransactionFragment
        }
      }
    }
  }
  ${TRANSACTION_OCR_DETAILS_TRANSACTION_FRAGMENT}
`;

/** The purchase that a receipt is about to be filed with. */
export function useGetTransactionOcrDetailsData(transactionId: string) {
  const { APM } = useFeatureAPM();
  // Asks the server instead of settling for the cache, so that a hold that has cleared in the
  // meantime is noticed.
  const { data, loading, error, refetch } = useQuery(TRANSACTION_OCR_DETAILS_QUERY, {
    variables: { transactionId },
    fetchPolicy: "network-only",
  });
  const { currentUser, transaction: node } = data ?? {};
  // Only a Transaction is asked for matchedClearTransaction, so the key, even with null in it,
  // tells a purchase from another kind of node.
  const asked = node && "matchedClearTransaction" in node ? node : undefined;
  // A hold that has settled lives on as another purchase.
  const transaction = asked?.matchedClearTransaction ?? asked;

  const isMissing = !loading && !(transaction && currentUser);
  const message = error?.message;
  // Logs in an effect with these dependencies, so that drawing the screen again with the same
  // failure doesn't log it again.
  useEffect(() => {
    if (isMissing) {
      void APM.log.error(`Transaction OCR Details: ${message ?? "Nil data after loading."}`, { transactionId });
    }
  }, [isMissing, message, transactionId, APM]);

  return { loading, transaction, currentUser, refetch };
}
