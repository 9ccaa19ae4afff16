/*
 * Holds the GraphQL mutations that decide on a reimbursement, take a decision back or move its
 * payment. They differ in what they report: some return the changed fields, some just an id, and
 * the two for bank transfers a success flag. That tells a caller how much it knows once the answer
 * is there.
 */
import { gql } from "~/app/core/graphql";

/**
 * Asks for fulfillmentType along with the status, as this tells an approval paid by ACH from
 * another one.
 */
export const APPROVE_REIMBURSEMENT = gql<"ApproveReimbursement">`
  mutation ApproveReimbursement($input: ApproveReimbursementInput!) {
    approveReimbursement(input: $input) {
      reimbursement {
        id
        status
        amount
        fulfillmentType
      }
    }
  }
`;

export const DENY_REIMBURSEMENT = gql<"DenyReimbursement">`
  mutation DenyReimbursement($input: DenyReimbursementInput!) {
    denyReimbursement(input: $input) {
      reimbursement {
        id
        status
        amount
        fulfillmentType
      }
    }
  }
`;

/**
 * No reimbursement comes back. An answer without errors can still say false, so success has to be
 * read, and new statuses need a query of their own.
 */
export const RESUBMIT_REIMBURSEMENTS_ACH = gql<"ResubmitReimbursementsAchMutation">`
  mutation ResubmitReimbursementsAchMutation($input: ResubmitReimbursementsAchInput!) {
    resubmitReimbursementsAch(input: $input) {
      success
    }
  }
`;

export const CANCEL_REIMBURSEMENTS_ACH = gql<"CancelReimbursementsAchMutation">`
  mutation CancelReimbursementsAchMutation($input: CancelReimbursementsAchInput!) {
    cancelReimbursementsAch(input: $input) {
      success
    }
  }
`;

/**
 * Just the id is returned. Which status the reimbursement has after the undoing must be fetched
 * separately, and the same goes for the undone denial below.
 */
export const UNDO_REIMBURSEMENT_APPROVAL = gql<"UndoReimbursementApprovalMutation">`
  mutation UndoReimbursementApprovalMutation($input: UndoReimbursementApprovalInput!) {
    undoReimbursementApproval(input: $input) {
      reimbursement {
        id
      }
    }
  }
`;

export const UNDO_REIMBURSEMENT_DENIAL = gql<"UndoReimbursementDenialMutation">`
  mutation UndoReimbursementDenialMutation($input: UndoReimbursementDenialInput!) {
    undoReimbursementDenial(input: $input) {
      reimbursement {
        id
      }
    }
  }
`;

export const MARK_REIMBURSEMENT_PAID_MUTATION = gql<"MarkReimbursementPaid">`
  mutation MarkReimbursementPaid($input: MarkReimbursementPaidInput!) {
    markReimbursementPaid(input: $input) {
      reimbursement {
        id
        status
      }
    }
  }
`;

/**
 * A deleted reimbursement still comes back with an id and a status.
 */
export const DELETE_REIMBURSEMENT = gql<"DeleteReimbursement">`
  mutation DeleteReimbursement($input: DeleteReimbursementInput!) {
    deleteReimbursement(input: $input) {
      reimbursement {
        id
        status
      }
    }
  }
`;
