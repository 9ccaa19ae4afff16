/*
 * Holds the writes for a reimbursement bank account: adding returns actingOnCompany, while
 * updating and soft deleting return a success flag, which useRemoveAccount checks before it
 * reports a removal.
 */
import { gql } from "~/app/core/graphql";

export const ADD_BANK_ACCOUNT = gql<"AddBankAccount">`
  mutation AddBankAccount($input: AddBankAccountInput!) {
    addBankAccount(input: $input) {
      actingOnCompany
    }
  }
`;

export const UPDATE_BANK_ACCOUNT = gql<"UpdateBankAccount">`
  mutation UpdateBankAccount($input: UpdateBankAccountInput!) {
    updateBankAccount(input: $input) {
      success
    }
  }
`;

export const SOFT_DELETE_BANK_ACCOUNT = gql<"SoftDeleteBankAccount">`
  mutation SoftDeleteBankAccount($input: SoftDeleteBankAccountInput!) {
    softDeleteBankAccount(input: $input) {
      success
    }
  }
`;
