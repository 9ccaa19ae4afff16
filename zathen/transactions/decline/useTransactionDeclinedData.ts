/*
 * Loads a declined purchase together with the current user's id, and offers ways to load it again.
 * The fragment gathers what the screen shows and what choosing a remedy depends on.
 */
import { gql, usePullToRefreshApollo, useRecord } from "~/app/core/graphql";
import { CARD_INFO_FIELD_FRAGMENT, TRANSACTION_HEADER_FRAGMENT } from "~/app/core/transactions";

/**
 * The remedies need both limit and availableFunds: the first reveals a colleague's change, the
 * second is what the card could still spend and what an undo goes back to.
 */
const DECLINED_TRANSACTION_FRAGMENT = gql<"DeclinedTransactionFragment">`
  fragment DeclinedTransactionFragment on Transaction {
    id
    occurredAt
    declineDetails {
      code
      reason
    }
    budget {
      id
      name
      balance
      limitless
      permittedActions {
        updateAllocations
      }
    }
    card {
      id
      permittedActions {
        update
      }
      userAllocation {
        id
        limit
        availableFunds
        shareBudgetFunds
      }
      ...CardInfoFieldFragment
    }
    company {
      id
      billingAddress {
        id
        city
        country
        state
        street1
        street2
        zipCode
      }
    }
    ...TransactionHeaderFragment
  }
  ${CARD_INFO_FIELD_FRAGMENT}
  ${TRANSACTION_HEADER_FRAGMENT}
`;

/**
 * node can return any kind of record, so the hook names "Transaction" as the one it expects. The
 * alias gives the result a telling name.
 */
export const TRANSACTION_DECLINED_QUERY = gql<"TransactionDeclinedQuery">`
  query TransactionDeclinedQuery($transactionId: ID!) {
    currentUser {
      id
    }
    transaction: node(id: $transactionId) {
      id
      ...DeclinedTransactionFragment
    }
  }
  ${DECLINED_TRANSACTION_FRAGMENT}
`;

/** A purchase that was declined, as it stands now. */
export function useTransactionDeclinedData(transactionId: string) {
  const { record, instead, data, refetch } = useRecord(TRANSACTION_DECLINED_QUERY, "Transaction", {
    variables: { transactionId },
  });
  // The same refetch serves the pull gesture and, returned below, the check before a limit is
  // raised.
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  return { transaction: record, instead, refetch, refreshing, onRefresh, currentUserId: data?.currentUser?.id };
}
