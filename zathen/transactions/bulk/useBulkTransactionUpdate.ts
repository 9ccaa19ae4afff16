import { gql, useMutation } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";

export const BULK_TRANSACTION_UPDATE_TAG_VALUES = gql<"BulkTransactionUpdateTagValues">`
  mutation BulkTransactionUpdateTagValues($input: BulkTransactionUpdateTagValuesInput!) {
    bulkTransactionUpdateTagValues(input: $input) {
      transactions {
        id
        ...TransactionCellFragment
      }
      updatedCount
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

/** Fills in fields of several purchases and adds receipts to them. The answer changes their rows in every list. */
export const useBulkTransactionUpdate = () => useMutation(BULK_TRANSACTION_UPDATE_TAG_VALUES);
