import { gql } from "~/app/core/graphql";

/** All that the feature's screens read of an account. */
export const COMPANY_BANK_ACCOUNT_FRAGMENT = gql<"CompanyBankAccountFragment">`
  fragment CompanyBankAccountFragment on BankAccount {
    id
    nickname
    institutionName
    bankAccountNumberLastFour
    accountType
    state
    connectionStatus
    verifiedByMethod
    bankIntegrationDetail {
      connectionId
      isHidden
      showBalance
      balance
    }
    paymentBankAccount {
      id
      isPrimary
      isAuthorizedForPayments
    }
  }
`;
