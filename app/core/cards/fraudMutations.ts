import { gql } from "../graphql/gql";
import { useMutation } from "../graphql/useMutation";

export const MARK_AS_FRAUD_MUTATION = gql<"MarkAsFraud">`
  mutation MarkAsFraud($input: MarkAsFraudInput!) {
    markAsFraud(input: $input) {
      fraudReview {
        id
      }
    }
  }
`;

/** Reports a purchase that its card's holder didn't make. */
export const useMarkTransactionAsFraud = () => useMutation(MARK_AS_FRAUD_MUTATION);
