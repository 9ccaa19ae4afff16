/*
 * Asks for everything the policy sections show in one query, and derives their types from its
 * generated result. BudgetPolicy names some of these fields by their paths as ones it can't do
 * without, so a field renamed or removed here has to be changed there too.
 */
import { gql } from "~/app/core/graphql";
import type { BudgetPolicyQuery } from "~/generated/api";

/**
 * budgetId is used twice: to find the node, and to ask for the people exempt within that same
 * budget.
 */
export const BUDGET_POLICY_QUERY = gql<"BudgetPolicyQuery">`
  query BudgetPolicyQuery($budgetId: ID!) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        policy {
          id
          autoFreezeDay
          autoFreezeType
          exemptUsers(budgetId: $budgetId) {
            id
            displayName
          }
          isMemberExemptFromFreeze
          maxTxSize
          receiptRequired
          receiptRequiredAmount
          policyFileUpload {
            id
            fileName
            downloadUrl
          }
          transactionReviewSettings {
            id
            isActive
            layers {
              id
              approvers {
                id
                approverType
                user {
                  id
                  displayName
                }
              }
              maxExclusive
              minInclusive
            }
          }
          note
          merchantControl {
            id
            type
            mccGroups {
              id
              uid
              name
            }
          }
        }
      }
    }
  }
`;

/**
 * node can return other types as well; Extract keeps only the budget's shape.
 */
type Budget = Extract<BudgetPolicyQuery["budget"], { __typename: "Budget" }>;
/**
 * Null is taken out because BudgetPolicy stops before the sections when there is no policy.
 */
export type Policy = NonNullable<Budget["policy"]>;
export type ReviewLayer = NonNullable<NonNullable<Policy["transactionReviewSettings"]>["layers"]>[number];
