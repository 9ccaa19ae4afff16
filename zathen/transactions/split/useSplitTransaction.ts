import { gql, useMutation } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";

export const SPLIT_TRANSACTION = gql<"SplitTransactionMutation">`
  mutation SplitTransactionMutation($input: SplitTransactionInput!) {
    splitTransaction(input: $input) {
      transaction {
        id
        childTransactions(first: 1) {
          totalCount
        }
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

/** Divides a purchase into parts that add up to it. Without parts it is whole again. */
export const useSplitTransaction = () => useMutation(SPLIT_TRANSACTION);
