/*
 * Holds the two mutations that mark purchases, one for locking and one for reviewing, each with a
 * thin hook around it. Both answer with the changed purchases, including the fields that a
 * transaction cell needs.
 */
import { gql, useMutation } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";

/**
 * The tests intercept this request by its operation name, so renaming it means changing them as
 * well.
 */
export const SET_IS_LOCKED_FOR_TRANSACTIONS = gql<"SetIsLockedForTransactionsMutation">`
  mutation SetIsLockedForTransactionsMutation($input: SetIsLockedForTransactionsInput!) {
    setIsLockedForTransactions(input: $input) {
      transactions {
        id
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

/**
 * Also asks for the reviews with their reviewers and times, which the cell fields alone are not
 * relied on to bring.
 */
export const SET_TRANSACTION_REVIEWS = gql<"SetTransactionReviewsMutation">`
  mutation SetTransactionReviewsMutation($input: SetIsReviewedForTransactionsInput!) {
    setIsReviewedForTransactions(input: $input) {
      transactions {
        id
        reviews {
          id
          insertedAt
          deletedAt
          reviewer {
            id
          }
        }
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

export const useSetIsLockedForTransactions = () => useMutation(SET_IS_LOCKED_FOR_TRANSACTIONS);
export const useSetIsReviewedForTransactions = () => useMutation(SET_TRANSACTION_REVIEWS);
