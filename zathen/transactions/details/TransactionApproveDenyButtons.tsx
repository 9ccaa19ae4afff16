/*
 * Offers a comment box with approve and deny to those who may decide on a purchase. Nothing is
 * decided here: both buttons open the same confirmation screen with the transaction's id and the
 * note as typed so far, and denying adds a flag.
 */
import { useState } from "react";
import { ApproveDenyButton } from "~/app/core/components";
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { TRANSACTION_REVIEWERS_FRAGMENT } from "~/app/core/transactions";
import type { TransactionApproveDenyButtonsFragment } from "~/generated/api";

export const TRANSACTION_APPROVE_DENY_BUTTONS_FRAGMENT = gql<"TransactionApproveDenyButtonsFragment">`
  fragment TransactionApproveDenyButtonsFragment on Transaction {
    id
    permittedActions {
      approveDeny
      finalApprover
    }
    ...TransactionReviewersFragment
  }
  ${TRANSACTION_REVIEWERS_FRAGMENT}
`;

/** Lets whoever is asked decide on a purchase, with a comment. */
export function TransactionApproveDenyButtons({ transaction }: { transaction: TransactionApproveDenyButtonsFragment }) {
  const { id: transactionId, permittedActions, reviewers } = transaction;
  const [note, setNote] = useState("");
  // Either permission is enough, and missing permittedActions count as neither.
  const isAsked = permittedActions?.approveDeny || permittedActions?.finalApprover;
  // Permission alone doesn't do: there must be a reviewer as well. The return stands below
  // useState because hooks have to run on every render.
  if (!isAsked || !reviewers?.length) return null;
  return (
    <ApproveDenyButton
      placeholder="Add Comment"
      reply={note}
      onChangedReply={setNote}
      onApprove={() => openScreen("transactionReviewConfirmation", { transactionId, note })}
      onDeny={() => openScreen("transactionReviewConfirmation", { transactionId, note, isDeny: true })}
    />
  );
}
