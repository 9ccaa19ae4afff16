/*
 * Loads everything the details page of a purchase shows and reports to the monitoring when nothing
 * usable arrives. One query fetches the signed-in user and the purchase, gathering the fragments
 * of the page's components so that each gets the fields it reads. The hook then picks the purchase
 * to show, which can be the settled one instead of the one asked for, and passes loading, refresh
 * and fallback on to the page.
 */
import { useEffect } from "react";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { gql, type OwnWords, usePullToRefreshApollo, useRecord } from "~/app/core/graphql";
import { CARD_INFO_FIELD_FRAGMENT } from "~/app/core/transactions";
import { TRANSACTION_LOCATION_FRAGMENT } from "./MerchantLocationRow";
import { TRANSACTION_APPROVE_DENY_BUTTONS_FRAGMENT } from "./TransactionApproveDenyButtons";
import { TRANSACTION_DETAIL_HEADER_FRAGMENT } from "./TransactionDetailHeader";
import { TRY_AGAIN_SUBMIT_TRANSACTION_FRAGMENT } from "./TryAgainSubmitTransaction";
import { TRANSACTION_TAG_FIELDS_FRAGMENT } from "./tagFieldsModel";
import { TRANSACTION_DETAIL_NAV_HEADER_TRANSACTION_FRAGMENT } from "./useTransactionActions";

/**
 * Spread twice in the query, for the purchase and for its `matchedClearTransaction`, so either can
 * be shown with the same fields. A component that needs more data adds it to its own fragment.
 */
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

/**
 * `node` can return other types too; for those just the `id` would come back, as the rest stands
 * under `... on Transaction`.
 */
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
export function useGetTransactionDetailsData(transactionId: string, words?: OwnWords) {
  const { APM } = useFeatureAPM();
  // `words` is spread last, so a key in it would replace the setting of the same name above.
  const {
    record: asked,
    instead,
    data,
    loading,
    error,
    refetch,
  } = useRecord(TRANSACTION_DETAILS_QUERY, "Transaction", {
    variables: { transactionId },
    mustBeCurrent: true,
    needs: ["transaction.budget", "transaction.receipts", "selectedTagValues"],
    ...words,
  });
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const { currentUser } = data ?? {};
  // A hold that has settled lives on as another purchase.
  const transaction = asked?.matchedClearTransaction ?? asked;

  // Holds once loading has ended and the purchase or the user is absent; one of the two isn't
  // enough for the page.
  const isMissing = !loading && !(transaction && currentUser);
  const message = error?.message;
  // An effect keeps the report from being sent on each render. It runs again when the message or
  // the asked id changes, so a retry that fails in another way is logged anew, while the ids of
  // user and company alone don't trigger it.
  useEffect(() => {
    if (!isMissing) return;
    const attributes = { transactionId, currentUserId: currentUser?.id, companyId: currentUser?.company?.id };
    // An error's own text is preferred: "Failed to fetch" gives "Transaction Details: Failed to
    // fetch". The fixed text covers an answer that came without an error but lacked data.
    void APM.log.error(`Transaction Details: ${message ?? "Nil data after loading."}`, attributes);
  }, [isMissing, message, transactionId, APM]);

  // `transaction.id` can differ from the `transactionId` passed in, when a settled purchase took
  // its place. Actions should use the former; `refetch` still asks for the latter.
  return { loading, transaction, currentUser, refetch, refreshing, onRefresh, instead };
}
