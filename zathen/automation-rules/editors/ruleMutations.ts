/*
 * Holds the mutations that create, update and delete both kinds of rule. Each takes one input
 * object and asks for little in return, as the editors keep their own state. The updates also ask
 * for the version, which the editors send with their next change.
 */
import { gql } from "~/app/core/graphql";

export const CREATE_BUDGET_RULE = gql<"CreateBudgetRule">`
  mutation CreateBudgetRule($input: CreateBudgetRuleInput!) {
    createBudgetRule(input: $input) {
      budgetRule {
        id
      }
    }
  }
`;

/**
 * Without version in the answer, the editor would store null and send that with its next update.
 */
export const UPDATE_BUDGET_RULE = gql<"UpdateBudgetRule">`
  mutation UpdateBudgetRule($input: UpdateBudgetRuleInput!) {
    updateBudgetRule(input: $input) {
      budgetRule {
        id
        version
      }
    }
  }
`;

export const DELETE_BUDGET_RULE = gql<"DeleteBudgetRule">`
  mutation DeleteBudgetRule($input: DeleteBudgetRuleInput!) {
    deleteBudgetRule(input: $input) {
      budgetRule {
        id
      }
    }
  }
`;

export const CREATE_MERCHANT_RULE = gql<"CreateMerchantRule">`
  mutation CreateMerchantRule($input: CreateMerchantRuleInput!) {
    createMerchantRule(input: $input) {
      merchantRule {
        id
      }
    }
  }
`;

/**
 * Returns the new version for the same reason as the budget rule's update. The selections aren't
 * asked for, so the answer doesn't change what the editor shows.
 */
export const UPDATE_MERCHANT_RULE = gql<"UpdateMerchantRule">`
  mutation UpdateMerchantRule($input: UpdateMerchantRuleInput!) {
    updateMerchantRule(input: $input) {
      merchantRule {
        id
        version
      }
    }
  }
`;

export const DELETE_MERCHANT_RULE = gql<"DeleteMerchantRule">`
  mutation DeleteMerchantRule($input: DeleteMerchantRuleInput!) {
    deleteMerchantRule(input: $input) {
      merchantRule {
        id
      }
    }
  }
`;
