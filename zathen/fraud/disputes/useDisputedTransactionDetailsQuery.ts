import { gql, useQuery } from "~/app/core/graphql";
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
  const { data, ...result } = useQuery(DISPUTED_TRANSACTION_DETAILS_QUERY, {
    variables: { transactionId },
    fetchPolicy: "network-only",
  });
  const { currentUser, transaction } = data ?? {};
  const isThere = currentUser && transaction && "threeDsStatus" in transaction;
  return { ...result, disputeData: isThere ? { currentUser, transaction } : undefined };
}
