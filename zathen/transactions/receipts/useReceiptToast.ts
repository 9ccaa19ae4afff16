/*
 * Chooses the toast after an upload from what the Apollo cache holds for the purchase, without a
 * request, so the new receipts must be in the cache before the returned function is called.
 */
import { useShowToast } from "~/app/core/alerts";
import { gql, useClient } from "~/app/core/graphql";

const ATTACHED_RECEIPTS_FRAGMENT = gql<"AttachedReceiptsFragment">`
  fragment AttachedReceiptsFragment on Transaction {
    id
    receiptRequired
    hasAllRequiredFieldsCompleted
    receipts {
      id
    }
  }
`;

/** Says that receipts have just been attached, and whether they were the last that their purchase lacked. */
export function useReceiptToast() {
  const client = useClient();
  const showToast = useShowToast();
  return (transactionId: string, added = 1) => {
    const transaction = client.readFragment({
      id: client.cache.identify({ __typename: "Transaction", id: transactionId }),
      fragment: ATTACHED_RECEIPTS_FRAGMENT,
    });
    const { receiptRequired, hasAllRequiredFieldsCompleted, receipts } = transaction ?? {};
    // Equal numbers mean that there were no receipts before: 2 held with 2 added completes the
    // purchase, 3 held with 1 added doesn't.
    const isComplete = receiptRequired && hasAllRequiredFieldsCompleted && receipts?.length === added;
    showToast({ text: isComplete ? "Transaction completed." : "Receipt uploaded." });
  };
}
