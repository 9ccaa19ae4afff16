/*
 * Holds the GraphQL documents for adding and deleting receipts. An upload gets an address first
 * and then attaches the stored file with one of the two add mutations. Adding and deleting return
 * the same fragment of the transaction, so its receipts, alert count and cell are refreshed alike.
 */
import { gql } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";

/**
 * The input defaults to an empty object, which lets the upload flow leave out the variables.
 */
export const GENERATE_RECEIPT_UPLOAD_URL = gql<"GenerateReceiptUploadUrlMutation">`
  mutation GenerateReceiptUploadUrlMutation($input: GenerateReceiptUploadUrlInput! = {}) {
    generateReceiptUploadUrl(input: $input) {
      url
    }
  }
`;

/** What changes with a purchase's receipts, wherever it is shown. */
const RECEIPTS_OF_TRANSACTION_FRAGMENT = gql<"ReceiptsOfTransactionFragment">`
  fragment ReceiptsOfTransactionFragment on Transaction {
    id
    receiptRequired
    receipts {
      id
      filename
      url
      validated
    }
    card {
      id
      user {
        id
        unhandledAlertsCount
      }
    }
    ...TransactionCellFragment
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

export const ADD_RECEIPT_URL = gql<"AddReceiptUrlMutation">`
  mutation AddReceiptUrlMutation($input: AddReceiptUrlInput!) {
    addReceiptUrl(input: $input) {
      transaction {
        id
        ...ReceiptsOfTransactionFragment
      }
      receipt {
        id
      }
    }
  }
  ${RECEIPTS_OF_TRANSACTION_FRAGMENT}
`;

/**
 * Takes a list of urls with their file types, though the upload flow passes one file per call.
 */
export const ADD_RECEIPT_OBJECT = gql<"AddReceiptObjectsMutation">`
  mutation AddReceiptObjectsMutation($input: AddReceiptObjectsInput!) {
    addReceiptObjects(input: $input) {
      transaction {
        id
        ...ReceiptsOfTransactionFragment
      }
      receipts {
        id
        fileType
      }
    }
  }
  ${RECEIPTS_OF_TRANSACTION_FRAGMENT}
`;

/**
 * The remaining receipts come back in the fragment, which is how the deleted one drops out of the
 * cached list.
 */
export const DELETE_RECEIPT = gql<"DeleteReceiptMutation">`
  mutation DeleteReceiptMutation($input: DeleteReceiptInput!) {
    deleteReceipt(input: $input) {
      transaction {
        id
        ...ReceiptsOfTransactionFragment
      }
    }
  }
  ${RECEIPTS_OF_TRANSACTION_FRAGMENT}
`;
