/*
 * Holds the two mutations that make a payment. Their answers carry little more than an id, so new
 * balances have to come from a query.
 */
import { gql } from "~/app/core/graphql";

export const CREATE_BALANCE_PAYMENT_MUTATION = gql<"CreateBalancePaymentMutation">`
  mutation CreateBalancePaymentMutation($input: MakeOffCyclePaymentInput!) {
    makeOffCyclePayment(input: $input) {
      company {
        id
      }
    }
  }
`;

export const PAY_WITH_SECURED_FUNDS_MUTATION = gql<"PayWithSecuredFundsMutation">`
  mutation PayWithSecuredFundsMutation($input: PayWithSecuredFundsInput!) {
    payWithSecuredFunds(input: $input) {
      securedTransfer {
        id
      }
    }
  }
`;
