/*
 * Holds the mutations for a purchase without a receipt, each with its hook: one records the
 * reason, one deletes that record, one sets the receipt status. The answers carry ids beside the
 * changed fields, by which Apollo's cache can update what is already shown.
 */
import { gql, useMutation } from "~/app/core/graphql";

export const UPDATE_MISSING_RECEIPT = gql<"UpdateMissingReceipt">`
  mutation UpdateMissingReceipt($input: MissingReceiptInput!) {
    missingReceipt(input: $input) {
      actingOnCompany
      clientMutationId
      missingReceipt {
        id
        reason
        transactionRecordId
        type
      }
    }
  }
`;

export const useUpdateMissingReceipt = () => useMutation(UPDATE_MISSING_RECEIPT);

export const DELETE_MISSING_RECEIPT = gql<"DeleteMissingReceipt">`
  mutation DeleteMissingReceipt($input: DeleteMissingReceiptDataInput!) {
    deleteMissingReceiptData(input: $input) {
      transactionRecordMissingReceipt {
        id
        reason
        type
      }
    }
  }
`;

export const useDeleteMissingReceipt = () => useMutation(DELETE_MISSING_RECEIPT);

/**
 * Asks for hasAllRequiredFieldsCompleted as well, so that the same answer refreshes whether the
 * purchase is complete.
 */
export const UPDATE_RECEIPT_STATUS = gql<"UpdateReceiptStatus">`
  mutation UpdateReceiptStatus($input: ReceiptStatusInput!) {
    receiptStatus(input: $input) {
      transaction {
        id
        receiptStatus
        hasAllRequiredFieldsCompleted
      }
    }
  }
`;

/** Does without a receipt, or asks for it again. */
export const useUpdateReceiptStatus = () => useMutation(UPDATE_RECEIPT_STATUS);
