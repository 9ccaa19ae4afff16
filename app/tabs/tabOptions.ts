import { gql } from "../core/graphql/gql";

/** What decides which places of the app somebody has, beside what their company permits them (`AllTabs`). */
export const TAB_OPTIONS_FRAGMENT = gql<"TabOptionsFragment">`
  fragment TabOptionsFragment on User {
    id
    companyAdmin
    budgetOwner
    budgetCount
    permittedActions {
      viewSpendReport
    }
    transactions(first: 1) {
      edges {
        node {
          id
        }
      }
    }
    company {
      id
      isOnCustomAgreement
      billPayInfo {
        id
        active
      }
      defaultBudget {
        id
      }
      reimbursementsInfo {
        id
        active
        hasUsedReimbursements
      }
      rewardsPolicy {
        isPointsActive
      }
    }
  }
`;
