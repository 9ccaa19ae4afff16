/*
 * Renders one footer button, or nothing, for a purchase whose latest review status is a denial.
 * The button takes two presses in order: while the purchase is locked it runs the unlock mutation,
 * and once `isLocked` is false it runs the resubmit mutation. No step is kept in component state;
 * the stage is read from the `transaction` prop, so the parent has to pass the updated record for
 * the button to move on. Both mutations report success as a toast and failure as a critical alert.
 */
import { useShowAlerts } from "~/app/core/alerts";
import { gql, useMutation } from "~/app/core/graphql";
import { TransactionReviewStatus } from "~/app/core/schemaEnums";
import { TRANSACTION_CELL_FRAGMENT, TRANSACTION_REVIEWERS_FRAGMENT } from "~/app/core/transactions";
import type { TryAgainSubmitTransactionFragment } from "~/generated/api";
import { FooterButton } from "~/lumbrel/src";

export const TRY_AGAIN_SUBMIT_TRANSACTION_FRAGMENT = gql<"TryAgainSubmitTransactionFragment">`
  fragment TryAgainSubmitTransactionFragment on Transaction {
    id
    isLocked
    transactionReview {
      id
      mostRecentStatus {
        id
        status
      }
    }
    user {
      id
    }
    ...TransactionReviewersFragment
  }
  ${TRANSACTION_REVIEWERS_FRAGMENT}
`;

export const RESUBMIT_TRANSACTION_FOR_APPROVAL = gql<"ResubmitTransactionForApproval">`
  mutation ResubmitTransactionForApproval($input: ResubmitTransactionForApprovalInput!) {
    resubmitTransactionForApproval(input: $input) {
      transaction {
        id
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

export const UNLOCK_TRANSACTION_FOR_RESUBMISSION = gql<"UnlockTransactionForResubmission">`
  mutation UnlockTransactionForResubmission($input: UnlockTransactionForResubmissionInput!) {
    unlockTransactionForResubmission(input: $input) {
      transaction {
        id
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

type TryAgainSubmitTransactionProps = { transaction: TryAgainSubmitTransactionFragment; currentUserId?: string };

/** Lets a spender mend a purchase that was denied, and then send it back to those who approve. */
export function TryAgainSubmitTransaction({ transaction, currentUserId }: TryAgainSubmitTransactionProps) {
  // `isLocked` comes from the record and decides the stage. A denied purchase with `isLocked` true
  // offers "Try Again"; after the unlock the same purchase, still denied, offers "Resubmit".
  const { id: transactionId, isLocked, reviewers, transactionReview, user } = transaction;
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [unlock, unlocking] = useMutation(UNLOCK_TRANSACTION_FOR_RESUBMISSION);
  const [resubmit, resubmitting] = useMutation(RESUBMIT_TRANSACTION_FOR_APPROVAL);
  const isDenied = transactionReview?.mostRecentStatus?.status === TransactionReviewStatus.DENIED;
  // This return has to stay below the hooks, because React needs the same hooks to run on each
  // render. A purchase without reviewers gets no button, as nobody could receive it again.
  if (!isDenied || !reviewers?.length || user?.id !== currentUserId) return null;

  // The first argument holds the fields of the mutation's input, not a variables object with an
  // `input` key.
  const tryAgain = () =>
    unlock(
      { transactionId },
      {
        onSuccess: () => showToast({ text: "Transaction unlocked." }),
        onFailure: () =>
          showCriticalAlert({
            title: "Error unlocking transaction",
            message: "Looks like there was an issue with the network. Please refresh and try again.",
          }),
      },
    );
  const sendBack = () =>
    resubmit(
      { transactionId },
      {
        onSuccess: () => showToast({ text: "Transaction resubmitted." }),
        onFailure: () =>
          showCriticalAlert({
            title: "Error resubmitting transaction",
            message: "Looks like a network problem. Please refresh and try again.",
          }),
      },
    );
  // Label and handler hang on the same flag and must change together. Either mutation being under
  // way disables the button, so a second press can't send the request twice.
  return (
    <FooterButton
      label={isLocked ? "Try Again" : "Resubmit"}
      disabled={unlocking.loading || resubmitting.loading}
      onPress={isLocked ? tryAgain : sendBack}
    />
  );
}
