import { gql } from "~/app/core/graphql";

/** What decides whether a company can redeem its points, and where they can go. */
export const REDEEMABLE_COMPANY_FRAGMENT = gql<"RedeemableCompanyFragment">`
  fragment RedeemableCompanyFragment on Company {
    id
    redeemablePoints
    unredeemablePoints
    defaultCompanyProgramUuid
    rewardsPolicy {
      redeemableAfter
      requiredMinimumUsage
      remainingSpendRequiredForPointsThisMonth
      accrualMultipliers {
        name
        multiplier
      }
      redemptionMultipliers {
        name
        multiplier
      }
    }
    billingSettings {
      id
      billingFrequency
    }
    mailingAddress {
      id
      street1
      city
      state
      zipCode
    }
    paymentBankAccounts(first: 1, isPrimary: true) {
      edges {
        node {
          id
          bankAccount {
            id
            bankAccountNumberLastFour
          }
        }
      }
    }
    companyPrograms(first: 100, hideInactivePrograms: true) {
      edges {
        node {
          id
          uuid
          networkName
          creditInfo {
            id
            availableBalance
            creditLimit
          }
        }
      }
    }
  }
`;
