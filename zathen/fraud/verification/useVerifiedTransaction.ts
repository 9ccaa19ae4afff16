/*
 * Loads a purchase and the current user in one query, and joins them as disputeData. Whatever else
 * useRecord returns, such as refetch and instead, goes through to the caller.
 */
import { gql, useRecord } from "~/app/core/graphql";
import {
  DISPUTED_TRANSACTION_FRAGMENT,
  DISPUTING_USER_FRAGMENT,
  TRANSACTION_HEADER_FRAGMENT,
} from "~/app/core/transactions";

export const TRANSACTION_VERIFY_QUERY = gql<"TransactionVerifyQuery">`
  query TransactionVerifyQuery($transactionId: ID!) {
    currentUser {
      id
      ...DisputingUserFragment
    }
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        clearedAt
        isReconciled
        occurredAt
        fraudReview {
          id
          isFraud
        }
        ...DisputedTransactionFragment
        ...TransactionHeaderFragment
      }
    }
  }
  ${DISPUTED_TRANSACTION_FRAGMENT}
  ${DISPUTING_USER_FRAGMENT}
  ${TRANSACTION_HEADER_FRAGMENT}
`;

/** The purchase that somebody is asked about, with all that a dispute of it needs. */
export function useVerifiedTransaction(transactionId: string) {
  // Without an id nothing is sent, so a caller may use this before it knows the purchase.
  const {
    record: transaction,
    data,
    ...result
  } = useRecord(TRANSACTION_VERIFY_QUERY, "Transaction", { variables: { transactionId }, skip: !transactionId });
  const { currentUser } = data ?? {};
  // All or nothing: if either half is missing this is undefined, and callers need just one check.
  return { ...result, disputeData: currentUser && transaction ? { currentUser, transaction } : undefined };
}

/**
 * Taken from the hook, so that it follows when the query changes.
 */
export type VerifiedTransaction = NonNullable<ReturnType<typeof useVerifiedTransaction>["disputeData"]>;
