import { gql, useQuery } from "~/app/core/graphql";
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
  const { data, ...result } = useQuery(TRANSACTION_VERIFY_QUERY, {
    variables: { transactionId },
    fetchPolicy: "cache-and-network",
    skip: !transactionId,
  });
  const { currentUser, transaction } = data ?? {};
  const isThere = currentUser && transaction && "isReconciled" in transaction;
  return { ...result, disputeData: isThere ? { currentUser, transaction } : undefined };
}

export type VerifiedTransaction = NonNullable<ReturnType<typeof useVerifiedTransaction>["disputeData"]>;
