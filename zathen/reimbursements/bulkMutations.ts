/*
 * Holds the writes that act on several reimbursements in one request: mark as paid, approve, deny,
 * resubmit and pay manually. Each asks for the same three fields of those that succeeded, and
 * status and fulfillmentType are among what bulkDeedOf decides by. A reimbursement that was sent
 * but isn't in successReimbursements has to be found by comparing IDs.
 */
import { gql } from "~/app/core/graphql";

export const BULK_MARK_REIMBURSEMENTS_PAID = gql<"BulkMarkReimbursementsPaid">`
  mutation BulkMarkReimbursementsPaid($input: BulkMarkReimbursementsPaidInput!) {
    bulkMarkReimbursementsPaid(input: $input) {
      successReimbursements {
        id
        status
        fulfillmentType
      }
    }
  }
`;

export const BULK_APPROVE_REIMBURSEMENTS = gql<"BulkApproveReimbursements">`
  mutation BulkApproveReimbursements($input: BulkApproveReimbursementsInput!) {
    bulkApproveReimbursements(input: $input) {
      successReimbursements {
        id
        status
        fulfillmentType
      }
    }
  }
`;

export const BULK_DENY_REIMBURSEMENTS = gql<"BulkDenyReimbursements">`
  mutation BulkDenyReimbursements($input: BulkDenyReimbursementsInput!) {
    bulkDenyReimbursements(input: $input) {
      successReimbursements {
        id
        status
        fulfillmentType
      }
    }
  }
`;

/**
 * The operation's name ends in Mutation, but the field in the answer doesn't: the result is under
 * bulkResubmitReimbursementsAch.
 */
export const BULK_RESUBMIT_REIMBURSEMENTS_ACH = gql<"BulkResubmitReimbursementsAchMutation">`
  mutation BulkResubmitReimbursementsAchMutation($input: BulkResubmitReimbursementsAchInput!) {
    bulkResubmitReimbursementsAch(input: $input) {
      successReimbursements {
        id
        status
        fulfillmentType
      }
    }
  }
`;

/**
 * Here the field is just bulkPayManually, shorter than the operation's name, and its input type
 * follows the field.
 */
export const BULK_PAY_MANUALLY_REIMBURSEMENTS = gql<"BulkPayManuallyReimbursements">`
  mutation BulkPayManuallyReimbursements($input: BulkPayManuallyInput!) {
    bulkPayManually(input: $input) {
      successReimbursements {
        id
        status
        fulfillmentType
      }
    }
  }
`;
