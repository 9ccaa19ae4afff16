import { useEffect } from "react";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { gql, usePullToRefreshApollo, useQuery } from "~/app/core/graphql";
import { CARD_INFO_FIELD_FRAGMENT } from "~/app/core/transactions";
import { TRANSACTION_LOCATION_FRAGMENT } from "./MerchantLocationRow";
import { TRANSACTION_APPROVE_DENY_BUTTONS_FRAGMENT } from "./TransactionApproveDenyButtons";
import { TRANSACTION_DETAIL_HEADER_FRAGMENT } from "./TransactionDetailHeader";
import { TRY_AGAIN_SUBMIT_TRANSACTION_FRAGMENT } from "./TryAgainSubmitTransaction";
import { TRANSACTION_TAG_FIELDS_FRAGMENT } from "./tagFieldsModel";
import { TRANSACTION_DETAIL_NAV_HEADER_TRANSACTION_FRAGMENT } from "./useTransactionActions";

const TRANSACTION_DETAILS_TRANSACTION_FRAGMENT = gql<"TransactionDetailsTransactionFragment">`
  fragment TransactionDetailsTransactionFragment on Transaction {
    id
    expiredAt
    receiptRequired
    hasAllRequiredFieldsCompleted
    card {
      id
      ...CardInfoFieldFragment
    }
    ...TransactionApproveDenyButtonsFragment
    ...TransactionDetailHeaderFragment
    ...TransactionDetailNavHeaderTransactionFragment
    ...TransactionLocationFragment
    ...TransactionTagFieldsFragment
    ...TryAgainSubmitTransactionFragment
  }
  ${CARD_INFO_FIELD_FRAGMENT}
  ${TRANSACTION_APPROVE_DENY_BUTTONS_FRAGMENT}
  ${TRANSACTION_DETAIL_HEADER_FRAGMENT}
  ${TRANSACTION_DETAIL_NAV_HEADER_TRANSACTION_FRAGMENT}
  ${TRANSACTION_LOCATION_FRAGMENT}
  ${TRANSACTION_TAG_FIELDS_FRAGMENT}
  ${TRY_AGAIN_SUBMIT_TRANSACTION_FRAGMENT}
`;

export const TRANSACTION_DETAILS_QUERY = gql<"TransactionDetailsQuery">`
  query TransactionDetailsQuery($transactionId: ID!) {
    currentUser {
      id
      budgetOwner
      company {
        id
        defaultBudget {
          id
        }
        permittedActions {
          settingsViewTransactionSettings
        }
      }
    }
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        ...TransactionDetailsTransactionFragment
        matchedClearTransaction {
          id
          ...TransactionDetailsTransactionFragment
        }
      }
    }
  }
  ${TRANSACTION_DETAILS_TRANSACTION_FRAGMENT}
`;

/** A purchase with all that its page shows, from the backend each time that the page opens. */
export function useGetTransactionDetailsData(transactionId: string) {
  const { APM } = useFeatureAPM();
  const { data, loading, error, refetch } = useQuery(TRANSACTION_DETAILS_QUERY, {
    variables: { transactionId },
    fetchPolicy: "network-only",
  });
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const { currentUser, transaction: node } = data ?? {};
  const asked = node && "matchedClearTransaction" in node ? node : undefined;
  // A hold that has settled lives on as another purchase.
  const transaction = asked?.matchedClearTransaction ?? asked;

  const isMissing = !loading && !(transaction && currentUser);
  const message = error?.message;
  useEffect(() => {
    if (!isMissing) return;
    const attributes = { transactionId, currentUserId: currentUser?.id, companyId: currentUser?.company?.id };
    void APM.log.error(`Transaction Details: ${message ?? "Nil data after loading."}`, attributes);
  }, [isMissing, message, transactionId, APM]);

  return { loading, transaction, currentUser, refetch, refreshing, onRefresh };
}
