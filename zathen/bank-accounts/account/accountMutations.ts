/*
 * Defines the mutations that write to a company's bank accounts. Each takes a single input object
 * and names the fields that its caller can read back.
 */
import { gql } from "~/app/core/graphql";

/** Sends one setting at a time. */
export const UPDATE_COMPANY_BANK_CONNECTION = gql<"UpdateCompanyBankConnection">`
  mutation UpdateCompanyBankConnection($input: UpdateCompanyBankConnectionInput!) {
    updateCompanyBankConnection(input: $input) {
      isHidden
      nickname
      showBalance
      actingOnCompany
    }
  }
`;

/**
 * Both flags come back together, so a caller can read the whole role after changing either.
 */
export const UPDATE_PAYMENT_BANK_ACCOUNT = gql<"UpdatePaymentBankAccount">`
  mutation UpdatePaymentBankAccount($input: UpdateCompanyPaymentBankAccountInput!) {
    updateCompanyPaymentBankAccount(input: $input) {
      paymentBankAccount {
        id
        isPrimary
        isAuthorizedForPayments
      }
    }
  }
`;

export const EDIT_BANK_ACCOUNT = gql<"EditBankAccountMutation">`
  mutation EditBankAccountMutation($input: UpdateCompanyBankAccountInput!) {
    updateCompanyBankAccount(input: $input) {
      bankAccount {
        id
        nickname
      }
    }
  }
`;

/**
 * Only the id comes back, which says what account was retired but nothing of its new state.
 */
export const RETIRE_BANK_ACCOUNT = gql<"RetireBankAcountMutation">`
  mutation RetireBankAcountMutation($input: RetireCompanyBankAccountInput!) {
    retireCompanyBankAccount(input: $input) {
      bankAccount {
        id
      }
    }
  }
`;
