import { GraphQLError } from "graphql";
import type { Context, Fields } from "../features";
import { seenTransaction } from "../transactions/seen";

/** The holder's word on a purchase. A report of fraud stands; to repeat it changes nothing. */
function answer(context: Context, transactionId: string, isFraud: boolean) {
  const transaction = seenTransaction(context, transactionId);
  if (transaction.user !== context.user) throw new GraphQLError("not_authorized");
  if (transaction.fraudReview?.isFraud && !isFraud) throw new GraphQLError("The purchase was reported as fraud");
  transaction.fraudReview = context.store.entity("FraudReview", Number(atob(transaction.id).split(":")[1]), {
    isFraud,
  });
  return { fraudReview: transaction.fraudReview };
}

export const fields: Fields = {
  Mutation: {
    markAsFraud: (_, { input }, context) => answer(context, input.transactionId, true),
    markAsValid: (_, { input }, context) => answer(context, input.transactionId, false),
  },
};
