/*
 * Fetches the current user and one transaction in a single query and hands them on as one object,
 * next to whatever else useRecord returns.
 */
import { gql, useRecord } from "~/app/core/graphql";
import { DISPUTED_TRANSACTION_FRAGMENT, DISPUTING_USER_FRAGMENT } from "~/app/core/transactions";

export const DISPUTED_TRANSACTION_DETAILS_QUERY = gql<"DisputedTransactionDetailsQuery">`
  query DisputedTransactionDetailsQuery($transactionId: ID!) {
    currentUser {
      id
      ...DisputingUserFragment
    }
    transaction: node(id: $transactionId) {
      id
      ...DisputedTransactionFragment
    }
  }
  ${DISPUTED_TRANSACTION_FRAGMENT}
  ${DISPUTING_USER_FRAGMENT}
`;

/** All that a dispute of a purchase needs, as it stands now. */
export function useDisputedTransactionDetailsQuery(transactionId: string) {
  const {
    record: transaction,
    data,
    ...result
  } = useRecord(DISPUTED_TRANSACTION_DETAILS_QUERY, "Transaction", {
    variables: { transactionId },
    mustBeCurrent: true,
  });
  const { currentUser } = data ?? {};
  // Both or nothing: while either is missing, disputeData is undefined, so a caller has a single
  // thing to check.
  return { ...result, disputeData: currentUser && transaction ? { currentUser, transaction } : undefined };
}
